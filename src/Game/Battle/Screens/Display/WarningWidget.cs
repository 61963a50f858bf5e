/*
 * Warns the player of what comes and tells when a boss turns angry, driven by battle events alone.
 * A finished text from OnShowTextWarning goes straight to Show, while time line events pass
 * through Announce, which translates the text and adds a sound. Boss health takes a path of its
 * own to ShowAnger, which has its own node and leaves the band alone.
 */
namespace Vexa.Game.Battle.Screens;

/// <summary>Lays a band over the field to say what comes; the kinds are the states of its animator.</summary>
public sealed partial class WarningWidget : UIWindowWidget
{
    /// <summary>From here on a boss has had enough.</summary>
    private const float AngryShare = 0.5f;

    /// <summary>
    /// Entity ids of bosses whose anger has been shown and who still live.
    /// </summary>
    private readonly HashSet<int> angry = [];

    protected override void OnRegisterEvent()
    {
        AddUIEvent(BattleEvent.OnShowTextWarning, text => Show(text, "Text"));
        AddUIEvent(BattleEvent.OnTimeLineEvent, (news, _) => OnTimeLineEvent(news));
        AddUIEvent(BattleEvent.OnBossOrAreaMonsterHPChange, OnBossOrAreaMonsterHPChange);
    }

    private void OnTimeLineEvent(TimeLineEvent news)
    {
        switch (news)
        {
            case TimeLineEvent.WarComming:
                Announce("大量敌人来袭！", "Enemy", SoundRes.Sound_Enemy_Warning);
                break;
            case TimeLineEvent.BossComming:
                AudioMgr.Instance.Stop(AudioType.Music, fadeout: true);
                Announce("首领来袭！", "Boss", SoundRes.Sound_Enemy_Warning);
                break;
            case TimeLineEvent.RefreshItem:
                Announce("有东西送给你！", "Item", SoundRes.Sound_Item_Warning);
                break;
        }
    }

    private void OnBossOrAreaMonsterHPChange(BossHPChange boss)
    {
        // A boss with a max of 200 turns angry at 100 or less. Add returns false on later hits, so
        // the message comes once, until zero health removes the id.
        if (boss.current <= 0)
            angry.Remove(boss.entityId);
        else if (boss.isBoss && boss.current <= boss.max * AngryShare && angry.Add(boss.entityId))
            ShowAnger(boss.name);
    }

    private void ShowAnger(string name)
    {
        m_text_angry.SetLocalTextFormat("{0}生气了！", TextSheet.UI, name);
        m_go_angry.Active = false;
        m_go_angry.Active = true;
    }

    private void Announce(string text, string kind, string sound)
    {
        Show(LocalizationMgr.Instance.GetText(text, TextSheet.UI), kind);
        GameBattleManager.Instance.PlaySound(sound);
    }

    private void Show(string text, string kind)
    {
        m_text_wraning.Text = text;
        foreach (var sign in (Node[])[m_go_wraning_boss, m_go_wraning_enemy, m_go_wraning_item])
            sign.Active = false;
        // Switching off and on and playing from 0 makes the same kind start over when it comes
        // twice in a row.
        m_animator_warning.Node.Active = false;
        m_animator_warning.Node.Active = true;
        m_animator_warning.Play(kind, 0, 0);
    }
}
