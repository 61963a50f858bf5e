using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>A boss's health as a pile of bars: the front one empties over the next, which has another colour.</summary>
public sealed class BossHpCompoent : Component
{
    private const float Pace = 10;

    private float bossHpMax;
    private float currentBossHp;
    private float currentBossHpLerp;
    private int currentID;
    private bool hasHpChange;

    /// <summary>Health of a bar; the last one holds the rest.</summary>
    [Setting] public float OneBloodHP { get; set; } = 35;

    /// <summary>The last colour is the lowest bar's, the others take turns.</summary>
    [Setting] public List<Colour> HpLoopColor { get; private set; } = [];

    /// <summary>The next bar.</summary>
    [Setting] public Image? m_img_boss_hp1 { get; set; }

    /// <summary>The bar that empties.</summary>
    [Setting] public Image? m_img_boss_hp2 { get; set; }

    [Setting] public Label? m_text_boss_hp { get; set; }
    [Setting] public Label? m_text_boss_name { get; set; }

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
        if (currentBossHpLerp == 0)
            m_animator_boss_hp!.Node.Active = hasHpChange = false;
    }

    private void Hear(BossHPChange boss)
    {
        if (!boss.isBoss)
            return;
        (bossHpMax, currentBossHp) = (boss.max, boss.current);
        if (!hasHpChange || currentID != boss.entityId)
        {
            currentBossHpLerp = boss.current;
            m_animator_boss_hp!.Node.Active = true;
            m_text_boss_name!.Text = boss.name;
        }
        (currentID, hasHpChange) = (boss.entityId, true);
    }

    private void Show(float damage)
    {
        var (total, lost) = ((int)MathF.Ceiling(bossHpMax / OneBloodHP), (int)MathF.Ceiling(damage / OneBloodHP));
        var (next, front) = (m_img_boss_hp1!, m_img_boss_hp2!);
        m_text_boss_hp!.Text = $"x {Math.Max(total - lost + 1, 1)}";
        if (lost >= total)
        {
            (next.Colour, next.FillAmount, front.FillAmount) = (HpLoopColor[^1], currentBossHpLerp / (bossHpMax - OneBloodHP * (total - 1)), 0);
            return;
        }
        (next.Colour, next.FillAmount) = (lost + 1 == total ? HpLoopColor[^1] : ColourOf(lost + 1), 1);
        if (front.Colour != ColourOf(lost))
            m_animator_boss_hp!.Play("Flush", from: 0);
        (front.Colour, front.FillAmount) = (ColourOf(lost), 1 - damage % OneBloodHP / OneBloodHP);
    }

    private Colour ColourOf(int bar) => HpLoopColor[bar % (HpLoopColor.Count - 1)];
}
