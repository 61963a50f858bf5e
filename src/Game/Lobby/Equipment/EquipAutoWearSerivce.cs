/*
 * Wears equipment for the player in places that are still empty, as long as the service runs.
 * OnStartUp fills the gaps at once and then listens: a change of hero or a used-up piece runs
 * AutoEquip straight away, while rewards gather in arrived until Unpack finds no reward window
 * open. Unpack hands them to Wear, strongest first, and then shows a tip for each one noted in
 * waitList. OnDispose removes the listeners and stops the routine.
 */
using System.Collections;

namespace Vexa.Game.Lobby;

/// <summary>Puts equipment on where nothing is worn yet, and says so.</summary>
public sealed class EquipAutoWearSerivce : ILiteService
{
    private const double Pause = 0.25f;

    private readonly List<int> arrived = [];
    /// <summary>
    /// The last one worn is taken out first, so the tips come in the reverse order of wearing.
    /// </summary>
    private readonly Stack<int> waitList = [];
    /// <summary>
    /// Set while Unpack runs, which keeps a second one from starting; Unpack and OnDispose set it
    /// back to null.
    /// </summary>
    private Routine? handler;

    /// <summary>Whether a window is still showing what came in: a hero who wears it already would give it away.</summary>
    private static bool IsUnpacking => UIManager.Instance.IsOpening<LandscapePropRewardView>()
        || UIManager.Instance.IsOpening<LandscapeDrawCardRewardView>() || UIManager.Instance.IsOpening<LandscapeLevelUpView>();

    private static EquipmentModule Bag => GameDataManager.Instance.EquipmentAndBagModule;

    public void OnStartUp()
    {
        AutoEquip();
        GameEventMgr.Instance.AddEventListener(ModuleEvent.EquipmentOnReward, OnEquipmentChange);
        GameEventMgr.Instance.AddEventListener(LobbyEventDefine.Hero.OnHeroChange, AutoEquip);
        GameEventMgr.Instance.AddEventListener(ModuleEvent.EquipmentOnItemChange, OnItemChange);
    }

    public void OnDispose()
    {
        GameEventMgr.Instance.RemoveEventListener(ModuleEvent.EquipmentOnReward, OnEquipmentChange);
        GameEventMgr.Instance.RemoveEventListener(LobbyEventDefine.Hero.OnHeroChange, AutoEquip);
        GameEventMgr.Instance.RemoveEventListener(ModuleEvent.EquipmentOnItemChange, OnItemChange);
        FrameUtility.StopCoroutine(handler);
        handler = null;
    }

    private static void AutoEquip()
    {
        // A place that is taken is passed over, so nothing worn is replaced, not even by something
        // stronger.
        foreach (var type in ModuleDefine.EquipmentPosType.Where(static type => !Bag.WearEquipmentDic.ContainsKey(type)))
        {
            // The strongest may be for another hero.
            StrongestFirst(Bag.EquipmentInfoDic.Values.Where(piece => EquipmentHelper.GetBackpackTypeByID(piece.ID) == type))
                .Exists(uid => Bag.WearEquipment(uid, type) == ErrorCode.Success);
        }
    }

    /// <summary>
    /// Ranks by health and damage added up, so 300 health comes before 200 damage. The result is a
    /// finished list, so callers can change the bag while they go through it.
    /// </summary>
    private static List<int> StrongestFirst(IEnumerable<EquipmentStructInfo> pieces) =>
    [
        .. from piece in pieces
           let gains = EquipmentHelper.GetOneAttribute(piece.ID, piece.Level, piece.Quality)
           orderby gains.HP + gains.DAMAGE descending
           select piece.UID,
    ];

    /// <summary>What the hero wore may have been taken apart, or gone into another hero's weapon.</summary>
    private static void OnItemChange(EquipmentChange change, int uid, BackpackType type, bool isReplace)
    {
        // Only a change of count that names no piece starts a new search; all other changes are
        // ignored.
        var isUsedUp = change == EquipmentChange.ItemCountChange && uid == 0;
        if (isUsedUp)
            AutoEquip();
    }

    private void OnEquipmentChange(int uid)
    {
        arrived.Add(uid);
        // One routine serves all arrivals: what comes in while it waits joins the same round, and
        // what comes during the tips is found by its outer loop.
        handler ??= FrameUtility.StartCoroutine(Unpack());
    }

    private IEnumerator Unpack()
    {
        while (arrived.Count > 0)
        {
            // Waits at least one frame even when no window is open, so that pieces arriving
            // together are ranked together and a reward window can still open first.
            do
                yield return null;
            while (IsUnpacking);
            // Some may have gone into others by now.
            StrongestFirst(arrived.Where(Bag.EquipmentInfoDic.ContainsKey).Select(static uid => Bag.EquipmentInfoDic[uid])).ForEach(Wear);
            arrived.Clear();
            while (waitList.TryPop(out var uid))
            {
                // The pauses between the tips leave time for a piece to go out of the bag, and
                // then it gets no tip.
                if (!Bag.EquipmentInfoDic.TryGetValue(uid, out var piece))
                    continue;
                var icon = IconMgr.Instance.Equip.Get(EquipmentHelper.GetIconID(piece.ID, piece.Quality));
                UIManager.Instance.ShowMessageTip<ContextTipView>(tip => tip.Init(icon, LocalizationMgr.Instance.GetText("装备已自动穿戴", TextSheet.UI)));
                yield return Wait.Seconds(Pause);
            }
        }
        handler = null;
    }

    private void Wear(int uid)
    {
        var type = EquipmentHelper.GetBackpackTypeByUID(uid);
        // The place is checked anew for each piece: of two belts that arrive together the stronger
        // is worn, and the other stays in the bag.
        if (!Bag.WearEquipmentDic.ContainsKey(type) && Bag.WearEquipment(uid, type) == ErrorCode.Success)
            waitList.Push(uid);
    }
}
