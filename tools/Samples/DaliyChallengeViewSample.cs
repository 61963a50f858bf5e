/*
 * Fills the window only by sending battle events and never touches it directly, so it must already
 * be listening when Fill runs.
 */
using Vexa.Framework;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Battle;
using Vexa.Game.Flow;

namespace Vexa.Samples;

/// <summary>The third wave, with half a minute left.</summary>
internal sealed class DaliyChallengeViewSample : Sample<DaliyChallengeView>
{
    protected override void Fill(DaliyChallengeView window)
    {
        var events = GameEventMgr.Instance;
        events.Send(BattleEvent.OnWaveChange, 3, 12);
        // The time goes out as 28, the half minute of the summary.
        events.Send(BattleEvent.OnTimeChange, 28);
        events.Send(BattleEvent.OnMonsterCountChange, 17);
        events.Send(BattleEvent.OnHeroHPChange, 0.7f, 70f, 70f);
        events.Send(BattleEvent.OnGetSkillBuff, 3);
        events.Send(BattleEvent.OnBossOrAreaMonsterHPChange, new BossHPChange(4000, 2850, 1, "Count Tock", isBoss: true, isneutral: false));
    }
}
