using static Vexa.Game.Actors.KovraStructManager.PlayerState;
using PlayerState = Vexa.Game.Actors.KovraStructManager.PlayerState;

namespace Vexa.Game.Actors;

/// <summary>Counts the states that an actor is in, since several things can freeze it at a time, and says what they forbid.</summary>
public sealed class KovraPlayerStateControl : KovraPlayerSubControl
{
    private readonly int[] playerState = new int[(int)Max];

    public bool CanMove => AreNone(DEATH, BINGDONG, XUANYUN, DINGSHENG, HUNSHUI, CHAOFENG);
    public bool CanUseSkill => AreNone(DEATH, FASTMOVE, CHENGMO, BINGDONG, XUANYUN, JIAOXIE, HUNSHUI);
    public bool CanUseAI => AreNone(DEATH, FASTMOVE, BINGDONG, XUANYUN, HUNSHUI);

    /// <summary>Whether skills choose it as a target.</summary>
    public bool CanBeAttack => AreNone(DEATH, FASTMOVE, WUDI, MIANYI, PHYSICALIMMUNITY);

    /// <summary>Whether a hit shows on it.</summary>
    public bool IsCanHit => AreNone(DEATH, FASTMOVE, BINGDONG, XUANYUN, HUNSHUI, WUDI, MIANYI, PHYSICALIMMUNITY);

    public void AddState(PlayerState state) => playerState[(int)state]++;

    public void RemoveState(PlayerState state) => playerState[(int)state]--;

    /// <summary>Takes a state off, however often it was added.</summary>
    public void SetState(PlayerState state) => playerState[(int)state] = 0;

    public bool CheckHaveState(PlayerState state) => playerState[(int)state] > 0;

    private bool AreNone(params ReadOnlySpan<PlayerState> states)
    {
        foreach (var state in states)
        {
            if (CheckHaveState(state))
                return false;
        }
        return true;
    }
}
