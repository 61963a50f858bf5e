using Vexa.Engine.Text;

namespace Vexa.Game.UI;

/// <summary>Translates the label of its node when a window is made, and then goes.</summary>
public sealed class LocalzationText : Component
{
    [Setting("sheet")] private TextSheet textSheet = TextSheet.Common;
    [Setting] private bool autoTranslate = true;

    protected override void OnCreated()
    {
        if (autoTranslate && Get<Label>() is { } label)
            label.SetLocalText(label.Text, textSheet);
        Destroy();
    }
}
