/*
 * Audits a player's possessions by comparing snapshots with what the game's events reported.
 * `Open` starts a run and fills `told` from the events, `Read` collects the numbers on the screen
 * before a tap, and `Balance` compares the last page with a new one, returns the mistakes and
 * starts the next interval. `Close` ends the run and puts the page back to the last save, so the
 * first `Balance` of the next run measures from what was really written. Mistakes found while
 * closing wait in `lost` until then.
 */
using System.Text.RegularExpressions;
using GameConfig;
using Vexa.Engine.Text;
using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Online;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Journeys;

/// <summary>
/// Keeps books of what a player has, from one run of the game to the next. Nothing comes or goes that the game doesn't tell of.
/// What comes at home is shown to him and cannot come twice; he pays prices that he could read, and gets something for them.
/// </summary>
internal sealed partial class Books
{
    /// <summary>A window takes a moment to come, and to go.</summary>
    private const double SecondsToShow = 1.5;

    /// <summary>What comes every few seconds is written down every few seconds.</summary>
    private const double SecondsToSave = 5;

    /// <summary>
    /// Changes since the last `Balance`, negative for what was spent.
    /// </summary>
    private readonly List<(int ID, double Change)> told = [];
    /// <summary>
    /// Gains that outlive a `Balance`. They are kept until no window shows gains and the game holds
    /// none back, because a reward may be told of several looks before its window comes.
    /// </summary>
    private readonly List<(int ID, double Change)> news = [];
    private readonly HashSet<string> read = [];
    private readonly List<string> lost = [];
    /// <summary>
    /// The state at the last look; null before the first, when there is nothing to compare with.
    /// </summary>
    private Page? page;
    private Page? saved;
    /// <summary>
    /// The last moment at which no gains were waiting unseen.
    /// </summary>
    private double seen;
    private int taps;
    private bool isOpen;
    private bool wasAtHome;
    private bool showedGains;

    /// <summary>Something has come or gone since the last look.</summary>
    public bool HasNews => told.Count > 0;

    private static double Now => GameRun.Scene.Clocks.Engine.Now;

    private static GameDataManager Player => GameDataManager.Instance;

    private static bool IsAtHome => Player.CurrenGameState == GameEnterDefine.Lobby && InsufficientNavigationView.IsAtHome;

    private static bool ShowsGains => UIManager.Instance.GetAllWindowList().Any(static window => window.Visible && window is LandscapePropRewardView or LandscapeDrawCardRewardView or LandscapeLevelUpView);

