using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Holds a reference on the asset that an instance was made of, for as long as the instance lives; so does each copy.</summary>
public sealed class AssetTag : Component
{
    [NotCopied] private AssetData? _assetData;
    private string _path = "";
    private int _instanceID = -1;

    public string Path => _path;

    public void Bind(AssetData record)
    {
        _assetData = record;
        _path = record.Path;
        _instanceID = Node.Id;
        record.AddRef();
    }

    protected override void OnCreated()
    {
        if (_path.Length > 0 && _instanceID != Node.Id && ResMgr.Instance.GetAsset(_path, false) is { } record)
            Bind(record);
    }

    protected override void OnDestroyed() => _assetData?.DecRef();
}
