/*
 * Lists a pool's contents, one row for each group; the pool is read from ShowPropMgr's PoolContent
 * entry whenever the window becomes visible, so it must be set before then.
 */
namespace Vexa.Game.Lobby;

/// <summary>What a chest can hold, and how likely it is.</summary>
public partial class LandscapeEquipmentProbabilityView : DialogView
{
    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(Close);

    protected override void OnVisible()
    {
        base.OnVisible();
        var pool = ShowPropMgr.Instance.GetShowPropInfo(ShowPropType.PoolContent).ParamPoolType1;
        m_text_Title.SetLocalText(ShopModuleDrawCard.GetPoolNameByType(pool), TextSheet.UI);
        ShowRow<PoolProbabilityWidget, PoolContentShowInfo>(m_tf_Content, ShopModuleDrawCard.GetPoolContentInfos(pool), static (row, group) => row.Init(group));
    }
}
