namespace Vexa.Game.Battle;

/// <summary>What happens when somebody walks into a scene trigger.</summary>
public enum TriggerType
{
    /// <summary>The hero stands still for a while and gets what is inside.</summary>
    Collect,
    Teleport,

    /// <summary>A bubble with one of several lines.</summary>
    Dialogue,
    BuyItem,
    BackMainProcedure,
    BackHome,
    OpenUI,
    ChatAndOpenUI,
    UIDialogue,
    CreateWaveMonster,
    EnterNextArea,
    UIDialogueTop,

    /// <summary>The only one for monsters: one of them has come through.</summary>
    TowerTeleportMonsterKill,
}
