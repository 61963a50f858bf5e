/*
 * Reaches the lessons of the player through GetModule at each read.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public GuideModule GuideModule => GetModule<GuideModule>();
}
