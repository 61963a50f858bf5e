using Vexa.Engine.Drawing;

namespace Vexa.Game.UI;

public sealed partial class IconMgr
{
    /// <summary>A player's face, by the number that he keeps as a text. Later versions of the game may have more faces.</summary>
    public Sprite? OfHead(string id) =>
        UserHead.Get(int.TryParse(id, out var head) && TableManager.Instance.Config.TbUserHead.GetOrDefault(head) is { } row ? row.IconName : "0");

    /// <summary>The frame round it.</summary>
    public Sprite? OfFrame(int id) => UserFrame.Get(TableManager.Instance.Config.TbUserFrame.GetOrDefault(id)?.IconName ?? "0");
}
