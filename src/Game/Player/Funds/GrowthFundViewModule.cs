/*
 * Works out for each step of a fund and each grade whether the player can collect it, and books
 * what he buys and collects. A step's state comes from three things: the grades in ClaimDic, those
 * in BuyDic, and the chapters passed measured against the step's Lv. Payments arrive as an event
 * and end in BugGrade, while collecting goes through ClaimReward. Both change the saved sums, mark
 * them dirty and then refresh the badges, which also follow chapter events.
 */
using GameConfig.Player;

namespace Vexa.Game.Player;

/// <summary>Funds that pay out as the player passes chapters: a free line, and two that he can buy.</summary>
[Module(22)]
public sealed class GrowthFundViewModule : ModuleBase<GrowthFundModuleData>
{
    public enum GrowthFundType { Growth = 1, Elite = 2, Expert = 3, Epic = 4 }

    /// <summary>
    /// Each value is a bit of its own, since the saved sums combine them: 1 + 4 = 5 means Free and
    /// Medium without Primary. A further grade would need the next free bit, 8.
    /// </summary>
    public enum Grade { Free = 1, Primary = 2, Medium = 4 }

    public enum State { CanClaim = 1, Claimed = 2, Locked = 3, UnBuy = 4 }

    /// <summary>
    /// The order matters: a grade's place here is also its place in a row's Rewards, so Medium,
    /// with value 4, reads Rewards[2].
    /// </summary>
    private static readonly Grade[] AllGrades = [Grade.Free, Grade.Primary, Grade.Medium];

    public static IReadOnlyList<Grade> Grades => AllGrades;

    /// <summary>
    /// Read both ways: GetShopId finds the product for a grade, and OnPaySuccess finds the grade
    /// for a product. Free has no entry, so GetShopId gives -1 for it.
    /// </summary>
    private static readonly (int ShopId, GrowthFundType Fund, Grade Grade)[] Products =
    [
        (1004001, GrowthFundType.Elite, Grade.Primary), (1004002, GrowthFundType.Elite, Grade.Medium),
        (1004003, GrowthFundType.Expert, Grade.Primary), (1004004, GrowthFundType.Expert, Grade.Medium),
        (1004005, GrowthFundType.Growth, Grade.Primary), (1004006, GrowthFundType.Growth, Grade.Medium),
        (1004007, GrowthFundType.Epic, Grade.Primary), (1004008, GrowthFundType.Epic, Grade.Medium),
    ];

    private static Table<int, GrowthFund> Rows => TableManager.Instance.Config.TbGrowthFundCfg;

