namespace Vexa.Framework;

/// <summary>A plain singleton as the registry sees it.</summary>
public interface SingletonInterface
{
    void Active();

    void Release();
}
