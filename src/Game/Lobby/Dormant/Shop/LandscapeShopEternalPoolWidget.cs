using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>The chest with the finest equipment, which it can show beforehand. Its pool must be open in TbShopPoolOpen.</summary>
public class LandscapeShopEternalPoolWidget : ShopPoolWidget
{
    private const double FadeTime = 0.2;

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
        var group = Node.GetOrAdd<PanelGroup>();
        group.Alpha = 0;
        Tween.Of(group).Fade(group, 1, FadeTime);
    }

    private void Refresh() => Show(ShopModuleDrawCard.GetPoolIDByType(DrawCardPoolType.EternalPool));
}
