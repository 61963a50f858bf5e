/*
 * Asks where a weapon should go and reports the answer to a callback. SetEquipSelectAction keeps
 * the callback and fills the cells; the buttons and the worn piece record an answer through
 * Choose, which hides the window, and OnDestroy delivers it. Apart from that, a routine started in
 * OnCreate gives the guide its cue.
 */
using System.Collections;

namespace Vexa.Game.Lobby;

/// <summary>Asks into which of two places a weapon goes.</summary>
public sealed partial class LandscapeEquipmentWeaponSelectSlotView : DialogView
{
    private int equipUid;
    private Action<BackpackType, bool>? action;
    /// <summary>
    /// If the window is destroyed without a choice, the callback gets Weapons with false, so the
    /// flag decides whether the place counts.
    /// </summary>
    private BackpackType selectType = BackpackType.Weapons;
    private bool isSelect;

    private static EquipmentModule Bag => GameDataManager.Instance.EquipmentAndBagModule;

    /// <summary>The answer comes when the window is gone: the place, and whether the player chose it.</summary>
    public void SetEquipSelectAction(Action<BackpackType, bool> action, int uid)
    {
        (this.action, equipUid) = (action, uid);
        m_tf_EquipmentItem.Get<EquipmentItem>()!.ShowEquipmentData(Bag.EquipmentInfoDic[equipUid]);
        m_go_Slot2EquipmentItem.Active = false;
        // A worn id of 0 counts as nothing worn, just like a missing entry, and the cell is then
        // left unfilled.
        m_go_Slot1EquipmentItem.Active = Bag.WearEquipmentDic.TryGetValue(BackpackType.Weapons, out var worn) && worn != 0;
        if (!m_go_Slot1EquipmentItem.Active)
            return;
        var cell = m_go_Slot1EquipmentItem.Get<EquipmentItem>()!;
        // Earlier events are cleared before Init gives the cell the tap that picks this place.
        cell.ClearEvent();
        cell.Init((_, _, _) => Choose(BackpackType.Weapons, true));
        cell.ShowEquipmentData(Bag.EquipmentInfoDic[worn]);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Slot1.Clicked.Add(() => Choose(BackpackType.Weapons, true));
        // The second place is reported as BackpackType.Necklace.
        m_btn_Slot2.Clicked.Add(() => Choose(BackpackType.Necklace, true));
        m_btn_Close.Clicked.Add(() => Choose(BackpackType.NotIn, false));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        StartStepRoutine(TellLessons());
    }

    protected override void OnDestroy()
    {
        action?.Invoke(selectType, isSelect);
        base.OnDestroy();
    }

    private static IEnumerator TellLessons()
    {
        // Lets two frame ends pass before the guide is asked to start its lesson.
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        GameDataManager.Instance.GuideModule.TryTriggerEvnet(GuideModule.NavigateEquipmentWeaponSlotID);
    }

    private void Choose(BackpackType type, bool isChosen)
    {
        (selectType, isSelect) = (type, isChosen);
        Show(false);
    }
}
