/*
 * Looks up the task module, through which tasks mark their group dirty.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public TaskModule TaskModule => GetModule<TaskModule>();
}
