using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Lobby;

/// <summary>What a hero is good at, with all that he wears and has learned.</summary>
public sealed partial class LandscapeAttrView : DialogView
{
    /// <summary>Shares that add up to 10% come to a hair less.</summary>
    private const float Hair = 0.001f;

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
        SetPlayerInfo(null);
    }

    /// <summary>Shows somebody else's attributes, or the player's own.</summary>
    public void SetPlayerInfo(PlayerDescData? otherPlayerData)
    {
        if (otherPlayerData is null)
            m_go_Hero.Get<HeroStand>()!.ShowHero(GameDataManager.Instance.HeroModule.GetCurrentHeroInfo().ID);
        else
            m_go_Hero.Get<HeroStand>()!.ShowSkin(otherPlayerData.Hero.CurrentSkinId, otherPlayerData.Weapon);
        var bridge = AttributeBridgeManager.Instance;
        bridge.CalculateAttribute(otherPlayerData is null ? bridge.GetAttributeInfo() : new OtherPlayerCompute(otherPlayerData).GetAttributeInfo());
        (Attribute Name, int Value)[] main = [.. Main.Select(line => (line.Name, ValueOf(line.Value, line.Scale)))];
        (Attribute Name, int Value)[] elements = [.. Elements.Select(share => (share, ValueOf((int)share, 100)))];
        if (otherPlayerData is not null)
            bridge.CalculateAttribute(bridge.GetAttributeInfo());
        ShowRow<AttributeRowWidget, (Attribute Name, int Value)>(m_go_Main, main, static (cell, line) => cell.Show(line.Name, line.Value));
        ShowList<AttributeRowWidget, (Attribute Name, int Value)>(m_list_ListView, elements, static (cell, line) => cell.Show(line.Name, line.Value));

        int ValueOf(int attribute, int scale) => (int)MathF.Floor(bridge.GetAttrbuteValue(attribute) * scale + Hair);
    }
}
