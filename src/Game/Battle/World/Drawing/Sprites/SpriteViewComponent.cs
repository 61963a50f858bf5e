using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>The renderer that shows the entity's frames on its node.</summary>
public struct SpriteViewComponent
{
    public SpriteView? renderer;
}
