namespace Vexa.Game.Lobby;

/// <summary>Walks through a test scene with W, A, S and D.</summary>
public sealed class DungeonPlayerController : Component
{
    private const float Speed = 4;

    protected override void OnFrame()
    {
        var way = new Vector3(Held(Key.D) - Held(Key.A), Held(Key.W) - Held(Key.S), 0);
        Node.LocalPosition += way * Speed * Clock.Step;

        int Held(Key key) => Scene.Input.IsHeld(key) ? 1 : 0;
    }
}
