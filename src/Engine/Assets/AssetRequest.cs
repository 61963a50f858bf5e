namespace Vexa.Engine;

/// <summary>An asset that is being loaded: a worker decodes it, the main thread finishes it.</summary>
public sealed class AssetRequest
{
    private IAsset? asset;

    internal AssetRequest(Task<Func<ITemplateAssets, IAsset>?> work) => Work = work;

    /// <summary>What the worker does.</summary>
    public Task<Func<ITemplateAssets, IAsset>?> Work { get; }

    public bool IsOver { get; private set; }

    /// <summary>The asset once it is finished, if it could be loaded.</summary>
    public IAsset? Loaded => asset;

    /// <summary>The asset, waiting for the worker when need be; none when it is missing or broken. Main thread only.</summary>
    public IAsset? Finish(ITemplateAssets others)
    {
        if (IsOver)
            return asset;
        IsOver = true;
        try
        {
            asset = Work.GetAwaiter().GetResult()?.Invoke(others);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
        }
        return asset;
    }
}
