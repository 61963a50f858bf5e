using System.Numerics;
using GameConfig.Enum;
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>What the player picks up, and what he could use or fetch.</summary>
public sealed partial class LandscapeMainBattleView
{
    private const float SecondsOfCooldown = 10;

    private readonly Dictionary<int, double> itemCdDic = [];
    private int usableItem;

    private static EquipmentModule Bag => GameDataManager.Instance.EquipmentAndBagModule;

    private double Now => Node.Scene.Clocks.Engine.Now;

    /// <summary>Says what has just come into the bag; only the newest thing is shown.</summary>
    public void AddGetItemTip(ItemComponent item)
    {
        var effect = Rows.InItem[item.id].Effect;
        if (effect.Type is not (EffectType.ITEM or EffectType.EQUIP_BOX or EffectType.RANDOM_ITEM))
            return;
        var id = item.equpmentGet?.ID ?? effect.ID;
        var count = effect.Params is [var first, ..] ? (int)first.Value : 1;
        var name = GameUITool.GetColorTagStr(UIComonFun.QualityToColorStr((int)(item.equpmentGet?.Quality ?? 0)).TrimStart('#'),
            LocalizationMgr.Instance.GetText(Rows.TbExternalPropItem[id].Name));
        WidgetOn<LandscapeMainBattleRewardWidget>(m_go_rewardDescPanel).OnEnter($"{LocalizationMgr.Instance.GetText("你获得了：", TextSheet.UI)}{name} x{count}");
    }

    /// <summary>The first thing in the bag that can be used in a fight.</summary>
    private void RefreshItemSlot()
    {
        usableItem = Bag.EquipmentPropDic.FirstOrDefault(static item => item.Value > 0 && Rows.TbExternalPropItem[item.Key].CanUse).Key;
        m_btn_ItemSlot1.Node.Active = usableItem != 0;
        if (usableItem == 0)
            return;
        m_img_ItemSlot1Icon.Sprite = IconMgr.Instance.Equip.Get(Rows.TbExternalPropItem[usableItem].Icon);
        m_text_ItemSlot1Count.Text = $"{Bag.EquipmentPropDic[usableItem]}";
    }

    private void OnItemSlot1Click()
    {
        if (itemCdDic.GetValueOrDefault(usableItem) > Now)
        {
            GameDataManager.ShowMessageTip("道具冷却中");
            return;
        }
        var item = usableItem;
        if (!GameDataManager.Instance.CostProp(item, 1))
            return;
        itemCdDic[item] = Now + SecondsOfCooldown;
        AudioMgr.Instance.Play(AudioType.Sound, $"Sound/Battle/ad_yaoshui{Engine.AssetEndings.Sound}");
        var hero = Services.HeroService.heroEntity;
        Battle.CreateEffects(Rows.TbExternalPropItem[item].UseEffect, hero, hero, hero);
        m_go_ItemSlot1Cd.Active = true;
        var shade = m_go_ItemSlot1Cd.Get<UIImageSliderChange>()!;
        shade.SetStartFillChange(1);
        shade.StartFillChange(0, SecondsOfCooldown, () => m_go_ItemSlot1Cd.Active = false);
        var seconds = m_text_ItemSlot1CdText.Get<TextNumberChange>()!;
        seconds.NumberSetToTarget("{0}", (int)SecondsOfCooldown);
        seconds.NumberChangeToTarget("{0}s", 0, SecondsOfCooldown);
    }

    private void OnPropChange(int id, int count, int change)
    {
        if (Rows.TbExternalPropItem.GetOrDefault(id)?.CanUse == true)
            RefreshItemSlot();
        if (id == (int)PropDefine.BattleCoin)
            OnInCoinChange(count);
    }
}
