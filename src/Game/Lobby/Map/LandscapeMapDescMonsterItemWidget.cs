/*
 * Draws one monster cell and answers its tap. OnEnter stores the card's ID before anything else,
 * because IsKnown looks the monster up by that ID for the tint and the What node. The click
 * handler asks IsKnown again at the tap, so it follows an unlock made since, while the picture
 * waits for the next OnEnter.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Lobby;

/// <summary>Somebody who lives in a chapter; whom the player has never beaten stands in the dark.</summary>
public sealed partial class LandscapeMapDescMonsterItemWidget : UIWindowWidget
{
    internal static readonly Colour InTheDark = Colour.Parse("#2A2348");

    private int monsterCardId;

    private bool IsKnown => GameDataManager.Instance.MonsterCardModule.MonsterIsUnlock(monsterCardId);

    public void OnEnter(MonsterCardCfg card)
    {
        monsterCardId = card.ID;
        m_img_MonsterIcon.Sprite = IconMgr.Instance.Monster.Get(card.Icon);
        m_img_MonsterIcon.Colour = IsKnown ? Colour.White : InTheDark;
        m_go_What.Active = !IsKnown;
        // Relies on the boss kinds lying next to each other in the enum, with both ends counted.
        m_go_BossTag.Active = card.Type is >= MonsterType.BOSS1 and <= MonsterType.BOSS3;
    }

    protected override void OnRegisterEvent() => m_btn_ClickBtn.Clicked.Add(() =>
    {
        if (IsKnown)
            UIManager.Instance.ShowWindow<LandscapeMonsterCardDescView>(view => view.SetId(monsterCardId));
        else
            GameDataManager.ShowMessageTip("未知生物无法查看！");
    });
}
