/*
 * Lets the player pick up to five stars and pays 200 diamonds for all five, once. OnClick keeps
 * the choice in starIndex and enables the button at five only; OnGet then starts Reward, which
 * waits two seconds, stores the rating and gives the diamonds. The stored rating also turns
 * IsWanted false.
 */
using System.Collections;
using Vexa.Engine.UI;

namespace Vexa.Game.Lobby;

/// <summary>Asks for five stars, and thanks for them once.</summary>
public sealed partial class RateUSView : PopupView
{
    private const int Most = 5;
    private const int Thanks = 200;

    private int starIndex;

    /// <summary>Nobody who has given five stars is asked again.</summary>
    public static bool IsWanted => FunctionUnlockMgr.Instance.IsAction(FunctionUnlockMgr.FunctionType.RateUS)
        && GameDataManager.Instance.DataFieldModule.GetDataField(DataFieldName.RateUS) < Most;

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(Close);
        m_btn_Get.Clicked.Add(OnGet);
        for (var star = 1; star <= Most; star++)
        {
            // A copy for each pass, because the handlers would otherwise share star, which is 6
            // after the loop.
            var number = star;
            m_rect_star.Children[star - 1].Get<Button>()!.Clicked.Add(() => OnClick(number));
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        OnClick(0);
    }

    private void OnClick(int stars)
    {
        starIndex = stars;
        for (var star = 1; star <= Most; star++)
            m_rect_star.Children[star - 1].Find("star")!.Active = star <= stars;
        m_btn_Get.SetButtonInteractable(stars == Most);
    }

    /// <summary>The thanks come even when the window is closed meanwhile.</summary>
    private void OnGet()
    {
        m_btn_Get.SetButtonInteractable(false);
        FrameUtility.StartCoroutine(Reward());
        if (UrlDefine.StorePage.Length > 0)
            GameRun.Host.OpenAddress(UrlDefine.StorePage);
    }

    private IEnumerator Reward()
    {
        yield return Wait.Seconds(2);
        var counters = GameDataManager.Instance.DataFieldModule;
        // Picking five stars again during the wait enables the button anew, so two of these
        // routines can run; the stored 5 keeps the second from paying.
        if (starIndex == Most && counters.GetDataField(DataFieldName.RateUS) <= 0)
        {
            counters.SetDataField(DataFieldName.RateUS, Most);
            GameDataManager.Instance.AddProp(PropDefine.Diamonds, Thanks);
            UIManager.Instance.ShowWindow<LandscapePropRewardView>();
        }
        RedotMgr.Instance.Track(RedotMgr.RedPathType.Setting);
        if (!IsDestroyed)
            Close();
    }
}
