namespace Vexa.Game.Lobby;

/// <summary>The sign of something that makes a chapter harder; a tap says what it does.</summary>
public sealed partial class HandicapButton : UIWindowWidget
{
    private MapEffectCfg shown = new();

    public void Display(MapEffectCfg handicap)
    {
        shown = handicap;
        m_img_Icon.Sprite = IconMgr.Instance.Common.Get(handicap.DebuffIcon);
    }

    protected override void OnRegisterEvent() => m_btn_Handicap.Clicked.Add(() => GameDataManager.ShowSimpleInfoBubble(
        Node.Position, LocalizationMgr.Instance.GetTextFormat(shown.Desc, TextSheet.Common, [.. shown.DescValue]), offset: new(0, 50, 0)));
}
