/*
 * Picks rank type 2, then hands the rank module a made-up reply with three entries, the last under
 * the player's own UID.
 */
using Newtonsoft.Json.Linq;
using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeRankRewardViewSample : Sample<LandscapeRankRewardView>
{
    private const int Season = 2;

    protected override void Fill(LandscapeRankRewardView window)
    {
        window.SetRankType(Season);
        var me = GameRun.Host.Preferences.GetInt("UID");
        GameDataManager.Instance.RankModule.OnFirstRankDt(new JObject
        {
            ["code"] = 0, ["Data"] = new JArray(Entry(1000, 1, "Foxglove"), Entry(2000, 2, "Old Rosa"), Entry(4000, me, "Benno")),
        });
    }

    /// <summary>
    /// The source packs mark and season into one number, so 1000 in season 2 becomes 10002. The
    /// playerDt value is JSON in a string.
    /// </summary>
    private static JObject Entry(int mark, int player, string name) => new()
    {
        ["playerId"] = player, ["source"] = Season + 10 * mark, ["playerDt"] = new JObject { ["head"] = $"{player % 8}", ["name"] = name }.ToString(),
    };
}
