/*
 * Builds the single stage under a root that outlives scene changes, and takes it down again.
 * Others reach the stage through MainRPG, which is null outside that span.
 */
using CManager;
using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Actors;

/// <summary>Holds the one stage and the nodes below which it stands.</summary>
public sealed class KovraGroupManager : Singleton<KovraGroupManager>
{
    public Node? KovraGroupRoot { get; private set; }

    public Node? MainRPGRoot { get; private set; }

    public KovraManager? MainRPG { get; private set; }

    public override void InitManager()
    {
        // A second call would replace the stage while the earlier one stayed registered for
        // notifications.
        if (IsActivity)
            return;
        base.InitManager();
        KovraGroupRoot = GameRun.Scene.Add(nameof(KovraGroupRoot));
        KovraGroupRoot.SurvivesSceneChange = true;
        MainRPGRoot = new Node(nameof(MainRPGRoot), KovraGroupRoot);
        MainRPG = new KovraManager();
        MainRPG.InitManager(RPG_TYPE.COPY, MainRPGRoot);
    }

    public override void RecoverManager()
    {
        if (!IsActivity)
            return;
        base.RecoverManager();
        // Goes before the root is destroyed, because stopping the stage still works on nodes below
        // it.
        MainRPG?.RecoverManager();
        KovraGroupRoot.OrNone()?.Destroy();
        (KovraGroupRoot, MainRPGRoot, MainRPG) = (default, default, null);
    }
}
