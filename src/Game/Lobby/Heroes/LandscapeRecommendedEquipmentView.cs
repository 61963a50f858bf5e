namespace Vexa.Game.Lobby;

/// <summary>The equipment that goes well with a group of skills.</summary>
public sealed partial class LandscapeRecommendedEquipmentView : DialogView
{
    public void SetId(int skillGroupId) =>
        this.ShowRewards(m_go_Recommend, TableManager.Instance.Config.TbHeroActiveSkillGroup[skillGroupId].Recommend.Select(static id => new SettlePropInfo(id, 0)));

    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(Close);
}
