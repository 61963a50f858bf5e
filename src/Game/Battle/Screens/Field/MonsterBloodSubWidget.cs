namespace Vexa.Game.Battle.Screens;

/// <summary>How much life a monster has left: shows from its second hit on, follows it, and goes when it is left in peace for two seconds.</summary>
public sealed partial class MonsterBloodSubWidget : UIWindowWidget
{
    private const float SecondsShown = 2;
    private const float SecondsToFill = 0.5f;
    private const float SecondsToDrop = 0.05f;

    private BossHPChange info;
    private float time;
    private bool isfirst;

    /// <summary>Begins with another monster.</summary>
    public void OnEnter(BossHPChange info)
    {
        (this.info, isfirst) = (info, true);
        m_img_hp.FillAmount = m_img_hp2.FillAmount = 1;
        Node.Active = false;
    }

    public void OnHpChange(BossHPChange info)
    {
        (this.info, time) = (info, GameState.Now);
        if (isfirst)
        {
            isfirst = false;
            m_img_hp.FillAmount = m_img_hp2.FillAmount = info.current / info.max;
            return;
        }
        Node.Active = true;
        Fill(m_img_hp, SecondsToFill, 0);
        Fill(m_img_hp2, SecondsToDrop, SecondsToDrop);
    }

    /// <summary>Stays over the monster; called each frame.</summary>
    public void RefreshBlood()
    {
        if (!Node.Active)
            return;
        if (GameState.Now - time >= SecondsShown)
            Node.Active = false;
        else if (GameBattleManager.Instance.EcsCache.MonsterCache.TryGet(info.entityId, out var monster))
            LandscapeMainBattleDownWidget.Place(Node, GameBattleManager.Instance.PlaceOf(info.entityId), MathF.Max(1, monster.size.Y * 2 + 0.2f));
    }

    private void Fill(Engine.UI.Image bar, float seconds, float delay) =>
        bar.Get<UIImageSliderChange>()!.StartFillChange(info.current / info.max, seconds, delay: delay);
}
