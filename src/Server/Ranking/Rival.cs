/*
 * Makes up the computer-run competitors of the leaderboards and their profiles. Everything follows
 * from a rival's Id and Place by fixed arithmetic, without chance or storage, so each start yields
 * the same people. Place sets Strength, Strength sets Level, and these with Luck give the points
 * in On and the equipment in Records. The boards take All and On when they are built, and use Find
 * to tell rivals from players.
 */
using System.Text.Json.Nodes;

namespace Vexa.Server;

/// <summary>The believable field that a lone player meets in the rankings: always the same people, from mighty to modest.</summary>
internal sealed record Rival(int Id, string Name, int Place)
{
    /// <summary>
    /// Ids run on from here in the order of Names, so player ids must stay out of that range: the
    /// boards would take such a player for a rival.
    /// </summary>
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

    /// <summary>
    /// Must stand below Names, since static initializers run in textual order. A name's position is
    /// its Place, so inserting one shifts the id and strength of all after it.
    /// </summary>
    public static IReadOnlyList<Rival> All { get; } = [.. Names.Select(static (name, place) => new Rival(FirstId + place, name, place))];

    /// <summary>
    /// Falls from 1 at Place 0 to about 0.37 at Place 22, which gives levels 100 and 37; the last
    /// name, at Place 89, ends at level 2.
    /// </summary>
    private double Strength => Math.Exp(-Place / 22.0);

    private int Level => 1 + (int)(99 * Strength);

    /// <summary>
    /// A number from 0 to 7 as text; eight neighbours in a row get eight different ones.
    /// </summary>
    private string Head => $"{Id * 5 % 8}";

    private int Frame => Level / 30;

    /// <summary>As the game reckons it from what he wears, give or take a little.</summary>
    private int Power => (int)((300 + 130 * Level + 2.6 * Level * Level) * (0.9 + Luck(Leaderboards.Power) / 10));

    /// <summary>One of the four heroes, from 0; each has a skin and three weapons of his own.</summary>
    private int Hero => Id * 7 % 4;

    /// <summary>
    /// With 90 names, 900001 gives Place 0 and 900090 Place 89; any other id gives null.
    /// </summary>
    public static Rival? Find(int id) => id - FirstId is >= 0 and var place && place < All.Count ? All[place] : null;

    /// <summary>Everybody is better at some things than at others, so the boards differ.</summary>
    public Score On(int board)
    {
        var best = board switch { Leaderboards.Season => 4200, Leaderboards.Endless => 44, _ => 16 };
        // At least 1, because 0 points mean no place on a board: the last rival would otherwise
        // round down to 0 on Defence.
        var points = board == Leaderboards.Power ? Power : Math.Max(1, (int)(best * Strength * Luck(board)));
        var description = new JsonObject
        {
            ["playerUid"] = Id, ["head"] = Head, ["frame"] = Frame, ["name"] = Name, ["lv"] = Level, ["time"] = Joined + Place * 3600,
        };
        // The boards put the earlier time first among equal points, so the hour per Place lets the
        // mightier rival win a tie.
        return new Score(board, Id, points, description.ToJsonString(PlainJson.Options), Joined + Place * 3600);
    }

    /// <summary>What their profile shows: the hero they play, and what he wears.</summary>
    public JsonObject Records()
    {
        var hero = new JsonObject
        {
            ["ID"] = 1001 + Hero, ["CurrentSkinId"] = Level > 20 && Place % 3 > 0 ? 1011 + 10 * Hero + Place % 2 : 1001 + Hero, ["HeroStar"] = 1 + Level / 25, ["HeroLevel"] = Level - 1,
        };
        var (worn, pieces) = (new JsonObject(), new JsonObject());
        foreach (var (place, piece) in Gear())
        {
            // Numbers count from 1 and link the two records: worn maps a place to the number under
            // which pieces holds the item.
            var number = worn.Count + 1;
            worn[place] = number;
            pieces[$"{number}"] = new JsonObject { ["UID"] = number, ["ID"] = piece, ["Level"] = 1 + Level * 3 / 4, ["Quality"] = Math.Min(10, Level / 6 + number % 2) };
        }
        // Each module is JSON text inside the JSON. The relaxed options keep names such as 凌霄
        // unescaped.
        return new JsonObject
        {
            ["ModuleData_PlayerModule"] = new JsonObject { ["Name"] = Name, ["Icon"] = Head, ["Frame"] = Frame, ["Level"] = Level, ["FightValue"] = Power }.ToJsonString(PlainJson.Options),
            ["ModuleData_HeroModule"] = new JsonObject { ["HeroList"] = new JsonArray(hero), ["SkinList"] = new JsonArray() }.ToJsonString(),
            ["ModuleData_EquipmentModule"] = new JsonObject { ["EquipmentInfoDic"] = pieces, ["WearEquipmentDic"] = worn }.ToJsonString(),
            ["ModuleData_TalentNewModule"] = new JsonObject { ["BaseLalentLevel"] = 4 * Level }.ToJsonString(),
        };
    }

    /// <summary>
    /// Takes bits 8 to 15 of a mix of id and board, 0 to 255, and spreads them over 0.75 to 1.25.
    /// Power uses a tenth of that swing, 0.975 to 1.025.
    /// </summary>
    private double Luck(int board) => 0.75 + 0.5 * ((Id * 2654435761u + (uint)board * 40503u) >> 8 & 255) / 255;

    /// <summary>Newcomers have a weapon and a vest, the mighty everything, and of the better kind.</summary>
    private IEnumerable<(string Place, int Item)> Gear()
    {
        // True for Places 0 to 22. The order of the yields below decides the numbers that Records
        // gives the pieces.
        var isMighty = Level > 35;
        // Each base number starts a run of four, one weapon for each hero, so Hero must stay
        // within 0 to 3.
        yield return ("Weapons", (isMighty ? 3001001 : Level > 12 ? 3001009 : 3001005) + Hero);
        yield return ("Clothes", (isMighty ? 3001018 : 3001013) + Place % 2);
        if (Level > 5)
            yield return ("Shose", isMighty ? 3001039 : 3001035 + Place % 4);
        if (Level > 10)
            yield return ("Belt", isMighty ? 3001028 + Place % 2 : 3001026);
        if (Level > 15)
            yield return ("Glove", (isMighty ? 3001033 : 3001031) + Place % 2);
        if (Level > 20)
            yield return ("Necklace", (isMighty ? 3001024 : 3001020) + Place % 2);
    }
}
