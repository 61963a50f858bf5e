/*
 * Shows four steps of the treasure ladder and slides them along when the first is taken. Each
 * holder's place is noted once in OnCreate, since the slide moves the holders. Reward claims the
 * step, starts the slide and sets isTaking; RefreshUI ends it by clearing the flag, putting the
 * holders back and filling them with the steps that follow.
 */
namespace Vexa.Game.Lobby;

/// <summary>The treasure ladder: its next four steps, of which the first can be taken.</summary>
public partial class LandscapeEndlessTreasureView : DialogView
{
    private const int SHOW_COUNT = 4;
    private const double SecondsToTake = 0.5;
    private const double SecondsToClimb = 0.4;
    private const float Aside = -900;

    private readonly EndlessTreasureWidget[] widgets = new EndlessTreasureWidget[SHOW_COUNT];
    private readonly Vector3[] viewPostions = new Vector3[SHOW_COUNT];
    /// <summary>
    /// While set, further takes are ignored and Follow does not repaint, which would tear the
    /// holders out of their slide.
    /// </summary>
    private bool isTaking;

    private static EndlessTreasureModule Treasure => GameDataManager.Instance.EndlessTreasureModule;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    protected override void OnRegisterEvent() => m_btn_back.Clicked.Add(Close);

    protected override void OnCreate()
    {
        base.OnCreate();
        for (var i = 0; i < SHOW_COUNT; i++)
        {
            // The holders are named from 1, the arrays count from 0: "1" is widget 0.
            var holder = m_rect_content.Find($"{i + 1}")!;
            (widgets[i], viewPostions[i]) = (WidgetOn<EndlessTreasureWidget>(holder.Children[0]), holder.LocalPosition);
        }
        PaintWith(Follow, Treasure);
    }

    /// <summary>A step may have been taken elsewhere.</summary>
    private void Follow()
    {
        if (!isTaking)
            RefreshUI();
    }

    private void RefreshUI()
    {
        isTaking = false;
        var steps = Treasure.ShowRewards(SHOW_COUNT);
        for (var i = 0; i < SHOW_COUNT; i++)
        {
            // ShowRewards must give four entries. The local is new in each round, so every button
            // keeps its own step.
            var step = steps[i];
            widgets[i].Display(step, () => Reward(step), isNext: i == 0);
            widgets[i].Node.Parent!.LocalPosition = viewPostions[i];
        }
    }

    /// <summary>The chest slides away, the others move up.</summary>
    private void Reward(EndlessTreasure step)
    {
        if (isTaking)
            return;
        // What was bought is the player's already.
        if (step.ShopID < 1)
        {
            GameDataManager.Instance.EquipmentAndBagModule.ClearCacheInfo();
            Treasure.GetRewards(step.ID);
            UIManager.Instance.ShowWindow<LandscapePropRewardView>();
        }
        // The claim or the reward window may have brought this one down; then nothing is left to
        // slide.
        if (IsDestroyed)
            return;
        isTaking = true;
        for (var i = 1; i < SHOW_COUNT; i++)
            Tween.Of(m_rect_content).Move(widgets[i].Node.Parent!, viewPostions[i - 1].AsVector2(), SecondsToClimb);
        var first = widgets[0].Node.Parent!;
        // The first slides for 0.5 seconds and the others for 0.4, so they have arrived when
        // RefreshUI resets the places.
        Tween.Of(m_rect_content).Move(first, new Vector2(Aside, viewPostions[0].Y), SecondsToTake).Then(RefreshUI);
    }
}
