using GameConfig;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>A reward on offer. Equipment says how it compares with what the hero wears.</summary>
public sealed partial class LandscapeLevelRewardSubWidget : UIWindowWidget
{
    private const float Up = 90;
    private const float Down = 270;

    public Action? Action { get; set; }

    /// <summary>What is in it; packs are open.</summary>
    public SettlePropInfo Reward { get; private set; }

    private static EquipmentModule Bag => GameDataManager.Instance.EquipmentAndBagModule;

    public void OnEnter(PropInfo offer)
    {
        var real = EquipmentModule.UnPackPropByID(offer.PropID);
        Reward = new SettlePropInfo(real.ID, EquipmentModule.IsPackProp(offer.PropID) ? 1 : offer.Count, real.Quality);
        var item = EquipmentHelper.GetItemConfigByID(real.ID)!;
        var isEquipment = item.BackpackType <= BackpackType.Shose;
        m_text_name.Text = EquipmentHelper.GetColorStr(isEquipment ? real.Quality : (PropQuality)item.Quality, LocalizationMgr.Instance.GetText(item.Name));
        m_text_equipType.SetLocalText(item.BackpackType == BackpackType.Weapons ? "武器" : isEquipment ? "装备" : "道具", TextSheet.UI);
        m_text_desc.SetLocalText(item.Desc);
        m_text_desc.Node.Active = !isEquipment;
        m_go_equipContent.Active = isEquipment;
        this.ShowRewards(m_go_itemParent, [Reward]);
        if (isEquipment)
            Compare(item.BackpackType, EquipmentHelper.GetOneAttribute(real.ID, 0, real.Quality));
    }

    protected override void OnRegisterEvent() => m_btn_select.Clicked.Add(() => Action?.Invoke());

    private void Compare(BackpackType place, EquipmentBaseAttribute offered)
    {
        EquipmentBaseAttribute? worn = Bag.WearEquipmentDic.TryGetValue(place, out var uid) && Bag.EquipmentInfoDic.TryGetValue(uid, out var piece)
            ? EquipmentHelper.GetOneAttribute(piece.ID, piece.Level, piece.Quality)
            : null;
        if (place == BackpackType.Weapons)
        {
            Line(m_text_attr1Type, "攻击力", m_text_attr1, $"{(int)(offered.DAMAGE * 0.9f)}~{(int)(offered.DAMAGE * 1.1f)}", m_go_attr1arrow, offered.DAMAGE, worn?.DAMAGE);
            Line(m_text_attr2Type, "爆伤", m_text_attr2, $"{offered.PRO}", m_go_attr2arrow, offered.PRO, worn?.PRO);
            return;
        }
        Line(m_text_attr1Type, "生命", m_text_attr1, $"{offered.HP}", m_go_attr1arrow, offered.HP, worn?.HP);
        Line(m_text_attr2Type, "护甲", m_text_attr2, $"{offered.PRO}", m_go_attr2arrow, offered.PRO, worn?.PRO);
    }

    private static void Line(Label name, string text, Label value, string shown, Node arrow, float offered, float? worn)
    {
        name.SetLocalText(text, TextSheet.UI);
        value.Text = shown;
        arrow.Turn = worn is null || offered > worn ? Up : Down;
    }
}
