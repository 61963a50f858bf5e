namespace Vexa.Game.Actors;

/// <summary>Puts its bearer in the middle of the stage, if he can move at all.</summary>
public sealed class KovraBuffComputeFlashMove : KovraBuffCompute
{
    public override void GenBuffInfo()
    {
        base.GenBuffInfo();
        if (IsActivity && Player.PlayerStateControl.CanMove)
            Player.PlayerNavControl.SetRootPos(RPG.SceneManager.SceneInitPos);
    }
}
