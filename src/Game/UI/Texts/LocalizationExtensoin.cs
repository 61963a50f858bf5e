using Vexa.Engine.Text;

namespace Vexa.Game.UI;

/// <summary>Sets translated texts on labels.</summary>
public static class LocalizationExtensoin
{
    public static void SetLocalText(this Label label, string? content, TextSheet textSheet = TextSheet.Common) =>
        label.Text = LocalizationMgr.Instance.GetText(content, textSheet);

    /// <summary>The same with places {0}, {1} and so on to fill.</summary>
    public static void SetLocalTextFormat(this Label label, string? content, TextSheet textSheet = TextSheet.Common, params object?[] args) =>
        label.Text = string.IsNullOrEmpty(content) ? "" : LocalizationMgr.Instance.GetTextFormat(content, textSheet, args);
}
