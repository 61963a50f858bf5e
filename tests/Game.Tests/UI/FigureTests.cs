/*
 * Checks the helpers that windows use to show heroes, element names and times. The hero test
 * builds a small window from a template and loads a figure into its stand; the others compare
 * plain results.
 */
using GameConfig;
using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>Heroes as they stand in windows.</summary>
public sealed class FigureTests : UIFixture
{
    [Fact]
    public void A_hero_wears_what_is_named()
    {
        Templates.Add<NormalA>("<Panel name=\"Stand\" scale=\"60 60\"><Panel name=\"Old\"/></Panel>");
        var window = Open<NormalA>();
        var stand = window.Node.Find("Stand")!;
        var hero = UIComonFun.LoadSkeletonAnim(
            "Prefab/Hero/1001.template", "Swordsman", null, "Swords", "Novice", "", 1010, stand, "idle", isUI: true)!;
        Host.Step();

        var figure = hero.GetBelow<Figure>()!;
        // The stand began with a child named Old, so a single child means that the hero has
        // replaced it.
        Assert.Same(hero, Assert.Single(stand.Children));
        Assert.Equal((1010, 5), (figure.Order, figure.Node.Layer));
        Assert.Equal((2.5f, "Novice"), (figure.PartIn("weapon")!.Scale, figure.PartIn("weapon")!.Sprite!.Name));
        Assert.True(hero.GetBelow<Animator>()!.IsIn("idle"));
        Assert.Empty(Complaints());
        // A template that does not exist gives null, and the hero already there stays.
        Assert.Null(UIComonFun.LoadSkeletonAnim("Prefab/Hero/0.template", null, null, null, null, null, 0, stand, "idle", isUI: true));
        Assert.Same(hero, Assert.Single(stand.Children));
    }

    [Theory]
    [InlineData(Element.ICE, true, "<color=#62FFEB>{0}</color>")]
    [InlineData(Element.ICE, false, "{0}")]
    [InlineData(Element.SACRED, true, "")]
    public void Elements_have_names_and_colours(Element element, bool isColoured, string expected)
    {
        TableManager.Instance.Active();
        LocalizationMgr.Instance.Active();
        // An expected text without a placeholder stays empty after Format, as for SACRED.
        Assert.Equal(string.Format(expected, LocalizationMgr.Instance.GetText("寒冰伤害")), UIComonFun.GetEleStr(element, isColoured));
    }

    [Fact]
    public void Timestamps_are_seconds_since_1970()
    {
        // A day has 86400 seconds, so 86401 is one second into 2 January.
        Assert.Equal(new DateTime(1970, 1, 2, 0, 0, 1), GameUtil.UnixTimeUtil.GetDateTime(86401));
        Assert.Equal(86401, GameUtil.UnixTimeUtil.ToLong(GameUtil.UnixTimeUtil.GetDateTime("86401")));
        // A number far beyond the range of DateTime becomes thirty days ago; the minute allows for
        // the clock moving on.
        Assert.Equal(DateTime.Now.AddDays(-30), GameUtil.UnixTimeUtil.GetDateTime(long.MaxValue), TimeSpan.FromMinutes(1));
    }
}
