using static Common.CommonEnum;

namespace Vexa.Game.Lobby;

/// <summary>What the windows of pets, wings and artifacts share.</summary>
internal static class CompanionsExtension
{
    public const int MostStars = 5;

    public static int StarsOf(this ICompanions all, int id) => all.Stars.GetValueOrDefault(id);

    public static bool IsWorn(this ICompanions all, int id) => all.Worn.Values.Contains(id);

    /// <summary>Takes one along, instead of the only other or in the first empty place; false when all places are taken.</summary>
    public static bool TakeAlong(this ICompanions all, int id)
    {
        var place = all.Places == 1 ? 1 : Enumerable.Range(1, all.Places).FirstOrDefault(place => all.Worn.GetValueOrDefault(place) == 0);
        return place > 0 && all.Wear(true, id, place) == CommonRet.Sccuss;
    }

    public static void Leave(this ICompanions all, int id)
    {
        foreach (var place in all.Worn.Where(worn => worn.Value == id).Select(static worn => worn.Key).ToArray())
            all.Wear(false, id, place);
    }

    /// <summary>Marks the button that helps now: to take it along, or to give a star to what goes along already.</summary>
    public static void MarkHelp(this ICompanions all, int id, Node equip, Node upStar)
    {
        var (canHelp, isWorn) = (all.CanHelp(id), all.IsWorn(id));
        equip.Find("redot")!.Active = canHelp && !isWorn;
        upStar.Find("redot")!.Active = canHelp && isWorn;
    }

    /// <summary>Puts a figure on a stage; none leaves it empty.</summary>
    public static void ShowFigure(this Node stage, ICompanions all, int id)
    {
        stage.Active = id > 0;
        if (id == 0)
            return;
        var (kind, figure) = all.Row(id, 0) switch
        {
            PetCfg pet => ("Pet", pet.Spine),
            WingCfg wing => ("Wing", wing.Spine),
            ArtifactCfg artifact => ("Artifact", artifact.Spine),
            var row => throw new ArgumentException($"{row.GetType().Name} has no figure."),
        };
        var shown = stage.Get<Figure>()!;
        shown.Data = VexaResourcesLoader.Load<FigureData>($"ArtRaw/Skeleton/{kind}/{figure}/{figure}_SkeletonData{AssetEndings.Figure}");
        shown.Player.Play("idle");
    }

    /// <summary>Says in lines what a star gives, and what a pet does in a fight; one not found yet shows its first.</summary>
    public static void ShowGifts(this UIWindowBase window, Node lines, ICompanions all, int id)
    {
        var row = all.Row(id, Math.Max(all.StarsOf(id), 1));
        List<Action<EntryWidget>> gifts = [.. row.Attributes.Select(static gift => new Action<EntryWidget>(line => line.Show(gift.Type, gift.Value)))];
        if (TrickOf(row) is { } trick)
            gifts.Add(line => line.Show(trick, IconMgr.Instance.Equip.Get(row.Icon)));
        window.ShowRow<EntryWidget, Action<EntryWidget>>(lines, gifts, static (line, show) => show(line));
    }

    /// <summary>The skill with which a pet hurts; none for wings and artifacts.</summary>
    public static SkillCfg? TrickOf(CollectionStar row) =>
        row is PetCfg pet && PetModule.TricksOf(pet) is [var first, ..] ? TableManager.Instance.Config.InSkill[first] : null;

    public static void OpenStarUp(this ICompanions all, int id) => UIManager.Instance.ShowWindow<CompanionUpgradeStarView>(view => view.Display(all, id));
}
