namespace Vexa.Game.UI;

/// <summary>Hears from a cell's clip that the cell has opened.</summary>
public sealed class itemEquipmentAnimEvent : Component
{
    /// <summary>Runs once.</summary>
    public Action? AnimationOver { get; set; }

    public void EndAnimation()
    {
        var over = AnimationOver;
        AnimationOver = null;
        over?.Invoke();
    }
}
