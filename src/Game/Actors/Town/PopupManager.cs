/*
 * Shows confirm-or-cancel questions one at a time. ShowOkCancelPopup queues a question and
 * CheckAndShowPopup opens the oldest one if isShowing is false; whichever way the box is answered,
 * GoOnAfter runs the matching callback, frees the flag and opens the next. ShowMsg bypasses the
 * queue.
 */
using CManager;
using static CTools.EventEnum;

namespace Vexa.Game.Actors;

/// <summary>Asks one question after the other.</summary>
public sealed class PopupManager : Singleton<PopupManager>
{
    private readonly Queue<PopupData> popupQueue = [];

    /// <summary>A question waits for its answer.</summary>
    public bool isShowing { get; private set; }

    public int Waiting => popupQueue.Count;

    public override void RecoverManager()
    {
        base.RecoverManager();
        // Waiting questions are dropped without calling either of their callbacks.
        popupQueue.Clear();
        isShowing = false;
    }

    public void ShowOkCancelPopup(string msg, string title, Action? okCallBack, Action? cancelCallBack)
    {
        popupQueue.Enqueue(new PopupData(msg, title, okCallBack, cancelCallBack));
        CheckAndShowPopup();
    }

    /// <summary>Shows the next question, unless one is open.</summary>
    public void CheckAndShowPopup()
    {
        if (isShowing || !popupQueue.TryDequeue(out var question))
            return;
        isShowing = true;
        UIManager.Instance.ShowWindow<MessageBoxView>(box => box.Display(new MessageBoxView.Setting
        {
            titleStr = question.title,
            contentStr = question.msg,
            continueStr = "确认",
            exitStr = "取消",
            ContinueAction = () => GoOnAfter(question.okCallBack),
            ExitAction = () => GoOnAfter(question.cancelCallBack),
            CloseAction = () => GoOnAfter(question.cancelCallBack),
        }));
    }

    /// <summary>Tells something to whoever shows messages.</summary>
    public void ShowMsg(string msg) => NotifyManager.Instance.Notify(E.MASSAGE_NOTIFY, msg);

    private void GoOnAfter(Action? answer)
    {
        // The answer runs while isShowing is still true, so a question asked inside the callback
        // only joins the queue and is opened by the check below, in its turn.
        answer?.Invoke();
        isShowing = false;
        CheckAndShowPopup();
    }

    private sealed record PopupData(string msg, string title, Action? okCallBack, Action? cancelCallBack);
}
