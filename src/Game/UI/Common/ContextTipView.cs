using Vexa.Engine.Drawing;

namespace Vexa.Game.UI;

/// <summary>Shows an icon with a few words about where the player is going.</summary>
public sealed partial class ContextTipView : RisingTip
{
    /// <summary>Takes a text in the player's language.</summary>
    public void Init(Sprite? sprite, string msg)
    {
        m_img_sprite.Sprite = sprite;
        m_text_Title.Text = msg;
        // Steadily, so that it stays ahead of the next one.
        Rise(m_tf_Plane, 200, 2, 0, Ease.Linear);
    }
}
