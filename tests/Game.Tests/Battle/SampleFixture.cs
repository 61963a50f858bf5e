using Vexa.Framework;
using Vexa.Game.Battle;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.Tests.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

/// <summary>A fight that stands still while a test tries its windows, and the ways that lead out of them.</summary>
public abstract class SampleFixture : UIFixture
{
    protected SampleFixture()
    {
        GameStart.LoadContent();
        SampleBattle.Begin();
        GameEventMgr.Instance.AddEventListener(BattleEvent.PopProcedure, () => Heard.Add("back to the fight"));
        GameEventMgr.Instance.AddEventListener(GameEnterEvent.OnChangeEnter, where => Heard.Add($"to {where}"));
    }

    protected List<string> Heard { get; } = [];

    protected static ServiceCenter Services => GameBattleManager.Instance.SceService;
}
