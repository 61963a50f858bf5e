namespace Vexa.Engine.Entities;

/// <summary>Entities with one kind of record.</summary>
public sealed class Filter<T1> : Filter where T1 : struct
{
    private Pool<T1> first = null!;

    public ref T1 First(int entity) => ref first.Get(entity);

    /// <summary>Also asks for a kind that nobody here reads, of which there may be any number.</summary>
    public Filter<T1> With<T>() where T : struct
    {
        Ask<T>();
        return this;
    }

    public Filter<T1> Without<T>() where T : struct
    {
        Refuse<T>();
        return this;
    }

    private protected override Pool[] TakePools(World world) => [first = world.Pool<T1>()];
}

/// <summary>Entities with two kinds of records.</summary>
public sealed class Filter<T1, T2> : Filter where T1 : struct where T2 : struct
{
    private Pool<T1> first = null!;
    private Pool<T2> second = null!;

    public ref T1 First(int entity) => ref first.Get(entity);

    public ref T2 Second(int entity) => ref second.Get(entity);

    /// <summary>Also asks for a kind that nobody here reads, of which there may be any number.</summary>
    public Filter<T1, T2> With<T>() where T : struct
    {
        Ask<T>();
        return this;
    }

    public Filter<T1, T2> Without<T>() where T : struct
    {
        Refuse<T>();
        return this;
    }

    private protected override Pool[] TakePools(World world) => [first = world.Pool<T1>(), second = world.Pool<T2>()];
}

/// <summary>Entities with three kinds of records.</summary>
public sealed class Filter<T1, T2, T3> : Filter where T1 : struct where T2 : struct where T3 : struct
{
    private Pool<T1> first = null!;
    private Pool<T2> second = null!;
    private Pool<T3> third = null!;

    public ref T1 First(int entity) => ref first.Get(entity);

    public ref T2 Second(int entity) => ref second.Get(entity);

    public ref T3 Third(int entity) => ref third.Get(entity);

    /// <summary>Also asks for a kind that nobody here reads, of which there may be any number.</summary>
    public Filter<T1, T2, T3> With<T>() where T : struct
    {
        Ask<T>();
        return this;
    }

    public Filter<T1, T2, T3> Without<T>() where T : struct
    {
        Refuse<T>();
        return this;
    }

    private protected override Pool[] TakePools(World world) =>
        [first = world.Pool<T1>(), second = world.Pool<T2>(), third = world.Pool<T3>()];
}

/// <summary>Entities with four kinds of records.</summary>
public sealed class Filter<T1, T2, T3, T4> : Filter
    where T1 : struct where T2 : struct where T3 : struct where T4 : struct
{
    private Pool<T1> first = null!;
    private Pool<T2> second = null!;
    private Pool<T3> third = null!;
    private Pool<T4> fourth = null!;

    public ref T1 First(int entity) => ref first.Get(entity);

    public ref T2 Second(int entity) => ref second.Get(entity);

    public ref T3 Third(int entity) => ref third.Get(entity);

    public ref T4 Fourth(int entity) => ref fourth.Get(entity);

    /// <summary>Also asks for a kind that nobody here reads, of which there may be any number.</summary>
    public Filter<T1, T2, T3, T4> With<T>() where T : struct
    {
        Ask<T>();
        return this;
    }

    public Filter<T1, T2, T3, T4> Without<T>() where T : struct
    {
        Refuse<T>();
        return this;
    }

    private protected override Pool[] TakePools(World world) =>
        [first = world.Pool<T1>(), second = world.Pool<T2>(), third = world.Pool<T3>(), fourth = world.Pool<T4>()];
}
