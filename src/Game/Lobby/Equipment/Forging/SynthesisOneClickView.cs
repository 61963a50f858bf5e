using System.Collections;

namespace Vexa.Game.Lobby;

/// <summary>Lets the pieces of a forging in one go melt together, before the rewards show what has become of them.</summary>
public sealed partial class SynthesisOneClickView : DialogView
{
    private const double ShowTime = 1.5;

    private static EquipmentModule Bag => GameDataManager.Instance.EquipmentAndBagModule;

    /// <summary>The rewards follow by themselves.</summary>
    public override MaskType GetModalType() => MaskType.NormalNoClose;

    protected override void OnVisible()
    {
        PlaySound("Lobby/Sound_Equip_merge_All");
        ShowRow<ItemEquipWidget, EquipmentStructInfo>(m_tf_CellGet, Bag.SynMatList, static (cell, piece) =>
        {
            cell.ShowItemData(piece);
            cell.SetWearTag(false);
        });
        m_img_Light.Colour = UIComonFun.QualityToColor((int)Bag.SynHighestQuality).WithAlpha(0.8f);
        StartStepRoutine(GoOn());
    }

    private IEnumerator GoOn()
    {
        yield return Wait.Seconds(ShowTime);
        Bag.curReason = ChangeReason.Add;
        Close();
        UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    }
}
