using System.Collections;
using Vexa.Engine;
using Vexa.Framework;
using Vexa.Game.Battle.Screens;
using Vexa.Game.UI;

namespace Vexa.Studio;

/// <summary>What windows and widgets show in their previews in place of what a caller would give them: a line for each that is empty by itself.</summary>
internal static class SampleData
{
    private static readonly Dictionary<Type, Action<UIWindowBase>> Fillers = [];

    private const string AboutJobs =
        "转职说明:\r\n1.每个职业都有独特的专属属性和专属技能。\r\n2.职业自带技能将替换当前英雄的默认技能。\r\n"
        + "3.每个英雄均可在背包英雄栏中升级和升星，升星可以解锁技能的高级词条。";

    static SampleData()
    {
        Add<LandscapeCommonTipsView>(static window => window.SetTipsInfo(Text(AboutJobs)));
        Add<LandscapeCommonOkCancelView>(static window => window.ShowOkCancel(Text("此槽位上没有装备，你是否需要卸下此槽位上所有宝石？")));
        Add<MessageBoxView>(static window => window.Display(new MessageBoxView.Setting
        {
            titleStr = "提示", contentStr = "离开后神秘宝藏会消失,是否确认离开?", continueStr = "好的", exitStr = "不了",
        }));
        Add<MessageTipView>(static tip => tip.Init("{0}不足", Text("金币")));
        Add<ContextTipView>(static tip => tip.Init(IconMgr.Instance.Talent.Get("attack"), Text("物理伤害")));
        Add<LandscapeBattleLoadingView>(static window => window.OnTaskLoading(0.4f));
        Add<LandscapeSelectSkillView>(static window => window.SetId(isContract: false));
        Add<LandscapeScreenPointView>(static window => window.StartStepRoutine(TouchTheMiddle(window.Node.Scene)));
        Add<RedotWidget>(static mark => mark.SetCount(12));
    }

    public static void Fill(UIWindowBase window)
    {
        if (Fillers.TryGetValue(window.GetType(), out var fill))
            fill(window);
    }

    /// <summary>The light of a touch is gone after a moment, so the finger comes just before the picture is taken.</summary>
    private static IEnumerator TouchTheMiddle(Scene scene)
    {
        yield return Wait.Seconds(PreviewCommand.SecondsBeforePicture - 0.15);
        scene.Input.Feed(new InputEvent(InputKind.PointerDown, 0, GameRun.Host.ScreenSize / 2));
    }

    private static string Text(string key) => LocalizationMgr.Instance.GetText(key);

    private static void Add<T>(Action<T> fill) where T : UIWindowBase => Fillers.Add(typeof(T), window => fill((T)window));
}
