/*
 * Puts the rows of the item side through rules and leaves each broken one as a line of advice in
 * the Inspection. Run starts four passes that share nothing but that Inspection, so their order
 * decides only the order of the messages. Within a pass, Needs asks for keys that must be there,
 * while Each judges the rows that are; a table with fixed numbers takes both. A rule written "not
 * this kind, or that holds" speaks only to rows of the kind and lets the others pass.
 */
using GameConfig.Enum;
using GameConfig.Equipment;
using GameConfig.External;
using GameConfig.Player;
using GameConfig.Struct;

namespace Vexa.Forge;

/// <summary>Finds items, equipment, gems, talents and collections that screens could not show or raise.</summary>
internal static class ItemCheck
{
    /// <summary>
    /// The second argument is a count, so these are the numbers 0 to 10, used as row keys of three
    /// tables.
    /// </summary>
    private static readonly IEnumerable<int> Qualities = Enumerable.Range(0, 11);

    public static void Run(Inspection on)
    {
        Items(on);
        Equipment(on);
        Talents(on);
        Collections(on);
    }

    private static void Items(Inspection on)
    {
        // Needs passes over a table without rows, so only a table already begun must have these.
        on.Needs<PropItem>("these are the currencies, and the coin of the merchant in battle", 1001001, 1001002, 1001003, 1001004, 1001005, 1001006, 2001006);
        on.Each<PropItem>((item, must) =>
        {
            must(item.Name.Length > 0, "an item needs a \"Name\"");
            must(on.Assets.SpritesOf("SpriteAtlas/Icons/Equip").Contains($"{item.ID}"), $"prices and rewards show an item's icon by its number: the atlas Icons/Equip needs \"{item.ID}\"");
            if (item.PropType is PropType.Equipment or PropType.EquipmentS)
            {
                // This compares enum numbers: it holds only while each place where something is
                // worn stands before NotIn in BackpackType.
                must(item.BackpackType < BackpackType.NotIn, "equipment needs the \"BackpackType\" where it is worn");
                must(on.Find<ItemInfo>(item.ID) != null, "equipment needs a row in TbEquipmentItemInfo");
                must(on.All<GameConfig.Equipment.Attribute>().Any(values => values.Key.PropType == item.PropType && values.Key.BackpackType == item.BackpackType),
                    $"a piece for {item.BackpackType} has no values: TbEquipmentAttribute needs rows for its kind and place");
                must(item.BackpackType != BackpackType.Weapons || on.Find<GameConfig.Internal.WeaponCfg>(item.ID) != null,
                    "a weapon needs a row in InWeapon");
            }

            must(item.PropType != PropType.Gem || on.Find<EquipGemCfg>(item.ID) != null, "a gem needs a row in TbEquipGem");
            must(item.PropType != PropType.MagicCard || on.Find<MagicCardListCfg>(item.PropEffect) != null,
                "a magic card names its card in \"PropEffect\"");
        });
        // Stacks lie inside the rows of many tables, so this walks the nested records instead of
        // one table and reports at the row around them.
        foreach (var at in on.Records)
        {
            // For an item that does not exist the type is null, which is none of these three, so
            // this rule stays quiet about it.
            if (at.Record is PropInfo { Count: > 1 } stack)
                on.Note(at.Row, on.Find<PropItem>(stack.PropID)?.PropType is not (PropType.Equipment or PropType.EquipmentS or PropType.Gem), $"item {stack.PropID} comes as single pieces: write \"Count\" 1");
        }

        on.Each<RandomProp>((pack, must) =>
        {
            // An entry counts as a pack when its number is itself a key of this table.
            must(!pack.PropWeight.Any(inside => on.Find<RandomProp>(inside.PropID) != null), "there can be no pack inside a pack");
            must(pack.PropWeight.Any(static inside => inside.Job == Job.ALL), "\"PropWeight\" needs something for every job");
        });
        on.Each<InsufficientNavigation>((way, must) => must(way.NavigateType.All(static place => (int)place is 1 or 2 or 3 or 6 or (>= 8 and <= 11)),
            "\"NavigateType\" names a place without a button"));
        on.Needs<DataFieldPropBackPack>("each place on the body has its counters", Enumerable.Range(0, 6));
        // Two runs of counters lie end to end: place 0 has 25 and 31, place 5 has 30 and 36. A new
        // place would run into the second.
        on.Each<DataFieldPropBackPack>((place, must) => must((int)place.LevelName == 25 + (int)place.Backpack && (int)place.QualityName == 31 + (int)place.Backpack,
            "the counters must be those of this place"));
        on.Needs<DataFieldProp>("they are the points of the task groups", 2006001, 2006002, 2006003);
        // This counts on three neighbouring enum members: 2006001 is DailyTaskPoint itself,
        // 2006003 is two further on.
        on.Each<DataFieldProp>((item, must) => must(item.ID is < 2006001 or > 2006003 || (int)item.FieldName == item.ID - 2006001 + (int)DataFieldName.DailyTaskPoint,
            "2006001 to 2006003 raise DailyTaskPoint, WeeklyTaskPoint and SevenDayPointCollect"));
    }

