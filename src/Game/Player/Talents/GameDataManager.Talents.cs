namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public TalentNewModule TalentNewModule => GetModule<TalentNewModule>();
}
