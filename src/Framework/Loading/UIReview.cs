using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>The first window for those who review the game: it goes on when they say so.</summary>
public sealed class UIReview : UIBase
{
    [Setting("notice")] private Node shiniantishiObj = null!;

    private void ReviewLoginBtnClick() => ProcedureComponent.Instance.GetProcedure<ProcedureReview>()?.DoFinish();

    private void OnShinianBtnClick() => shiniantishiObj.Active = true;

    private void OnCloseShinianBtnClick() => shiniantishiObj.Active = false;
}
