/*
 * Numbers the windows from 1, so an unset field, which is 0, matches no member.
 */
namespace GameConfig.Enum;

/// <summary>Windows that come by themselves.</summary>
public enum PopupViewType
{
    SignInView = 1,
    ResumeBattleView = 2,
    RecruitsReportView = 3,
    LimitedTimeGiftView = 4,
    PermanentPrivilegeView = 5,
    EvaluationWindow = 6,
    [Unused]
    ActivityView = 7,
    HeroPurchaseView = 8,
}
