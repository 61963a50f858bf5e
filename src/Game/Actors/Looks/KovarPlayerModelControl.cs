/*
 * Drives the extra visuals of one actor from InitManager until RecoverManager. InitManager looks
 * up the parts of the model, sends the first bar message, may tint the figures and asks for a
 * quality ring, which arrives later through a callback. Skeleton effects share one animator:
 * lasting ones wait in a list, timed ones share one timer, and when it fires the oldest lasting
 * effect returns. The health bar is only told about by notifications, with the last told state
 * kept here for the distance check.
 */
using System.Globalization;
using CManager;
using CTools;
using Vexa.Engine.Drawing;
using static Common.CommonEnum;
using static Common.CommonEnum.SKELETON_EFFECT_ANIMATOR_TYPE;
using static Vexa.Game.Actors.KovraStructManager;

namespace Vexa.Game.Actors;

/// <summary>
/// Looks after an actor's figure beyond its animation: where its points are, its tint, the ring of its quality, short
/// flashes, and what its health bar and floating numbers are told.
/// </summary>
public sealed class KovarPlayerModelControl : KovraPlayerSubControl
{
    private const string RingFolder = "ResArt/Effect2D/Prefab/Common/guanquan/";
    private const float Flash = 0.21f, Exclusive = 2, LookAround = 1;

    /// <summary>A bar that shows only near the player appears this near, and goes this far away.</summary>
    private const float BarAppears = 5, BarGoes = 6;
    private const int BarOnlyNear = 2, UsualBar = 1;

    /// <summary>
    /// Ordered by quality, which counts from 1: quality 3 takes index 2, the blue ring.
    /// </summary>
    private static readonly string[] Rings = ["White_Loop", "Green_Loop", "Blue_Loop", "Purple_Loop", "Gold_Loop", "Red_Loop"];

    /// <summary>
    /// In order of arrival, as the first entry is the one to return to. An effect shown twice
    /// stands here twice and needs two removals.
    /// </summary>
    private readonly List<SKELETON_EFFECT_ANIMATOR_TYPE> allRunningLoopEffect = [];
    private WeaponPointHelper? weaponPointObj;
    private Animator? effectAnimator;
    private Node? characterShadow;
    private Node? apertureObj;
    /// <summary>
    /// Shared by flashes and exclusive effects, so at most one end is pending.
    /// </summary>
    private TimerManager.TimerStateInfo? effectAnimTimer;
    private TimerManager.TimerStateInfo? npcTipsTimer;
    private bool haveExclusiveSkeletonEffectAnimPlay;
    private bool isShowBlood;

    /// <summary>Somebody whom a skill has called can do without a health bar.</summary>
    public bool IsCallPlayer { get; set; }

    /// <summary>Towers have neither a bar nor a tint.</summary>
    private bool IsTower => Player.PlayerData.character_type == CHARACTER_TYPE.TOWER;
    private int BarStyle => Player.MonsterCfg?.BloodType ?? UsualBar;

    public override void InitManager(KovraManager rpg, KovraPlayerControl player)
    {
        base.InitManager(rpg, player);
        var model = player.PlayerModelRoot.OrNone();
        weaponPointObj = model?.GetBelow<WeaponPointHelper>();
        characterShadow = model?.Find("CharacterMask");
        effectAnimator = model?.Get<Animator>();
        if (!IsTower)
        {
            // IsCallPlayer is read when the message goes out, so it must be set before InitManager
            // to hold back this one too.
            TellBar(shown: false, BarStyle);
            if (player.MonsterCfg?.BloodShowType == BarOnlyNear)
                TimerManager.Instance.AddAction(this, ShowBarWhenNear, LookAround, ref npcTipsTimer, isLoop: true);
            if (player.ModelCfg is { } row)
                Tint(row);
        }
        // Qualities below 1 or above 6 get no ring.
        if (player.PlayerData.currQuality is >= 1 and var quality && quality <= Rings.Length)
            VexaResourcesLoader.LoadAsync(RingFolder + Rings[quality - 1] + AssetEndings.Template, OnLoadApertureCallBack);
    }

