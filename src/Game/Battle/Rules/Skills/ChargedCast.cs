namespace Vexa.Game.Battle.Rules;

/// <summary>The charges behind a skill button: how many there are, and when the next one comes.</summary>
public struct ChargedCast
{
    private TimerCdCool cool;

    public int Left { get; private set; }

    public static ChargedCast Full(int charges, float seconds, int caster)
    {
        var made = new ChargedCast { Left = charges, cool = new TimerCdCool { caster = caster } };
        made.cool.max = made.cool.originMax = seconds;
        made.cool.Reset();
        return made;
    }

    /// <summary>Uses one; the first of a full set starts the clock.</summary>
    public void Use(int most)
    {
        if (Left >= most)
            cool.ResetRunning();
        Left--;
    }

    /// <summary>Lets charges come back and tells the button.</summary>
    public void Update(float dt, int most, bool isFixed, int skillId, bool isNormalAttack)
    {
        var (share, seconds) = (0f, 0f);
        if (Left < most)
        {
            cool.Update(dt, isFixed);
            if (cool.IsEnable())
            {
                Left++;
                cool.ResetRunning();
            }
            if (Left < most && cool.max > 0)
                (share, seconds) = (1 - cool.current / cool.max, cool.max - cool.current);
        }
        GameEventMgr.Instance.Send(BattleEvent.OnHeroActiveSkillUpdate, new HeroActiveSkill(share, Left, most, seconds, skillId, isNormalAttack));
    }
}
