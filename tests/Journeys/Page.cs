/*
 * Takes a snapshot of a player's state, so that two moments can be compared. The constructor has
 * the modules saved, reads the settings back as text and derives from them what he owns, what his
 * levels have cost and what may only grow; Marks is worked out when first read. Time, Counts and
 * Owed are initializers and therefore run before that save. The static known and last are shared
 * by all pages and spare parsing and summing what has not changed.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Player;

namespace Vexa.Journeys;

/// <summary>All that a player has at one moment.</summary>
internal sealed partial class Page
{
    /// <summary>
    /// Module records are stored under this prefix and the module's name; the keys of Treasures
    /// drop it again.
    /// </summary>
    private const string Prefix = "ModuleData_";

    /// <summary>What lies in these is his, whatever it cost.</summary>
    private static readonly string[] possessions = [nameof(EquipmentModule), nameof(HeroModule), nameof(TalentNewModule), nameof(MagicCardModule), nameof(EquipmentGemModule), nameof(WingModule), nameof(PetModule), nameof(ArtifactModule)];

    /// <summary>
    /// Skip(1) drops EquipmentModule, so that one must stay first in possessions. Static fields are
    /// initialized in the order they are written, so possessions must also stay above this line.
    /// </summary>
    private static readonly string[] collections = [.. possessions.Skip(1), nameof(AreaChapterModule), nameof(GrowthFundViewModule), nameof(MainSignInModule)];

    /// <summary>Most records are as they were on the page before.</summary>
    private static readonly Dictionary<string, (string Text, JValue[] Values)> known = [];

    private static Page? last;

    private readonly Dictionary<string, string> settings;
    private readonly Lazy<string> marks;

    public Page()
    {
        // Must come first, or the settings read next would lag behind the modules.
        Player.SaveModuleData();
        // Sorted by name, so that equal saves give equal Marks whatever order the settings come
        // in.
        settings = SettingComponent.Instance.GetAllSettingNames().Order(StringComparer.Ordinal).ToDictionary(static name => name, static name => SettingComponent.Instance.GetString(name) ?? "");
        // A module without a record adds nothing, as Concat takes null for empty text.
        Owned = string.Concat(possessions.Select(module => settings.GetValueOrDefault(Prefix + module)));
        // Equal Owned text means equal gear, heroes and talents, so the sums are reused. Both
        // pages then hold the same dictionary, which must not be changed.
        InLevels = last?.Owned == Owned ? last.InLevels : SumLevels();
        last = this;
        marks = new(() => string.Concat(settings.Keys.SelectMany(ValuesOf).Where(static value => !Passing().IsMatch(value.Path)).Select(static value => value.Path + value)));
        // Gems are added up by kind, the ID's last three digits, and weighted by the thousands
        // digit. If GemsForNext were 3, three gems 1005 would be worth 3 each, and the one gem
        // 2005 made of them 9, so merging leaves the worth as it was. A matched value has to
        // convert to a number, or the constructor throws.
        Treasures = collections.Select(static module => Prefix + module).Where(settings.ContainsKey)
            .SelectMany(name => ValuesOf(name).Where(static value => Growing().IsMatch(value.Path)).Select(value => KeyValuePair.Create($"{name[Prefix.Length..]}.{value.Path}", (double)value)))
            .Concat(Player.EquipmentAndBagModule.GemInfoDic.Values.GroupBy(static gem => gem.ID % 1000, static (kind, gems) =>
                KeyValuePair.Create($"The worth of gems {kind}", gems.Sum(static gem => Math.Pow(EquipmentModule.GemsForNext, gem.ID / 1000 % 10)))))
            .ToDictionary();
    }

    public double Time { get; } = GameRun.Scene.Clocks.Engine.Now;

    /// <summary>Currencies and stacks by their items.</summary>
    public Dictionary<int, double> Counts { get; } = GameDataManager.PropCurrencyDic.Select(static item => (item.Key, Player.PlayerModule.CurrencyDic[item.Value].Value))
        .Concat(Player.EquipmentAndBagModule.EquipmentPropDic.Select(static item => (item.Key, (double)item.Value)))
        .ToDictionary(static item => item.Key, static item => item.Item2);

    /// <summary>What the levels of gear, heroes and talents have cost, and bring back when they go.</summary>
    public Dictionary<int, double> InLevels { get; }

    /// <summary>Money that a fight has brought and nobody has handed out yet.</summary>
    public Dictionary<int, double> Owed { get; } = SettingComponent.Instance.GetObject<SettleInfo>("BattleSettleInfo", null) is { Dirty: false } fight
        ? Sum(fight.RewardList.Concat(fight.PassList).Where(static prop => GameDataManager.IsCurrencyProp(prop.PropID) && prop.PropID != (int)PropDefine.Enegry).Select(static prop => (prop.PropID, (double)prop.PropCount)))
        : [];

    /// <summary>What only ever grows.</summary>
    public Dictionary<string, double> Treasures { get; }

    /// <summary>What he owns beside his money.</summary>
    public string Owned { get; }

    /// <summary>All else that the save remembers, such as what was taken today.</summary>
    public string Marks => marks.Value;

    private static GameDataManager Player => GameDataManager.Instance;

    /// <summary>
    /// Adds up repeated items, since a dictionary takes a key once: (1, 5), (1, 7), (2, 3) becomes
    /// 12 for item 1 and 3 for item 2.
    /// </summary>
    public static Dictionary<int, double> Sum(IEnumerable<(int ID, double Count)> items) =>
        items.GroupBy(static item => item.ID, static item => item.Count).ToDictionary(static item => item.Key, static item => item.Sum());

    /// <summary>
    /// Heroes count with what reverting them returns, talents with one point a level, and gear with
    /// the materials and gold from level 1 up to its own. Gear at level 1 has cost nothing and is
    /// left out.
    /// </summary>
    private static Dictionary<int, double> SumLevels() => Sum([
        .. Player.HeroModule.HeroList.SelectMany(HeroModule.GetRevertLevelProp).Select(static price => (price.Key, (double)price.Value)),
        .. Player.TalentNewModule.GetExtraTalent().Select(static talent => ((int)PropDefine.TalentPoint, (double)talent.Level)),
        .. Player.EquipmentAndBagModule.EquipmentInfoDic.Values.Where(static piece => piece.Level > 1)
            .Select(static piece => EquipmentHelper.GetUpgradeMaterial(EquipmentHelper.GetBackpackTypeByID(piece.ID), 1, piece.Level))
            .SelectMany(static price => price.PropDic.Select(static part => (part.Key, (double)part.Value)).Append(((int)PropDefine.GoldCoin, price.GoldCoin))),
    ]);

    private JValue[] ValuesOf(string name)
    {
        var text = settings[name];
        // Keeps one record a name and parses again only when the text differs. Text that starts
        // with a brace gives its leaf values with their paths; other text becomes a single value
        // with an empty path, which neither pattern below matches.
        if (!known.TryGetValue(name, out var record) || record.Text != text)
            known[name] = record = (text, text.StartsWith('{') ? [.. JObject.Parse(text).Descendants().OfType<JValue>()] : [new JValue(text)]);
        return record.Values;
    }

    /// <summary>
    /// The names in the group match as beginnings of a path, except SingInDay, which must be the
    /// whole of it; HeroStar must end the path, as in HeroList[0].HeroStar.
    /// </summary>
    [GeneratedRegex(@"^(cardDt|unlock(Star|Level)|chapterStar|chapterReward|SkinList|BaseLalentLevel|ClaimDic|BuyDic|SingInDay$)|HeroStar$")]
    private static partial Regex Growing();

    /// <summary>
    /// Values may stand anywhere, the other names only at the start. They match as beginnings, so a
    /// new field called LevelCap would be missing from Marks too.
    /// </summary>
    [GeneratedRegex(@"Values|^(LastOnlineTime|LastReplyEnegryTime|PlayTime|GoldCoin|Diamonds|Exp|Enegry|ReviveCoin|TalentPoint|ChallengePoint|EndlessChallengePoint|FightValue|Level|FieldDic|EquipmentPropDic)")]
    private static partial Regex Passing();
}
