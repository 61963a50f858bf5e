using System.Collections;
using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Shows one after the other what the player got for the reason that the bag's cache is set to, and lets it fly to its places.</summary>
public partial class LandscapePropRewardView : UIWindow
{
    private const string CellPath = "Prefab/UI/Lobby/Widget/LobbyCenterWidget/Equipment/ItemPart_EquipPanelEffect" + AssetEndings.Template;
    private const float CellWidth = 125;
    private const float WidestRow = 520;
    private const int CellsInRow = 4;
    private const float Gap = 25;

    /// <summary>Four rows.</summary>
    private const float Highest = 4 * CellWidth - Gap;

    /// <summary>Between the title and the button.</summary>
    private const float FreeHeight = 350;
    private const float LargestScale = 1.8f;

    /// <summary>So many land one by one; with more to come, the rest pours in.</summary>
    private const int Landings = 16;

    private readonly List<ItemEquipWidget> FreePool = [];
    private readonly List<ItemEquipWidget> UsedPool = [];
    private Routine? handler;

    /// <summary>What was shown, or is about to be, in its order.</summary>
    private List<int> equipmentArr = [];
    private readonly Dictionary<int, float> propInfoDic = [];

    public override string UIPath => "Lobby/View/";

    public override bool IsFullScreen => false;

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    private static EquipmentModule equipmentModule => GameDataManager.Instance.EquipmentAndBagModule;

    /// <summary>Shows what a tap has brought, if it has brought anything.</summary>
    public static void ShowIf(bool isGranted)
    {
        if (isGranted)
            UIManager.Instance.ShowWindow<LandscapePropRewardView>();
    }

    public override void Close()
    {
        EffectMgr.PlayEffect(propInfoDic, EffectMgr.GetCenterPos());
        foreach (var uid in equipmentArr.ToArray())
            EventMgr.Send(ModuleEvent.EquipmentOnReward, uid);
        equipmentModule.ClearCacheInfo();
        base.Close();
        GameDataManager.Instance.PlayerModule.TryShowLevelUpView();
    }

    protected override void OnRegisterEvent() => m_btn_BottomClose.Clicked.Add(Close);

    /// <summary>Tapped away, it is gone at once: what comes in a moment later is for the next window to show.</summary>
    protected override void CloseAnimFucntion() => Close();

    protected override void OnVisible()
    {
        StopStepRoutine(handler);
        handler = StartStepRoutine(ShowGains());
    }

    protected override void OnDestroy()
    {
        equipmentModule.ClearCacheInfo();
        base.OnDestroy();
    }

    private IEnumerator ShowGains()
    {
        yield return Wait.EndOfFrame;
        foreach (var cell in UsedPool)
            cell.Node.Active = false;
        FreePool.AddRange(UsedPool);
        UsedPool.Clear();
        propInfoDic.Clear();
        PlaySound("Lobby/Sound_Reward");

        // More may come in while these are shown, such as the gifts of the next letter.
        var shownPieces = 0;
        while (true)
        {
            equipmentArr = equipmentModule.GetCacheEquipmentArr();
            var (pieces, props) = (equipmentArr.Skip(shownPieces).ToArray(), TakeNewProps());
            shownPieces += pieces.Length;
            if (pieces.Length + props.Length > 0)
                MakeRoom(UsedPool.Count + pieces.Length + props.Length);
            foreach (var uid in pieces)
            {
                if (equipmentModule.EquipmentInfoDic.TryGetValue(uid, out var piece))
                    yield return Show(cell => cell.ShowItemData(piece, isPlayAnim: true), piece.Quality);
            }
            foreach (var (id, count) in props)
            {
                if (EquipmentHelper.GetItemConfigByID(id) is not null)
                    yield return Show(cell => cell.ShowPropItemData(id, count, banUnit: false));
            }
            yield return null;
        }
    }

    /// <summary>The items that have not been shown, and how many of each.</summary>
    private (int ID, int Count)[] TakeNewProps()
    {
        var gains = equipmentModule.GetCachePropInfoDic();
        var news = gains.Select(gain => (gain.Key, (int)(gain.Value - propInfoDic.GetValueOrDefault(gain.Key)))).Where(static gain => gain.Item2 > 0).ToArray();
        foreach (var (id, count) in gains)
            propInfoDic[id] = count;
        return news;
    }

    /// <summary>Few gains are large; many fill rows, and in the end they scroll.</summary>
    private void MakeRoom(int count)
    {
        var rows = Math.Max(1, (count + CellsInRow - 1) / CellsInRow);
        var height = rows * CellWidth - Gap;
        m_tf_scrollView.Size = new Vector2(Math.Clamp(count * CellWidth, 0, WidestRow), MathF.Min(height, Highest));
        m_tf_scrollView.Scale = new Vector2(MathF.Min(LargestScale, FreeHeight / m_tf_scrollView.Height));
        // A few rows may shine over the edges.
        m_rect_view.Get<Mask>()!.On = height > Highest;
    }

    /// <summary>Shows a gain and waits until it has landed, unless there are too many to watch.</summary>
    private IEnumerator Show(Action<ItemEquipWidget> paint, PropQuality? equipment = null)
    {
        var hasLanded = false;
        if (TakeCell() is not { } cell)
            yield break;
        cell.FindChild("Shine")!.Active = equipment >= PropQuality.Yellow;
        cell.FindChild("Float/m_btn_ClickPanel/New")!.Active = equipment is not null;
        cell.InitCallBack(() => hasLanded = true);
        paint(cell);
        yield return null;
        m_tf_scrollView.Get<ScrollView>()!.VerticalPosition = 0;
        while (!hasLanded && UsedPool.Count <= Landings)
            yield return null;
    }

    private ItemEquipWidget? TakeCell()
    {
        var cell = FreePool.FirstOrDefault();
        if (cell is null)
        {
            cell = CreateWidgetByResPath<ItemEquipWidget>(CellPath, m_rect_GetItem);
            cell?.SetWearTagEnable(false);
        }
        if (cell is null)
            return null;
        FreePool.Remove(cell);
        UsedPool.Add(cell);
        cell.Node.Active = true;
        cell.Node.MoveToLast();
        return cell;
    }
}
