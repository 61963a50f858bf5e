namespace Vexa.Game.Lobby;

/// <summary>The chest with the finest equipment, which it can show beforehand. Its pool must be open in TbShopPoolOpen.</summary>
public class LandscapeShopEternalPoolWidget : ShopPoolWidget
{
    protected override void OnRegisterEvent()
    {
        base.OnRegisterEvent();
        AddUIEvent(LobbyEventDefine.DrawCardSuccess, Refresh);
        AddUIEvent(LobbyEventDefine.UpdateRedStateEvent, Refresh);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Refresh();
    }

    private void Refresh() => Show(ShopModuleDrawCard.GetPoolIDByType(DrawCardPoolType.EternalPool));
}
