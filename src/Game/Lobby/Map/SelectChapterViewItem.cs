using GameConfig.Chapter;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>A chapter's picture among its neighbours.</summary>
public sealed partial class SelectChapterViewItem : UIWindowWidget
{
    /// <summary>The picture for what is still to come.</summary>
    private const string Unknown = "00000";

    private static readonly Colour maskColor = Colour.Parse("#808080");

    /// <summary>Takes none for the card behind the last chapter.</summary>
    public void SetItemData(ChapterMain? chapter, bool isOpen)
    {
        m_img_Icon.Sprite = chapter is null ? IconMgr.Instance.Chapter.Get(Unknown) : IconMgr.Instance.Chapter.Get(chapter.SourceID);
        m_img_Icon.Colour = isOpen || chapter is null ? Colour.White : maskColor;
        m_go_LockObj.Active = !isOpen && chapter is not null;
    }

    /// <summary>1 in the middle, less towards the sides.</summary>
    public void SetNearness(float share)
    {
        m_go_Root.Scale = new(share);
        m_go_Root.Get<PanelGroup>()!.Alpha = share;
    }
}
