using Vexa.Engine.Hosts;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>A keycap that names a button's key to whoever plays with keyboard or mouse; a finger sees none.</summary>
public sealed class KeyHint : Component
{
    private Key shown;

    /// <summary>What it names; left out, the key of the button above.</summary>
    [Setting] public Key Key { get; set; }

    [Setting] public Node? Cap { get; set; }

    [Setting] public Label? Text { get; set; }

    protected override void OnShown() => Show();

    protected override void OnFrame() => Show();

    private void Show()
    {
        var key = Scene.Input.IsTouched ? Key.None : Key != Key.None ? Key : Node.GetAbove<Button>()?.Key ?? Key.None;
        if (key == shown)
            return;
        shown = key;
        Cap!.Active = key != Key.None;
        Text!.Text = key switch
        {
            Key.Escape => "Esc",
            Key.Space => LocalizationMgr.Instance.GetText("空格", TextSheet.UI),
            >= Key.Digit0 and <= Key.Digit9 => $"{key - Key.Digit0}",
            _ => Host.Current.NameOf(key),
        };
    }
}
