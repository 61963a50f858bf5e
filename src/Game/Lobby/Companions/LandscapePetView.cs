/*
 * Shows the hero with the pet that walks along, and a list of all pets that opens their
 * descriptions. The hero is set once in OnCreate, while RefreshUI, handed to PaintWith with the
 * pet module, draws the pet, its name and stars, and the list.
 */
namespace Vexa.Game.Lobby;

/// <summary>The garden: the hero, who walks along with him, and all pets there are.</summary>
public sealed partial class LandscapePetView : UIWindow
{
    public override string UIPath => "Lobby/View/";

    public override MaskType GetModalType() => MaskType.NoneType;

    private static PetModule Module => GameDataManager.Instance.PetModule;

    private static ICompanions Pets => Module;

    protected override void OnRegisterEvent() => m_btn_back.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        m_go_hero_skeleton.Get<HeroStand>()!.ShowHero(GameDataManager.Instance.HeroModule.GetCurrentHeroInfo().ID);
        PaintWith(RefreshUI, Module);
    }

    private void RefreshUI()
    {
        var worn = Module.Current;
        m_go_Pet_skeleton.ShowFigure(Pets, worn);
        // An id of 0 means that no pet is along, and then the add text takes the place of these
        // two nodes.
        m_go_Who.Active = m_go_PetShadow.Active = worn > 0;
        m_go_AddText.Active = worn == 0;
        // With 0 the lookups are skipped, so title and stars stay as they were.
        if (worn > 0)
        {
            m_text_Title.SetLocalText(Pets.Row(worn, 0).Name);
            WidgetOn<StarWidget>(m_go_StarParent).Level = Pets.StarsOf(worn);
        }
        ShowList<CompanionWidget, CollectionStar>(m_list_artifactScrollView, Pets.All, static (cell, row) => cell.Show(Pets, row, isChosen: false,
            () => UIManager.Instance.ShowWindow<CompanionDescView>(view => view.Display(Pets, row.ItemId))), fromStart: false);
    }
}
