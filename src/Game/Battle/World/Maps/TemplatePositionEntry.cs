namespace Vexa.Game.Battle;

/// <summary>Where one kind of decoration stands.</summary>
public sealed class TemplatePositionEntry
{
    /// <summary>A child of the map's "Temp".</summary>
    [Setting] public string templateName { get; set; } = "";

    [Setting] public List<Vector3> positions { get; set; } = [];
}

/// <summary>How large each of them is; as many as there are places.</summary>
public sealed class TemplateScaleEntry
{
    [Setting] public string templateName { get; set; } = "";

    [Setting] public List<Vector3> scales { get; set; } = [];
}
