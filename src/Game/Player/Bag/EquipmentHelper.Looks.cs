using System.Globalization;
using System.Text.RegularExpressions;
using GameConfig.Equipment;

namespace Vexa.Game.Player;

public static partial class EquipmentHelper
{
    private const string ActiveText = "FFFFFF";
    private const string Inactive = "B1B1B1";

    public static QualityShowInfo? GetQualityShowInfo(PropQuality quality) =>
        Rows.TbEquipmentQualityShowInfo.DataList.FirstOrDefault(row => row.Quality == quality);

    /// <summary>The colour that a step of quality belongs to.</summary>
    public static PropQuality GetBaseQuality(PropQuality quality) => quality switch
    {
        >= PropQuality.Red => PropQuality.Red,
        >= PropQuality.Yellow => PropQuality.Yellow,
        >= PropQuality.Purple => PropQuality.Purple,
        _ => quality,
    };

    /// <summary>The picture of an item; equipment may look better with its quality.</summary>
    public static string GetIconID(int ID, PropQuality quality) =>
        Rows.TbEquipmentItemInfo.GetOrDefault(ID)?.PropIconArray is { Length: > 0 } icons
            ? (icons.LastOrDefault(icon => icon.Quality <= quality) ?? icons[0]).IconID.ToString(CultureInfo.InvariantCulture)
            : GetItemConfigByID(ID)?.Icon ?? ID.ToString(CultureInfo.InvariantCulture);

    /// <summary>Its film; 0 for none.</summary>
    public static int GetVideoID(int ID) => Rows.TbEquipmentItemInfo.GetOrDefault(ID)?.DefaultVedioID ?? 0;

    /// <summary>The sign of a place.</summary>
    public static string GetMarkerID(BackpackType type) => $"Marker{(int)type}";

    public static string GetBackpackTypeNameKey(BackpackType type) => LocalizationMgr.Instance.GetText(type switch
    {
        BackpackType.Weapons => "武器",
        BackpackType.Clothes => "胸甲",
        BackpackType.Necklace => "项链",
        BackpackType.Belt => "腰带",
        BackpackType.Glove => "手套",
        BackpackType.Shose => "鞋子",
        _ => "",
    }, TextSheet.UI);

    /// <summary>The name of a quality in its colour.</summary>
    public static string GetColorStr(PropQuality quality, bool super)
    {
        var texts = LocalizationMgr.Instance;
        return GetColorStr(quality, texts.GetText(super ? "S级" : "") + texts.GetText(GetQualityShowInfo(quality)?.Name));
    }

    public static string GetColorStr(PropQuality quality, string context) =>
        GetQualityShowInfo(quality) is { } look ? ColorUtils.ToColor(context, look.TextColor) : context;

    /// <summary>What an entry does, its values in green, or all of it in grey while the piece isn't good enough.</summary>
    public static string GetShowEntryStr(bool active, SkillExtCfg entry)
    {
        var (color, valueColor) = active ? (ActiveText, Tints.Good) : (Inactive, Inactive);
        var text = Value().Replace(LocalizationMgr.Instance.GetText(entry.Desc), value => ColorUtils.ToColor(value.Value, valueColor));
        return ColorUtils.ToColor(string.Format(CultureInfo.CurrentCulture, text, [.. entry.DescValue.Select(static value => (object)value)]), color);
    }

    /// <summary>What a gem gives.</summary>
    public static string GetGemDesc(int ID)
    {
        var entry = Rows.InSkillExt[Rows.TbEquipGem[ID].Entry];
        return LocalizationMgr.Instance.GetTextFormatFloatArgs(entry.Desc, entry.DescValue);
    }

    /// <summary>How much of it.</summary>
    public static string GetGemValue(int ID)
    {
        var entry = Rows.InSkillExt[Rows.TbEquipGem[ID].Entry];
        return string.Format(CultureInfo.CurrentCulture, Value().Match(LocalizationMgr.Instance.GetText(entry.Desc)).Value, [.. entry.DescValue.Select(static value => (object)value)]);
    }

    /// <summary>A place for a number, with its signs.</summary>
    [GeneratedRegex(@"[+-]?\{\d\}( ?%)?")]
    private static partial Regex Value();
}
