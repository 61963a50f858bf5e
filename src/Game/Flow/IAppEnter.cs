namespace Vexa.Game.Flow;

/// <summary>A mode of the application: made anew for every switch, told when it is entered and when it is left.</summary>
public interface IAppEnter
{
    void OnEnter();

    void OnLeave();
}

/// <summary>Registers a class as the entry of that number.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class GameEntryAttribute(GameEnterDefine entry) : System.Attribute
{
    public GameEnterDefine Entry { get; } = entry;
}
