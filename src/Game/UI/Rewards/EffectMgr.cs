/*
 * Turns a gain into a handful of icons that pop up around a start point, wait for each other and
 * then fly to a counter. A call filters out items that do not fly, finds the end point, takes
 * icons from the pool of its layer or loads new ones, and builds one tween for them all. When that
 * tween ends, the callback runs and the icons go back to their pool, hidden by a scale of zero. A
 * call for several items shares the limit of icons among them and plays one sound.
 */
namespace Vexa.Game.UI;

/// <summary>Lets what the player gets pop up as small icons that fly to their counters.</summary>
public static class EffectMgr
{
    private const string tipPath = "Prefab/UI/Lobby/Widget/Common/UIEffectItem" + AssetEndings.Template;
    /// <summary>
    /// Between the starts of neighbouring icons, and again between their departures.
    /// </summary>
    private const double Stagger = 0.05;
    private const double _appearTime = 0.8;
    private const double _outTime = 0.6;

    /// <summary>More icons in one flight would bury the screen.</summary>
    private const int MostTogether = 24;

    /// <summary>
    /// The farthest an icon drifts from the start to either side, across and up or down.
    /// </summary>
    private static readonly Vector2 Scatter = new(100, 150);

    /// <summary>Icons at rest, a list for each layer.</summary>
    private static readonly List<UIEffectItem>[] Pools = [[], [], []];

    /// <summary>
    /// The values index Pools, so a new layer needs a list there as well as a node in LayerNode.
    /// </summary>
    public enum EffectLayer
    {
        HightLayer = 0,
        MidLayer = 1,
        LowLayer = 2,
    }

    private static Tween? lastFlight;

    /// <summary>Something is still on its way to its counter.</summary>
    public static bool IsFlying => lastFlight is { IsOver: false };

    private static Vector3 ScreenCentre => UIManager.Instance.Camera.Node.Position with { Z = 0 };

    /// <summary>Sends so many of an item from one place to another, or without an end to its own counter. None for what does not fly.</summary>
    public static Tween? PlayEffect(
        int propId, float count, Vector3 start, Vector3 end = default, Action? callback = null, EffectLayer layer = EffectLayer.MidLayer, bool isAudio = true,
        int most = MostTogether)
    {
        // Leaves before an icon is taken or a sound is played; the callback does not run then.
        if (!Flies(propId) || LayerNode(layer) is not { } parent)
            return null;
        // The origin means that no end was given. If no counter is found either, it stays the
        // origin, and PlayItem lets the icons vanish where they are.
        if (end == default)
            end = GetEndPos(propId);
        // The smaller number wins: gold asks for 6 icons, but gets 4 when five flying items share
        // the 24.
        var items = GetEffectItem(Math.Min(GetEffectCount(propId, count), most), layer, parent);
        foreach (var item in items)
            item.SetItemData(propId);
        if (isAudio)
            PlaySound();
        // Without an icon, as for an ordinary item with an amount of 0, there is no flight and the
        // callback is not called.
        return items.Count > 0 ? PlayItem(parent, items, start, end, callback) : null;
    }

    /// <summary>The same for several items, with one sound.</summary>
    public static List<Tween?> PlayEffect(
        IEnumerable<KeyValuePair<int, float>> props, Vector3 start, Vector3 end = default, Action? callback = null, EffectLayer layer = EffectLayer.MidLayer)
    {
        // Copied first because the gains are gone through twice, once to count and once to play.
        var gains = props.ToArray();
        // Only items that fly take a share. The clamp avoids a division by zero when none does,
        // and leaves each item one icon when there are more than 24.
        var most = MostTogether / Math.Clamp(gains.Count(static gain => Flies(gain.Key)), 1, MostTogether);
        // The list keeps the order of the gains, with null for those without a flight. The
        // callback goes to each flight, so it runs once for each that ends, not once for the whole
        // call.
        List<Tween?> tweens = [.. gains.Select(gain => PlayEffect(gain.Key, gain.Value, start, end, callback, layer, isAudio: false, most))];
        PlaySound();
        return tweens;
    }

    /// <summary>The same from where the player's finger is.</summary>
    public static List<Tween?> PlayEffectCurrentPos(IEnumerable<PropInfo> props) =>
        PlayEffect(props.Select(static prop => KeyValuePair.Create(prop.PropID, (float)prop.Count)), GetCurPos());

    public static Tween? PlayEffectCurrentPos(int propId, float count) => PlayEffect(propId, count, GetCurPos());

    public static Vector3 GetCenterPos() => ScreenCentre;

    public static Vector3 GetCurPos()
    {
        UIManager.Instance.GetMouseDownUiPos(out var place);
        return place;
    }

    /// <summary>How many icons stand for an amount.</summary>
    public static int GetEffectCount(int propId, float count) => (PropDefine)propId switch
    {
        PropDefine.Diamonds or PropDefine.GoldCoin or PropDefine.PatrolGold => 6,
        PropDefine.Enegry => Math.Max(1, (int)(count / 5)),
        PropDefine.TalentPoint => 1,
        PropDefine.Exp => 4,
        _ => Math.Min(10, (int)count),
    };

