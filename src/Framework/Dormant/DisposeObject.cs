namespace CManager;

/// <summary>Frees what it holds once: when it is disposed of, or else when it is collected.</summary>
public abstract class DisposeObject : IDisposable
{
    private bool m_IsDispose;

    ~DisposeObject() => Dispose(false);

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    public void Dispose(bool Diposing)
    {
        if (m_IsDispose)
            return;
        m_IsDispose = true;
        OnFree(Diposing);
    }

    /// <summary>The place to free things; the collector calls on a thread of its own, where other objects may be gone.</summary>
    protected virtual void OnFree(bool isManual) { }
}
