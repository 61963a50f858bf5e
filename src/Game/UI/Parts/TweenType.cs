namespace Vexa.Game.UI;

/// <summary>What a <see cref="TweenUtil"/> changes.</summary>
public enum TweenType
{
    Position = 0,
    Rotation = 1,
    Scale = 2,
    Alpha = 3,
}