    private static void Equipment(Inspection on)
    {
        on.Each<ItemInfo>((piece, must) =>
        {
            // The advice holds the icon's number, so two missing icons of one piece make two
            // messages.
            foreach (var icon in piece.PropIconArray.Where(icon => !on.Assets.SpritesOf("SpriteAtlas/Icons/EquipArt").Contains($"{icon.IconID}")))
                must(false, $"its window shows it large: the atlas Icons/EquipArt needs \"{icon.IconID}\"");
        });
        on.Needs<UpperLevel>("each quality has its highest level", Qualities);
        on.Needs<Synthesis>("each quality has its forging", Qualities);
        on.Needs<QualityShowInfo>("each quality has its look", Qualities);
        on.Each<UpperLevel>((row, must) => must(row.ID == (int)row.Quality, "\"ID\" is the number of \"Quality\""));
        on.Each<QualityShowInfo>((row, must) => must(row.ID == (int)row.Quality, "\"ID\" is the number of \"Quality\""));
        on.Each<Synthesis>((row, must) => must(row.ID == (int)row.Quality && row.Quality == row.BaseQuality, "\"ID\", \"Quality\" and \"BaseQuality\" are one quality"));
        // The highest "Upper" of all qualities sets the range: with 60, levels 1 to 60 need a row.
        // The added 0 keeps Max from throwing on an empty table, and the range is then empty.
        on.Needs<UpgradeMaterial>("equipment can reach these levels", Enumerable.Range(1, on.All<UpperLevel>().Select(static row => row.Upper).Append(0).Max()));
        on.Each<EquipGemCfg>((gem, must) =>
        {
            must(gem.Entry == gem.ID, "battle looks for the gem's own id: make \"Entry\" the same");
            // Level 6 is the last. Below it the next gem is 1000 numbers on: gem 3002 of level 2
            // needs gem 4002 of level 3. A missing gem gives null and fails too.
            must(gem.Level == 6 || on.Find<EquipGemCfg>(gem.ID + 1000)?.Level == gem.Level + 1, $"the next level must be gem {gem.ID + 1000}");
        });
    }

    private static void Talents(Inspection on)
    {
        // File order counts here, not only the set of keys: after 0 and 1, a row 3 is told that it
        // must be 2.
        on.RunFrom<TalentBaseLevel>(0);
        on.RunFrom<TalentExtra>(1);
        on.Needs<TalentBase>("each stands for a column of values", 1, 2, 3, 4);
        on.Needs<TalentQuality>("every start reads it", 1);
        // Whole leaves out an empty table, so there is a first row. Equal neighbours fail: 0, 5, 5
        // does not rise.
        on.Whole<TalentQuality>((looks, must) => must(looks[0].Region == 0 && Lists.Rises(looks, static look => look.Region),
            "\"Region\" begins with 0 and rises"));
        // Both tables go into one list, so an extra talent may not share its "Entry" with a base
        // talent either.
        on.Whole<TalentExtra>((extra, must) => must(Lists.Distinct(extra.Select(static one => one.Entry).Concat(on.All<TalentBase>().Select(static one => one.Entry))),
            "each talent needs an \"Entry\" of its own"));
    }

    private static void Collections(Inspection on)
    {
        Stars<PetCfg>(on);
        Stars<WingCfg>(on);
        Stars<ArtifactCfg>(on);
        on.Each<MagicCardListCfg>((card, must) =>
        {
            must(card.Quality is PropQuality.White or PropQuality.Blue or PropQuality.Purple or PropQuality.Yellow,
                "\"Quality\" is White, Blue, Purple or Yellow");
            must(card.DescParams.All(static values => values.Split(',').Length == 4),
                "\"DescParams\" holds the values of stars 0 to 3 for each place, as \"1,2,3,4\"");
            must(TextCheck.Places(card.Desc).Count <= card.DescParams.Length, "\"Desc\" has more places in braces than \"DescParams\" has entries");
            // A single card is refused, since nothing would be joined; an empty list means no such
            // bond.
            must(card.ActiveLimit.Length is 0 or 2 or 3 or 4, "\"ActiveLimit\" joins two to four cards");
        });
        on.Needs<MagicCardFactionsCfg>("each kind of card has its page", 1, 2, 3, 4, 5, 6);
    }

    /// <summary>
    /// The first two rules speak only at star 0, so a collection that lacks a star is told once and
    /// not at each of its rows.
    /// </summary>
    private static void Stars<TRow>(Inspection on) where TRow : CollectionStar => on.Each<TRow>((row, must) =>
    {
        must(row.Star > 0 || Enumerable.Range(0, 6).All(star => on.All<TRow>().Any(other => other.ItemId == row.ItemId && other.Star == star)),
            "it needs a row for each star from 0 to 5");
        must(row.Star > 0 || row is { Name.Length: > 0, Desc.Length: > 0, Icon.Length: > 0 }, "star 0 tells what it is: \"Name\", \"Desc\" and \"Icon\"");
        // The one price pays for the next star; star 5 has no next one, so its list must be empty.
        must(row.UpgradeItem.Length == (row.Star < 5 ? 1 : 0), "\"UpgradeItem\" holds one price below star 5 and none there");
    });
}
