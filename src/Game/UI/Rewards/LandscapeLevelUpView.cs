using System.Globalization;

namespace Vexa.Game.UI;

/// <summary>Celebrates a new level of the player and shows what it brings. Several levels come one after the other.</summary>
public partial class LandscapeLevelUpView : UIWindow
{
    public override string UIPath => "Lobby/View/";

    public override bool IsFullScreen => false;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    private static EquipmentModule equipmentModule => GameDataManager.Instance.EquipmentAndBagModule;

    private static PlayerModule playerModule => GameDataManager.Instance.PlayerModule;

    public override void Close()
    {
        equipmentModule.ForgetGains(ChangeReason.LevelUp);
        base.Close();
        // What was left over may be enough for the next level.
        playerModule.Exp.Add(0, ChangeReason.Normal);
        if (!playerModule.LevelUp)
            EventMgr.Send(GuideModule.GuidePalyerLvEvent);
        playerModule.TryShowLevelUpView();
    }

    public void ShowGains(IEnumerable<SettlePropInfo> gains) => this.ShowRewards(m_tf_ItemGroup, gains);

    protected override void OnRegisterEvent() => m_btn_BottomClose.Clicked.Add(Close);

    protected override void OnVisible()
    {
        var level = (int)playerModule.Level.Value;
        m_text_lv.Text = level.ToString(CultureInfo.InvariantCulture);
        m_text_Desc.SetLocalTextFormat("冒险等级达到{0}级！", TextSheet.UI, level);
        equipmentModule.curReason = ChangeReason.LevelUp;
        // What was put on or used up meanwhile is not in the bag any more.
        var pieces = equipmentModule.GetCacheEquipmentArr().Where(equipmentModule.EquipmentInfoDic.ContainsKey).Select(static uid => equipmentModule.EquipmentInfoDic[uid]);
        ShowGains(
        [
            .. pieces.Select(static piece => new SettlePropInfo(piece.ID, 1, piece.Quality)),
            .. equipmentModule.GetCachePropInfoDic().Select(static gain => new SettlePropInfo(gain.Key, (int)gain.Value)),
        ]);
        // A window of rewards that opens over this one shows what came in for itself.
        equipmentModule.curReason = ChangeReason.Normal;
        PlaySound("Lobby/Sound_LvUp");
    }
}
