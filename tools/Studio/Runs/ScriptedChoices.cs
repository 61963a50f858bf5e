using GameConfig.Enum;
using Vexa.Engine;
using Vexa.Engine.UI;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Lobby;
using Vexa.Game.UI;

namespace Vexa.Studio;

/// <summary>Answers the windows for which a fight waits: he takes the skill that is recommended, or else what he fancies, and wakes every card.</summary>
internal sealed class ScriptedChoices(Chance taste)
{
    private static UIManager Windows => UIManager.Instance;

    public void Answer()
    {
        // He buys nothing.
        Windows.GetWindow<MysteryShopView>()?.Close();
        if (Find<LandscapeSelectSkillView>() is { } offer)
            Choose(offer);
        Press(Find<LandscapeMagicCardGroupView>(), "m_btn_DoActive", "m_btn_close");
        Press(Find<LandscapeSkillTrainView>(), "m_btn_quick", "m_btn_Close", "m_btn_close2");
        Press(Find<RewardSkillView>(), "m_btn_continue");
    }

    /// <summary>Takes what lies at his feet and wants to be asked for.</summary>
    public static void PickUp()
    {
        var items = GameBattleManager.Instance.EcsCache.ItemCache;
        foreach (var item in items.All)
        {
            if (!items.Get(item).type.HasFlag(InItemType.HAND))
                continue;
            Press(Find<LandscapeMainBattleView>(), "m_btn_handGetItem");
            return;
        }
    }

    private static Node? Find<T>() where T : UIWindow => Windows.GetWindow<T>() is { Visible: true } window ? window.Node : null;

    private void Choose(Node offer)
    {
        Button[] skills = [.. offer.GetAll<Button>(includeHidden: false).Where(static button => button is { Interactable: true, Node.Name: "m_btn_select" })];
        if (skills.Length > 0)
            (Array.Find(skills, static skill => skill.Node.Parent?.Find("m_go_recommend") is { Active: true }) ?? skills[taste.Below(skills.Length)]).Click();
    }

    /// <summary>The first of these buttons that is to be seen.</summary>
    private static void Press(Node? window, params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
        {
            if (window?.GetAll<Button>(includeHidden: false).FirstOrDefault(button => button.Interactable && button.Node.Name == name) is not { } button)
                continue;
            button.Click();
            return;
        }
    }
}
