/*
 * Reaches the companion modules, each looked up by its type through GetModule.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public PetModule PetModule => GetModule<PetModule>();

    public WingModule WingModule => GetModule<WingModule>();

    public ArtifactModule ArtifactModule => GetModule<ArtifactModule>();
}
