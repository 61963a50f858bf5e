namespace CManager;

/// <summary>Hands values from one part of the game to another.</summary>
public sealed class TemporaryDataManager : Singleton<TemporaryDataManager>
{
    private readonly Dictionary<int, object> m_tempData = [];

    public bool Register<T>(int temporary_data_enum_key, T? value)
    {
        if (!IsActivity || value is null)
            return false;
        m_tempData[temporary_data_enum_key] = value;
        return true;
    }

    /// <summary>The value of that key when it is a <typeparamref name="T"/>; it can be taken out at once.</summary>
    public T? Find<T>(int temporary_data_enum_key, bool isUnReg = false)
    {
        if (!IsActivity || !m_tempData.TryGetValue(temporary_data_enum_key, out var found) || found is not T value)
            return default;
        if (isUnReg)
            UnRegister(temporary_data_enum_key);
        return value;
    }

    public void UnRegister(int temporary_data_enum_key)
    {
        if (IsActivity)
            m_tempData.Remove(temporary_data_enum_key);
    }
}
