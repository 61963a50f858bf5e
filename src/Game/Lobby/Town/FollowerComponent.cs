/*
 * Moves its node after a target, driven by a call to Follow each frame. Follow chooses between
 * standing still, walking and jumping, and Show then fits facing, depth and animation to whether
 * the walker has arrived.
 */
namespace Vexa.Game.Lobby;

/// <summary>Trots after somebody, and sits down when he has caught up.</summary>
public sealed class FollowerComponent : Component
{
    private const float Nearness = 1.3f;
    /// <summary>
    /// Larger than Nearness on purpose of rest: he stops 1.3 beside his master and sets out again
    /// only beyond 2.2, so small steps do not start him.
    /// </summary>
    private const float FarFromHim = 2.2f;

    /// <summary>Left behind by more, he catches up at once.</summary>
    private const float TooFar = 8;

    private Walker? walker;
    private bool isWalking;

    /// <summary>Units a second.</summary>
    [Setting] public float speed { get; set; } = 1;

    /// <summary>Each frame.</summary>
    public void Follow(Node? target)
    {
        if (!target.Exists())
            return;
        walker = walker.OrNone() ?? Node.GetOrAdd<Walker>();
        walker.TopSpeed = speed;
        var (place, master) = (Node.Position.AsVector2(), target.Position.AsVector2());
        // He stays on the side he is on. From x 7 with the master at 10, he heads for 8.7.
        var beside = master + (place.X < master.X ? -1 : 1) * new Vector2(Nearness, 0);
        if (Vector2.Distance(place, master) > TooFar)
            LobbySceneModule.Stand(Node, beside);
        else if (Vector2.Distance(place, master) > FarFromHim)
            walker.Destination = beside;
        Show(!walker.HasArrived, place);
    }

    private void Show(bool isOnHisWay, Vector2 place)
    {
        if (isOnHisWay)
        {
            Node.IsMirrored = walker!.Destination!.Value.X > place.X;
            LobbySceneModule.Stand(Node, place);
        }
        // Played only on a change, or the animation would be started anew each frame.
        if (isOnHisWay != isWalking)
            Get<Animator>()?.Play(isOnHisWay ? "move" : "idle");
        isWalking = isOnHisWay;
    }
}
