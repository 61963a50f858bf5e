using System.Text.Json.Nodes;

namespace Vexa.Server;

/// <summary>The believable field that a lone player meets in the rankings: always the same people, from mighty to modest.</summary>
internal sealed record Rival(int Id, string Name, int Place)
{
    private const int FirstId = 900_001;
    private const long Joined = 1_760_000_000;

    private static readonly string[] Names =
    [
        "Mirabel", "Old Thistle", "凌霄", "Captain Plum", "Juno", "Bramblefoot", "小满", "Tariq", "Nightjar", "Pippa", "Ferrum", "Ольга",
        "Kestrel", "Half a Biscuit", "云雀", "Ines", "Lumen", "Grandpa Joe", "Saffron", "Wanderer", "青柠", "Dario", "Quill", "Moss & Co",
        "Freya", "Tinker", "星河", "Rook", "Maite", "Soup Dragon", "Orla", "Halcyon", "阿福", "Bastian", "Velvet", "Nine Lives", "Zora",
        "Cobalt", "Noemi", "Barnaby", "锦鲤", "Isolde", "Static", "Hugo", "Marzipan", "Yusuf", "Willow", "Last Coin", "Elio", "Fennel",
        "北风", "Cleo", "Rustbucket", "Anouk", "Piotr", "Dandelion", "Milo", "Sprocket", "Lotte", "Quiet Storm", "豆包", "Ravi", "Hazel",
        "Oskar", "Blue Hour", "Tomas", "Peppercorn", "Amara", "Driftwood", "Selma", "Kai", "Buttons", "Leonie", "Gravel", "Emre", "Clover",
        "Viola", "Sunday Hero", "Bruno", "Inkling", "Naoko", "Samir", "Pebble", "Greta", "Late Again", "Ivo", "Puddle", "Rosa", "Anton", "Newcomer",
    ];

    public static IReadOnlyList<Rival> All { get; } = [.. Names.Select(static (name, place) => new Rival(FirstId + place, name, place))];

    private double Strength => Math.Exp(-Place / 28.0);

    private int Level => 1 + (int)(59 * Strength);

    public static Rival? Find(int id) => id - FirstId is >= 0 and var place && place < All.Count ? All[place] : null;

    /// <summary>Everybody is better at some things than at others, so the boards differ.</summary>
    public Score On(int board)
    {
        var luck = 0.75 + 0.5 * ((Id * 2654435761u + (uint)board * 40503u) >> 8 & 255) / 255;
        var best = board switch { Leaderboards.Power => 6400, Leaderboards.Season => 2600, Leaderboards.Endless => 180, _ => 60 };
        var description = new JsonObject
        {
            ["playerUid"] = Id, ["head"] = "0", ["frame"] = 0, ["name"] = Name, ["lv"] = Level, ["time"] = Joined + Place * 3600,
        };
        return new Score(board, Id, Math.Max(1, (int)(best * Strength * luck)), description.ToJsonString(PlainJson.Options), Joined + Place * 3600);
    }

    /// <summary>What their profile shows: their name and level, and the hero they play.</summary>
    public JsonObject Records()
    {
        var hero = new JsonObject
        {
            ["Level"] = 0, ["ID"] = 1001, ["CurrentSkinId"] = 0, ["ActiveSkillIndex"] = 0, ["HeroStar"] = 1 + Level / 15, ["HeroLevel"] = Level - 1,
            ["activeSkillDic"] = new JsonObject(), ["equipActiveSkills"] = new JsonObject(),
        };
        return new JsonObject
        {
            ["ModuleData_PlayerModule"] = new JsonObject { ["Name"] = Name, ["Icon"] = "0", ["Frame"] = 0, ["Level"] = Level }.ToJsonString(PlainJson.Options),
            ["ModuleData_HeroModule"] = new JsonObject { ["HeroList"] = new JsonArray(hero), ["SkinList"] = new JsonArray(), ["CurrentIndex"] = 0 }.ToJsonString(),
        };
    }
}
