/*
 * Holds the XML of maps and timelines against the configured monsters, items and chapters. For
 * each map row Run opens the field, makes a Level of the two, and calls Field once and Timeline
 * for each timeline; Timeline hands its data elements to Clip by the name of their parent. The
 * Levels share three sets: messages, names already told as missing from a list of roles, and ids
 * of monsters that are sent. The monster pages are judged last, because only then is the set of
 * sent monsters complete.
 */
using System.Globalization;
using System.Xml.Linq;
using GameConfig.Enum;
using GameConfig.External;
using GameConfig.Internal;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Finds what a level's timeline and spawn points name, but its map does not have.</summary>
internal static class LevelCheck
{
    /// <summary>
    /// It is compared character for character with the track's name in the timelines, so both must
    /// change together.
    /// </summary>
    private const string BossTrack = "精英怪&BOSS";
    private const int Waves = 6;
    private const int Crystals = 4;
    private const int LongestChapter = 300;
    private const int EndlessBosses = 10;
    private const int MostAtOnce = 30;
    /// <summary>
    /// From the "param" of a trigger to the item it drops; Field makes sure that the item has a
    /// row.
    /// </summary>
    private static readonly Dictionary<string, int> Gifts = new() { ["longzi"] = 4000041, ["wuqijia"] = 4000021 };

    public static void Run(Inspection on)
    {
        // A set, because maps may share a field or a timeline, and the same message would
        // otherwise come once for each map.
        var found = new HashSet<string>();
        var dropped = new HashSet<(string, string)>();
        var met = new HashSet<int>();
        // The maps of chapters with a number above 0; only their timelines must keep to the length
        // and the crystals of a chapter.
        var chapters = on.All<AreaChapterCfg>().Where(static chapter => chapter.ID > 0).SelectMany(static chapter => chapter.MapIDs).ToHashSet();
        on.Each<MapCfg>((map, must) =>
        {
            // Without a field there is nothing to compare. The map's timelines are then left out
            // too, and add no monsters to the met ones.
            if (on.Assets.Xml($"Prefab/Map/{map.ResourceID}") is not { } field)
                return;
            var level = new Level(on, map, must, field, found, dropped, met);
            level.Field();
            foreach (var path in map.TimeLineResourceID.Distinct())
            {
                if (on.Assets.Xml($"TimeLine/{path}") is { } timeline)
                    level.Timeline(timeline, chapters.Contains(map.ID));
            }
        });
        // From monster to page. An id without a row adds null, which equals no card's number.
        var pages = met.Select(id => on.Find<MonsterCfg>(id)?.CardId).ToHashSet();
        on.Each<MonsterCardCfg>((card, must) => must(pages.Contains(card.ID), "no level sends any of its monsters, so its page stays black"));
        on.Found.AddRange(found);
    }

    /// <summary>Whether a map can bring monsters of that name; some places also take the number of a row.</summary>
    internal static bool Knows(Inspection on, MapCfg map, string name, bool isIdAllowed = true) =>
        map.MonsterGroups.Any(group => group.Name == name) || isIdAllowed && int.TryParse(name, CultureInfo.InvariantCulture, out var id) && on.Find<MonsterCfg>(id) != null;

    /// <summary>How many areas a field has to walk in.</summary>
    internal static int AreasOf(XElement field) => Text(field.Element("_MapComponent"), "mapType") != "Pathfinding" ? 1
        : field.Elements("Node").Where(static node => Text(node, "name") == "OutPath").Descendants("_PathShape").Count();

