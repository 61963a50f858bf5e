/*
 * Looks the shop module up through GetModule at each read.
 */
namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public ShopModule ShopModule => GetModule<ShopModule>();
}
