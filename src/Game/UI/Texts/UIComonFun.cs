using System.Globalization;
using Vexa.Engine.Drawing;

namespace Vexa.Game.UI;

/// <summary>How things of the tables are named and coloured on the screen. Names are keys of texts unless they say otherwise.</summary>
public static partial class UIComonFun
{
    public static string GetQualityName(int quality) => (PropQuality)quality switch
    {
        PropQuality.Green => "精良",
        PropQuality.Blue => "稀有",
        PropQuality.Purple => "史诗",
        PropQuality.Purple1 => "史诗Ⅰ阶",
        PropQuality.Purple2 => "史诗Ⅱ阶",
        PropQuality.Yellow => "传说",
        PropQuality.Yellow1 => "传说Ⅰ阶",
        PropQuality.Yellow2 => "传说Ⅱ阶",
        PropQuality.Yellow3 => "传说Ⅲ阶",
        PropQuality.Red => "神话",
        _ => "普通",
    };

    public static string GetGemQualityNameByLv(int quality) => quality switch
    {
        2 => "精良",
        3 => "稀有",
        4 => "史诗",
        5 => "传说",
        6 => "神话",
        _ => "普通",
    };

    /// <summary>The sprite of a card's frame.</summary>
    public static string GetMagicCardsQuality(PropQuality quality) => (int)quality switch
    {
        2 => "IconBg2",
        3 => "IconBg3",
        6 => "IconBg6",
        _ => "IconBg0",
    };

    public static Colour QualityToColor(int quality) => GetColor(QualityToColorStr(quality));

    public static string QualityToColorStr(int quality) => (PropQuality)quality switch
    {
        PropQuality.Green => "#70d05f",
        PropQuality.Blue => "#3e8ad8",
        PropQuality.Purple or PropQuality.Purple1 or PropQuality.Purple2 => "#d155ff",
        PropQuality.Yellow or PropQuality.Yellow1 or PropQuality.Yellow2 or PropQuality.Yellow3 => "#e57b36",
        PropQuality.Red => "#ee4a4a",
        _ => "#a8a39c",
    };

    /// <summary>White when the text is no colour.</summary>
    public static Colour GetColor(string color) => Colour.Parse(color);

    /// <summary>The sprite of an element's icon; empty for those without one.</summary>
    public static string GetEleIcon(Element element) => element switch
    {
        Element.PHYSICS => "ele_physics",
        Element.ICE => "ele_ice",
        Element.FIRE => "ele_fire",
        Element.FLASH => "ele_flash",
        Element.POISON => "ele_poison",
        Element.SACRED => "ele_sacred",
        _ => "",
    };

    /// <summary>The translated name of an element's damage, in its colour when wished.</summary>
    public static string GetEleStr(Element element, bool haveColor)
    {
        var (name, color) = element switch
        {
            Element.PHYSICS => ("物理伤害", "#FFFFFF"),
            Element.ICE => ("寒冰伤害", "#62FFEB"),
            Element.FIRE => ("火焰伤害", "#FF774F"),
            Element.FLASH => ("雷电伤害", "#FFFD36"),
            Element.POISON => ("毒素伤害", "#60FF4C"),
            _ => ("", ""),
        };
        var text = LocalizationMgr.Instance.GetText(name);
        return haveColor && text.Length > 0 ? $"<color={color}>{text}</color>" : text;
    }

    /// <summary>The translated name.</summary>
    public static string GetWeaponTypeByEnum(WeaponType weaponType) => LocalizationMgr.Instance.GetText(weaponType switch
    {
        WeaponType.Sword => "剑",
        WeaponType.LongStaff => "长杖",
        WeaponType.ShortStaff => "短杖",
        WeaponType.Bow => "弓",
        WeaponType.Crossbow => "弩",
        WeaponType.SwordShield => "剑/盾",
        _ => "",
    });

    public static string GetEquipPosName(int pos) => pos switch
    {
        -1 => "所有",
        0 => "主武器",
        1 => "胸甲",
        2 => "项链",
        3 => "腰带",
        4 => "手套",
        5 => "鞋子",
        7 => "装备图纸",
        8 => "合成材料",
        9 => "翅膀",
        10 => "副手",
        11 => "头饰",
        12 => "戒指",
        _ => "无效",
    };

    /// <summary>What an effect does, in words; empty for kinds that have none.</summary>
    public static string GetEffectStrByParams(EffetInfo effect)
    {
        var format = effect.Type switch
        {
            EffectType.DAMAGE => "技能伤害+{0}%",
            EffectType.STRIKE => "{0}%机率击退目标5米",
            _ => "",
        };
        return format.Length == 0 ? "" : LocalizationMgr.Instance.GetTextFormat(format, TextSheet.Common, effect.Params[0].Value);
    }

    /// <summary>How to show an attribute's stored value: the name is translated, the format takes the value.</summary>
    public static void GetAttrStr(int attrType, int value, out string format, out string name, out float realValue, out AttrTypeCfg config) =>
        DescribeAttr(attrType, value, out format, out name, out realValue, out config);

    /// <summary>The same for a text such as "3,250".</summary>
    public static void GetAttrStr(string attr, out string format, out string name, out float realValue, out AttrTypeCfg config)
    {
        var parts = attr.Split(',');
        DescribeAttr(int.Parse(parts[0], CultureInfo.InvariantCulture), float.Parse(parts[1], CultureInfo.InvariantCulture),
            out format, out name, out realValue, out config);
    }

    /// <summary>Reads an item and its count from a text such as "1001001,20".</summary>
    public static void GetItemByStr(string item, out int count, out PropItem config)
    {
        var parts = item.Split(',');
        count = int.Parse(parts[1], CultureInfo.InvariantCulture);
        config = TableManager.Instance.Config.TbExternalPropItem[int.Parse(parts[0], CultureInfo.InvariantCulture)];
    }

    public static string? GetSystemBaseCfgValue(string key) =>
        TableManager.Instance.Config.TbSystemBase.DataList.FirstOrDefault(row => row.Key == key)?.Value;

    private static void DescribeAttr(int attrType, float value, out string format, out string name, out float realValue, out AttrTypeCfg config)
    {
        config = TableManager.Instance.Config.InAttrType[attrType];
        realValue = value / config.Scale;
        name = LocalizationMgr.Instance.GetText(config.Key);
        format = config.Format.Replace("%", NumberFormatInfo.CurrentInfo.PercentSymbol);
    }
}
