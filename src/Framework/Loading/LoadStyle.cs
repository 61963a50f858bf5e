using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Framework;

/// <summary>Labels the buttons of the message box to suit its question.</summary>
public sealed class LoadStyle : Component
{
    [Setting("ignore")] private Button _btn_ignore = null!;
    [Setting("update")] private Button _btn_update = null!;
    [Setting("package")] private Button _btn_package = null!;
    [Setting("styles")] private readonly List<StyleItem> loadConfig = [];

    public enum StyleEnum
    {
        Style_Default = 0, Style_QuitApp = 1, Style_RestartApp = 2, Style_Retry = 3,
        Style_StartUpdate_Notice = 4, Style_DownLoadApk = 5, Style_Clear = 6, Style_DownZip = 7,
    }

    public enum BtnEnum { BtnOK = 0, BtnIgnore = 1, BtnOther = 2 }

    /// <summary>Which of the buttons one is, from the left.</summary>
    public enum Alignment { Left = 0, Middle = 1, Right = 2 }

    /// <summary>Gives the buttons the words of a style; those it does not name keep the usual ones.</summary>
    public void SetStyle(StyleEnum type)
    {
        Write(_btn_ignore, LoadText.Instance.Label_Btn_Ignore);
        Write(_btn_update, LoadText.Instance.Label_Btn_Update);
        Write(_btn_package, LoadText.Instance.Label_Btn_Package);
        foreach (var item in loadConfig.Where(item => item.Style == type))
        {
            var button = item.Button switch { BtnEnum.BtnOK => _btn_update, BtnEnum.BtnIgnore => _btn_ignore, _ => _btn_package };
            Write(button, LoadText.Instance[item.Desc]);
            button.Node.Active = item.Show ?? button.Node.Active;
            if (item.Align is { } place)
                button.Node.Index = (int)place;
        }
    }

    protected override void OnCreated() => SetStyle(StyleEnum.Style_Default);

    private static void Write(Button button, string text) => button.Node.GetBelow<Label>()!.Text = text;

    /// <summary>One button in one style: its word and, where the question does not say so, whether and where it is there.</summary>
    public sealed class StyleItem
    {
        [Setting("for")] public StyleEnum Style;
        [Setting] public BtnEnum Button;
        [Setting("text")] public string Desc = "";
        [Setting] public bool? Show;
        [Setting] public Alignment? Align;
    }
}
