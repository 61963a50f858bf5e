namespace Vexa.Game.UI;

/// <summary>The tables in which texts are looked up.</summary>
public enum TextSheet
{
    Common = 0,
    UI = 1,
    MessageTip = 2,
}