    /// <summary>Where the counter of an item stands now; the origin when none is on the screen.</summary>
    public static Vector3 GetEndPos(int propId)
    {
        // A registered counter goes before the fixed table of windows and icons below.
        if (PropCounter.Find(propId) is { } counter)
            return counter.Position with { Z = 0 };
        var (window, icon) = propId switch
        {
            1001001 or 1001007 => (nameof(LandscapeMainLobbyView), "m_tf_diamondIcon"),
            1001002 => (nameof(LandscapeMainLobbyView), "m_tf_coinIcon"),
            1001003 => (nameof(LandscapeMainLobbyView), "m_tf_enegryIcon"),
            1001005 or 1001010 => (nameof(LandscapeMainLobbyView), "m_tf_pointIcon"),
            1001006 => (nameof(LandscapeMainLobbyView), "m_tf_expIcon"),
            >= 2001001 and <= 2001003 => (nameof(LandscapeMainLobbyView), "m_btn_Shop"),
            >= 2002001 and <= 2002007 or >= 2004001 and <= 2004006 => (nameof(LandscapeMainLobbyView), "m_btn_Equipment"),
            2006001 or 2006002 => (nameof(LandscapeMainTaskView), "m_img_PointIcon"),
            2006003 => (nameof(LandscapeSevenDayView), "m_img_ProgressIcon"),
            _ => ("", ""),
        };
        // A window that is closed, destroyed or covered gives no target, and neither does one
        // without the named icon.
        return UIManager.Instance.GetUIWindowByType(window) is { IsDestroyed: false } open && !UIManager.Instance.IsCovered(open) && open.Node.FindDeep(icon) is { } node
            ? node.Position with { Z = 0 } : default;
    }

    private static bool Flies(int propId) => propId is not ((int)PropDefine.ReviveCoin or >= 2001001 and <= 2001003 or >= 2005001 and <= 2005007 or 2005009 or 2005010);

    private static Node? LayerNode(EffectLayer layer) => layer switch
    {
        EffectLayer.HightLayer => UIManager.Instance.HighTipLayer,
        EffectLayer.LowLayer => UIManager.Instance.LowTipLayer,
        _ => UIManager.Instance.MidTipLayer,
    };

    private static List<UIEffectItem> GetEffectItem(int count, EffectLayer layer, Node parent)
    {
        var pool = Pools[(int)layer];
        // Icons can be destroyed while they rest, so dead ones are dropped before any is handed
        // out.
        pool.RemoveAll(static item => item.IsDestroyed || !item.Node.Exists());
        var items = pool.Take(count).ToList();
        // What is taken leaves the pool at once, so that two flights never move the same icon.
        pool.RemoveRange(0, items.Count);
        // Stops at the first template that does not load; the caller may get fewer icons than it
        // asked for.
        while (items.Count < count && VexaResourcesLoader.Load(tipPath, parent) is { } node)
        {
            var item = new UIEffectItem { effectLayer = layer };
            item.Create(null, node);
            items.Add(item);
        }
        return items;
    }

    private static Tween PlayItem(Node layer, List<UIEffectItem> items, Vector3 start, Vector3 end, Action? callback)
    {
        var tween = lastFlight = Tween.Of(layer);
        // Each icon leaves this long after its own start. With 6 icons it is 0.05 * 5 + 0.8 =
        // 1.05, so the first sets off just as the last has fully appeared; the last starts at
        // 0.25, leaves at 1.3 and arrives at 1.9.
        var leave = Stagger * (items.Count - 1) + _appearTime;
        for (var i = 0; i < items.Count; i++)
        {
            var (node, begin) = (items[i].Node, Stagger * i);
            node.Position = start;
            // Keeps an icon unseen until its turn comes.
            node.Scale = Vector2.Zero;
            var offset = new Vector2(Chance.Shared.Between(-Scatter.X, Scatter.X), Chance.Shared.Between(-Scatter.Y, Scatter.Y));
            tween.At(begin).Scale(node, 1, _appearTime, Ease.OutBack).Together().MoveBy(node, offset, _appearTime);
            // With nowhere to go, the icon shrinks to nothing in no time instead of flying to the
            // origin.
            if (end == default)
                tween.At(begin + leave).Scale(node, 0, 0);
            else
                tween.At(begin + leave).MoveInWorld(node, end.AsVector2(), _outTime, Ease.InQuad).Together().Scale(node, 0.5f, _outTime);
        }
        return tween.Then(() =>
        {
            // Runs before the icons return, so a flight that the callback starts cannot take them
            // from the pool.
            callback?.Invoke();
            foreach (var item in items)
            {
                item.Node.Scale = Vector2.Zero;
                // Back to the layer it was made for, since its node hangs under that layer.
                Pools[(int)item.effectLayer].Add(item);
            }
        });
    }

    private static void PlaySound() => AudioMgr.Instance.Play(AudioType.Sound, $"Sound/Lobby/Sound_Coin_Fly{AssetEndings.Sound}");
}
