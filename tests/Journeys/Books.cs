using Vexa.Framework;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Journeys;

/// <summary>
/// Keeps books of what a player has. Nothing comes or goes that the game doesn't tell of; what comes at home is shown to him,
/// and what he spends there brings him something.
/// </summary>
internal sealed class Books
{
    /// <summary>A window takes a moment to come, and to go.</summary>
    private const double SecondsToShow = 1.5;

    private static readonly string[] Possessions = [nameof(EquipmentModule), nameof(HeroModule), nameof(TalentNewModule), nameof(MagicCardModule), nameof(EquipmentGemModule), nameof(WingModule), nameof(PetModule), nameof(ArtifactModule)];

    private readonly Dictionary<int, double> told = [];
    private readonly HashSet<int> spent = [];
    private Dictionary<int, double> had = Count();
    private string owned = Describe();
    private double seen = Now;

    public Books()
    {
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.PropChange, (id, _, change) =>
        {
            if (!GameDataManager.IsCurrencyProp(id))
                Tell(id, change);
        });
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.PlayerOnCurrencyChangeEvent, (type, _, change, _) =>
        {
            if (GameDataManager.CurrencyPropDic.TryGetValue(type, out var prop))
                Tell((int)prop, change);
        });
    }

    private static double Now => GameRun.Scene.Clocks.Real.Now;

    private static GameDataManager Player => GameDataManager.Instance;

    private static bool IsAtHome => Player.CurrenGameState == GameEnterDefine.Lobby && InsufficientNavigationView.IsAtHome;

    private static bool ShowsGains => UIManager.Instance.GetAllWindowList().Any(static window => window.Visible && window is LandscapePropRewardView or LandscapeDrawCardRewardView or LandscapeLevelUpView);

    /// <summary>What is wrong since the last look.</summary>
    public IEnumerable<string> Balance()
    {
        var (has, owns) = (Count(), Describe());
        foreach (var id in had.Keys.Union(has.Keys))
        {
            var (before, now, change) = (had.GetValueOrDefault(id), has.GetValueOrDefault(id), told.GetValueOrDefault(id));
            if (Math.Abs(now - before - change) > 1 || now < 0)
                yield return $"of {id} there were {before} and are {now}, but the game told of {change}";
        }
        if (!IsAtHome)
        {
            seen = Now;
        }
        else
        {
            if (spent.Count > 0 && owns == owned && !has.Any(item => item.Value > had.GetValueOrDefault(item.Key)))
                yield return $"{string.Join(", ", spent)} went, and nothing came for it";
            if (ShowsGains || !Player.EquipmentAndBagModule.HasGains)
                seen = Now;
            else if (Now - seen > SecondsToShow)
                yield return $"nobody was shown {string.Join(", ", Player.EquipmentAndBagModule.GetCachePropInfoDic())} {string.Join(", ", Player.EquipmentAndBagModule.GetCacheEquipmentArr())}";
        }
        (had, owned) = (has, owns);
        told.Clear();
        spent.Clear();
    }

    private void Tell(int id, double change)
    {
        told[id] = told.GetValueOrDefault(id) + change;
        if (change < 0)
            spent.Add(id);
    }

    private static Dictionary<int, double> Count() => GameDataManager.PropCurrencyDic.Select(static item => (item.Key, Player.PlayerModule.CurrencyDic[item.Value].Value))
        .Concat(Player.EquipmentAndBagModule.EquipmentPropDic.Select(static item => (item.Key, (double)item.Value)))
        .ToDictionary(static item => item.Key, static item => item.Item2);

    private static string Describe()
    {
        Player.SaveModuleData();
        return string.Concat(Possessions.Select(static module => SettingComponent.Instance.GetString("ModuleData_" + module)));
    }
}
