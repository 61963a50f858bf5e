using Vexa.Engine;
using Vexa.Engine.Hosts;
using Vexa.Framework;

namespace Vexa.Studio;

/// <summary>The arena to play in: W, A, S and D walk.</summary>
internal sealed class ArenaScene : IGalleryScene
{
    public string Name => "arena";

    public void Build(Scene scene) => scene.Add("Arena").Add<Driver>();

    /// <summary>Runs the arena's systems where the game runs those of a battle.</summary>
    internal sealed class Driver : Component
    {
        private Arena? arena;

        public int Monsters { get; set; } = 300;

        public int Shots { get; set; } = 60;

        protected override void OnStarted()
        {
            ArenaRun.BeginGame(Host.Current);
            arena = new Arena(Scene, Monsters, monsterHealth: 60, Shots);
        }

        protected override void OnFrame() => arena?.Update();

        protected override void OnLate() => arena?.UpdateLate();

        protected override void OnDestroyed()
        {
            arena?.End();
            GameRun.End();
        }
    }
}
