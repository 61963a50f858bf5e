using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>What the player picks up, and what he could use or fetch.</summary>
public partial class LandscapeMainBattleView
{
    private const float SecondsOfCooldown = 10;

    private readonly Dictionary<int, double> itemCdDic = [];
    private ItemSlot[] itemSlots = [];

    private static EquipmentModule Bag => GameDataManager.Instance.EquipmentAndBagModule;

    private double Now => Node.Scene.Clocks.Battle.Now;

    /// <summary>Says what has just come into the bag; only the newest thing is shown.</summary>
    public void AddGetItemTip(ItemComponent item)
    {
        var effect = Rows.InItem[item.id].Effect;
        if (effect.Type is not (EffectType.ITEM or EffectType.EQUIP_BOX or EffectType.RANDOM_ITEM) || StatisticsService.IsCounted(effect.ID))
            return;
        var prop = Rows.TbExternalPropItem[item.equpmentGet?.ID ?? effect.ID];
        var count = effect.Params is [var first, ..] ? (int)first.Value : 1;
        var quality = Math.Max((int)(item.equpmentGet?.Quality ?? 0), prop.Quality);
        var name = GameUITool.GetColorTagStr(UIComonFun.QualityToColorStr(quality).TrimStart('#'), LocalizationMgr.Instance.GetText(prop.Name));
        WidgetOn<LandscapeMainBattleRewardWidget>(m_go_rewardDescPanel).OnEnter($"{LocalizationMgr.Instance.GetText("你获得了：", TextSheet.UI)}{name} {GameUITool.GetCountText(count)}");
    }

    /// <summary>
    /// The things in the bag that can be used in a fight and would change something, as many as there are buttons. Each keeps its
    /// button, unless it has to rest while another could be used.
    /// </summary>
    private void RefreshItemSlot()
    {
        var usable = Bag.EquipmentPropDic.Where(static item => item.Value > 0 && Rows.TbExternalPropItem[item.Key].CanUse && !Services.HeroService.IsInVain(item.Key)).Select(static item => item.Key).ToArray();
        var others = new Queue<int>(usable.Except(itemSlots.Select(static slot => slot.Item)).OrderBy(WaitFor));
        foreach (var slot in itemSlots)
        {
            var stays = usable.Contains(slot.Item) && (WaitFor(slot.Item) <= 0 || !others.TryPeek(out var next) || WaitFor(next) > 0);
            var item = stays ? slot.Item : others.TryDequeue(out var other) ? other : 0;
            slot.Show(item, WaitFor(item));
        }
    }

    private float WaitFor(int item) => (float)Math.Max(0, itemCdDic.GetValueOrDefault(item) - Now);

    private void Use(ItemSlot slot)
    {
        var item = slot.Item;
        // Who has just fallen is past help; soon he is asked whether he gets up.
        if (!Services.HeroService.IsLive)
            return;
        if (Services.HeroService.IsInVain(item))
        {
            RefreshItemSlot();
            return;
        }
        if (WaitFor(item) > 0)
        {
            GameDataManager.ShowMessageTip("道具冷却中");
            return;
        }
        if (Services.HeroService.IsTooWellFor(item))
        {
            GameDataManager.ShowMessageTip("生命是满的，先留着吧");
            return;
        }
        // Paying for the last one may give the button to something else.
        itemCdDic[item] = Now + SecondsOfCooldown;
        if (!GameDataManager.Instance.CostProp(item, 1, ChangeReason.BattleUse))
        {
            itemCdDic.Remove(item);
            return;
        }
        AudioMgr.Instance.Play(AudioType.Sound, $"Sound/Battle/ad_yaoshui{Engine.AssetEndings.Sound}");
        Services.HeroService.Use(item);
        if (Services.HeroService.IsInVain(item))
            RefreshItemSlot();
        else if (slot.Item == item)
            slot.Wait(SecondsOfCooldown);
    }

    private void OnPropChange(int id, int count, int change)
    {
        if (Rows.TbExternalPropItem.GetOrDefault(id)?.CanUse == true)
            RefreshItemSlot();
        if (id == (int)PropDefine.BattleCoin)
            OnInCoinChange(count);
    }
}
