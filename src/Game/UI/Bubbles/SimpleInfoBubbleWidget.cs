namespace Vexa.Game.UI;

/// <summary>A few words beside what was tapped, always wholly on the screen.</summary>
public sealed partial class SimpleInfoBubbleWidget : TapAwayWidget
{
    /// <summary>Takes the room on the screen and a text in the player's language; the caller has put the bubble to its place before.</summary>
    public void Init(float maxWidth, float maxHeight, string info, Action? callBack = null)
    {
        var (place, size) = (Node.LocalPosition, transform.Size);
        // Only the bubble moves aside: what else stands on the root stays with what was tapped.
        m_tf_PropGroup.LocalPosition = m_tf_PropGroup.LocalPosition with { X = Inside(place.X, (maxWidth - size.X) / 2) - place.X };
        Node.LocalPosition = place with { Y = Inside(place.Y, maxHeight / 2 - size.Y) };
        m_text_Desc.Text = info;
        ShowUntilTap(callBack);
    }

    protected override void OnRegisterEvent() => m_btn_Mask.Clicked.Add(OnTap);

    private static float Inside(float place, float room) => room > 0 ? Math.Clamp(place, -room, room) : 0;
}
