/*
 * Shows the treasury as a row of plinths and a list of all artifacts. OnCreate hands RefreshUI to
 * PaintWith together with the artifact module, and plinths and list cells alike open the
 * description window through Open.
 */
namespace Vexa.Game.Lobby;

/// <summary>The treasury: six plinths, and all artifacts that may stand on them.</summary>
public sealed partial class LandscapeArtifactView : UIWindow
{
    /// <summary>
    /// Read at place minus one, so it needs an entry for each of Artifacts.Places: place 3 reads
    /// index 2 and gets chapter 3.
    /// </summary>
    private static readonly int[] slotUnlockChapter = [1, 2, 3, 4, 5, 6];

    public override string UIPath => "Lobby/View/";

    public override MaskType GetModalType() => MaskType.NoneType;

    private static ArtifactModule Module => GameDataManager.Instance.ArtifactModule;

    private static ICompanions Artifacts => Module;

    protected override void OnRegisterEvent() => m_btn_back.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        PaintWith(RefreshUI, Module);
    }

    private static void Open(int id) => UIManager.Instance.ShowWindow<CompanionDescView>(view => view.Display(Artifacts, id));

    private void RefreshUI()
    {
        // A place where nothing is worn yields id 0, which the plinth shows as empty or locked.
        ShowRow<PlinthWidget, int>(m_go_EqupParent, Enumerable.Range(1, Artifacts.Places),
            static (plinth, place) => plinth.Show(Artifacts, Artifacts.Worn.GetValueOrDefault(place), slotUnlockChapter[place - 1], Open));
        ShowList<CompanionWidget, CollectionStar>(m_list_artifactScrollView, Artifacts.All,
            static (cell, row) => cell.Show(Artifacts, row, isChosen: false, () => Open(row.ItemId)), fromStart: false);
    }
}
