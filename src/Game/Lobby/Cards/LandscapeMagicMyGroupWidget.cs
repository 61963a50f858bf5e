using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>One of the player's groups. The chosen one is taller, with all that can be done with it.</summary>
public sealed partial class LandscapeMagicMyGroupWidget : UIWindowWidget
{
    public void ShowGroup(int index, Action choose)
    {
        var group = MagicCards.Module.Groups.GetValueOrDefault(index);
        var cards = group?.group ?? [];
        m_img_bg_3.Sprite = IconMgr.Instance.Skill.Get($"card_1_{KindOf(cards)}");
        m_img_icon.Node.Active = cards.Count > 0;
        if (cards.Count > 0)
            m_img_icon.Sprite = IconMgr.Instance.Common.Get(MagicCardModule.GetGroupIcon(cards));
        if (group is { name.Length: > 0 })
            m_text_name.Text = group.name;
        else
            m_text_name.SetLocalText(cards.Count > 0 ? "默认组" : "新卡组", TextSheet.UI);
        m_go_StateBg.Active = index == MagicCards.Module.Selected;
        if (m_btn_clickBtn is not null)
            Listen(m_btn_clickBtn, choose);
        if (m_text_Count is not null)
            m_text_Count.Text = $"{cards.Count}/{MagicCardModule.MostInGroup}";
    }

    public void ListenToButtons(Action edit, Action look, Action carry, Action rename)
    {
        if (m_btn_EditorGroup is null)
            return;
        Listen(m_btn_EditorGroup, edit);
        Listen(m_btn_ViewGroup!, look);
        Listen(m_btn_WeapGroup!, carry);
        Listen(m_btn_RenameGroup!, rename);
    }

    /// <summary>The number of the kind that most of the cards belong to; without any, the one that has no colour.</summary>
    private static int KindOf(IReadOnlyCollection<int> cards) =>
        cards.Count > 0 ? (int)cards.GroupBy(static id => MagicCards.Row(id).Type).MaxBy(static kind => kind.Count())!.Key : 6;

    private static void Listen(Button button, Action action)
    {
        button.Clicked.Clear();
        button.Clicked.Add(action);
    }
}
