namespace Vexa.Game.UI;

/// <summary>Names a layer; -1 stands for none.</summary>
public sealed class LayerEventSetting
{
    [Setting] public int layerID { get; set; }

    public int GetLayerID() => Math.Max(layerID, -1);
}
