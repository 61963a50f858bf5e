using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>Sprites that are shown one after the other.</summary>
public sealed record FrameClipInfo(string name, bool loop, float during, Sprite[] sprites);
