using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

public sealed partial class HeroService
{
    private const string FootSteps = "Sound/Lobby/ad_lobby_hero_foot" + Engine.AssetEndings.Sound;
    private const int TeleportMoveBuff = 101;

    /// <summary>Who gets up by himself has so much of his health, who pays for it has all. With all of it, one piece of gear would decide most fights.</summary>
    private const float HealthByHimself = 0.5f;

    private TAudio? footAudio;

    /// <summary>The most health that he could have in the last frame.</summary>
    private float mostHealth;

    /// <summary>What holds him after a teleport, until the fence has changed. No teleport gives him any so far.</summary>
    private Buff? teleportMoveBuff;

    /// <summary>Number of the cast that his clips play.</summary>
    public int lastPlayAnimSkillInstance { get; private set; }

    /// <summary>He casts by himself.</summary>
    public static bool IsAuto => AttributeBridgeManager.Instance.IsAuto;

    public void SetAuto(bool state)
    {
        AttributeBridgeManager.Instance.IsAuto = state;
        GameEventMgr.Instance.Send(BattleEvent.OnAutoChange, state);
    }

    public void Revive(bool isAuto)
    {
        Battle.CreateEffects(Rows.InHero[Services.OutSideAttributeInfo.HeroID].ReviveEffects, heroEntity, heroEntity, heroEntity, isAuto ? HealthByHimself : 1);
        if (isAuto)
            userData.autoReviveTimes--;
        else
            userData.reviveTimes--;
        userData.reviveTime.Add((int)Services.MapService.RealTime);
        // He needs a moment to get up, and may close the game in it.
        Services.SaveFallen(false);
        GameEventMgr.Instance.Send(BattleEvent.OnHeroRevive);
    }

    public void Cure(float hp)
    {
        if (hp > 0 && IsLive)
            Do(EffectType.CURE, 1, new EffectParmas.CureInfo(0, hp));
    }

    public void CurePercent(float per) => Cure(HeroAttributes.GetValue(AttrType.MAX_HP) * per);

    public void CostHp(int hp)
    {
        if (hp > 0 && IsLive)
            HeroAttributes.SetValue(AttrType.HP, HeroAttributes.GetValue(AttrType.HP) - hp);
    }

    /// <summary>Takes a share of his most health; whether he lives on.</summary>
    public bool CostHpPercent(float per)
    {
        if (per > 0 && IsLive)
            HeroAttributes.SetValue(AttrType.HP, HeroAttributes.GetValue(AttrType.HP) - HeroAttributes.GetValue(AttrType.MAX_HP) * per);
        return IsLive;
    }

    public void TeleportHero(Vector3 position)
    {
        if (!IsLive)
            return;
        var goal = new EffectParmas.TeleportInfo(new Vector2(position.X, position.Y));
        Do(EffectType.TELEPORT, 1, goal);
        Do(EffectType.CAMERA_SHAKE, 2, goal);
    }

    public void SetFootStepSound(bool isOpen)
    {
        if (isOpen == (footAudio is not null))
            return;
        if (isOpen)
        {
            footAudio = AudioMgr.Instance.Play(AudioType.Sound, FootSteps, bLoop: true);
            return;
        }
        footAudio!.Stop(fadeout: false);
        footAudio = null;
    }

    /// <summary>A number for a cast of this battle, from 1.</summary>
    public int CreateNewSkillInstanceId() => ++lastPlayAnimSkillInstance;

    /// <summary>Runs an effect that is over at once.</summary>
    private void Do(EffectType type, int id, EffectParamsInterface told)
    {
        if (Services.EffectService.GetBehaviour(type, id, heroEntity, 0, [told]) is not { } effect)
            return;
        effect.OnUpdate(0);
        effect.OnExit();
        effect.Release();
    }

    private void OnTimeLineEvent(TimeLineEvent what, object about)
    {
        if (what != TimeLineEvent.FenceEvent || teleportMoveBuff is not { } held)
            return;
        Battle.RemoveBuff(heroEntity, TeleportMoveBuff, held);
        teleportMoveBuff = null;
    }

    /// <summary>His bar tells at once that he could have more health, or less. He keeps no more than that, unless it comes back in the next frame.</summary>
    private void HeedMostHealth()
    {
        var (most, health) = (HeroAttributes.GetValue(AttrType.MAX_HP), HeroAttributes.GetValue(AttrType.HP));
        if (!isHpChange)
            return;
        if (most != mostHealth)
            TellMostHealth(health);
        else if (DefenceAttributes is null && health > most)
            HeroAttributes.SetValue(AttrType.HP, most);
        mostHealth = most;
    }

    /// <summary>His bar shows it. What he defends has as much health as he could have, less what it has lost.</summary>
    private void TellMostHealth(float before)
    {
        if (DefenceAttributes is not { } defended)
        {
            OnChangeHP(HeroAttributes.GetValue(AttrType.HP), before, 0);
            return;
        }
        var most = HeroAttributes.GetValue(AttrType.MAX_HP);
        defended.SetValue(AttrType.MAX_HP, most);
        defended.SetValue(AttrType.HP, most * userData.hpPorgress);
    }
}
