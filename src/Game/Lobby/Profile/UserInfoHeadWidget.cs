/*
 * Shows one picture the player may pick, with a lock while its chapter is still to be won. Show
 * stores the chapter and the callback and draws the state; a tap tests the lock again and either
 * runs the callback or names the chapter needed.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Lobby;

/// <summary>A face or a frame to choose. Some wait for a chapter to be won.</summary>
public sealed partial class UserInfoHeadWidget : UIWindowWidget
{
    private Action? choose;
    private int unlockChapter;

    /// <summary>
    /// Strictly greater: a picture tied to chapter 5 opens when the module returns 6. Chapter 0
    /// means no condition.
    /// </summary>
    private bool IsOpen => GameDataManager.Instance.AreaChapterModule.GetUnLockChapterId() > unlockChapter || unlockChapter == 0;

    public void Show(Sprite? picture, bool isChosen, int unlockChapter, Action choose)
    {
        this.unlockChapter = unlockChapter;
        // Null makes a tap on the picture already chosen do nothing.
        this.choose = isChosen ? null : choose;
        m_img_HeadIcon.Sprite = picture;
        m_img_HeadIcon.Node.SetChildGray(IsOpen);
        m_go_LockObj.Active = !IsOpen;
        m_go_Select.Active = isChosen;
    }

    protected override void OnRegisterEvent() => m_btn_content.Clicked.Add(() =>
    {
        if (IsOpen)
            choose?.Invoke();
        else
            UIManager.Instance.ShowMessageTip<MessageTipView>(tip => tip.Init("通关主线关卡第{0}关后解锁", AreaChapterModule.PlaceOf(unlockChapter)));
    });
}
