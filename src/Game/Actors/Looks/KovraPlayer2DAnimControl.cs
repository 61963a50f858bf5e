using Common;
using static Common.ANIMTION_TYPE;

namespace Vexa.Game.Actors;

/// <summary>Plays an actor's animations by their kind: how it walks on one track, and what it does over that.</summary>
public sealed class KovraPlayer2DAnimControl : KovraPlayerSubControl
{
    /// <summary>Slower than this, nobody sees it move.</summary>
    private const double Standstill = 0.01;

    private static readonly Dictionary<ANIMTION_TYPE, string> UsualNames = NameAll();

    private readonly Dictionary<ANIMTION_TYPE, string> names = new(UsualNames);
    private Figure? figure;
    private float moveAnimSpeed = 1;
    private bool isStop;

    public override void InitManager(KovraManager rpg, KovraPlayerControl player)
    {
        base.InitManager(rpg, player);
        figure = player.PlayerModelRoot.OrNone() is { Children: [var first, ..] } ? first.Get<Figure>() : null;
        TakeOtherNames(player.ModelCfg?.ReplaceAnims ?? "");
        for (var track = 0; track < ClipPlayer.LayerCount; track++)
            figure.OrNone()?.Player.Empty(track);
        Play(LAYER0_IDLE);
    }

    /// <summary>Plays an animation that the figure has; another one can follow it.</summary>
    public void Play(ANIMTION_TYPE clipName, ANIMTION_TYPE next = INVALID)
    {
        if (!figure.Exists())
            return;
        var name = GetAnimNameByEnum(clipName);
        if (name.Length > 0)
            figure.Player.Play(name, TrackOf(clipName), 0, AnimIsLoop(clipName));
        if (name.Length > 0 && !IsStance(clipName) && GetAnimNameByEnum(next) is { Length: > 0 } follower)
            figure.Player.Queue(follower, 1, AnimIsLoop(next));
        Player.PlayerModelRoot.OrNone()?.Get<SkeletonTrailRendererExpand>()?.ChangeAnim(name);
        SetSpeed(clipName == BATTLE_RUN);
    }

    /// <summary>The same by the names of the kinds; an empty one follows with nothing.</summary>
    public void Play(string clipName, string next = "") => Play(Kind(clipName), Kind(next));

    /// <summary>Whether the figure moves at all.</summary>
    public bool IsPlaying() => figure.Exists() && figure.Player.Speed >= Standstill;

    /// <summary>Freezes the figure until it may go on, whatever is played meanwhile.</summary>
    public override void Stop()
    {
        isStop = true;
        figure.OrNone()?.Player.Speed = 0;
    }

    public void Continue()
    {
        isStop = false;
        SetSpeed(IsPlayingAnimByName(BATTLE_RUN));
    }

    /// <summary>How fast the figure runs.</summary>
    public void ChangeMoveAnimSpeed(float target)
    {
        moveAnimSpeed = target;
        if (IsPlayingAnimByName(BATTLE_RUN))
            SetSpeed(isRunning: true);
    }

    /// <summary>Whether the lower track plays this.</summary>
    public bool IsPlayingAnimByName(ANIMTION_TYPE animEnum) =>
        figure.Exists() && figure.Player.ClipOn(0)?.Name is { } playing && playing == GetAnimNameByEnum(animEnum);

    /// <summary>Seconds; 0 for what the figure doesn't have.</summary>
    public float GetAnimationClipLenByClipName(ANIMTION_TYPE clipName) =>
        (float)(figure.OrNone()?.Player.Find(names.GetValueOrDefault(clipName, ""))?.Length ?? 0);

    public float GetAnimationClipLenByClipName(string clipName) => GetAnimationClipLenByClipName(Kind(clipName));

    /// <summary>The figure's own name for it; empty when it has no such animation.</summary>
    public string GetAnimNameByEnum(ANIMTION_TYPE animEnum)
    {
        var name = names.GetValueOrDefault(animEnum, "");
        return figure.OrNone()?.Player.Find(name) is null ? "" : name;
    }

    public static bool AnimIsLoop(ANIMTION_TYPE anim) =>
        IsStance(anim) || anim is (>= ATK_LOOP_1 and <= ATK_LOOP_5) or SLEEP or DIZZINESS;

    public override void RecoverManager()
    {
        base.RecoverManager();
        (figure, isStop) = (null, false);
    }

    private static ANIMTION_TYPE Kind(string name) => Enum.TryParse<ANIMTION_TYPE>(name, out var kind) ? kind : INVALID;

    /// <summary>Ways to stand and walk; nothing follows them.</summary>
    private static bool IsStance(ANIMTION_TYPE anim) =>
        anim is IDLE or BATTLE_RUN or DEF_WALK or BATTLE_IDLE or LAYER0_IDLE or LAYER0_FOWARD or LAYER0_BACK;

    private static int TrackOf(ANIMTION_TYPE anim) => anim is LAYER0_IDLE or LAYER0_FOWARD or LAYER0_BACK ? 0 : 1;

    /// <summary>Most animations are named like their kind.</summary>
    private static Dictionary<ANIMTION_TYPE, string> NameAll()
    {
        var all = Enum.GetValues<ANIMTION_TYPE>().ToDictionary(static kind => kind, static kind => kind.ToString().ToLowerInvariant());
        for (var kind = ATK1; kind <= ATK15; kind++)
            all[kind] = "attack" + (kind - ATK1 + 1);
        for (var kind = ATK_LOOP_1; kind <= ATK_LOOP_5; kind++)
            all[kind] = "attack_loop_" + (kind - ATK_LOOP_1 + 1);
        (all[INVALID], all[BATTLE_RUN], all[DEF_WALK], all[BATTLE_IDLE]) = ("", "run", "walk", "idle");
        (all[LAYER0_IDLE], all[LAYER0_FOWARD], all[LAYER0_BACK]) = ("fazhang_idle1", "fazhang_run1", "fazhang_run2");
        return all;
    }

    /// <summary>A model calls some of its animations otherwise, as "kind,name|…"; -1 means none.</summary>
    private void TakeOtherNames(string others)
    {
        foreach (var piece in others.Split('|'))
        {
            if (piece.Split(',') is [var kind, var name] && int.TryParse(kind, out var number))
                names[(ANIMTION_TYPE)number] = name;
        }
    }

    private void SetSpeed(bool isRunning)
    {
        if (!isStop)
            figure.OrNone()?.Player.Speed = isRunning ? moveAnimSpeed : 1;
    }
}
