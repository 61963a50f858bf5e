/*
 * Paints one card of the book from its row and the player's progress, and opens the description of
 * that card on a tap. Level and icon are filled in for a locked card too; only its name is
 * replaced.
 */
namespace Vexa.Game.Lobby;

/// <summary>A monster in the book; ink covers those that the player has not beaten yet.</summary>
public sealed partial class LandscapeMonsterCardSubWidget : UIWindowWidget
{
    /// <summary>
    /// Read at the moment of the tap, so the handler opens the card that SetId gave last.
    /// </summary>
    private int monsterCardId;

    public void SetId(int card)
    {
        monsterCardId = card;
        var row = TableManager.Instance.Config.InMonsterCard[card];
        var cards = GameDataManager.Instance.MonsterCardModule;
        var isKnown = cards.MonsterIsUnlock(card);
        m_go_Lock.Active = !isKnown;
        m_text_Name.SetLocalText(isKnown ? row.Name : "???");
        m_text_Level.Text = LocalizationMgr.Instance.GetTextFormat("{0}级", TextSheet.UI, row.Level);
        m_img_Icon.Sprite = IconMgr.Instance.Monster.Get(row.Icon);
        m_go_killed.Active = cards.GetMonsterKillCount(card) > 0;
        m_go_redot.Active = cards.HasReward(card);
    }

    protected override void OnRegisterEvent() =>
        m_btn_Btn.Clicked.Add(() => UIManager.Instance.ShowWindow<LandscapeMonsterCardDescView>(view => view.SetId(monsterCardId)));
}
