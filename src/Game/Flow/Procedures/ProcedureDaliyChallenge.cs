/*
 * Runs a daily challenge as a small state machine inside one battle procedure. OnInit registers
 * the states, and the first OnUpdate starts Ready, which counts down to Battle. When the wave has
 * fallen, Settle leads to LevelUp and back to Ready, or after the last wave to Finish, which
 * pushes the Reward procedure. The states reach the config row and the map through their owner,
 * and GameState's flags carry the fight's progress. As only the current procedure is updated, a
 * window over the fight holds all of this where it is.
 */
using GameConfig.Chapter;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Screens;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Flow;

/// <summary>A daily challenge: one wave after the other, with a few new skills between them.</summary>
[Procedure(GameProcedureDefine.DaliyChallenge)]
public sealed class ProcedureDaliyChallenge : IBattleProcedure
{
    private const int StateKey_Ready = 0;
    private const int StateKey_Battle = 1;
    private const int StateKey_Settle = 2;
    private const int StateKey_LevelUp = 3;
    private const int StateKey_Finish = 4;

    private readonly StateClassLogic<ProcedureDaliyChallenge, WaveStateBase> stateClassController = new();
    private MapService mapService = null!;
    /// <summary>
    /// A row has to exist for EchoInfo.Index, because the states read it through Row without a null
    /// check.
    /// </summary>
    private DailyChallenge? cfg;

    private static GameBattleManager Battle => GameBattleManager.Instance;

    private static ServiceCenter Services => Battle.SceService;

    public void OnInit()
    {
        mapService = Services.MapService;
        cfg = TableManager.Instance.Config.TbDailyChallenge.GetOrDefault(Services.OutSideAttributeInfo.EchoInfo.Index);
        // No state is marked as the start, which leaves it to OnUpdate to enter Ready.
        stateClassController.AddState(StateKey_Ready, new StateReady(this), isStart: false);
        stateClassController.AddState(StateKey_Battle, new StateBattle(this), isStart: false);
        stateClassController.AddState(StateKey_Settle, new StateSettle(this), isStart: false);
        stateClassController.AddState(StateKey_LevelUp, new StateLevelUp(this), isStart: false);
        stateClassController.AddState(StateKey_Finish, new StateFinish(this), isStart: false);
    }

    /// <summary>After a window the wave goes on where it was.</summary>
    public void OnEnter(GameProcedureDefine last)
    {
        GameEventMgr.Instance.Send(CommonGameEvent.OnGameResume);
        UIManager.Instance.ShowWindow<LandscapeMainBattleView>();
    }

    /// <summary>The first wave waits for the display, which is there by now to announce it.</summary>
    public void OnUpdate(float dt)
    {
        if (stateClassController.Current is null)
            stateClassController.ChangeState(StateKey_Ready);
        stateClassController.Current?.OnUpdate(dt);
    }

    public void OnDestroy() => stateClassController.Clear();

    private static void Announce(string text, params object[] values) => GameEventMgr.Instance.Send(
        BattleEvent.OnShowTextWarning, LocalizationMgr.Instance.GetTextFormat(text, TextSheet.UI, values));

    private abstract class WaveStateBase(ProcedureDaliyChallenge owner) : StateBase<ProcedureDaliyChallenge>(owner)
    {
        protected DailyChallenge Row => owner.cfg!;

        protected MapService Map => owner.mapService;

        public virtual void OnUpdate(float dt) { }

        protected void Go(int state) => owner.stateClassController.ChangeState(state);
    }

    /// <summary>A moment to breathe before a wave.</summary>
    private sealed class StateReady(ProcedureDaliyChallenge owner) : WaveStateBase(owner)
    {
        private float readyTime;

        public override void OnEnter()
        {
            readyTime = 3;
            // One past CurrentWave, held between 1 and Row.Wave. With ten waves, a CurrentWave of
            // 0 shows 1, 4 shows 5, and 10 stays at 10.
            var wave = Math.Max(1, Math.Min(Row.Wave, Map.CurrentWave + 1));
            GameEventMgr.Instance.Send(BattleEvent.OnWaveChange, wave, Row.Wave);
            Announce("第{0}波", wave);
        }

        public override void OnUpdate(float dt)
        {
            readyTime -= dt;
            if (readyTime <= 0)
                Go(StateKey_Battle);
        }
    }

    /// <summary>Until all of the wave have fallen, and the hero stands.</summary>
    private sealed class StateBattle(ProcedureDaliyChallenge owner) : WaveStateBase(owner)
    {
        private const float SecondsToCollect = 3;

