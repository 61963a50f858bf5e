/*
 * Looks up two talent modules by type: the closed, refunded one and its successor.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public TalentModule TalentModule => GetModule<TalentModule>();

    public TalentNewModule TalentNewModule => GetModule<TalentNewModule>();
}
