/*
 * Hands out the one newcomer gift module that Init created, never a copy.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public RecruitsReportModule RecruitsReportModule => GetModule<RecruitsReportModule>();
}
