using GameConfig.Enum;
using GameConfig.External;
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Framework;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>What lies at the hero's feet and waits for his hand: what it is, and whether it is better than what he wears.</summary>
public sealed partial class LandscapeMainBattleView
{
    private const float SlowWeapon = 0.7f;
    private const float QuickWeapon = 0.45f;
    private const float Up = 90;
    private const float Down = 270;

    /// <summary>The item on the card; less than 1 while there is none.</summary>
    private int handDropEntity;

    private static string Say(string text) => LocalizationMgr.Instance.GetText(text, TextSheet.UI);

    private void OnBattleHandDropItem(int entity, ItemComponent item, bool isInReach)
    {
        if (handDropEntity >= 1 && handDropEntity != entity || m_btn_handGetItem.Node.Active == isInReach)
            return;
        handDropEntity = isInReach ? entity : -1;
        m_btn_handGetItem.Node.Active = m_go_dropRewardContent.Active = isInReach;
        if (!isInReach)
            return;
        ShowDrop(item);
        if (GameBattleManager.AutoBattle)
            OnHandGetItem();
    }

    private void OnHandGetItem()
    {
        if (handDropEntity < 1)
            return;
        m_btn_handGetItem.Node.Active = m_go_dropRewardContent.Active = false;
        if (Battle.EcsCache.ItemCache.Has(handDropEntity))
            Battle.EcsCache.ItemCache.Get(handDropEntity).canHandPic = true;
        handDropEntity = -1;
    }

    private void ShowDrop(ItemComponent item)
    {
        var effect = Rows.InItem[item.id].Effect;
        var (id, quality) = item.equpmentGet is { } piece ? (piece.ID, piece.Quality) : (effect.ID, PropQuality.Green);
        var prop = Rows.TbExternalPropItem[id];
        var isGear = prop.BackpackType <= BackpackType.Shose;
        var name = LocalizationMgr.Instance.GetText(prop.Name);
        m_text_dropReward_name.Text = isGear ? $"{name} [{LocalizationMgr.Instance.GetText(UIComonFun.GetQualityName((int)quality))}]" : name;
        m_text_dropReward_name.Colour = UIComonFun.QualityToColor((int)quality);
        m_img_dropRewardIcon.Sprite = IconMgr.Instance.Equip.Get(EquipmentHelper.GetIconID(id, quality));
        m_text_dropRewardDesc.Node.Active = !isGear;
        m_go_dropReward.Active = isGear;
        m_text_dropRewardType.Text = Say(!isGear ? "道具" : prop.BackpackType == BackpackType.Weapons ? "武器" : "装备");
        if (isGear)
            Compare(prop, EquipmentHelper.GetOneAttribute(id, 0, quality));
        else
            m_text_dropRewardDesc.SetLocalText(prop.Desc);
    }

    private void Compare(PropItem prop, EquipmentBaseAttribute found)
    {
        var worn = WornAt(prop.BackpackType);
        var own = worn is { } piece ? EquipmentHelper.GetOneAttribute(piece.ID, piece.Level, piece.Quality) : default;
        var isWeapon = prop.BackpackType == BackpackType.Weapons;
        m_go_dropRewardattr3.Active = isWeapon;
        if (!isWeapon)
        {
            ShowValue(m_text_dropRewardattr1, m_go_dropRewardattr1arrow, Say("生命"), $"{found.HP}", worn is null || found.HP > own.HP);
            ShowValue(m_text_dropRewardattr2, m_go_dropRewardattr2arrow, Say("护甲"), $"{found.PRO}", worn is null || found.PRO > own.PRO);
            return;
        }
        ShowValue(m_text_dropRewardattr1, m_go_dropRewardattr1arrow, Say("攻击力"), $"{(int)(found.DAMAGE * 0.9f)}~{(int)(found.DAMAGE * 1.1f)}", worn is null || found.DAMAGE > own.DAMAGE);
        ShowValue(m_text_dropRewardattr2, m_go_dropRewardattr2arrow, Say("爆伤"), $"{found.PRO}", worn is null || found.PRO > own.PRO);
        var (time, ownTime) = (SecondsOf(prop.ID), SecondsOf(worn?.ID ?? 0));
        ShowValue(m_text_dropRewardattr3, m_go_dropRewardattr3arrow, "", Say(time > SlowWeapon ? "慢" : time > QuickWeapon ? "中" : "快"), worn is null || time < ownTime);
    }

    private static void ShowValue(Label text, Node arrow, string name, string value, bool isBetter)
    {
        text.Text = $"{name} {value}".Trim();
        arrow.Turn = isBetter ? Up : Down;
    }

    private static EquipmentStructInfo? WornAt(BackpackType place) =>
        Bag.WearEquipmentDic.TryGetValue(place, out var uid) && Bag.EquipmentInfoDic.TryGetValue(uid, out var worn) ? worn : null;

    /// <summary>Between two strikes of a weapon; what has no strike counts as slow.</summary>
    private static float SecondsOf(int weapon) =>
        Rows.InWeapon.GetOrDefault(weapon) is { } row && Rows.InSkill.GetOrDefault(row.SkilGroup) is { } skill ? skill.SkillLimitTime : 1;
}
