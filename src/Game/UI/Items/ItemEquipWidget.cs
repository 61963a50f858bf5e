/*
 * Shows an item by picture, marks and count, and can play an opening animation. The ShowItemData
 * overloads end in the one that checks the ID and then chooses ShowEquipmentData or
 * ShowPropItemData, which both paint through the shared ItemMarks. None of them sets UID, so taps
 * name what SetClickParam was given last. A callback from InitCallBack waits in animationOver
 * until HandOver gives it to the animation's event component.
 */
using System.Globalization;

namespace Vexa.Game.UI;

/// <summary>An item without words: in the bag, on the hero, in the forge, among gains.</summary>
public sealed partial class ItemEquipWidget : UIWindowWidget
{
    private const string OpenState = "ItemPart_EquipPanel_1_Open";

    private ItemMarks marks = null!;
    private EquipmentItemType itemType;
    private Action? animationOver;

    private event EquipmentItemClick? OnItemClickEvent;

    public int UID { get; private set; }

    public bool ShowEquip => marks.ShowsEquipment;

    public bool ShowGrade => marks.ShowsGrade;

    public void AddEvent(EquipmentItemClick itemClick) => OnItemClickEvent += itemClick;

    /// <summary>Tells one of the hearers of taps nothing any more, or all of them.</summary>
    public void ClearEvent(EquipmentItemClick? itemClick = null)
    {
        if (itemClick is null)
            OnItemClickEvent = null;
        else
            OnItemClickEvent -= itemClick;
    }

    /// <summary>What taps name.</summary>
    public void SetClickParam(int UID, EquipmentItemType itemType) => (this.UID, this.itemType) = (UID, itemType);

    public int GetUID() => UID;

    /// <summary>Runs once, at the end of the next opening.</summary>
    public void InitCallBack(Action callBack)
    {
        animationOver = callBack;
        // Tried at once, so the callback need not wait for PlayOpening, which tries again if the
        // component is not there yet.
        HandOver();
    }

    /// <summary>Shows an item of any kind. An unknown one hides the cell.</summary>
    public void ShowItemData(int ID, int count, PropQuality quality, int level = 1, bool isPlayAnim = false, int randomPro = 0)
    {
        if (EquipmentHelper.GetItemConfigByID(ID) is null)
        {
            Log.Error("道具id出错:{0}", ID);
            Node.Active = false;
            return;
        }
        if (!ItemMarks.IsEquipment(ID))
        {
            // The wish for an animation does not matter here, because ShowPropItemData plays the
            // opening itself.
            ShowPropItemData(ID, count, false);
            return;
        }
        ShowEquipmentData(ID, level, quality, randomPro);
        if (isPlayAnim)
            PlayOpening();
    }

    public void ShowItemData(SettlePropInfo info) => ShowItemData(info.PropID, info.PropCount, info.Quality);

    public void ShowItemData(EquipmentStructInfo info, bool isPlayAnim = false) =>
        ShowItemData(info.ID, 1, info.Quality, 1, isPlayAnim, info.RandomPro);

    /// <summary>Shows a piece in the bag.</summary>
    public void ShowItemData(int UID, bool isPlayAnim)
    {
        // The piece must be in the bag, since there is no branch for a missing one.
        var piece = GameDataManager.Instance.EquipmentAndBagModule.EquipmentInfoDic[UID];
        ShowItemData(piece.ID, 1, piece.Quality, piece.Level, isPlayAnim, piece.RandomPro);
    }

    public void ShowEquipmentData(int ID, int level, PropQuality quality, int randomPro)
    {
        if (marks.PaintEquipment(ID, quality, randomPro, level) is null)
            return;
        m_text_Level.Text = "";
        m_text_Count.Text = "";
    }

    /// <summary>Shows an item and how many, on wish without shortening the number. False when there is no such item.</summary>
    public bool ShowPropItemData(int ID, int Count, bool banUnit)
    {
        if (marks.PaintProp(ID) is null)
            return false;
        m_text_Level.Text = "";
        // Counts below 1 leave the text empty, 9999 reads x 9999, and 10000 is shortened unless
        // banUnit is set, when it reads x 10000.
        m_text_Count.Text = Count < 1 ? "" : $"x {(Count > 9999 && !banUnit ? GameUITool.GetSimpleNumber(Count) : Count.ToString(CultureInfo.InvariantCulture))}";
        PlayOpening();
        return true;
    }

    public void SetSynState(SynItemState state, bool withCount = true)
    {
        marks.PaintState(state);
        // Comes after PaintState, which clears these masks. ShowGrade tells of the item painted
        // last, so paint before setting the state; an item without a grade gets no grade mask.
        marks.PaintMasks(state, ShowGrade);
        // This node is not among those given to marks, so PaintState cannot switch it.
        m_tf_red.Active = false;
        if (!withCount)
            m_text_Count.Text = "";
    }

    /// <summary>Keeps the mark of a better piece out of sight, whatever is shown later.</summary>
    public void SetWearTagEnable(bool state)
    {
        // Painting switches the node's Active on and off but leaves its scale alone, so at scale 0
        // the mark stays unseen even when it is active.
        if (m_tf_WearTag.Exists())
            m_tf_WearTag.Scale = new(state ? 1 : 0);
    }

    public void SetGrade(bool active, string source, int grade) => marks.SetGrade(active, source, grade);

    public void SetPosBg(bool active, string bgSource) => marks.SetMarkerBack(active, bgSource);

    public void SetMarker(bool active, BackpackType type) => marks.SetMarker(active, type);

    public void SetWearTag(bool active) => ItemMarks.SetActive(m_tf_WearTag, active);

    public void SetSynTag(bool active) => ItemMarks.SetActive(m_tf_SynTag, active);

    /// <summary>
    /// Gleam is given here, so Paint shows either it or Frame: equipment gleams when its look's ID
    /// is above 6, so 7 does and 6 does not.
    /// </summary>
    protected override void OnBindMemberProperty() => marks = new ItemMarks
    {
        Frame = m_img_BgQuality, Gleam = m_img_ShaoguangBgQuality, Icon = m_img_ItemIcon,
        GradeFrame = m_img_GradeFrame, GradeValue = m_text_GradeValue, GradeMask = m_tf_MaskGrade,
        MarkerBack = m_img_PosBg, Marker = m_img_PosIcon, MarkerMask = m_tf_MaskPos,
        Super = m_tf_Super, Better = m_tf_WearTag, Mergeable = m_tf_SynTag,
        Mask = m_tf_Mask, Selected = m_tf_Selected, Locked = m_tf_Locked,
    };

    protected override void OnRegisterEvent() =>
        m_btn_ClickPanel.Clicked.Add(() => OnItemClickEvent?.Invoke(UID, itemType, Node.Position));

    protected override void OnDestroy()
    {
        ClearEvent();
        base.OnDestroy();
    }

    private void PlayOpening()
    {
        if (m_btn_ClickPanel.Get<Animator>() is not { } animator)
            return;
        animator.Speed = 2.5f;
        // Before Play, so that the end of this very opening finds the callback.
        HandOver();
        animator.Play(OpenState, from: 0);
    }

    private void HandOver()
    {
        // The right side is read before the fields are written, so the callback moves over and is
        // handed on only once. Without the component it keeps waiting.
        if (m_btn_ClickPanel.Get<itemEquipmentAnimEvent>() is { } end && animationOver is not null)
            (end.AnimationOver, animationOver) = (animationOver, null);
    }
}
