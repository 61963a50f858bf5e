namespace Vexa.Game.UI;

public abstract partial class UIWindowBase
{
    private readonly List<UIWindowBase> m_listUpdateChild = [];
    private bool m_updateListValid;
    private bool m_hasOverrideUpdate = true;

    /// <summary>Whether this or a widget of it has to be called in the next frame; after one call, those without an override rest.</summary>
    internal bool WantsFrames => !m_updateListValid || m_hasOverrideUpdate || m_listUpdateChild.Count > 0;

    /// <summary>For windows that need each frame. An override that does not call this one goes on being called.</summary>
    protected virtual void OnUpdate() => m_hasOverrideUpdate = false;

    /// <summary>Updates the widgets that want it, then this; tells whether anybody here wants the next frame too.</summary>
    internal bool Update()
    {
        if (!m_visible || IsDestroyed)
            return false;
        if (m_updateListValid)
        {
            for (var i = 0; i < m_listUpdateChild.Count; i++)
                m_listUpdateChild[i].Update();
        }
        else
        {
            m_updateListValid = true;
            m_listUpdateChild.Clear();
            m_listUpdateChild.AddRange(m_listChild.ToArray().Where(static child => child.Update()));
        }
        m_hasOverrideUpdate = true;
        OnUpdate();
        return m_hasOverrideUpdate || m_listUpdateChild.Count > 0;
    }

    /// <summary>Widgets came, went, appeared or vanished: ask all of them again who wants frames.</summary>
    private void ListsChanged()
    {
        for (var item = this; item is not null; item = item.m_parent)
            item.m_updateListValid = false;
    }
}
