/*
 * Looks the chapter module up through GetModule on each access.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public AreaChapterModule AreaChapterModule => GetModule<AreaChapterModule>();
}
