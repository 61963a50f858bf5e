/*
 * Gives BuffMgr the card module, whose active cards raise energy limit and fast patrol count.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public MonthlyCardModule MonthlyCardModule => GetModule<MonthlyCardModule>();
}
