/*
 * Shows the first worn piece, else a blue preview of a fixed one. An empty dictionary yields 0,
 * which fails the > 0 test just as a first value of 0 does.
 */
using GameConfig.Enum;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeEquipmentInfoViewSample : Sample<LandscapeEquipmentInfoView>
{
    private const int SomePiece = 3001014;

    /// <summary>Who wears nothing yet looks at what he could win.</summary>
    protected override void Fill(LandscapeEquipmentInfoView window) => window.ShowInfo(
        GameDataManager.Instance.EquipmentAndBagModule.WearEquipmentDic.Values.FirstOrDefault() is > 0 and var worn
            ? new ShowPropInfo(ShowPropType.Equipment) { ParamInt1 = worn }
            : new ShowPropInfo(ShowPropType.EquipmentShow) { ParamInt1 = SomePiece, ParamInt2 = 1, ParamQuality1 = PropQuality.Blue });
}
