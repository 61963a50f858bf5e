using System.Globalization;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>
/// Paints an item into a cell. The three kinds of cells name their nodes each in their own way and differ in a few texts; how an
/// item looks is the same in all of them.
/// </summary>
internal sealed class ItemMarks
{
    public required Image Frame { get; init; }
    public required Image Icon { get; init; }

    /// <summary>The same frame with a gleam running over it.</summary>
    public Image? Gleam { get; init; }

    public Node? Grade { get; init; }
    public Image? GradeFrame { get; init; }
    public Label? GradeValue { get; init; }
    public Image? MarkerBack { get; init; }
    public Image? Marker { get; init; }
    public Node? Super { get; init; }
    public Node? Better { get; init; }
    public Node? Mergeable { get; init; }
    public Node? Mask { get; init; }
    public Node? GradeMask { get; init; }
    public Node? MarkerMask { get; init; }
    public Node? Selected { get; init; }
    public Node? Locked { get; init; }
    public Node? LockedTip { get; init; }
    public Node? Red { get; init; }

    /// <summary>The last item was a piece of equipment.</summary>
    public bool ShowsEquipment { get; private set; }

    /// <summary>The last item had a grade.</summary>
    public bool ShowsGrade { get; private set; }

    public static bool IsEquipment(int id) => EquipmentHelper.GetItemConfigByID(id) is { PropType: PropType.Equipment or PropType.EquipmentS };

    /// <summary>Shows a piece of equipment. A piece without a row leaves the cell as it is.</summary>
    public PropItem? PaintEquipment(int id, PropQuality quality, int randomPro, int level = 1)
    {
        if (EquipmentHelper.GetItemConfigByID(id) is not { } item)
            return null;
        var look = EquipmentHelper.GetQualityShowInfo(quality);
        Paint(EquipmentHelper.GetIconID(id, quality), look?.BgSource ?? "", gleams: look?.ID > 6);
        PaintGrade(quality);
        SetMarkerBack(true, look?.MarkerBgSource ?? "");
        SetMarker(true, item.BackpackType);
        SetActive(Super, item.PropType == PropType.EquipmentS);
        SetActive(Better, EquipmentHelper.IsBetter(id, quality, randomPro, level));
        ShowsEquipment = true;
        return item;
    }

    /// <summary>Shows anything else.</summary>
    public PropItem? PaintProp(int id)
    {
        if (EquipmentHelper.GetItemConfigByID(id) is not { } item)
            return null;
        Paint(EquipmentHelper.GetIconID(id, PropQuality.White), item.BgSource, item.BgSourceShaoguang);
        SetGrade(false, "", 0);
        SetMarkerBack(false, "");
        SetMarker(false, BackpackType.NotIn);
        SetActive(Super, false);
        SetActive(Better, false);
        ShowsEquipment = false;
        return item;
    }

    public void PaintGrade(PropQuality quality)
    {
        var look = EquipmentHelper.GetQualityShowInfo(quality);
        SetGrade(look?.Grade > 0, look?.GradeSource ?? "", look?.Grade ?? 0);
    }

    public void SetGrade(bool active, string source, int grade)
    {
        ShowsGrade = active;
        SetActive(Grade, active);
        SetActive(GradeFrame.OrNone()?.Node, active);
        SetActive(GradeValue.OrNone()?.Node, active);
        if (GradeFrame.Exists())
            GradeFrame.Sprite = IconMgr.Instance.Equip.Get(source);
        if (GradeValue.Exists())
            GradeValue.Text = active ? grade.ToString(CultureInfo.InvariantCulture) : "";
    }

    public void SetMarkerBack(bool active, string source)
    {
        if (!MarkerBack.Exists())
            return;
        MarkerBack.Node.Active = active;
        MarkerBack.Sprite = IconMgr.Instance.Equip.Get(source);
    }

    public void SetMarker(bool active, BackpackType type)
    {
        if (!Marker.Exists())
            return;
        Marker.Node.Active = active;
        Marker.Sprite = IconMgr.Instance.Equip.Get(EquipmentHelper.GetMarkerID(type));
    }

    /// <summary>Takes the state of before away and shows the marks that all kinds of cells share.</summary>
    public void PaintState(SynItemState state)
    {
        SetActive(Better, false);
        SetActive(Mergeable, state == SynItemState.SynTip);
        SetActive(Locked, state == SynItemState.Locked);
        SetActive(Selected, state == SynItemState.Selected);
        SetActive(Mask, state is SynItemState.Locked or SynItemState.Selected);
        SetActive(LockedTip, state == SynItemState.LockedTip);
        SetActive(Red, state == SynItemState.Red);
        SetActive(GradeMask, false);
        SetActive(MarkerMask, false);
    }

    /// <summary>Darkens the marks too, which lie above the cell's own mask.</summary>
    public void PaintMasks(SynItemState state, bool hasGrade)
    {
        if (state is not (SynItemState.Locked or SynItemState.Selected or SynItemState.Mask))
            return;
        SetActive(Mask, true);
        SetActive(GradeMask, hasGrade);
        SetActive(MarkerMask, ShowsEquipment);
    }

    public static void SetActive(Node? mark, bool active)
    {
        if (mark.Exists())
            mark.Active = active;
    }

    private void Paint(string icon, string frame, bool gleams)
    {
        Icon.Sprite = IconMgr.Instance.Equip.Get(icon);
        Frame.Sprite = IconMgr.Instance.Equip.Get(frame);
        if (!Gleam.Exists())
            return;
        Gleam.Sprite = Frame.Sprite;
        Gleam.Node.Active = gleams;
        Frame.Node.Active = !gleams;
    }
}
