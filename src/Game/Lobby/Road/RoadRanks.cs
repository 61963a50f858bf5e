using Vexa.Engine.Drawing;
using Vexa.Engine.Text;

namespace Vexa.Game.Lobby;

/// <summary>How a stage of the road looks: its rank's colour, and where the player is on the way to it.</summary>
internal static class RoadRanks
{
    private const int StagesInRank = 4;

    private static readonly Colour[] Ranks = [Colour.Parse("#FF8E00"), Colour.Parse("#8AACFF"), Colour.Parse("#FFD32E"), Colour.Parse("#E736FF"), Colour.Parse("#02FFF4")];

    /// <summary>The last stage that the player has come to.</summary>
    public static int Reached => GameDataManager.Instance.RoadModule.GetUnlockPassMaxId();

    /// <summary>Four stages make a rank; counts from 1.</summary>
    public static int Rank(this RoadCfg stage) => Math.Min((stage.ID - 1) / StagesInRank + 1, Ranks.Length);

    /// <summary>The banner has its rank's colour as soon as it is the player's next.</summary>
    public static void ShowCloth(this RoadCfg stage, Node cloths) => cloths.ShowOnly($"{(stage.ID > Reached + 1 ? 0 : stage.Rank())}");

    public static void ShowTitle(this RoadCfg stage, Label label)
    {
        label.SetLocalText(stage.Title);
        label.Colour = Ranks[stage.Rank() - 1];
    }
}
