namespace Vexa.Game.Player;

/// <summary>What the player's limited events remember, by their rows.</summary>
public sealed class ActivityData : IModuleData
{
    public Dictionary<int, ActivityContent> content { get; set; } = [];
}

/// <summary>One event: since when it runs for this player, and a record that only it understands.</summary>
public sealed class ActivityContent
{
    public string? privateData { get; set; }

    public DateTime startTime { get; set; }

    public bool isStart { get; set; }

    public void SetPrivateData<T>(T record) => privateData = Utility.Json.ToJson(record!);

    /// <summary>A record that cannot be read costs the event its memory, and nothing else.</summary>
    public T GetPrivateData<T>() where T : new()
    {
        try
        {
            return privateData is null ? new T() : Utility.Json.ToObject<T>(privateData) ?? new T();
        }
        catch (FrameworkException error)
        {
            Log.Error(error.Message);
            return new T();
        }
    }
}

/// <summary>Keeps the records of limited events.</summary>
[Module(31)]
public sealed class ActivityModule : ModuleBase<ActivityData>
{
    public override void StartLogic()
    {
        base.StartLogic();
        ActivityMgr.Instance.Active();
    }

    public ActivityContent GetContent(int id)
    {
        if (!data.content.TryGetValue(id, out var content))
            data.content.Add(id, content = new ActivityContent());
        return content;
    }

    public void SetContent(int id, ActivityContent content)
    {
        data.content[id] = content;
        SetDirty();
    }

    public void SetPrivateData<T>(int id, T record)
    {
        if (!data.content.TryGetValue(id, out var content))
            return;
        content.SetPrivateData(record);
        SetDirty();
    }

    /// <summary>Whether the event has begun and its time is not over.</summary>
    public bool IsOutofTime(int id) => data.content.TryGetValue(id, out var content) && content.isStart
        && ServerTimeMgr.Instance.GetNowTime() < content.startTime.AddHours(TableManager.Instance.Config.TbActivities[id].DurationHours);
}
