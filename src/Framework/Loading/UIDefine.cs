using System.Numerics;

namespace Vexa.Framework;

/// <summary>The windows of the start-up and the size for which all screens are drawn.</summary>
public static class UIDefine
{
    public const string UILoading = "LandscapeUILoading";
    public const string UILoadTip = "UILoadTip";
    public const string UIReview = "UIReview";
    public const string UILoadUpdate = "UILoadUpdate";

    public static readonly Vector2 CanvasSize = Vexa.Engine.UI.Canvas.UsualSize;

    /// <summary>Enters each window with the path of its template.</summary>
    public static void RegisitUI(IDictionary<string, string>? list)
    {
        if (list is null)
        {
            Log.Error("[UIManager]list is null");
            return;
        }
        foreach (var name in (string[])[UILoading, UILoadTip, UIReview, UILoadUpdate])
            list.TryAdd(name, "Loading/" + name);
    }
}
