/*
 * SetId stores the card, and RefreshUI paints the whole dialog from it: name, figure, elements,
 * drops and the four rewards for kills. A card that is still locked hides its name and darkens its
 * figure, while level, elements, drops and kills are filled in all the same. A tap on a reward
 * tries to collect it: success repaints everything, otherwise a bubble tells about the item.
 */
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>One monster: how it looks and fights, what it leaves behind, and what beating many of them earns.</summary>
public sealed partial class LandscapeMonsterCardDescView : DialogView
{
    /// <summary>How full the bar is at each step, and how many kills fill the way there.</summary>
    private static readonly (float Fill, int Kills)[] Steps = [(0.15f, 1), (0.4f, 6), (0.7f, 8), (1, 10)];

    private int monsterCardId;

    private static MonsterCardModule Cards => GameDataManager.Instance.MonsterCardModule;

    public void SetId(int card)
    {
        monsterCardId = card;
        RefreshUI();
    }

    /// <summary>
    /// Needs limits in rising order. Finds the step that the kills fall into and adds the part of
    /// it that is done to the fill of the step before. With limits 1, 7, 15, 25 and 10 kills, the
    /// third step gives 0.4 + (0.7 - 0.4) * (10 - 7) / 8 = 0.5125. From the last limit on the loop
    /// is not entered and the bar is full.
    /// </summary>
    public static float CalculateProgress(int kills, int[] limits)
    {
        var (from, filled) = (0, 0f);
        for (var step = 0; step < Steps.Length && kills < limits[^1]; step++)
        {
            if (kills <= limits[step])
                return filled + (Steps[step].Fill - filled) * Math.Clamp((kills - from) / (float)Steps[step].Kills, 0, 1);
            (from, filled) = (limits[step], Steps[step].Fill);
        }
        return 1;
    }

    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(Close);

    private void RefreshUI()
    {
        var card = TableManager.Instance.Config.InMonsterCard[monsterCardId];
        var isUnlocked = Cards.MonsterIsUnlock(card.ID);
        m_text_MonterName.Text = isUnlocked ? LocalizationMgr.Instance.GetText(card.Name) : "???";
        m_text_Lv.Text = LocalizationMgr.Instance.GetTextFormat("等级：{0}", TextSheet.UI, card.Level);
        LoadHeroAnim(card, isUnlocked);
        m_go_Known.Active = isUnlocked;
        m_go_notUnlock.Active = !isUnlocked;
        ShowElements(m_go_AtkEle, card.Element);
        ShowElements(m_go_weaknessEle, card.Weakness);
        var drops = MonsterDrop.Of(card.ID);
        // Summed before the row is filled, because each cell needs the total to work out its
        // share.
        var totalWeight = drops.Sum(static drop => drop.Weight);
        m_go_Drops.Active = drops.Count > 0;
        ShowRow<LandscapeMonsterCardDescRewardItemWidget, MonsterDrop>(m_go_DropRow, drops, (cell, drop) => cell.OnEnter(drop, totalWeight));
        ShowKills(card);
    }

    /// <summary>
    /// The look is changed only if a figure was loaded and has a Figure below it; otherwise the
    /// tint is skipped.
    /// </summary>
    private void LoadHeroAnim(MonsterCardCfg card, bool isUnlocked)
    {
        var figure = UIComonFun.LoadSkeletonAnim(
            $"Prefab/Monster/{card.Res.ID}{AssetEndings.Template}", null, null, null, null, null, SortingOrder, m_go_monster_skeleton, "idle", isUI: true);
        m_go_monster_skeleton.Scale = new(card.UIScale);
        if (figure?.GetBelow<Figure>() is { } look)
            look.Colour = isUnlocked ? Colour.White : LandscapeMapDescMonsterItemWidget.InTheDark;
    }

    /// <summary>
    /// The row's children are fixed places: with three of them and two elements the third is
    /// hidden, and elements beyond the last place are not shown.
    /// </summary>
    private static void ShowElements(Node row, Element[] elements)
    {
        for (var place = 0; place < row.Children.Count; place++)
        {
            row.Children[place].Active = place < elements.Length;
            if (place < elements.Length)
                row.Children[place].Get<Image>()!.Sprite = IconMgr.Instance.Common.Get(UIComonFun.GetEleIcon(elements[place]));
        }
    }

    private void ShowKills(MonsterCardCfg card)
    {
        var kills = Cards.GetMonsterKillCount(card.ID);
        m_text_killedCount.Text = $"{kills}";
        m_img_KillProgress.FillAmount = CalculateProgress(kills, card.KillRewardLimit);
        Label[] labels = [m_text_killed_1, m_text_killed_2, m_text_killed_3, m_text_killed_4];
        for (var place = 0; place < labels.Length; place++)
        {
            // The module counts steps from 1, the arrays of the row from 0. Both values are
            // declared inside the loop, so each cell's handler keeps its own step and reward.
            var (step, reward) = (place + 1, card.KillRewards[place]);
            labels[place].Text = $"{card.KillRewardLimit[place]}";
            var cell = WidgetOn<EquipmentItemWidget>(m_go_KillRewarParent.Children[place]);
            cell.ShowPropItemData(reward.PropID, (int)reward.Count, false);
            // Collected is asked first, then collectable; what is neither stays locked.
            cell.SetSynState(Cards.CheckMonsterRewarded(card.ID, step) ? SynItemState.Selected : Cards.CanReward(card.ID, step) ? SynItemState.Red : SynItemState.Locked);
            cell.ClearEvent();
            cell.Init((_, _, at) =>
            {
                if (Cards.GetMonsterKillCardReward(card.ID, step))
                {
                    UIManager.Instance.ShowWindow<LandscapePropRewardView>();
                    RefreshUI();
                }
                else
                {
                    GameDataManager.ShowInfoBubble(at, reward.PropID);
                }
            });
        }
    }
}
