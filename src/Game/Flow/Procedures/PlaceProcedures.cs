using Vexa.Game.Battle.Screens;

namespace Vexa.Game.Flow;

[Procedure(GameProcedureDefine.Shop)]
public sealed class ProcedureShop : OverlayProcedure<MysteryShopView>;

[Procedure(GameProcedureDefine.Bag)]
public sealed class ProcedureBag : OverlayProcedure<MysteryBagView>;

[Procedure(GameProcedureDefine.LandscapeInMapView)]
public sealed class ProcedureLandscapeInMapView : OverlayProcedure<LandscapeInMapView>;

/// <summary>Only holds the fight: whoever asks for it opens the window, since he knows whether there is a choice.</summary>
[Procedure(GameProcedureDefine.LandscapeInMap2View)]
public sealed class ProcedureLandscapeInMap2View : IBattleProcedure
{
    public bool IsAsking => true;

    public void OnEnter(GameProcedureDefine last) => GameEventMgr.Instance.Send(CommonGameEvent.OnGamePause);
}
