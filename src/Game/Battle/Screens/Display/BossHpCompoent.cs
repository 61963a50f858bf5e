using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>
/// A boss's health as a pile of bars: the front one empties over the next, which has another colour. Of several bosses it
/// follows the one who is being hit.
/// </summary>
public sealed class BossHpCompoent : Component
{
    private const float Pace = 10;

    /// <summary>Who is hit keeps the bar for so many seconds, or it would flicker between two who burn.</summary>
    private const float Stay = 1;

    private readonly Dictionary<int, BossHPChange> bosses = [];
    private float lastHit;
    private float bossHpMax;
    private float currentBossHp;
    private float currentBossHpLerp;
    private int currentID;
    private bool hasHpChange;

    /// <summary>Health of a bar; the last one holds the rest.</summary>
    [Setting] public float OneBloodHP { get; set; } = 35;

    /// <summary>Whoever has more health than so many bars has larger ones.</summary>
    [Setting] public int MostBars { get; set; } = 10;

    /// <summary>The last colour is the lowest bar's, the others take turns.</summary>
    [Setting] public List<Colour> HpLoopColor { get; private set; } = [];

    /// <summary>The next bar.</summary>
    [Setting] public Image? m_img_boss_hp1 { get; set; }

    /// <summary>The bar that empties.</summary>
    [Setting] public Image? m_img_boss_hp2 { get; set; }

    [Setting] public Label? m_text_boss_hp { get; set; }
    [Setting] public Label? m_text_boss_name { get; set; }
    [Setting] public Image? m_img_boss_icon { get; set; }

    /// <summary>On the node of the whole pile.</summary>
    [Setting] public Animator? m_animator_boss_hp { get; set; }

    protected override void OnCreated() => GameEventMgr.Instance.AddEventListener(BattleEvent.OnBossOrAreaMonsterHPChange, Hear);

    protected override void OnDestroyed() => GameEventMgr.Instance.RemoveEventListener(BattleEvent.OnBossOrAreaMonsterHPChange, Hear);

    protected override void OnFrame()
    {
        if (!hasHpChange)
            return;
        currentBossHpLerp += (currentBossHp - currentBossHpLerp) * Math.Clamp(Clock.Step * Pace, 0, 1);
        if (currentBossHpLerp < 1 && currentBossHp <= 0)
            currentBossHpLerp = 0;
        Show(bossHpMax - currentBossHpLerp);
        // He is not on the field yet when he is first heard of.
        if (m_img_boss_icon.OrNone() is { Sprite: null } icon)
            icon.Sprite = IconOf(currentID);
        if (currentBossHpLerp > 0)
            return;
        hasHpChange = false;
        if (bosses.Count > 0)
            Follow(bosses.Values.First());
        else
            m_animator_boss_hp!.Node.Active = false;
    }

    private void Hear(BossHPChange boss)
    {
        if (!boss.isBoss)
            return;
        if (boss.current > 0)
            bosses[boss.entityId] = boss;
        else
            bosses.Remove(boss.entityId);
        if (!hasHpChange || currentID == boss.entityId || Clock.Now - lastHit > Stay)
            Follow(boss);
    }

    private void Follow(BossHPChange boss)
    {
        (bossHpMax, currentBossHp, lastHit) = (boss.max, boss.current, (float)Clock.Now);
        if (!hasHpChange || currentID != boss.entityId)
        {
            currentBossHpLerp = boss.current;
            m_animator_boss_hp!.Node.Active = true;
            m_text_boss_name!.Text = boss.name;
            if (m_img_boss_icon.Exists())
                m_img_boss_icon.Sprite = null;
        }
        (currentID, hasHpChange) = (boss.entityId, true);
    }

    private static Sprite? IconOf(int boss) => GameBattleManager.Instance.EcsCache.MonsterCache.TryGet(boss, out var king)
        ? IconMgr.Instance.Monster.Get(TableManager.Instance.Config.InMonster[king.id].Res.ID) : null;

    private void Show(float damage)
    {
        var one = Math.Max(OneBloodHP, MathF.Ceiling(bossHpMax / MostBars));
        var (total, lost) = ((int)MathF.Ceiling(bossHpMax / one), (int)MathF.Ceiling(damage / one));
        var (next, front) = (m_img_boss_hp1!, m_img_boss_hp2!);
        m_text_boss_hp!.Text = $"x {Math.Max(total - lost + 1, 1)}";
        if (lost >= total)
        {
            (next.Colour, next.FillAmount, front.FillAmount) = (HpLoopColor[^1], currentBossHpLerp / (bossHpMax - one * (total - 1)), 0);
            return;
        }
        (next.Colour, next.FillAmount) = (lost + 1 == total ? HpLoopColor[^1] : ColourOf(lost + 1), 1);
        if (front.Colour != ColourOf(lost))
            m_animator_boss_hp!.Play("Flush", from: 0);
        (front.Colour, front.FillAmount) = (ColourOf(lost), 1 - damage % one / one);
    }

    private Colour ColourOf(int bar) => HpLoopColor[bar % (HpLoopColor.Count - 1)];
}
