using GameConfig;
using GameConfig.Enum;
using Vexa.Game.Tests.UI;
using Vexa.Samples;
using Attribute = GameConfig.Enum.Attribute;

namespace Vexa.Game.Tests.Battle;

public sealed class CardTests : UIFixture
{
    [Fact]
    public void Every_card_changes_the_fight_when_it_wakes()
    {
        using var field = new ToyField(Host);
        var idle = new List<string>();
        field.Prepare(Toy.All[0]);
        foreach (var card in TableManager.Instance.Config.TbMagicCardList.DataList.Where(static card => card.ActiveLimit.Length == 0))
        {
            var before = Look(field);
            Host.Step(3);
            Assert.Equal(before, Look(field));
            ToyField.Services.MagicCardService.ActiveOneCard(card.ID, star: 0);
            Host.Step(3);
            if (Look(field) == before)
                idle.Add(card.Name);
        }
        Assert.Equal([], idle);
    }

    /// <summary>What is at work, how strong the hero is, and what states do to enemies.</summary>
    private static string Look(ToyField field)
    {
        var states = Enumerable.Range(2300001, 6).Select(static id =>
        {
            var effects = TableManager.Instance.Config.InEffectBuff[id].Effects;
            var seconds = ToyField.Service.DoModifyBuff(1, ref effects, id);
            return $"{seconds} {string.Join(',', effects.Select(static effect => $"{effect.Type}{effect.ID}{string.Join('/', effect.Params)}"))}";
        });
        var strength = Enum.GetValues<Attribute>().Select(attribute => ToyField.Of(field.Hero, attribute));
        return $"{ToyField.Battle.EcsCache.EffectCache.Count} {string.Join(' ', strength)} {string.Join(' ', states)}";
    }
}
