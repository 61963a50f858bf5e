using Vexa.Engine.Text;

namespace Vexa.Game.UI;

/// <summary>Writes a price into a text: "x50".</summary>
public sealed class CurrencyTextWidget
{
    private Label? curText;

    /// <summary>In what the price is paid.</summary>
    public PlayerCurrencyType curType { get; private set; }

    public void Init(Label text, PlayerCurrencyType type, int count)
    {
        (curText, curType) = (text, type);
        ShowCount(count);
    }

    public void ShowCount(int count)
    {
        if (curText.Exists())
            curText.Text = $"x{count}";
    }

    /// <summary>Leaves the text alone from now on.</summary>
    public void Release() => curText = null;
}
