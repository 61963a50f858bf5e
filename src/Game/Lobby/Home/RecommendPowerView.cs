/*
 * Sets the attack advised for the player's chapter beside the hero's own, with up to two hints for
 * growing. OnCreate brings the guide list up to date and fills the window; the player then follows
 * a hint, closes it, or goes into battle anyway. Opening, closing and a successful start are each
 * tracked under the same event with their own reason.
 */
using Vexa.Game.Battle.Rules;
using static Vexa.Game.Lobby.GuideModule;

namespace Vexa.Game.Lobby;

/// <summary>Compares the hero with what the next chapter asks for, and says how he can grow.</summary>
public sealed partial class RecommendPowerView : DialogView
{
    /// <summary>
    /// The hints are the first keys of the guide dictionary; further ones are left out.
    /// </summary>
    private const int MostHints = 2;

    /// <summary>How hard the hero hits with all that he has.</summary>
    public static int Attack
    {
        get
        {
            var bridge = AttributeBridgeManager.Instance;
            // Recalculated at each read, so the number includes the latest changes; the cast then
            // drops the fraction.
            bridge.CalculateAttribute(bridge.GetAttributeInfo());
            return (int)bridge.GetAttrbuteValue(AttrType.TotalDAMAGE);
        }
    }

    public override void Close()
    {
        // Reported here and not in the button's handler, so that other ways of closing count as
        // well.
        Report("close");
        base.Close();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_StillGo.Clicked.Add(OnStillGo);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        var player = GameDataManager.Instance;
        // Has to come before LobbyGuideDic is read below, or the hints could be out of date.
        player.GuideModule.UpdateGuideList();
        m_go_Hero.Get<HeroStand>()!.ShowHero(player.HeroModule.GetCurrentHeroInfo().ID);
        m_text_Advised.SetLocalTextFormat("推荐攻击力:{0}", TextSheet.UI, TableManager.Instance.Config.TbChapterMain[player.PlayerModule.GetChapter()].AdvAtt);
        m_text_Mine.SetLocalTextFormat("当前攻击力:{0}", TextSheet.UI, Attack);
        ShowRow<LobbyGuideWidget, LobbyGuideType>(m_go_Guides, player.GuideModule.LobbyGuideDic.Keys.Take(MostHints), static (line, type) => line.Init(type));
        Report("open");
    }

    /// <summary>Straight into the next chapter, strong enough or not.</summary>
    private static void OnStillGo()
    {
        // Tracked only if the chapter really starts; Enter can say no.
        if (ChapterStart.Enter(TableManager.Instance.Config.TbAreaChapter[GameDataManager.Instance.AreaChapterModule.GetUnLockChapterId()], BattleType.Def))
            Report("still_go");
    }

    private static void Report(string reason) => TAMgr.Track(TAEventName.recommon_power, (TAPropertyName.reason, reason));
}
