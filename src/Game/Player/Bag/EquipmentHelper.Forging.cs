using GameConfig.Equipment;

namespace Vexa.Game.Player;

public static partial class EquipmentHelper
{
    /// <summary>The rule for forging pieces of a quality (<paramref name="isBase"/>), or for taking them apart.</summary>
    public static Synthesis? GetSynthesisCfg(PropQuality quality, bool isBase) => isBase
        ? Rows.TbEquipmentSynthesis.DataList.FirstOrDefault(row => row.Synthesisable && row.BaseQuality == quality)
        : Rows.TbEquipmentSynthesis.DataList.FirstOrDefault(row => row.Quality == quality);

    /// <summary>The material that stands for pieces of a place and quality; 0 for none.</summary>
    public static int GetSynthesisMatID(BackpackType type, PropQuality quality) =>
        Rows.TbEquipmentSynthesisMatMap.DataList.FirstOrDefault(row => row.BackPackType == type && row.Quality == quality)?.PropID ?? 0;

    /// <summary>The place for whose pieces a material stands.</summary>
    public static BackpackType GetMatBackpack(int ID) =>
        Rows.TbEquipmentSynthesisMatMap.DataList.FirstOrDefault(row => row.PropID == ID)?.BackPackType ?? BackpackType.Weapons;

    /// <summary>Whether it stands for pieces; potions and bombs lie among the materials too.</summary>
    internal static bool IsForgingMaterial(int ID) => Rows.TbEquipmentSynthesisMatMap.DataList.Any(row => row.PropID == ID);

    /// <summary>Whether there is enough to forge a piece now. Worn pieces count as material too.</summary>
    public static bool Synthesisable(int UID) => Synthesisable(Module.EquipmentInfoDic[UID], CountPieces());

    /// <summary>Whether the second piece may go into the first.</summary>
    public static bool SimilarEquipment(int baseUID, int UID, Synthesis synCfg)
    {
        var (first, second) = (Module.EquipmentInfoDic[baseUID], Module.EquipmentInfoDic[UID]);
        if (baseUID == UID || second.Quality != synCfg.MatQuality)
            return false;
        return synCfg.Similar ? first.ID == second.ID : GetBackpackTypeByID(first.ID) == GetBackpackTypeByID(second.ID);
    }

    /// <summary>Where in a list of one quality the pieces stand that go into the one at <paramref name="index"/>; null when there are too few.</summary>
    public static List<int>? GetSynSimilarMatIndex(int index, IReadOnlyList<EquipmentStructInfo> list)
    {
        if (GetSynthesisCfg(list[index].Quality, true) is not { Similar: true } rule)
            return null;
        var found = new List<int>();
        for (var i = index + 1; i < list.Count && found.Count < rule.MatCount; i++)
        {
            if (list[i].ID == list[index].ID)
                found.Add(i);
        }
        return found.Count == rule.MatCount ? found : null;
    }

    /// <summary>Whether anything can be forged; in one go (<paramref name="oneClick"/>) only up to blue.</summary>
    public static bool AnySynthesisable(bool oneClick)
    {
        var counts = CountPieces();
        return Module.EquipmentInfoDic.Values.Any(piece => (!oneClick || piece.Quality <= PropQuality.Blue) && Synthesisable(piece, counts));
    }

    /// <summary>For each piece, whether it can be forged now.</summary>
    internal static IEnumerable<(int UID, bool Can)> GetSynthesisables()
    {
        var counts = CountPieces();
        return Module.EquipmentInfoDic.Values.Select(piece => (piece.UID, Synthesisable(piece, counts)));
    }

    /// <summary>Whether a piece gives something back when it is taken apart.</summary>
    public static bool DecomposableByUID(int UID) => DecomposableByUID(Module.EquipmentInfoDic[UID].Quality, Module.EquipmentInfoDic[UID].Level);

    /// <summary>The same for a piece that nobody has raised yet (level below 0) or has.</summary>
    public static bool DecomposableByUID(PropQuality quality, int level) => level >= 0 || GetSynthesisCfg(quality, false) is { Decompose: true };

    private static bool Synthesisable(EquipmentStructInfo piece, Dictionary<(PropQuality, BackpackType, int), int> counts)
    {
        if (GetSynthesisCfg(piece.Quality, true) is not { } rule)
            return false;
        var type = GetBackpackTypeByID(piece.ID);
        var others = counts.GetValueOrDefault((rule.MatQuality, type, rule.Similar ? piece.ID : 0)) - (rule.MatQuality == piece.Quality ? 1 : 0);
        return others >= rule.MatCount || (!rule.Similar && EnoughProp(GetSynthesisMatID(type, rule.MatQuality), rule.MatCount - others));
    }

    /// <summary>How many pieces there are of each item (and, under 0, for each place) in each quality: one look at a large bag instead of one for each piece.</summary>
    private static Dictionary<(PropQuality Quality, BackpackType Type, int ID), int> CountPieces()
    {
        var counts = new Dictionary<(PropQuality, BackpackType, int), int>();
        foreach (var piece in Module.EquipmentInfoDic.Values)
        {
            var type = GetBackpackTypeByID(piece.ID);
            foreach (var key in new ReadOnlySpan<(PropQuality, BackpackType, int)>([(piece.Quality, type, piece.ID), (piece.Quality, type, 0)]))
                counts[key] = counts.GetValueOrDefault(key) + 1;
        }
        return counts;
    }
}
