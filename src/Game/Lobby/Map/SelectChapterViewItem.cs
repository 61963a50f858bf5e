using GameConfig.Chapter;
using Vexa.Engine.Drawing;
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

/// <summary>A chapter's picture among its neighbours.</summary>
public sealed partial class SelectChapterViewItem : UIWindowWidget
{
    private static readonly Colour maskColor = Colour.Parse("#808080");

    public void SetItemData(ChapterMain chapter, bool isOpen)
    {
        m_img_Icon.Sprite = IconMgr.Instance.Chapter.Get(chapter.SourceID);
        m_img_Icon.Colour = isOpen ? Colour.White : maskColor;
        m_go_LockObj.Active = !isOpen;
    }
}
