namespace CManager;

/// <summary>The root of all objects of the older framework: a number of its own and an active flag.</summary>
public abstract class Base
{
    private static int baseIndex;

    private readonly int instanceId = ++baseIndex;

    /// <summary>Notifications reach the object only while this is set.</summary>
    public bool IsActivity { get; set; }

    public int GetInstanceId() => instanceId;
}
