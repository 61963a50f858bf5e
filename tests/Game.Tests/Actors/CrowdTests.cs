/*
 * Lets a seeded random crowd fight for 300 moments, then checks that no exception was logged and
 * no node is left over. Each moment may add one character while fewer than twelve are present or
 * loading, lets everyone present act, and runs a tenth of a second. The test and the stage draw
 * from the same dice, so the seed steers both.
 */
using GameConfig;
using Vexa.Engine;
using Vexa.Game.Actors;

namespace Vexa.Game.Tests.Actors;

/// <summary>A dozen characters who do everything to each other at once.</summary>
public sealed class CrowdTests : ActorFixture
{
    private readonly List<string> faults = [];

    private static KovraPlayerManager People => Stage.PlayerManager;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_happens_in_a_wild_fight_nothing_breaks_and_nothing_stays(int seed)
    {
        var (dice, tables) = (new Chance(seed), TableManager.Instance.Config);
        // The hero goes first and gets a second to vanish, so that his nodes are not part of the
        // count.
        People.RemovePlayerByCharacterUid(Hero.PlayerData.uid);
        Run(1);
        var nodes = Scene.NodeCount;
        Stage.Chance = dice;
        EngineLog.Written += Take;
        for (var moment = 0; moment < 300; moment++)
        {
            if (People.AllPlayerDic.Count + People.AllLoadingPlayerList.Count < 12)
                Enter(911 + dice.Below(2), dice.Between(-7, 7), dice.Between(-4, 3), isA: dice.Below(2) == 0);
            // The copy allows characters to come and go during the loop. One who has gone may
            // still be in it, hence the checks of IsActivity in Act, made anew before the buff.
            foreach (var actor in People.AllPlayerDic.Values.ToArray())
                Act(actor);
            Run(0.1);
        }
        foreach (var uid in People.AllPlayerDic.Keys.ToArray())
            People.RemovePlayerByCharacterUid(uid);
        Run(1);
        // The event is static and would keep this test's handler. It is released only after the
        // removals, so their faults count too.
        EngineLog.Written -= Take;
        Assert.Empty(faults);
        Assert.Equal(nodes, Scene.NodeCount);

        void Act(KovraPlayerControl actor)
        {
            if (actor.IsActivity && dice.Below(8) == 0)
            {
                var skill = Draw(tables.InBattleSkill.DataList);
                var show = tables.InBattleSkillShow[skill.SkillShowConfigId];
                var target = Draw([.. People.AllPlayerDic.Values]);
                actor.PlayerSkillControl.UseSkill(skill, show, tables.InBattleSkillBullet.GetOrDefault(show.BulletId), dice.Below(6) == 0 ? null : target, target.Place);
            }
            if (actor.IsActivity && dice.Below(12) == 0)
                actor.PlayerBuffControl.AddBuff(Draw(tables.InBuffCfg.DataList).ID, actor);
        }

        T Draw<T>(IReadOnlyList<T> all) => all[dice.Below(all.Count)];
    }

    private void Take(LogKind kind, string text, string stack)
    {
        if (text.Contains("Exception", StringComparison.Ordinal))
            faults.Add(text + stack);
    }
}
