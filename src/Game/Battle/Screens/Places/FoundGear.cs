using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>What a piece of equipment brings that was found on the way, and whether it beats what the hero wears in its place.</summary>
internal static class FoundGear
{
    private const float SlowWeapon = 0.7f;
    private const float QuickWeapon = 0.45f;
    private const float Up = 90;
    private const float Down = 270;

    private static readonly Colour Better = Colour.Parse("#9BE04C");
    private static readonly Colour Worse = Colour.Parse("#FF8A7E");

    private static Tables Rows => TableManager.Instance.Config;

    private static EquipmentModule Bag => GameDataManager.Instance.EquipmentAndBagModule;

    /// <summary>Fills a line for each value that is there, or would be missed; its arrow points up when it is better.</summary>
    public static void Show(PropItem item, PropQuality quality, params ReadOnlySpan<(Node Row, Label Name, Label Value, Node Arrow)> rows)
    {
        var lines = Compare(item, quality);
        for (var i = 0; i < rows.Length; i++)
        {
            var (row, name, value, arrow) = rows[i];
            row.Active = i < lines.Length;
            if (i >= lines.Length)
                continue;
            name.SetLocalText(lines[i].Name, TextSheet.UI);
            value.Text = lines[i].Value;
            arrow.Turn = lines[i].IsBetter ? Up : Down;
            arrow.Get<Image>()!.Colour = lines[i].IsBetter ? Better : Worse;
        }
    }

    private static (string Name, string Value, bool IsBetter)[] Compare(PropItem item, PropQuality quality)
    {
        var found = EquipmentHelper.GetOneAttribute(item.ID, 1, quality);
        EquipmentStructInfo? worn = Bag.WearEquipmentDic.TryGetValue(item.BackpackType, out var uid) ? Bag.EquipmentInfoDic.GetValueOrDefault(uid) : null;
        var own = worn is { } piece ? EquipmentHelper.GetOneAttribute(piece.ID, piece.Level, piece.Quality) : default;
        if (item.BackpackType != BackpackType.Weapons)
            return [.. Line("攻击力", found.DAMAGE, own.DAMAGE), .. Line("生命", found.HP, own.HP), .. Line("护甲", found.PRO, own.PRO)];
        var seconds = SecondsOf(item.ID);
        return
        [
            ("攻击力", $"{(int)(found.DAMAGE * 0.9f)}~{(int)(found.DAMAGE * 1.1f)}", worn is null || found.DAMAGE > own.DAMAGE),
            .. Line("爆伤", found.PRO, own.PRO),
            ("攻速", LocalizationMgr.Instance.GetText(seconds > SlowWeapon ? "慢" : seconds > QuickWeapon ? "中" : "快", TextSheet.UI), worn is null || seconds < SecondsOf(worn.Value.ID)),
        ];
    }

    private static (string Name, string Value, bool IsBetter)[] Line(string name, float found, float own) =>
        found == 0 && own == 0 ? [] : [(name, $"{found}", found > own)];

    /// <summary>Between two strikes of a weapon; what has no strike counts as slow.</summary>
    private static float SecondsOf(int weapon) =>
        Rows.InWeapon.GetOrDefault(weapon) is { } row && Rows.InSkill.GetOrDefault(row.SkilGroup) is { } skill ? skill.SkillLimitTime : 1;
}