        /// <summary>
        /// Raised by the delayed call after the wave has ended, and lowered again when OnUpdate
        /// acts on it.
        /// </summary>
        private bool readySettle;
        private int count;

        public override void OnEnter()
        {
            GameState.IsStart = true;
            readySettle = false;
            // The returned number is the starting count. Listening begins only afterwards, so
            // later events replace it with the number still alive.
            count = Map.NextWave();
            GameEventMgr.Instance.Send(BattleEvent.OnWaveStart);
            GameEventMgr.Instance.AddEventListener(BattleEvent.OnMonsterCountChange, OnMonsterCountChange);
        }

        public override void OnUpdate(float dt)
        {
            // If the hero is down and the challenge is not won, the flag stays up and is tested
            // again each update, so settling waits until he lives.
            if (readySettle && (GameState.IsWon || Services.HeroService.IsLive))
            {
                readySettle = false;
                Go(StateKey_Settle);
            }
            else if (GameState.IsStart && count < 1)
            {
                // Lowering IsStart also keeps this branch from running again during the delay,
                // while count is still below 1.
                GameState.IsStart = false;
                // A wave that ends while the hero is down is not kept here.
                if (Services.HeroService.IsLive)
                    Map.KeepWave();
                // With ten waves, a CurrentWave of 9 goes on and 10 wins. It has to be known
                // before the flag is tested above, since a won challenge settles even with the
                // hero down.
                GameState.IsWon = Map.CurrentWave >= Row.Wave;
                // Nobody has to beat the last ones again, or to pay for getting up.
                if (GameState.IsWon)
                {
                    Services.SaveFallen(false);
                    Services.Save();
                }
                Announce("完成目标");
                // The callback only raises a flag, so the change of state itself happens in
                // OnUpdate.
                Battle.DelayExe(() => readySettle = true, SecondsToCollect);
            }
        }

        /// <summary>
        /// The same state object serves every wave, so without this each wave would leave one more
        /// listener behind.
        /// </summary>
        public override void OnExit() => GameEventMgr.Instance.RemoveEventListener(BattleEvent.OnMonsterCountChange, OnMonsterCountChange);

        /// <summary>The battle may end in the middle of a wave.</summary>
        public override void OnClear() => OnExit();

        private void OnMonsterCountChange(int alive) => count = alive;
    }

    /// <summary>A wave is over; the last one ends the challenge.</summary>
    private sealed class StateSettle(ProcedureDaliyChallenge owner) : WaveStateBase(owner)
    {
        public override void OnEnter()
        {
            GameEventMgr.Instance.Send(CommonGameEvent.OnGameResume);
            GameEventMgr.Instance.Send(BattleEvent.OnWaveSettle);
        }

        /// <summary>
        /// Leaves on its first update. Wave 3 of 10 leads to LevelUp, while 10 of 10 goes straight
        /// to Finish, so the last wave brings no levels.
        /// </summary>
        public override void OnUpdate(float dt) => Go(Map.CurrentWave < Row.Wave ? StateKey_LevelUp : StateKey_Finish);
    }

    /// <summary>The hero grows, one level after the other. The challenge can be resumed from here.</summary>
    private sealed class StateLevelUp(ProcedureDaliyChallenge owner) : WaveStateBase(owner)
    {
        private int levelReward;

        public override void OnEnter() => levelReward = Row.LevelUp;

        public override void OnUpdate(float dt)
        {
            // Levels still due are not lost while the hero is down; they wait.
            if (!Services.HeroService.IsLive)
                return;
            if (levelReward > 0)
                Services.HeroService.LevelUp();
            // Before he chooses what the level brings: whoever closes the game over that keeps the wave.
            Services.Save();
            // Counts one down per update. With Row.LevelUp at 2, two updates each give a level,
            // and a third finds 0, only saves and goes to Ready. At 0 the first update does just
            // that.
            if (--levelReward < 0)
                Go(StateKey_Ready);
        }
    }

    private sealed class StateFinish(ProcedureDaliyChallenge owner) : WaveStateBase(owner)
    {
        private bool isReward;

        public override void OnEnter() => isReward = false;

        public override void OnUpdate(float dt)
        {
            if (isReward)
                return;
            // Raised before the push, so that further updates in this state don't ask for Reward
            // again.
            isReward = true;
            GameState.IsOver = true;
            GameEventMgr.Instance.Send(BattleEvent.PushProcedure, GameProcedureDefine.Reward);
        }
    }
}
