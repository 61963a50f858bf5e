using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>Makes a wall of what its node shows: nobody walks or shoots through it.</summary>
public sealed class SpriteBounds : Component
{
    /// <summary>The wall's body; it goes with the battle's world.</summary>
    public int entity { get; private set; } = -1;

    protected override void OnStarted()
    {
        var picture = Get<SpriteView>();
        var isTiled = picture.Exists() && picture.TiledSize != Vector2.Zero;
        entity = GameBattleManager.Instance.CreateAirBounds(Node.Position.AsVector2(), isTiled ? picture!.TiledSize / 2 : Node.Scale);
    }
}
