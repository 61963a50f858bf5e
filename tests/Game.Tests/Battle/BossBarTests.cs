/*
 * Checks the health bar for bosses, which draws a long bar as several short ones and serves
 * several bosses at once. Report sends a change of health as a game event, the host steps, and the
 * tests read the texts, colours and fill amounts of the parts that NewBar has wired up.
 */
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Battle;
using Vexa.Game.Flow;
using Vexa.Game.Tests.UI;

namespace Vexa.Game.Tests.Battle;

public sealed class BossBarTests : UIFixture
{
    private const string Red = "#FF0000", Blue = "#0000FF", Last = "#00FF00";

    /// <summary>80 points are bars of 35, 35 and 10.</summary>
    [Theory]
    [InlineData(80, "x 4", Blue, 1, 1)]
    [InlineData(73, "x 3", Red, 1, 0.8f)]
    [InlineData(38, "x 2", Last, 1, 0.8f)]
    [InlineData(8, "x 1", Last, 0.8f, 0)]
    public void A_boss_loses_one_bar_after_the_other(float health, string count, string colour, float next, float front)
    {
        var bar = NewBar();
        Report(5, health);
        Host.Step();
        Assert.Equal((count, Colour.Parse(colour)), (bar.m_text_boss_hp!.Text, bar.m_img_boss_hp1!.Colour));
        // The front image shows what is left of the current bar: 73 points leave 28 of 35, and 38
        // leave 10 + 28, both 0.8. For the last bar the front is empty and the image behind shows
        // 8 of 10.
        Assert.Equal((next, front), (bar.m_img_boss_hp1.FillAmount, MathF.Round(bar.m_img_boss_hp2!.FillAmount, 3)));
        Report(5, 0);
        // The pile is checked a second after the death, not in the same frame.
        Host.StepSeconds(1);
        Assert.False(bar.m_animator_boss_hp!.Node.Active);
    }

    [Fact]
    public void Of_two_bosses_the_bar_shows_who_is_hit_and_then_who_is_left()
    {
        var bar = NewBar();
        (string, string) Shown() => (bar.m_text_boss_name!.Text, bar.m_text_boss_hp!.Text);
        Report(5, 80);
        Report(6, 80);
        // Both burn: one of them keeps the bar.
        for (var tick = 0; tick < 4; tick++)
        {
            // Boss 6 reports last in each round, yet 5 keeps the bar because its own hits come
            // only half a second apart.
            Report(5, 73 - tick);
            Report(6, 8);
            Host.StepSeconds(0.5);
            Assert.Equal(("King 5", "x 3"), Shown());
        }
        // A second without a hit on boss 5 is enough for the next hit on 6 to take the bar over.
        Host.StepSeconds(1);
        Report(6, 7);
        Host.Step();
        Assert.Equal(("King 6", "x 1"), Shown());
        // With 6 dead the bar goes back to 5 and its last known health of 70, without a new
        // report.
        Report(6, 0);
        Host.StepSeconds(1);
        Assert.Equal(("King 5", "x 3"), Shown());
        Assert.True(bar.m_animator_boss_hp!.Node.Active);
    }

    /// <summary>
    /// The maximum is fixed at 80, on which the lengths of the bars in these tests rest.
    /// </summary>
    private static void Report(int boss, float health) => GameEventMgr.Instance.Send(
        BattleEvent.OnBossOrAreaMonsterHPChange, new BossHPChange(80, health, boss, $"King {boss}", isBoss: true, isneutral: false));

    private static BossHpCompoent NewBar()
    {
        var panel = new Panel("Boss");
        var bar = panel.Add<BossHpCompoent>();
        Panel Part(string name) => new(name, panel);
        (bar.m_img_boss_hp1, bar.m_img_boss_hp2, bar.m_animator_boss_hp) = (Part("1").Add<Image>(), Part("2").Add<Image>(), Part("Pile").Add<Animator>());
        (bar.m_text_boss_hp, bar.m_text_boss_name) = (Part("Count").Add<Label>(), Part("Name").Add<Label>());
        // The order counts: the expected colours follow from the place in this list. The panel
        // enters the scene after its parts and colours are set.
        bar.HpLoopColor.AddRange([Colour.Parse(Red), Colour.Parse(Blue), Colour.Parse(Last)]);
        GameRun.Scene.Add(panel);
        return bar;
    }
}
