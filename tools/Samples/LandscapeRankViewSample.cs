/*
 * Fills the ranking window through the rank module, with made-up replies for the heroes of the
 * first three players and then for a page of nine names.
 */
using Newtonsoft.Json.Linq;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeRankViewSample : Sample<LandscapeRankView>
{
    private static readonly string[] Names = ["Foxglove", "Old Rosa", "Potts", "Bo", "Tilda", "Sir Crumb", "Ondine", "Ash", "Mo"];
    private static readonly int[] Heroes = [1003, 1002, 1004];

    protected override void Fill(LandscapeRankView window)
    {
        var rankings = GameDataManager.Instance.RankModule;
        // Player IDs 1 to 3 match the playerId of the first three entries below.
        for (var place = 0; place < Heroes.Length; place++)
            rankings.OnOtherPlayerDt(place + 1, new JObject { ["ModuleData_HeroModule"] = $$"""{ "HeroList": [{ "ID": {{Heroes[place]}} }] }""" });
        rankings.OnRankDt(1, new JObject
        {
            ["code"] = 0,
            ["Data"] = new JObject
            {
                ["page"] = 0, ["meIndex"] = 42, ["meDt"] = Entry("", 42), ["rankList"] = new JArray(Names.Select(static (name, place) => Entry(name, place + 1))),
            },
        });
    }

    /// <summary>
    /// The score falls by 168 a place: the first has 9434, and the player's own entry at 42 has
    /// 2546 and level 6.
    /// </summary>
    private static JObject Entry(string name, int place) => new()
    {
        ["playerId"] = place, ["source"] = 9602 - 168 * place, ["playerDt"] = new JObject { ["head"] = $"{place % 8}", ["name"] = name, ["lv"] = 48 - place }.ToString(),
    };
}
