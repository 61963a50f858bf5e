namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public EquipmentModule EquipmentAndBagModule => GetModule<EquipmentModule>();

    public EquipmentGemModule EquipmentGemModule => GetModule<EquipmentGemModule>();

    public void AddEquipment(IEnumerable<EquipmentGetParam> paramArr) => EquipmentAndBagModule.GetEquipment(paramArr);

    /// <summary>Opens the packs among rewards, so that their windows show what the player gets.</summary>
    public List<SettlePropInfo> UnPackPropInfo(IEnumerable<SettlePropInfo> rewards) => EquipmentAndBagModule.UnPackPropInfo(rewards);
}
