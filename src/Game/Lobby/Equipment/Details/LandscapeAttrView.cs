using GameConfig.Enum;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Flow;
using Vexa.Game.UI;
using Attribute = GameConfig.Enum.Attribute;

namespace Vexa.Game.Lobby;

/// <summary>What the hero is good at, with all that he wears and has learned.</summary>
public sealed partial class LandscapeAttrView : DialogView
{
    /// <summary>What a line is called after, the value it shows, and what a whole of it counts.</summary>
    private static readonly (Attribute Name, int Value, int Scale)[] Lines =
    [
        (Attribute.HP, AttrType.MAX_HP, 1), (Attribute.DAMAGE, AttrType.TotalDAMAGE, 1), (Attribute.ARMOR, AttrType.ARMOR, 1),
        .. new[]
        {
            Attribute.CRIT_RATE, Attribute.CRIT_DAMAGE, Attribute.ICE_PRO, Attribute.ICE_DEF_PRO, Attribute.FIRE_PRO, Attribute.FIRE_DEF_PRO,
            Attribute.FLASH_PRO, Attribute.FLASH_DEF_PRO, Attribute.POISON_PRO, Attribute.POISON_DEF_PRO,
        }.Select(static share => (share, (int)share, 100)),
    ];

    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        var bridge = AttributeBridgeManager.Instance;
        bridge.CalculateAttribute(bridge.GetAttributeInfo());
        ShowList<AttributeRowWidget, (Attribute Name, int Value, int Scale)>(
            m_list_ListView, Lines, (row, line) => row.Show(line.Name, (int)MathF.Floor(bridge.GetAttrbuteValue(line.Value) * line.Scale), Array.IndexOf(Lines, line)));
    }
}
