namespace Vexa.Game.Battle.Screens;

/// <summary>Says what a task asks for, with its numbers in a colour of their own.</summary>
internal static class TaskText
{
    public const string OnField = "F1FF1A";
    public const string OnPaper = "FFB52E";

    public static string Of(InnerTask task, string colour) => LocalizationMgr.Instance.GetTextFormat(
        task.Desc, TextSheet.UI, [.. task.DisplayValue.Select(value => GameUITool.GetColorTagStr(colour, LocalizationMgr.Instance.GetText(value)))]);
}
