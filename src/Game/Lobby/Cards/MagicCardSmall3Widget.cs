namespace Vexa.Game.Lobby;

/// <summary>A small magic card: awake as it is, or asleep.</summary>
public partial class MagicCardSmall3Widget : UIWindowWidget
{
    private Action? select;

    /// <summary>Chooses it as well as a tap.</summary>
    public Key Key { set => m_btn_clickBtn.Key = value; }

    /// <param name="sign">What joins it to the next card.</param>
    public void OnEnter(int card, string sign, bool isAsleep, bool isChosen, Action select)
    {
        var row = TableManager.Instance.Config.TbMagicCardList[card];
        this.select = select;
        m_img_qulite.Sprite = IconMgr.Instance.Skill.Get((int)row.Quality);
        m_img_icon.Sprite = IconMgr.Instance.Equip.Get(row.Icon);
        m_go_Icon.SetChildGray(!isAsleep);
        m_go_Sleep.Active = isAsleep;
        m_img_heightlight.Node.Active = isChosen;
        m_text_Add.Text = sign;
    }

    protected override void OnRegisterEvent() => m_btn_clickBtn.Clicked.Add(() => select?.Invoke());
}
