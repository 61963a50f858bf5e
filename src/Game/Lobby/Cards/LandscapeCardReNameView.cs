/*
 * Checks the name that was typed and hands it to the card module for the group set by SetId. A
 * refused name leaves the dialog open for another try.
 */
namespace Vexa.Game.Lobby;

/// <summary>Gives a group of cards a name.</summary>
public sealed partial class LandscapeCardReNameView : DialogView
{
    private const int LongestName = 25;

    private int groupIndex;

    public void SetId(int group) => groupIndex = group;

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_Confirm.Clicked.Add(OnConfimBtnClick);
    }

    private void OnConfimBtnClick()
    {
        // Trimmed before the checks, so blanks alone count as empty and those at the ends do not
        // count towards the limit.
        var name = m_input_NameInputField.Value.Trim();
        if (name.Length is 0 or > LongestName)
        {
            GameDataManager.ShowMessageTip(name.Length == 0 ? "请输入新的卡组名称！" : "输入过长！");
            return;
        }
        MagicCards.Module.CardGroupReName(groupIndex, name);
        Close();
    }
}
