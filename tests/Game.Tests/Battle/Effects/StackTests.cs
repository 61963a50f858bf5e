using GameConfig;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Tests.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

public sealed class StackTests : UIFixture
{
    [Fact]
    public void A_buff_is_shown_until_its_last_stack_is_taken()
    {
        using var field = new ToyField(Host);
        field.Prepare(Toy.All[0]);
        var (battle, hero, slime) = (ToyField.Battle, field.Hero, field.Slimes[0]);
        var buff = TableManager.Instance.Config.InEffectBuff.DataList.First(static row => row is { ResID: > 0, Overlays: > 1 });
        EffectParamsInterface[] told = [new EffectParmas.TargetInfo(slime, hero)];
        for (var i = 0; i < 2; i++)
            battle.AddBuff(buff, 60, hero, hero, slime, hero, 1, told);
        var stacks = battle.StacksOf(slime, buff.ID)!;
        var picture = stacks[0].effectEntity;
        foreach (var left in new[] { 1, 0 })
        {
            battle.CreateEffect(new EffetInfo(EffectType.REMOVE_BUFF, buff.ID, [new EffetParam { Type = EffectParamType.VALUE, Value = 1 }]), hero, hero, hero, 1, told);
            Assert.Equal((left, left > 0), (stacks.Count, battle.theEcsWorld.IsAlive(picture)));
        }
    }
}