    /// <summary>A point of the figure in the world; pets and towers have none.</summary>
    public Vector2 GetModelPointPos(ModelPoint point)
    {
        if (Player.PlayerData.character_type is CHARACTER_TYPE.PET or CHARACTER_TYPE.TOWER)
            return Vector2.Zero;
        // A height of 3 puts the centre at 1.5 and the head at 3. Without a monster row both lie 1
        // above the foot.
        var (foot, height) = (Player.Place, Player.MonsterCfg?.Height);
        return point switch
        {
            ModelPoint.Foot => foot,
            ModelPoint.Center => foot + new Vector2(0, height * 0.5f ?? 1),
            ModelPoint.Head => foot + new Vector2(0, height ?? 1),
            ModelPoint.WeaponEmit => weaponPointObj.OrNone()?.Node.Position.AsVector2() ?? foot,
            _ => Vector2.Zero,
        };
    }

    /// <summary>Keeps the shadow behind a figure that was turned.</summary>
    public void SetShadowRotation(bool is180)
    {
        // KovraPlayerNavControl passes the side to which it has just turned the root, so the
        // shadow gets the same half turn.
        if (characterShadow.Exists())
            characterShadow.Angles = is180 ? new Vector3(0, 180, 0) : Vector3.Zero;
    }

    /// <summary>Tells of a number that flies up from the actor.</summary>
    public void ShowFlyWorld(FLYA_WORD_TYPE flyWordType, int changeValue)
    {
        if (IsActivity)
            NotifyManager.Instance.Notify(EventEnum.E.PLAYER_HEAD_FLY_WORD, flyWordType, Player, changeValue);
    }

    /// <summary>Red and green stay until they are withdrawn, a white flash interrupts them; hiding and growing bear nothing beside them.</summary>
    public void ShowSkeletonEffectAnimator(SKELETON_EFFECT_ANIMATOR_TYPE effectType)
    {
        // A request that fails here is dropped, not kept for later.
        if (!IsActivity || !effectAnimator.Exists())
            return;
        switch (effectType)
        {
            case NONE:
                effectAnimator.Stop();
                effectAnimator.On = false;
                break;
            // The newest shows at once, but the oldest returns after a flash: with RED, then GREE,
            // green plays until a WHITE ends, then red.
            case RED or GREE when !haveExclusiveSkeletonEffectAnimPlay:
                allRunningLoopEffect.Add(effectType);
                PlayState(effectType);
                break;
            case WHITE when !haveExclusiveSkeletonEffectAnimPlay:
                PlayState(effectType, Flash);
                break;
            case HIDE or CHANGE_BIG:
                // Set first, so that red, green and white requests fall through the switch until
                // the timer fires. HIDE and CHANGE_BIG have no such guard and replace each other.
                haveExclusiveSkeletonEffectAnimPlay = true;
                ShowRing(effectType != HIDE);
                PlayState(effectType, Exclusive);
                break;
        }
    }

    public void RemoveLoopSkeletonEffectAnimator(SKELETON_EFFECT_ANIMATOR_TYPE effectType)
    {
        if (!IsActivity)
            return;
        allRunningLoopEffect.Remove(effectType);
        RefreshSkeletonEffectShow();
    }

    public override void RecoverManager()
    {
        if (!IsTower)
            TellBar(shown: false, 0);
        base.RecoverManager();
        effectAnimTimer?.Stop(ref effectAnimTimer);
        npcTipsTimer?.Stop(ref npcTipsTimer);
        // The ring was loaded for this control, which therefore destroys it; the other nodes
        // belong to the model and are merely let go.
        apertureObj.OrNone()?.Destroy();
        allRunningLoopEffect.Clear();
        (weaponPointObj, effectAnimator, characterShadow, apertureObj) = (null, null, null, null);
    }

    private void OnLoadApertureCallBack(Node? ring)
    {
        if (!ring.Exists())
            return;
        // Loading can outlast the actor. Nobody would hold the ring then, so it is destroyed on
        // arrival.
        if (!IsActivity)
        {
            ring.Destroy();
            return;
        }
        apertureObj = ring;
        ring.SetParent(Player.PlayerObjRoot, keepPlace: false);
        ring.ResetPlace();
    }

