namespace Vexa.Game.Lobby;

/// <summary>A limited event while it runs.</summary>
public interface IActityBody
{
    bool Enabled { get; }

    void Init(int id);

    /// <summary>It wants to show itself.</summary>
    bool EnabledPopView();

    /// <summary>Opens its window, which calls back when it is gone again.</summary>
    void PopView(Action closed);
}

/// <summary>The kinds of events that a class carries out.</summary>
public sealed class ActivityAttribute(params ActiveType[] kinds) : KindAttribute<ActiveType>(kinds);

/// <summary>Knows which limited events run.</summary>
public sealed class ActivityMgr : VexaSingleton<ActivityMgr>
{
    private readonly List<IActityBody> bodies = [];

    /// <summary>Begins all events of the table that are switched on.</summary>
    public override void Active()
    {
        bodies.Clear();
        foreach (var row in TableManager.Instance.Config.TbActivities.DataList.Where(static row => row.Enabled))
        {
            foreach (var (_, type) in MarkedClasses<ActivityAttribute, ActiveType>.All.Where(mark => mark.Kind == row.ActiveType))
            {
                var body = (IActityBody)Activator.CreateInstance(type)!;
                body.Init(row.ID);
                bodies.Add(body);
            }
        }
    }

    public bool HasPopView() => bodies.Exists(static body => body.EnabledPopView());

    /// <summary>Lets the first one that wants to show itself; false when none does.</summary>
    public bool PopView(Action closed)
    {
        if (bodies.Find(static body => body.EnabledPopView()) is not { } body)
            return false;
        body.PopView(closed);
        return true;
    }

    public T? GetActive<T>() where T : class, IActityBody => bodies.OfType<T>().FirstOrDefault(static body => body.Enabled);

    public bool HasActive<T>() where T : class, IActityBody => GetActive<T>() is not null;
}
