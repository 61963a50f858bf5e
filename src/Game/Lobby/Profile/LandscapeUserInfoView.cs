/*
 * Shows the player's profile and three lists, behind toggles, to choose a head, a frame or a title
 * from. A choice goes to the player's data and not to the labels here; the two change events then
 * call RefreshUI, which paints the profile and the lists anew. Titles are barred until their
 * function is unlocked.
 */
using System.Globalization;
using Vexo;

namespace Vexa.Game.Lobby;

/// <summary>The player as others see him: name, face, frame and title, and all that he can choose from.</summary>
public partial class LandscapeUserInfoView : DialogView
{
    private static GameDataManager Player => GameDataManager.Instance;

    private static PlayerModule Me => Player.PlayerModule;

    private static Tables Rows => TableManager.Instance.Config;

    protected override void OnRegisterEvent()
    {
        m_btn_CloseBtn.Clicked.Add(() => Show(false));
        m_btn_ChangeName.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeReNameView>());
        // A toggle also reports when it goes off, so each one hides its own list and needs to know
        // nothing of the others.
        m_toggle_HeadBtn.Changed.Add(isOn => m_list_Head.Node.Active = isOn);
        m_toggle_FrameBtn.Changed.Add(isOn => m_list_Frame.Node.Active = isOn);
        m_toggle_Title.Changed.Add(OnTitleToggleChange);
        AddUIEvent(LobbyEventDefine.PlayerNameFrameHeadChange, () => RefreshUI(fromStart: false));
        AddUIEvent(LobbyEventDefine.PlayerTitleChange, () => RefreshUI(fromStart: false));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Of the three lists, the heads are the one left in view at the start.
        m_list_Frame.Node.Active = m_list_Title.Node.Active = false;
        RedotMgr.Instance.CreatRedPoint(this, m_toggle_Title.Node, RedPathType.Title);
        RefreshUI(fromStart: true);
    }

    /// <summary>
    /// Paints everything, whichever part has changed. Only the first call passes true for
    /// fromStart; repaints after a choice pass false on to the lists.
    /// </summary>
    private void RefreshUI(bool fromStart)
    {
        // Experience needed for the next level; 0 or less is treated as the highest level.
        var need = Me.GetLevelExp();
        m_text_Name.Text = Me.PlayerName;
        m_img_Head.Sprite = IconMgr.Instance.OfHead(Me.Icon);
        m_img_FrameImg.Sprite = IconMgr.Instance.OfFrame(Me.Frame);
        m_text_Level.Text = GameUITool.FormatLevel((int)Me.Level.Value);
        // 50 of 200 fills a quarter of the bar. At the highest level the bar is full and there is
        // no division by 0.
        m_img_ExpFill.FillAmount = need > 0 ? (float)(Me.Exp.Value / need) : 1;
        m_text_LevelTxt.Text = need > 0 ? $"{Me.Exp.Value:0}/{need:0}" : LocalizationMgr.Instance.GetText("满级", TextSheet.UI);
        m_text_UserID.Text = $"ID: {LoginManager.PlayerUid}";
        m_text_DeviceId.SetLocalTextFormat("设备号:{0}", TextSheet.UI, PlatformManager.GetDigest());
        ShowTitle(Player.TitleModule.Worn);
        // Each cell gets its picture, whether it is the one in use, the chapter that unlocks it,
        // and what to do when it is chosen.
        ShowList<UserInfoHeadWidget, UserHeadCfg>(m_list_Head, Rows.TbUserHead.DataList, static (cell, head) => cell.Show(
            IconMgr.Instance.UserHead.Get(head.IconName), head.ID == HeadId, head.UnlockChapter, () => Me.ChangeUserHeadIcon(head.ID)), fromStart);
        ShowList<UserInfoHeadWidget, UserFrameCfg>(m_list_Frame, Rows.TbUserFrame.DataList, static (cell, frame) => cell.Show(
            IconMgr.Instance.UserFrame.Get(frame.IconName), frame.ID == Me.Frame, frame.UnlockChapter, () => Me.ChangeUserFrame(frame.ID)), fromStart);
        ShowList<LandscapeUserInfoViewTitleWidget, TitleCfg>(m_list_Title, Rows.TbTitleCfg.DataList, static (cell, title) => cell.OnEnter(title), fromStart);
    }

    /// <summary>
    /// The player's icon is kept as text while heads have numbers, so it must hold a whole number;
    /// anything else makes Parse throw.
    /// </summary>
    private static int HeadId => int.Parse(Me.Icon, CultureInfo.InvariantCulture);

    private void ShowTitle(TitleCfg? title)
    {
        // Without a worn title the picture is hidden, and the rest is skipped.
        m_img_Title.Node.Active = title is not null;
        if (title is null)
            return;
        m_img_Title.Sprite = IconMgr.Instance.UserTitle.Get(title.BgIcon);
        m_text_Title.SetLocalText(title.Name);
    }

    private void OnTitleToggleChange(bool isOn)
    {
        if (isOn && !FunctionUnlockMgr.Instance.IsUnlocked(FunctionType.HeroTitle))
        {
            GameDataManager.ShowMessageTip(FunctionUnlockMgr.Instance.GetCantLockMsg(FunctionType.HeroTitle));
            // Puts the choice back on the heads, and the return keeps the list of titles from
            // being shown.
            m_toggle_HeadBtn.IsOn = true;
            return;
        }
        m_list_Title.Node.Active = isOn;
    }
}
