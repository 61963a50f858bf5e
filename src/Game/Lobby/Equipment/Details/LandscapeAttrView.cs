using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Lobby;

/// <summary>What the hero is good at, with all that he wears and has learned.</summary>
public sealed partial class LandscapeAttrView : DialogView
{
    /// <summary>What a value is called after, where it stands, and what a whole of it counts.</summary>
    private static readonly (Attribute Name, int Value, int Scale)[] Main =
    [
        (Attribute.HP, AttrType.MAX_HP, 1), (Attribute.DAMAGE, AttrType.TotalDAMAGE, 1), (Attribute.ARMOR, AttrType.ARMOR, 1),
        (Attribute.CRIT_RATE, (int)Attribute.CRIT_RATE, 100), (Attribute.CRIT_DAMAGE, (int)Attribute.CRIT_DAMAGE, 100),
    ];

    /// <summary>For each element the damage, and beside it what protects from it.</summary>
    private static readonly Attribute[] Elements =
    [
        Attribute.ICE_PRO, Attribute.ICE_DEF_PRO, Attribute.FIRE_PRO, Attribute.FIRE_DEF_PRO,
        Attribute.FLASH_PRO, Attribute.FLASH_DEF_PRO, Attribute.POISON_PRO, Attribute.POISON_DEF_PRO,
    ];

    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        var bridge = AttributeBridgeManager.Instance;
        bridge.CalculateAttribute(bridge.GetAttributeInfo());
        ShowRow<AttributeRowWidget, (Attribute Name, int Value, int Scale)>(m_go_Main, Main, (cell, line) => cell.Show(line.Name, ValueOf(line.Value, line.Scale)));
        ShowList<AttributeRowWidget, Attribute>(m_list_ListView, Elements, (cell, share) => cell.Show(share, ValueOf((int)share, 100)));

        int ValueOf(int attribute, int scale) => (int)MathF.Floor(bridge.GetAttrbuteValue(attribute) * scale);
    }
}
