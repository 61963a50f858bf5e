using static Common.CommonEnum;

namespace Vexa.Game.Player;

/// <summary>Pets, wings or artifacts, for windows that show any of them.</summary>
public interface ICompanions
{
    /// <summary>All there are, each by the row that tells what it is.</summary>
    IEnumerable<CollectionStar> All { get; }

    IReadOnlyDictionary<int, int> Stars { get; }

    IReadOnlyDictionary<int, int> Worn { get; }

    int Places { get; }

    CollectionStar Row(int id, int star);

    bool CanHelp(int id);

    CommonRet RequestStarUp(int id);

    CommonRet Wear(bool isOn, int id, int place);
}
