namespace Vexa.Engine;

/// <summary>The components that hear one kind of call, by their wished order, then by age.</summary>
internal sealed class FrameList(Action<Component> call)
{
    private readonly List<(int Order, Component Component)> entries = [];

    public void Add(int order, Component component)
    {
        var place = entries.Count;
        while (place > 0 && entries[place - 1].Order > order)
            place--;
        entries.Insert(place, (order, component));
    }

    public void Run()
    {
        for (var i = 0; i < entries.Count; i++)
        {
            if (entries[i].Component.IsShown)
                call(entries[i].Component);
        }
    }

    public void DropDestroyed() => entries.RemoveAll(static entry => entry.Component.Gone);
}
