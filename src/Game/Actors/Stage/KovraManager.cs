using CManager;
using Vexa.Engine;

namespace Vexa.Game.Actors;

/// <summary>A stage with its actors.</summary>
public sealed class KovraManager : Base
{
    /// <summary>The dice of everything that happens by chance; tests bring their own.</summary>
    public Chance Chance { get; set; } = Chance.Shared;

    public KovraPlayerManager PlayerManager { get; set; } = null!;
    public KovraSceneManager SceneManager { get; set; } = null!;
}
