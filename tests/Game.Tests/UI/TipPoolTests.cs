/*
 * Checks how the manager lends out tips and when it takes one back into use. The sample windows
 * serve as tips here, with templates under the widget path, and the callbacks collect the
 * instances so that identity shows which one was reused.
 */
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Player;
using Vexa.Samples;

namespace Vexa.Game.Tests.UI;

/// <summary>Tips are lent, not opened: they live outside the stacks and come back.</summary>
public sealed class TipPoolTests : UIFixture
{
    [Fact]
    public void With_more_than_ten_tips_the_oldest_of_a_class_starts_anew()
    {
        Templates.AddFile("Prefab/UI/Lobby/Widget/" + nameof(NormalA), "<Panel/>");
        Templates.AddFile("Prefab/UI/Lobby/Widget/" + nameof(NormalB), "<Panel/>");
        var tips = new List<SampleWindow>();
        for (var i = 0; i < 11; i++)
        {
            Manager.ShowMessageTip<NormalA>(tips.Add);
            // Three steps outlast the two that a test template needs to load.
            Host.Step(3);
        }
        Assert.Equal(11, tips.Distinct().Count());

        // Eleven are out, so the oldest is handed over at once, without a step. NormalB has none
        // to reuse and gets a new one.
        Manager.ShowMessageTip<NormalA>(tips.Add);
        Assert.Same(tips[0], tips[^1]);
        Manager.ShowMessageTip<NormalA>(tips.Add);
        Assert.Same(tips[1], tips[^1]);
        Manager.ShowMessageTip<NormalB>(tips.Add);
        Host.Step(3);
        Assert.IsType<NormalB>(tips[^1]);

        // A tip that was given back goes first, ahead of tips[2], which would be the next oldest.
        Manager.CollectTip(tips[5]);
        Manager.ShowMessageTip<NormalA>(tips.Add);
        Assert.Same(tips[5], tips[^1]);
        Manager.CloseAllWindows();
        Assert.True(tips.TrueForAll(static tip => tip.Node.Exists()));
        Assert.Empty(Manager.GetAllWindowList());
        Assert.Empty(Complaints());
    }

    /// <summary>Lessons wait as long as there is a tip.</summary>
    [Fact]
    public void Nobody_waits_for_a_tip_that_the_way_into_a_fight_has_cut_off()
    {
        GameStart.LoadContent();
        GameDataManager.ShowMessageTip("体力已满");
        Assert.True(Manager.HasTip);
        // The tip has had no step yet when windows and resources go; HasTip must still turn false,
        // or those who wait for it would wait for good.
        Manager.CloseAllWindows();
        VexaResourcesLoader.Unload();
        Host.StepSeconds(5);
        Assert.False(Manager.HasTip);
    }
}
