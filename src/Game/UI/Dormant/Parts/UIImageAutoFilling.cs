using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Marks a picture that is filled from a path, and keeps it empty until then.</summary>
public sealed class UIImageAutoFilling : Component
{
    private Image? image;

    [Setting] public bool needAutoLoading { get; set; } = true;

    [Setting] public string path { get; set; } = "";

    /// <summary>The window for whose sake it is loaded.</summary>
    [Setting] public string rootViewName { get; set; } = "";

    public bool isFinish { get; private set; }

    public void Init() => image = image.OrNone() ?? Get<Image>();

    /// <summary>The picture is there, or has to go.</summary>
    public void SetFinish(bool finish)
    {
        Init();
        if (!finish)
            image.OrNone()?.Sprite = null;
        isFinish = finish;
    }
}