    public override void Init()
    {
        AtEnd(GameEventMgr.Instance.Listen(LoginPayDefine.OnIAPBuySuccess, OnPaySuccess));
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.UnlcokChapterAddEvent, UpdateRedState));
        AtEnd(GameEventMgr.Instance.Listen(LobbyEventDefine.UpdateRedStateEvent, UpdateRedState));
    }

    public override void StartLogic() => UpdateRedState();

    /// <summary>
    /// Keeps the order of the table, on which GetCurUnlockCfgId relies when it stops at the first
    /// step not reached.
    /// </summary>
    public static GrowthFund[] GetCfgList(GrowthFundType fund) => [.. Rows.DataList.Where(row => row.Type == (int)fund)];

    /// <summary>-1 for what cannot be bought.</summary>
    public static int GetShopId(GrowthFundType fund, Grade grade) =>
        Products.Where(product => product.Fund == fund && product.Grade == grade).Select(static product => product.ShopId).DefaultIfEmpty(-1).First();

    /// <summary>Chapters passed, without an upper end.</summary>
    public static int CompareValue() => GameDataManager.Instance.PlayerModule.GetRealUnLockChapter() - 1;

    /// <summary>
    /// A step with Lv 5 opens once GetRealUnLockChapter gives 6, as the chapter still being played
    /// doesn't count.
    /// </summary>
    public static bool IsUnLock(int id) => CompareValue() >= Rows[id].Lv;

    public bool IsBuy(GrowthFundType fund, Grade grade) => grade == Grade.Free || (data.BuyDic.GetValueOrDefault(fund) & (int)grade) != 0;

    public bool IsClaimed(int id, Grade grade) => (data.ClaimDic.GetValueOrDefault(id) & (int)grade) != 0;

    /// <summary>
    /// The order of the checks decides what is shown: a step that is neither bought nor reached is
    /// UnBuy, and Locked appears only for grades the player owns.
    /// </summary>
    public State GetStateBy(int id, Grade grade)
    {
        if (IsClaimed(id, grade))
            return State.Claimed;
        if (!IsBuy((GrowthFundType)Rows[id].Type, grade))
            return State.UnBuy;
        return IsUnLock(id) ? State.CanClaim : State.Locked;
    }

    public bool IsCanClaim(int id, Grade grade) => GetStateBy(id, grade) == State.CanClaim;

    public int GetUnlockCount(GrowthFundType fund) => GetCfgList(fund).Count(static row => IsUnLock(row.ID));

    /// <summary>The last step of a fund that the player has reached; -1 before the first.</summary>
    public static int GetCurUnlockCfgId(GrowthFundType fund) =>
        GetCfgList(fund).TakeWhile(static row => IsUnLock(row.ID)).Select(static row => row.ID).LastOrDefault(-1);

    /// <summary>Whether a fund has something to collect.</summary>
    public bool IsHadClaim(GrowthFundType fund) => GetCfgList(fund).Any(row => Grades.Any(grade => IsCanClaim(row.ID, grade)));

    public bool ClaimReward(int id, Grade grade)
    {
        if (!IsCanClaim(id, grade))
            return false;
        // Booked before the reward is handed out, so whatever AddProp sets off already finds the
        // step claimed. With Free collected, Primary makes it 1 | 2 = 3.
        data.ClaimDic[id] = data.ClaimDic.GetValueOrDefault(id) | (int)grade;
        SetDirty();
        GameDataManager.Instance.AddProp([Rows[id].Rewards[Array.IndexOf(AllGrades, grade)][0]]);
        UpdateRedState();
        return true;
    }

    /// <summary>For developers: a reward that was collected waits again, and the other way round.</summary>
    public void CleanClaimInfo(int id, Grade grade)
    {
        if (!data.ClaimDic.TryGetValue(id, out var claimed))
            return;
        // Flips just this grade's bit: 3 ^ 2 leaves 1, and a second call brings back 3. A step
        // without an entry was turned away above.
        data.ClaimDic[id] = claimed ^ (int)grade;
        SetDirty();
        UpdateRedState();
    }

    public void UpdateRedState()
    {
        foreach (var (fund, badge) in new[]
        {
            (GrowthFundType.Elite, RedotMgr.RedPathType.EliteBtn), (GrowthFundType.Expert, RedotMgr.RedPathType.ExpertBtn),
            (GrowthFundType.Growth, RedotMgr.RedPathType.GrowthBtn), (GrowthFundType.Epic, RedotMgr.RedPathType.EpicBtn),
        })
            RedotMgr.Instance.SetRedNodeState(badge, IsHadClaim(fund) ? 1 : 0);
    }

    /// <summary>The player has bought a line of a fund.</summary>
    public void BugGrade(GrowthFundType fund, Grade grade)
    {
        // Adding the bit with | makes a repeated purchase event harmless to the sum, where + would
        // spill into another grade.
        data.BuyDic[fund] = data.BuyDic.GetValueOrDefault(fund) | (int)grade;
        SetDirty();
        UpdateRedState();
        GameEventMgr.Instance.Send(LobbyEventDefine.GrowthFundStateChangeEvent);
    }

    private void OnPaySuccess(int shopId)
    {
        // The event comes for purchases of other kinds too; an id that isn't in Products matches
        // nothing here.
        foreach (var (_, fund, grade) in Products.Where(product => product.ShopId == shopId))
            BugGrade(fund, grade);
    }
}
