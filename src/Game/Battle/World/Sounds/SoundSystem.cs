/*
 * Plays requested sound clips and picks the battle's music. Requests arrive as entities, which Run
 * deletes whether or not it plays them. Music follows battle events: the handlers choose a state,
 * and PlayBgm alone changes the current one and starts or stops the track. Each listener added in
 * Init has its counterpart in Destroy.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Plays the battle's sounds, each at most five times a second, and the music that fits what happens.</summary>
public sealed class SoundSystem : IInitSystem, IRunSystem, IDestroySystem
{
    private const float SAME_SOUND_INTERVAL = 0.2f;
    private const float Silence = 3;

    private readonly Filter<SoundClipComponent> requests = new();
    /// <summary>
    /// Per clip, the time before which it is refused; a clip not yet in here counts as 0 and may
    /// play.
    /// </summary>
    private readonly Dictionary<string, float> playedUntil = [];
    private BgmState current;
    private BgmState before;

    private enum BgmState { None, Main, Boss }

    /// <summary>
    /// The scene's own music if it names one; a null or empty name falls back to the common loop.
    /// </summary>
    private static string MapMusic => GameBattleSetting.Instance.SceneCfg.Music is { Length: > 0 } own ? own : SoundRes.Bgm_Loop;

    public void Init(SystemGroup systems)
    {
        var events = GameEventMgr.Instance;
        events.AddEventListener(BattleEvent.OnChangeProcedure, OnChangeProcedure);
        events.AddEventListener(BattleEvent.OnPassLevel, FallSilent);
        events.AddEventListener(BattleEvent.OnHeroDie, FallSilent);
        events.AddEventListener(BattleEvent.OnHeroRevive, GoOn);
    }

    public void Run()
    {
        foreach (var entity in requests)
        {
            var clip = requests.First(entity).clip!;
            // Deleted before the check, so that a refused request is dropped and not tried again
            // later. A clip played at 10 is refused at 10.1 and heard again at 10.3.
            GameBattleManager.Instance.Delete(entity);
            if (playedUntil.GetValueOrDefault(clip) > GameState.Now)
                continue;
            playedUntil[clip] = GameState.Now + SAME_SOUND_INTERVAL;
            PlaySound(clip, loop: false);
        }
    }

    public void Destroy()
    {
        var events = GameEventMgr.Instance;
        events.RemoveEventListener(BattleEvent.OnChangeProcedure, OnChangeProcedure);
        events.RemoveEventListener(BattleEvent.OnPassLevel, FallSilent);
        events.RemoveEventListener(BattleEvent.OnHeroDie, FallSilent);
        events.RemoveEventListener(BattleEvent.OnHeroRevive, GoOn);
    }

    private static string PathOf(string clip) => $"Sound/Battle/{clip}{AssetEndings.Sound}";

    private static void PlaySound(string clip, bool loop) =>
        AudioMgr.Instance.Play(AudioType.Sound, PathOf(clip), loop, 1, bAsync: false, bInPool: true);

    private static void SetMusic(float rate) => AudioMgr.Instance.SetVolumeRate(AudioType.Music, rate);

    private void PlayBgm(BgmState state)
    {
        // Asking for the music that already plays must not restart it, as happens each time a
        // window closes over the normal fight.
        if (state == current)
            return;
        current = state;
        AudioMgr.Instance.Stop(AudioType.Music, fadeout: true);
        if (state != BgmState.None)
            AudioMgr.Instance.Play(AudioType.Music, PathOf(state == BgmState.Boss ? SoundRes.Bgm_Boss : MapMusic), bLoop: true, bAsync: true);
    }

    /// <summary>The fanfare of a victory and the fall of the hero are heard alone.</summary>
    private void FallSilent()
    {
        // Must be noted before PlayBgm overwrites current, since GoOn returns to it when the hero
        // revives.
        before = current;
        PlayBgm(BgmState.None);
    }

    private void GoOn() => PlayBgm(before);

    private void EndSilence()
    {
        // Checked when the delay is over, not when it was set: by then a new boss may have brought
        // its own music, or the battle may have ended.
        if (current == BgmState.None && !GameState.IsOver)
            PlayBgm(BgmState.Main);
    }

    private void OnChangeProcedure(GameProcedureDefine procedure)
    {
        switch (procedure)
        {
            // Must stand before the unguarded case for the same states. From Boss to Normal the
            // music stops and Main follows after the delay; another change to Normal in the
            // meantime starts Main at once.
            case GameProcedureDefine.Normal or GameProcedureDefine.DaliyChallenge when current == BgmState.Boss:
                // The king has fallen: a breath of silence, unless the next one comes.
                PlayBgm(BgmState.None);
                GameBattleManager.Instance.DelayExe(EndSilence, Silence);
                break;
            case GameProcedureDefine.Normal or GameProcedureDefine.DaliyChallenge:
                PlayBgm(BgmState.Main);
                break;
            case GameProcedureDefine.Boss:
                PlayBgm(BgmState.Boss);
                break;
            case GameProcedureDefine.Reward or GameProcedureDefine.Failed:
                PlayBgm(BgmState.None);
                break;
            // Leaves the music as it is, and plays past the repeat limit that Run keeps.
            case GameProcedureDefine.LevelUp:
                PlaySound(SoundRes.Sound_Select_Skill, loop: false);
                break;
        }
        // Runs after every change. These windows turn the music down to 0 without stopping it, and
        // the next other state brings it back to full.
        SetMusic(procedure is GameProcedureDefine.RewardSkill or GameProcedureDefine.RewardCoin or GameProcedureDefine.Shop ? 0 : 1);
    }
}