    private void PlayState(SKELETON_EFFECT_ANIMATOR_TYPE effectType, float seconds = 0)
    {
        PlayState(effectType switch
        {
            RED => "Red",
            GREE => "Green",
            WHITE => "White",
            HIDE => "Hide",
            CHANGE_BIG => "ChangeBig",
            _ => "Null",
        });
        // Lasting effects set no timer and leave a pending one running.
        if (seconds <= 0)
            return;
        // The earlier end must not cut this effect short: a HIDE begun 0.1 s into a flash would
        // otherwise end 0.11 s later instead of after 2 s.
        effectAnimTimer?.Stop(ref effectAnimTimer);
        TimerManager.Instance.AddAction(this, OnTimerCallBack, seconds, ref effectAnimTimer);
    }

    private void PlayState(string state)
    {
        // NONE may have switched the animator off. Callers check beforehand that it exists.
        effectAnimator!.On = true;
        effectAnimator.Play(state, from: 0);
    }

    private void OnTimerCallBack()
    {
        effectAnimTimer?.Stop(ref effectAnimTimer);
        haveExclusiveSkeletonEffectAnimPlay = false;
        ShowRing(true);
        RefreshSkeletonEffectShow();
    }

    private void ShowRing(bool shown) => apertureObj.OrNone()?.Active = shown;

    /// <summary>Back to the oldest effect that stays.</summary>
    private void RefreshSkeletonEffectShow()
    {
        // An empty list yields the enum's zero value, which PlayState maps like any other.
        if (effectAnimator.Exists())
            PlayState(allRunningLoopEffect.FirstOrDefault());
    }

    private void ShowBarWhenNear()
    {
        if (RPG.PlayerManager.MainPlayer is not { } hero)
            return;
        // Between 5 and 6 the bar stays as it is, so an actor hovering around one limit doesn't
        // make it flicker.
        var distance = Player.DistanceTo(hero);
        if (isShowBlood && distance > BarGoes)
            TellBar(shown: false, 0);
        else if (!isShowBlood && distance < BarAppears)
            TellBar(shown: true, BarStyle);
    }

    private void TellBar(bool shown, int style)
    {
        // Recorded even when no message is sent, so the distance check sees the change as done.
        isShowBlood = shown;
        if (!IsCallPlayer)
            NotifyManager.Instance.Notify(EventEnum.E.KOV_BLOODSTATE, Player, shown, style);
    }

    /// <summary>Draws one of the model's six colourings: a colour, hue, saturation and brightness.</summary>
    private void Tint(ModelCfg row)
    {
        string[][] all = [row.WhiteMtArray, row.GreenMtArray, row.BlueMtArray, row.PurpleMtArray, row.GoldenMtArray, row.RedMtArray];
        // The draw comes before this check, so a colouring without exactly four entries leaves the
        // figure untinted rather than causing another draw.
        if (all[RPG.Chance.Below(all.Length)] is not [var colour, var hue, var saturation, var brightness])
            return;
        try
        {
            // All three are read before any figure is touched, so a malformed number leaves no
            // figure half tinted.
            var (turn, strength, light) = (Read(hue), Read(saturation), Read(brightness));
            foreach (var figure in Player.PlayerModelRoot.OrNone()?.GetAll<Figure>() ?? [])
            {
                figure.Values.Set("_MainColor", Colour.TryParse(colour, out var cover) ? cover : Colour.Clear);
                figure.Values.Set("_HsvShift", turn);
                figure.Values.Set("_HsvSaturation", strength);
                figure.Values.Set("_HsvBright", light);
            }
        }
        catch (FormatException error)
        {
            // Caught here so that InitManager still goes on to load the ring.
            OutLogManager.Instance.LogError("配置表错误,可能有转换错误。x:" + error.Message);
        }

        // The tables write a decimal point, whatever the machine's culture uses.
        static float Read(string number) => float.Parse(number, CultureInfo.InvariantCulture);
    }
}
