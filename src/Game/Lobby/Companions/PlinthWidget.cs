namespace Vexa.Game.Lobby;

/// <summary>A place in the treasury, with or without an artifact on it.</summary>
public sealed partial class PlinthWidget : UIWindowWidget
{
    /// <param name="unlockChapter">Until the player has come so far, an empty place says so.</param>
    public void Show(ICompanions all, int id, int unlockChapter, Action<int> open)
    {
        var isLocked = id == 0 && GameDataManager.Instance.PlayerModule.GetUnLockChapter() < unlockChapter;
        m_go_VFX.Active = id > 0;
        m_go_Empty.Active = id == 0 && !isLocked;
        m_text_LockInfo.Node.Active = isLocked;
        m_text_LockInfo.SetLocalTextFormat("通关第{0}章解锁", TextSheet.UI, unlockChapter);
        m_go_Wing_skeleton.ShowFigure(all, id);
        m_btn_Open.Clicked.Clear();
        if (id > 0)
            m_btn_Open.Clicked.Add(() => open(id));
    }
}
