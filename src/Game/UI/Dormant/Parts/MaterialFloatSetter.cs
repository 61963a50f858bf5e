using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Gives an effect value of its picture to animations, which move this one.</summary>
public sealed class MaterialFloatSetter : Component
{
    [Setting] public string key { get; set; } = "";

    [Setting] public float vlaue { get; set; }

    protected override void OnFixed() => Get<Image>()?.Values.Set(key, vlaue);
}
