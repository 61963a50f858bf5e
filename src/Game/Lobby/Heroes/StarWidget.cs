using Vexa.Engine.Drawing;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>A row of five stars. From the sixth star on the first ones change their colour.</summary>
public sealed class StarWidget : UIWindowWidget
{
    private const int StarsInRow = 5;

    private static readonly Colour Missing = Colour.Parse("#221B40");

    public int Level
    {
        set
        {
            for (var i = 0; i < StarsInRow; i++)
            {
                var star = Node.Children[i].Get<Image>()!;
                // The tier of a star rises as the row is filled anew from the left.
                var tier = (value - 1 - i + StarsInRow) / StarsInRow;
                star.Colour = i < value ? Colour.White : Missing;
                star.Sprite = IconMgr.Instance.Common.Get($"star{Math.Max(tier, 1)}");
            }
        }
    }
}