    /// <summary>A run of the game begins.</summary>
    public void Open()
    {
        (isOpen, seen, showedGains) = (true, Now, false);
        told.Clear();
        news.Clear();
        // Currencies are left to the listener below, which translates their type to a prop ID.
        // Writing them down here too would book a change twice if both events tell of it.
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.PropChange, (id, _, change) =>
        {
            if (!GameDataManager.IsCurrencyProp(id))
                told.Add((id, change));
        });
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.PlayerOnCurrencyChangeEvent, (type, _, change, _) =>
        {
            if (GameDataManager.CurrencyPropDic.TryGetValue(type, out var prop))
                told.Add(((int)prop, change));
        });
        // The page is taken while the archive collects, to match what goes into the save. With no
        // currencies loaded yet it would be an empty page, and everything would seem lost.
        ArchiveMgr.Instance.Collecting += () =>
        {
            if (isOpen && Player.PlayerModule.CurrencyDic.Count > 0)
                saved = new Page();
        };
    }

    /// <summary>It ends. What was saved last is there in the next.</summary>
    public void Close()
    {
        isOpen = false;
        if (saved is null || page is null)
            return;
        // A difference from the save is only a mistake once the save is older than five seconds.
        if (Now - saved.Time > SecondsToSave && Differ(new Page().Counts, saved.Counts) is { Length: > 0 } unsaved)
            lost.Add($"of {unsaved} nothing was written down for {Now - saved.Time:0} s");
        // Finds a save made between paying and receiving: it is newer than the last look at home,
        // has less money, and nothing else in it has changed.
        if (saved.Time > page.Time && wasAtHome && IsForNothing(page, saved))
            lost.Add($"the save lacks {Differ(page.Counts, saved.Counts)}, and has nothing for it");
        page = saved;
    }

    /// <summary>The player reads what is on the screen, and taps.</summary>
    public void Read()
    {
        taps++;
        // Tags become spaces, so that numbers inside markup are not taken for prices and digits on
        // either side of a tag don't run together.
        foreach (var label in GameRun.Scene.FindAll<Label>())
            read.UnionWith(Number().Matches(Tag().Replace(label.Text, " ")).Select(static number => number.Value));
    }

    /// <summary>What is wrong since the last look.</summary>
    public string[] Balance()
    {
        var now = new Page();
        // `Compare` and `FindHidden` are lazy, and the array runs them to their end here. That has
        // to happen before the fields below are overwritten and the lists cleared, since both
        // still read the values of the last look.
        string[] mistakes = [.. lost, .. page is null ? [] : Compare(page, now), .. FindHidden()];
        (page, wasAtHome, showedGains, taps) = (now, IsAtHome, ShowsGains, 0);
        lost.Clear();
        read.Clear();
        told.Clear();
        return mistakes;
    }

    private IEnumerable<string> Compare(Page before, Page now)
    {
        var (change, gains) = (Page.Sum(told), Page.Sum(told.Where(static item => item.Change > 0)));
        foreach (var id in before.Counts.Keys.Union(now.Counts.Keys))
        {
            var (had, has) = (before.Counts.GetValueOrDefault(id), now.Counts.GetValueOrDefault(id));
            // A difference of up to 1 is let pass. From 100, with -30 told, 70 or 69 is fine and
            // 68 is a mistake. Less than nothing is wrong in any case.
            if (Math.Abs(has - had - change.GetValueOrDefault(id)) > 1 || has < 0)
                yield return $"of {id} there were {had} and are {has}, but the game told of {change.GetValueOrDefault(id)}";
        }
        foreach (var (name, count) in before.Treasures.Where(item => now.Treasures.GetValueOrDefault(item.Key) < item.Value))
            yield return $"{name} was {count} and is {now.Treasures.GetValueOrDefault(name)}";
        // When the cost held in levels drops by 50, at least 49 must have come back as gains. The
        // rule for what a fight owes, below, works the same way.
        foreach (var (id, cost) in before.InLevels.Where(item => item.Value - now.InLevels.GetValueOrDefault(item.Key) > gains.GetValueOrDefault(item.Key) + 1))
            yield return $"levels went that had cost {cost - now.InLevels.GetValueOrDefault(id)} of {id}, and {gains.GetValueOrDefault(id)} came back";
        foreach (var (id, count) in before.Owed.Where(item => item.Value - now.Owed.GetValueOrDefault(item.Key) > gains.GetValueOrDefault(item.Key) + 1))
            yield return $"a fight had brought {count} of {id}, and {gains.GetValueOrDefault(id)} came";
        // Prices only matter if the player tapped since the last look. Exp and BattleCoin are
        // exempt, and so are payments of 1 or less.
        foreach (var (id, price) in told.Where(item => taps > 0 && item.Change < -1 && !WasRead(-item.Change) && !(item.ID is (int)PropDefine.Exp or (int)PropDefine.BattleCoin)))
        {
            // Who raises something as far as it goes finds his gold in it.
            if (now.InLevels.GetValueOrDefault(id) - before.InLevels.GetValueOrDefault(id) < -price - 1)
                yield return $"{-price} of {id} were paid, and no such price was to be read";
        }
        // The remaining rules hold only if the player was at home at both looks.
        if (!IsAtHome || !wasAtHome)
            yield break;
        if (told.Count > 0 && IsForNothing(before, now))
            yield return $"{Differ(before.Counts, now.Counts)} went, and nothing came for it";
        // Gains without any payment have to leave a mark, or the same gift could be had again.
        // Enegry alone doesn't count as such a gain.
        if (gains.Keys.Any(static id => id != (int)PropDefine.Enegry) && told.TrueForAll(static item => item.Change >= 0) && before.Marks == now.Marks)
            yield return $"{Differ(before.Counts, now.Counts)} came, and nobody remembers why";
    }

    /// <summary>What came in that no window shows, or another number of it.</summary>
    private IEnumerable<string> FindHidden()
    {
        var bag = Player.EquipmentAndBagModule;
        // The clock starts anew at each look that finds nothing waiting, so the complaint needs
        // gains that stayed unseen for more than `SecondsToShow`.
        if (!IsAtHome || ShowsGains || !bag.HasGains)
            seen = Now;
        else if (Now - seen > SecondsToShow)
            yield return $"nobody was shown {string.Join(", ", bag.GetCachePropInfoDic())} {string.Join(", ", bag.GetCacheEquipmentArr())}";
        news.AddRange(told.Where(static item => item.Change > 0));
        if (!ShowsGains && !bag.HasGains)
            news.Clear();
        // `showedGains` still tells of the last look here, so a reward window is checked once,
        // when it first appears, and not again while it stays.
        if (showedGains || !IsAtHome || UIManager.Instance.GetWindow<LandscapePropRewardView>() is not { Visible: true })
            yield break;
        var (shown, gains) = (bag.GetCachePropInfoDic(), Page.Sum(news));
        foreach (var id in shown.Keys.Where(id => GameDataManager.IsCurrencyProp(id) || bag.EquipmentPropDic.ContainsKey(id)))
        {
            // With 8 come in, the window may say 9 but not 10.
            if (shown[id] > gains.GetValueOrDefault(id) + 1)
                yield return $"the window tells of {shown[id]} of {id}, and {gains.GetValueOrDefault(id)} came";
        }
    }

    /// <summary>Less money, and nothing else is different.</summary>
    private static bool IsForNothing(Page before, Page now) =>
        before.Counts.Any(item => now.Counts.GetValueOrDefault(item.Key) < item.Value - 1 && item.Key != (int)PropDefine.Exp)
        && !now.Counts.Any(item => item.Value > before.Counts.GetValueOrDefault(item.Key))
        && before.Owned == now.Owned && before.Marks == now.Marks;

    /// <summary>
    /// An ID that one side lacks counts as 0 there. The result is empty when nothing differs, which
    /// `Close` relies on.
    /// </summary>
    private static string Differ(Dictionary<int, double> before, Dictionary<int, double> now) => string.Join(", ", before.Keys.Union(now.Keys)
        .Where(id => before.GetValueOrDefault(id) != now.GetValueOrDefault(id)).Select(id => $"{Math.Abs(now.GetValueOrDefault(id) - before.GetValueOrDefault(id))} of {id}"));

    /// <summary>
    /// A price may be written out in full or in one of the game's short forms; any one of these
    /// spellings on the screen will do.
    /// </summary>
    private bool WasRead(double price) => read.Overlaps([$"{price:0}", GameUITool.GetSimpleNumber((float)price), GameUITool.GetSimpleNumberFloor((float)price), TextNumberChange.FormatNumberWithK((float)price)]);

    /// <summary>
    /// Takes the decimal part and the unit letter along, so "1.5K" is one entry and can equal a
    /// formatted price.
    /// </summary>
    [GeneratedRegex(@"\d+([.,]\d+)?[KMBk]?")]
    private static partial Regex Number();

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();
}
