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

    [Fact]
    public void A_buff_that_is_taken_off_while_it_ends_is_lost_once()
    {
        using var field = new ToyField(Host);
        field.Prepare(Toy.All[0]);
        var (battle, hero, losses) = (ToyField.Battle, field.Hero, 0);
        var (rows, row) = (TableManager.Instance.Config, TableManager.Instance.Config.InEffectCondBuff.DataList[0]);
        var buff = battle.AddBuff(rows.InEffectBuff.Get(row.Group[0]), 0.1f, hero, hero, hero, hero, 1, null)!;
        var loss = new EffectCondition { Type = EffectConditionType.REMOVE_BUFF, ID = row.ID };
        ToyField.Services.EffectService.RegisterCondition(loss, (_, _, _, _) =>
        {
            losses++;
            battle.RemoveBuff(hero, buff.id, buff);
        });
        Host.StepSeconds(0.5);
        battle.RemoveBuff(hero, buff.id, buff);
        Assert.Equal(1, losses);
    }
}