    /// <summary>
    /// A value that is missing or cannot be read becomes 0, so callers cannot tell it from a
    /// written 0.
    /// </summary>
    private static int Number(XElement element, string name) =>
        int.TryParse(Text(element, name), CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>
    /// Takes the attribute whatever its case or namespace, and gives an empty text for a missing
    /// attribute or element. Callers can therefore pass the result of Element or Parent without
    /// asking for null first.
    /// </summary>
    private static string Text(XElement? element, string name) =>
        element?.Attributes().FirstOrDefault(attribute => attribute.Name.LocalName.Equals(name, StringComparison.OrdinalIgnoreCase))?.Value ?? "";

    /// <summary>A map's row with its field; levels share both, so each mistake is noted once.</summary>
    private sealed class Level(Inspection on, MapCfg map, Must mustMap, XElement field, HashSet<string> found, HashSet<(string Roles, string Name)> dropped, HashSet<int> met)
    {
        /// <summary>
        /// Only the nodes directly below a "SceneEventParent" count as triggers, wherever that
        /// parent stands in the field.
        /// </summary>
        private readonly XElement[] triggers = [.. field.Descendants("Node").Where(static node => Text(node, "name") == "SceneEventParent").Elements("Node")];
        /// <summary>
        /// Kept in the order of the file, because a clip names its wave by position.
        /// </summary>
        private readonly XElement[] waves = [.. field.Descendants("WaveData")];

        public void Field()
        {
            // Points on the field take a name from the map's groups or the art of an animal, but
            // not the number of a row, which clips may use.
            foreach (var point in field.Descendants("MonsterPoint"))
                Monster(point, Text(point, "monsterName"), isIdAllowed: false);
            foreach (var trigger in triggers.Elements("_SceneTriggerHelper"))
            {
                if (Gifts.TryGetValue(Text(trigger, "param"), out var gift))
                    Must(trigger, on.Find<ItemCfg>(gift) != null, $"this trigger drops the item {gift}, which InItem does not have");
            }

            // Compared as text, so "5.0" would fail.
            foreach (var component in field.Elements("_MapComponent"))
                Must(component, Text(component, "designSize") == "5", "\"designSize\" is 5 on every map");
        }

        public void Timeline(XElement timeline, bool isChapter)
        {
            // A missing duration reads as 0, and the next rule then lets every clip pass.
            var end = Seconds(timeline, "duration");
            // Two steps down, past the tracks to their clips. The later of start and end counts:
            // in a level of 180 seconds, a clip from 170 to 200 is reported.
            foreach (var clip in timeline.Elements().Elements())
                Must(clip, end <= 0 || Math.Max(Seconds(clip, "start"), Seconds(clip, "end")) <= end, $"the level is over after {end} seconds: raise its \"duration\", or begin earlier");
            foreach (var tip in timeline.Descendants("TimeLineEventAsset").Where(static clip => Text(clip, "eventType") is "InCommonTips" or "InBattleStartTips" && Text(clip, "param").Length > 0))
                TextCheck.Written(on, TemplateText.PlaceOf(tip), Text(tip, "param"));
            foreach (var data in timeline.Descendants("data"))
                Clip(data, data.Parent!.Name.LocalName);
            Must(timeline, map.MapFlag != ChapterFlag.AREA_CHAPTER || timeline.Descendants("GenWaveMonsterAsset").Count() == Waves,
                $"the player sees how many of {Waves} waves have come: a level of the world map needs exactly that many");
            if (!isChapter)
                return;
            // The longest of all durations and ends counts, the root's own included: a root of 280
            // seconds with a clip that ends at 310 fails.
            Must(timeline, timeline.DescendantsAndSelf().Max(static clip => Math.Max(Seconds(clip, "duration"), Seconds(clip, "end"))) <= LongestChapter, $"a chapter of the world map ends after {LongestChapter} seconds");
            // Reported at the field and not at the timeline, since the crystals stand on the map.
            Must(field, triggers.Count(static trigger => Text(trigger.Element("_SceneTriggerHelper"), "param") == "tower") == Crystals,
                $"a chapter of the world map has {Crystals} crystals: triggers whose \"param\" is tower");
        }

        /// <summary>
        /// The kind is the name of the element around the data. Kinds without a case pass
        /// unchecked.
        /// </summary>
        private void Clip(XElement data, string kind)
        {
            switch (kind)
            {
                case "GenMonsterAsset":
                    Monster(data, Text(data, "name"));
                    met.Add(IdOf(Text(data, "name")));
                    // Up to 30 may come together; from 31 on they need time between them.
                    Must(data, Number(data, "count") <= MostAtOnce || Seconds(data, "interval") > 0, $"all {Text(data, "count")} come in one moment: give them an \"interval\"");
                    // Any one of the three is enough to keep the clip from sending again in each
                    // frame.
                    Must(data, Seconds(data, "interval") > 0 || Seconds(data, "loopInterval") > 0 || Text(data, "checkAmount") == "true", "they all come again in each frame: give them an \"interval\" or a \"loopInterval\"");
                    break;
                case "GenBossAsset":
                    // Commas and semicolons both part the names, and empty pieces fall away: "a,
                    // b;;c" names three bosses.
                    var names = Text(data.Element("boss"), "names").Split([',', ';'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
                    Must(data, map.MapFlag != ChapterFlag.ENDLESS || names.Length == EndlessBosses, $"an endless tower names {EndlessBosses} bosses, and each floor takes its turn");
                    foreach (var name in names)
                    {
                        Monster(data, name);
                        var id = IdOf(name);
                        met.Add(id);
                        // An id without a row gives null and passes here; this rule judges only
                        // the type of rows that exist.
                        Must(data, on.Find<MonsterCfg>(id)?.Type is null or MonsterType.BOSS1 or MonsterType.BOSS2 or MonsterType.BOSS3,
                            $"the fight with \"{name}\" never ends: InMonster {id} needs the type of a boss");
                    }

                    if (Text(data, "isFence") == "true")
                        Monster(data, Text(data, "fenceName"));
                    // Two parents up from the data: first the clip, then the track that bears the
                    // name.
                    Must(data, Text(data.Parent!.Parent, "name") == BossTrack, $"only bosses on the track \"{BossTrack}\" get their mark on the progress bar");
                    break;
                case "GenFriendMonsterAsset":
                    Must(data, on.Find<MonsterCfg>(Number(data, "monsterCfgId")) != null, $"InMonster has no row {Number(data, "monsterCfgId")}");
                    break;
                case "GenWaveMonsterAsset":
                    // Waves count from 0, so a map with three waves takes 0, 1 and 2; a missing
                    // index means 0.
                    Must(data, Number(data, "index") < waves.Length, $"the map {map.ResourceID} has waves 0 to {waves.Length - 1}");
                    // Skip and Take give an empty sequence for an index past the end, where an
                    // indexer would throw after the mistake was already noted.
                    met.UnionWith(waves.Skip(Number(data, "index")).Take(1).Descendants("MonsterPoint").Select(point => IdOf(Text(point, "monsterName"))));
                    break;
                case "GenItemAsset":
                    foreach (var item in data.Descendants("GenItemSubData"))
                        Must(item, on.Find<ItemCfg>(Number(item, "ID")) != null, $"InItem has no row {Number(item, "ID")}");
                    break;
                case "GenFenceAsset":
                    // Only the part after the last slash goes into the name: "Forest/Map_3" with
                    // id 2 gives Fence_Map_3_2. Without a slash LastIndexOf gives -1, and the
                    // whole text is taken.
                    var fence = $"Prefab/Effect/Fence_{map.ResourceID[(map.ResourceID.LastIndexOf('/') + 1)..]}_{Text(data, "id")}";
                    // A clip that removes a fence needs no prefab.
                    Must(data, Text(data, "Remove") == "true" || on.Assets.Has(fence), $"there is no {fence}");
                    break;
                case "WaitPlayerToTriggerAsset":
                    Must(data, triggers.Any(trigger => Text(trigger, "name") == Text(data, "triggerName")), $"the map {map.ResourceID} has no trigger \"{Text(data, "triggerName")}\"");
                    break;
                case "GenSceneEventAsset":
                    foreach (var id in Text(data, "colliderEventIds").Split(',', StringSplitOptions.TrimEntries))
                        Must(data, triggers.Any(trigger => Text(trigger.Element("_SceneTriggerHelper"), "id") == id), $"the map {map.ResourceID} has no trigger with the id {id}");
                    break;
            }
        }

        /// <summary>
        /// A name that this map knows is fine. One that only another map knows is told at this
        /// map's row, once for each list of roles, since Add returns false the second time. One
        /// that no map knows is told at the element.
        /// </summary>
        private void Monster(XElement at, string name, bool isIdAllowed = true)
        {
            if (Knows(on, map, name, isIdAllowed) || !isIdAllowed && IsAnimal(name))
                return;
            // Maps share levels, and lists of roles: what another map has is not wrong in the level, and missing only where the list stands.
            if (on.All<MapCfg>().Any(other => Knows(on, other, name, isIdAllowed: false)))
                mustMap(!dropped.Add((string.Join(' ', map.MonsterGroups.Select(static group => $"{group.Name} {group.ID}")), name)), $"its level sends \"{name}\", whom \"MonsterGroups\" must name too");
            else
                Must(at, false, $"\"MonsterGroups\" of InMap {map.ID} has no \"{name}\"");
        }

        /// <summary>
        /// The map's group comes first, then the name read as a number, then 0. With a group "wolf"
        /// of ID 1203, both "wolf" and "1203" give 1203.
        /// </summary>
        private int IdOf(string name) =>
            map.MonsterGroups.FirstOrDefault(group => group.Name == name)?.ID ?? (int.TryParse(name, CultureInfo.InvariantCulture, out var id) ? id : 0);

        // Animals stand on the field from the start, and their places name their art.
        private bool IsAnimal(string art) => map.MonsterGroups.Any(group => on.Find<MonsterCfg>(group.ID) is { Type: MonsterType.NEUTRAL } animal && animal.Res.ID == art);

        /// <summary>
        /// Hides the delegate type of the same name inside this class. It writes to the shared set
        /// with the place in the XML, while mustMap writes to the map's row.
        /// </summary>
        private void Must(XElement at, bool holds, string advice)
        {
            if (!holds)
                found.Add($"{TemplateText.PlaceOf(at)}: {advice}.");
        }

        /// <summary>
        /// Like Number, but with fractions, and with a point as decimal sign on every machine.
        /// </summary>
        private static double Seconds(XElement element, string name) =>
            double.TryParse(Text(element, name), CultureInfo.InvariantCulture, out var seconds) ? seconds : 0;
    }
}
