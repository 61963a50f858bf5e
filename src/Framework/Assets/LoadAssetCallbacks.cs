namespace Vexa.Framework;

/// <summary>The asset is here, after so many seconds.</summary>
public delegate void LoadAssetSuccessCallback(string assetName, object asset, float duration, object? userData);

/// <summary>There will be no asset.</summary>
public delegate void LoadAssetFailureCallback(string assetName, LoadResourceStatus status, string errorMessage, object? userData);

/// <summary>Who hears what became of a request.</summary>
public sealed class LoadAssetCallbacks(LoadAssetSuccessCallback success, LoadAssetFailureCallback? failure = null)
{
    public LoadAssetSuccessCallback Success { get; } = success ?? throw new FrameworkException("Load asset success callback is invalid.");

    public LoadAssetFailureCallback? Failure { get; } = failure;
}
