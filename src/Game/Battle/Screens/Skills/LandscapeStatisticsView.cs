/*
 * Fills the statistics dialog each time it becomes visible: the hero's stand gets the skin and
 * weapon IDs of the current battle's record, and the placeholder text appears only when
 * DamageShares.Show returns 0.
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>Shows which skill has done how much.</summary>
public partial class LandscapeStatisticsView : DialogView
{
    public override string UIPath => "Battle/";

    public override bool IsFullScreen => false;

    protected override void OnRegisterEvent() => m_btn_close.Clicked.Add(Close);

    protected override void OnVisible()
    {
        base.OnVisible();
        var record = GameBattleManager.Instance.SceService.OutSideAttributeInfo;
        m_go_Hero.Get<HeroStand>()!.ShowSkin(record.SkinID, record.WeaponsID);
        m_text_none.Node.Active = DamageShares.Show(this, m_go_root.Children) == 0;
    }
}
