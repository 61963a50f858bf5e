namespace Vexa.Game.Battle;

/// <summary>Remembers which place of the map a decoration fills.</summary>
public sealed class TemplatePositionInfo : Component
{
    public string templateName { get; set; } = "";

    public int positionIndex { get; set; }
}
