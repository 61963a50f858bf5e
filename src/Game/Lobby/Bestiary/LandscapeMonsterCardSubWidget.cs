namespace Vexa.Game.Lobby;

/// <summary>A monster in the book; ink covers those that the player has not beaten yet.</summary>
public sealed partial class LandscapeMonsterCardSubWidget : UIWindowWidget
{
    private int monsterCardId;

    public void SetId(int card)
    {
        monsterCardId = card;
        var row = TableManager.Instance.Config.InMonsterCard[card];
        var cards = GameDataManager.Instance.MonsterCardModule;
        m_go_Lock.Active = !cards.MonsterIsUnlock(card);
        m_text_Name.Node.Active = cards.MonsterIsUnlock(card);
        m_text_Name.SetLocalText(row.Name);
        m_text_Level.Text = LocalizationMgr.Instance.GetTextFormat("{0}级", TextSheet.UI, row.Level);
        m_img_Icon.Sprite = IconMgr.Instance.Monster.Get(row.Icon);
        m_go_killed.Active = cards.GetMonsterKillCount(card) > 0;
    }

    protected override void OnRegisterEvent() =>
        m_btn_Btn.Clicked.Add(() => UIManager.Instance.ShowWindow<LandscapeMonsterCardDescView>(view => view.SetId(monsterCardId)));
}
