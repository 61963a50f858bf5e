namespace Vexa.Game.Player;

public sealed partial class TaskDetail
{
    /// <summary>How far the shown step is: of what it counts, or of its conditions when there are several.</summary>
    public (float Value, float Target) Progress => CountsConditions
        ? (CountMet(ShownNode.NodeIndex), ShownStep.MetCount)
        : (data.Values.Min(static value => value.Value), ShownStep.Conditions[0]);

    /// <summary>The points of each step of a points bar.</summary>
    public float[] GetNodeConditionValueArr() => [.. data.Nodes.Select(node => Row.NodeInfo[node.NodeIndex].Conditions[0])];

    private bool IsQualityTask => data.Values is [{ FieldName: DataFieldName.MaxQualityEquipment or DataFieldName.WeaponsEquipmentQuality }, ..];

    private bool CountsConditions => data.Values.Count > 1 || IsQualityTask;

    /// <summary>"7/10".</summary>
    public string GetShowPrgStr() => $"{Progress.Value:#,0.##}/{Progress.Target:#,0.##}";

    /// <summary>0 to 1 and beyond.</summary>
    public float GetShowPrgValue() => Progress.Target > 0 ? Progress.Value / Progress.Target : 1;

    public string GetTaskDescStr() => LocalizationMgr.Instance.GetTextFormat(Row.Desc, TextSheet.Common, GetShowConditionDesc(), ShownStep.MetCount);

    /// <summary>The number that the description names, or the quality for which it stands.</summary>
    private string GetShowConditionDesc()
    {
        var value = ShownStep.Conditions[0];
        return IsQualityTask && EquipmentHelper.GetQualityShowInfo((PropQuality)((int)value - 1)) is { } quality
            ? LocalizationMgr.Instance.GetText(quality.Name)
            : $"{value:#,0.##}";
    }
}
