using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeEquipmentInfoViewSample : Sample<LandscapeEquipmentInfoView>
{
    protected override void Fill(LandscapeEquipmentInfoView window) =>
        window.ShowInfo(new ShowPropInfo(ShowPropType.Equipment) { ParamInt1 = GameDataManager.Instance.EquipmentAndBagModule.WearEquipmentDic.Values.First() });
}
