namespace Vexa.Game.Battle.Screens;

/// <summary>The display for upright screens. It also tells how the player himself grows, and each time he does, the hero grows along.</summary>
public sealed partial class MainBattleView : LandscapeMainBattleView
{
    private int lastPlayerLv;

    private static PlayerModule Me => GameDataManager.Instance.PlayerModule;

    protected override void OnRegisterEvent()
    {
        base.OnRegisterEvent();
        AddUIEvent(BattleEvent.OnExpChange, _ => OnExpChange());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        lastPlayerLv = (int)Me.Level.Value;
        OnExpChange();
    }

    private void OnExpChange()
    {
        var level = (int)Me.Level.Value;
        m_text_PlayerExp.Text = $"{GameUITool.FormatLevel(level)}  {GameUITool.GetSimpleNumber((float)Me.Exp.Value)}";
        if (lastPlayerLv >= level)
            return;
        lastPlayerLv = level;
        GameBattleManager.Instance.SceService.HeroService.LevelUp();
    }
}
