using Vexa.Engine.Drawing;
using Vexa.Engine.Text;

namespace Vexa.Game.Battle.Screens;

/// <summary>What something costs in battle coins, red while the player has too few.</summary>
internal static class BattlePrice
{
    private static readonly Colour Enough = Colour.Parse("#2B1D33");
    private static readonly Colour TooLittle = Colour.Parse("#B3202E");

    public static int Held => GameDataManager.Instance.GetPropCount((int)PropDefine.BattleCoin);

    public static void Show(Label label, string text, int price) => (label.Text, label.Colour) = (text, price > Held ? TooLittle : Enough);
}
