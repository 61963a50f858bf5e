/*
 * Takes a new name from the input and passes it to the player module, unless the last change was
 * less than 24 hours ago. An empty name changes nothing and just closes the window.
 */
using Vexa.Engine.Text;

namespace Vexa.Game.Lobby;

/// <summary>Takes a new name, once a day.</summary>
public sealed partial class LandscapeReNameView : DialogView
{
    /// <summary>
    /// In seconds, counted from the last change and not from midnight.
    /// </summary>
    private const int Day = 86400;

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_Cancel.Clicked.Add(Close);
        m_btn_Confirm.Clicked.Add(OnConfirmBtnClick);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The present name is only a hint and not part of the input's value.
        m_input_NameInputField.Hint!.Get<Label>()!.Text = GameDataManager.Instance.PlayerModule.PlayerName;
    }

    private void OnConfirmBtnClick()
    {
        var me = GameDataManager.Instance.PlayerModule;
        var name = m_input_NameInputField.Value.Trim();
        if (name.Length > 0)
        {
            // A name from the future was given before the clock was put back.
            if (ServerTimeMgr.Instance.GetNowTimeStamp() - me.ChangeNameTime is >= 0 and < Day)
            {
                // The window stays open here, and the typed name isn't lost.
                GameDataManager.ShowMessageTip("每天只能修改一次,明天再来吧!");
                return;
            }
            me.ChaneUserName(name);
        }
        Close();
    }
}
