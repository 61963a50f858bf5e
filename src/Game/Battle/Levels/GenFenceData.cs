namespace Vexa.Game.Battle;

/// <summary>Raises a fence, or takes the present one away.</summary>
public sealed class GenFenceData
{
    /// <summary>Which of the map's fences.</summary>
    [Setting] public string id { get; init; } = "";

    [Setting] public Vector2 pos { get; init; }

    [Setting] public bool Remove { get; init; }
}
