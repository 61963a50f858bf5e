/*
 * Moves the bearer's root node with a tween each time the buff takes effect, and turns him once
 * the push is done. Pausing or ending the buff acts on the tweens of that node.
 */
namespace Vexa.Game.Actors;

/// <summary>Pushes its bearer back; he ends up looking at the middle of the stage.</summary>
public sealed class KovraBuffComputeRepel : KovraBuffCompute
{
    private const float Distance = 2;
    private const double Delay = 0.1, Push = 0.3;

    public override void GenBuffInfo()
    {
        base.GenBuffInfo();
        if (!IsActivity)
            return;
        var root = Player.PlayerObjRoot;
        // Back is against his look: at x = 5, looking right aims at 3, looking left at 7.
        var back = new Vector2(Player.LooksRight ? -Distance : Distance, 0);
        var place = RPG.SceneManager.GetScenePos(Player.Place + back);
        Tween.Of(root).At(Delay).MoveInWorld(root, place, Push, Ease.Linear).Then(() => Player.PlayerNavControl.PlayerLookAtPos(Vector2.Zero));
    }

    public override void RecoverManager()
    {
        base.RecoverManager();
        Tween.StopAll(Player.PlayerObjRoot);
    }

    internal override void Pause(bool isPaused)
    {
        base.Pause(isPaused);
        Tween.PauseAll(Player.PlayerObjRoot, isPaused);
    }
}
