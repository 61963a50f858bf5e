namespace Vexa.Game.Lobby;

/// <summary>Equipment is worth a look at all that it can do before it is bought.</summary>
internal sealed class ShowBuyInfoHandler() : ShowEquipmentBaseHandler(ShowPropType.Buy)
{
    public override void ShowProp(in ShowPropInfo info)
    {
        if (ItemMarks.IsEquipment(info.ParamInt2))
            base.ShowProp(info);
        else
            UIManager.Instance.ShowWindow<ConfirmBuyPropView>();
    }
}
