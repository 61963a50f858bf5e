/*
 * Shows a download as a line of text and a bar, with the game and resource versions beside them.
 * OnEnter puts up the first message, OnShown fills in the versions, and the overrides of
 * UIDownload supply the wording and the display of progress.
 */
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Framework;

/// <summary>A window for downloads alone, without a sign-in.</summary>
public sealed class UILoadUpdate : UIDownload
{
    [Setting("progress")] private ScrollBar _obj_progress = null!;
    [Setting("description")] private Label _label_desc = null!;
    [Setting("game")] private Label _label_appid = null!;
    [Setting("resources")] private Label _label_resid = null!;

    public override void OnEnter(object param)
    {
        base.OnEnter(param);
        _label_desc.Text = param.ToString()!;
    }

    protected override void OnShown()
    {
        base.OnShown();
        _label_appid.Text = Utility.Text.Format(LoadText.Instance.Label_App_id, GameConfig.Instance.GameBundleVersion);
        _label_resid.Text = Utility.Text.Format(LoadText.Instance.Label_Res_id, GameConfig.Instance.ResId);
    }

    protected override string Describe(DownloadImpl download) =>
        Utility.Text.Format(LoadText.Instance.Label_Load_Progress, LoaderUtilities.FormatData(download.Speed), LoaderUtilities.FormatData(download.FileSize));

    protected override void Tell(string text, float? share = null)
    {
        _label_desc.Text = text;
        // Without a share the bar stays where it was: after a share of 0.4, a call with text alone
        // leaves it at 0.4.
        _obj_progress.Size = share ?? _obj_progress.Size;
    }
}
