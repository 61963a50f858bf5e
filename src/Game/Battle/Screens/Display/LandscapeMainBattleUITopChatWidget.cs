/*
 * Plays a list of lines by the clock alone. StartChat shows the first, and each line's timer calls
 * UpdateChatUI for the next until the index passes the end, when the owning window is told to put
 * the widget away.
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>Words in passing, which need no answer.</summary>
public sealed partial class LandscapeMainBattleUITopChatWidget : UIWindowWidget
{
    private IReadOnlyList<ChatInfo> chatParam = [];
    private Routine? closing;

    public void StartChat(IReadOnlyList<ChatInfo> lines)
    {
        chatParam = lines;
        UpdateChatUI(0);
    }

    private static string Text(string key) => LocalizationMgr.Instance.GetText(key, TextSheet.UI);

    /// <summary>Each line stands for its time, then comes the next.</summary>
    private void UpdateChatUI(int index)
    {
        // A new dialogue may start while an old line still waits; its timer would otherwise skip
        // ahead in the new list.
        closing?.Stop();
        // An empty list ends here at once.
        if (index >= chatParam.Count)
        {
            ((LandscapeMainBattleView)OwnerWindow!).ChangeHeightLevelUIChatTop(false, []);
            return;
        }
        var line = chatParam[index];
        m_text_UIChatTopText1.Get<UITextScrollChange>()!.SetText(Text(line.contrent));
        if (index == 0 && line.headIcon.Length > 0)
            m_img_UIChatTopHeadIcon.Sprite = IconMgr.Instance.UserHead.Get(line.headIcon) ?? IconMgr.Instance.Monster.Get(line.headIcon);
        if (index == 0 && line.npcName.Length > 0)
            m_text_UIChatTopHeadName.Text = Text(line.npcName);
        // A line with no positive time starts no timer and stays until StartChat is called again.
        if (line.autoClose > 0)
            closing = m_text_UIChatTopText1.After(line.autoClose, () => UpdateChatUI(index + 1));
    }
}
