/*
 * Starts a battle directly: Begin writes its kind, index and map into the AttributeBridgeManager,
 * activates the settings and the entities, and waits for the start. Derived tests call it
 * themselves, since the constructor only loads the data and sets the seed.
 */
using Vexa.Game.Battle;
using Vexa.Game.Battle.Services;
using Vexa.Game.Flow;
using Vexa.Game.Tests.UI;
using Vexa.Samples;

namespace Vexa.Game.Tests.Battle;

/// <summary>A real fight that begins at once, without the loading before it.</summary>
public abstract class FieldFixture : UIFixture
{
    protected FieldFixture()
    {
        GameStart.LoadAll();
        GameBattleSetting.Instance.Seed = 1;
    }

    protected static ServiceCenter Services => GameBattleManager.Instance.SceService;

    public override void Dispose()
    {
        // The entities go before the base class takes down the rest.
        EcsComponent.Instance.Clear();
        EcsComponent.Release();
        base.Dispose();
    }

    protected void Begin(WarType war, int index, int map)
    {
        var bridge = AttributeBridgeManager.Instance;
        (bridge.curType, bridge.curIndex, bridge.curMapId) = (war, index, map);
        GameBattleSetting.Instance.Active();
        EcsComponent.Active();
        Host.StepUntil(static () => GameState.IsStart, 5);
    }
}
