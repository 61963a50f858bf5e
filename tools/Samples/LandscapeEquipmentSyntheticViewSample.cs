using Vexa.Engine.UI;
using Vexa.Game.Lobby;

namespace Vexa.Samples;

/// <summary>Chooses the first piece and something that goes into it.</summary>
internal sealed class LandscapeEquipmentSyntheticViewSample : Sample<LandscapeEquipmentSyntheticView>
{
    protected override void Fill(LandscapeEquipmentSyntheticView window)
    {
        var list = window.Node.GetBelow<ListView>()!;
        for (var i = 0; i < 2 && i < list.Count; i++)
            list.ShownCell(i)!.GetBelow<Button>()!.Click();
    }
}
