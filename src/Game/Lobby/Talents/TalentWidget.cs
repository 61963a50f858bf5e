/*
 * Runs the older talent page: a list of steps, a tip about the tapped one, and its unlocking.
 * OnItemClick notes the step in curIndex and curType and opens the tip; OnUnlockClick unlocks that
 * step and sets isTaken on success. The next Refresh sees the flag, lets the row jump and clears
 * it. Steps are found by ID, and the cell of a step is its ID less 1.
 */
using GameConfig.Player;

namespace Vexa.Game.Lobby;

/// <summary>The older page of talents: steps that follow each other, some with a key talent beside them.</summary>
public sealed partial class TalentWidget : LobbyPageWidget
{
    /// <summary>Steps that stay in sight before the next one.</summary>
    private const int Before = 2;

    private const double TipTime = 0.2;

    /// <summary>
    /// The ID of the tapped step, counted from 1, and not its place in the list.
    /// </summary>
    private int curIndex;
    private TalentType curType;
    private bool isTaken;

    private static TalentModule Talents => GameDataManager.Instance.TalentModule;

    private static Tables Rows => TableManager.Instance.Config;

    public override void OnEnter(ActionParam param, bool reEnter)
    {
        // With 7 steps taken the list goes to index 5, which is step 6, so steps 6 and 7 stand
        // before step 8, the next one. Below 2 it stays at the start.
        m_list_Steps.GoTo(Math.Max(0, Talents.GetTalentData(TalentType.Normal) - Before));
        GameDataManager.Instance.GuideModule.TryTriggerEvnet(GuideModule.NavigateTalentEventID);
    }

    public override void OnLeave() => HideTip();

    /// <summary>Where a lesson points for a step; none while that is out of sight.</summary>
    public Node? GetBtnRectFormTalentId(int id)
    {
        if (m_list_Steps.ShownCell(id - 1) is { } cell)
            return WidgetOn<TalentWeightItem>(cell).GetItemBtn();
        Log.Error("引导天赋按钮不在屏幕内");
        return null;
    }

    public Node GetTalentUnlockBtn() => m_btn_InfoUnlock.Node;

    protected override void OnRegisterEvent()
    {
        m_btn_InfoMaskPanel.Clicked.Add(HideTip);
        m_btn_InfoUnlock.Clicked.Add(OnUnlockClick);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_go_InfoTip.Active = m_btn_InfoMaskPanel.Node.Active = false;
        PaintWith(Refresh, Talents, GameDataManager.Instance.PlayerModule);
    }

    private void Refresh()
    {
        var isAllOpen = Talents.AllUnLock();
        TalentWeightItem.Light(m_img_BottomBgExt, !Talents.AllLock());
        TalentWeightItem.Light(m_img_TopBgExt, isAllOpen);
        // The two nulls at the end become empty rows, which HideItem lights only when all talents
        // are open.
        ShowList<TalentWeightItem, TalentEntry?>(m_list_Steps, [.. Rows.TbTalentEntry.DataList, null, null], (row, step) =>
        {
            if (step is null)
                row.HideItem(isAllOpen);
            else
                row.Show(step, line => OnItemClick(step, line));
        }, fromStart: false);
        // The jump comes after the list is painted, since Open takes the row's new look as its
        // goal. A row that is out of sight has no cell and is passed over.
        if (isTaken && m_list_Steps.ShownCell(curIndex - 1) is { } taken)
            WidgetOn<TalentWeightItem>(taken).Open(curType);
        isTaken = false;
    }

    /// <summary>Says what a step does, and offers it if it is the next one.</summary>
    private void OnItemClick(TalentEntry step, TalentType line)
    {
        (curIndex, curType) = (step.ID, line);
        var (isKey, price) = (line == TalentType.Vital, TalentModule.GetPrice(step, line));
        var words = Rows.TbTalentContent[isKey ? step.VitalDesc : step.NormallDesc];
        m_text_InfoTitle.SetLocalText(words.Title);
        m_text_InfoAttribute.Text = isKey
            ? EquipmentHelper.GetShowEntryStr(true, Rows.InSkillExt[step.VitalEntry])
            : LocalizationMgr.Instance.GetTextFormat(words.Attribute, TextSheet.Common, step.AttributeValue);
        m_text_InfoDesc.SetLocalText(words.Desc);
        // The tip opens for any step, but the button to unlock shows only where the module allows
        // it.
        m_btn_InfoUnlock.Node.Active = Talents.IsCurItemAndUnlcok(step.ID, line);
        m_img_icon.Sprite = IconMgr.Instance.Equip.Get(price.PropID);
        m_text_CurrencyCount.Text = GameUITool.GetSimpleNumber(price.Count);
        m_go_InfoTip.Active = m_btn_InfoMaskPanel.Node.Active = true;
        m_go_InfoTip.Scale = default;
        Tween.Of(m_go_InfoTip).Scale(m_go_InfoTip, 1, TipTime, Ease.OutBack);
    }

    private void OnUnlockClick()
    {
        // Refresh has to run after this assignment, or it finds the flag unset and the row does
        // not jump.
        isTaken = Talents.UnLockTalent(curIndex, curType);
        if (isTaken)
            HideTip();
        else
            GameDataManager.ShowPropNotEnoughTip(TalentModule.GetPrice(Rows.TbTalentEntry[curIndex], curType).PropID);
    }

    private void HideTip()
    {
        // The mask goes at once, so the page takes taps while the tip still shrinks. The tip stays
        // active at scale 0 until OnItemClick lets it grow again.
        m_btn_InfoMaskPanel.Node.Active = false;
        Tween.Of(m_go_InfoTip).Scale(m_go_InfoTip, 0, TipTime);
    }
}
