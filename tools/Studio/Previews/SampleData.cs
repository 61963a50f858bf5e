using Vexa.Game.UI;

namespace Vexa.Studio;

/// <summary>What windows show in their previews in place of what a caller would give them: a line for each that is empty by itself.</summary>
internal static class SampleData
{
    private static readonly Dictionary<Type, Action<UIWindow>> Fillers = [];

    static SampleData()
    {
        Add<LandscapeCommonTipsView>(static window => window.SetTipsInfo(Text("此槽位上没有装备，你是否需要卸下此槽位上所有宝石？")));
        Add<LandscapeCommonOkCancelView>(static window => window.ShowOkCancel(Text("此槽位上没有装备，你是否需要卸下此槽位上所有宝石？")));
        Add<MessageBoxView>(static window => window.Display(new MessageBoxView.Setting
        {
            titleStr = "提示", contentStr = "离开后神秘宝藏会消失,是否确认离开?", continueStr = "好的", exitStr = "不了",
        }));
        Add<MessageTipView>(static tip => tip.Init("{0}不足", Text("金币")));
        Add<ContextTipView>(static tip => tip.Init(IconMgr.Instance.Talent.Get("attack"), Text("物理伤害")));
        Add<LandscapeBattleLoadingView>(static window => window.OnTaskLoading(0.4f));
    }

    public static void Fill(UIWindow window)
    {
        if (Fillers.TryGetValue(window.GetType(), out var fill))
            fill(window);
    }

    private static string Text(string key) => LocalizationMgr.Instance.GetText(key);

    private static void Add<T>(Action<T> fill) where T : UIWindow => Fillers.Add(typeof(T), window => fill((T)window));
}
