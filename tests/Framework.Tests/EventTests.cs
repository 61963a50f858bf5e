/*
 * Describes the contract of the event bus: who is called, in which order, and with which argument
 * types. Listeners append to a shared list of calls, and each check empties that list, so the next
 * one sees just what came after it. All tests use the bus instance of the running game, which is
 * fetched after the fixture has started it.
 */
using Vexa.Engine;
using Vexa.Tests;

namespace Vexa.Framework.Tests;

public sealed class EventTests : GameFixture
{
    private static readonly int Hit = StringId.StringToHash("Test.Hit");
    private readonly List<string> calls = [];
    private readonly GameEventMgr events;

    public EventTests() => events = GameEventMgr.Instance;

    [Fact]
    public void Listeners_are_called_in_the_order_of_adding_and_once_for_each_time_they_were_added()
    {
        events.AddEventListener(Hit, A);
        events.AddEventListener(Hit, B);
        // A second registration of the same method counts separately, while a null is ignored. One
        // removal takes away the later of the two, which is why a still comes before b afterwards.
        events.AddEventListener(Hit, A);
        events.AddEventListener(Hit, null);
        events.Send(Hit);
        Assert.Equal(["a", "b", "a"], Calls());
        events.RemoveEventListener(Hit, A);
        events.Send(Hit);
        Assert.Equal(["a", "b"], Calls());

        void A() => calls.Add("a");
        void B() => calls.Add("b");
    }

    [Fact]
    public void A_send_goes_to_the_listeners_that_stood_there_when_it_began()
    {
        // A send works on the listeners as they stood at its start. Removed is therefore still
        // called in the first round, and Added waits for the second. Removing Added before adding
        // it keeps it at one registration, and doing so when it is not there is harmless.
        events.AddEventListener(Hit, First);
        events.AddEventListener(Hit, Removed);
        events.Send(Hit);
        Assert.Equal(["first", "removed"], Calls());
        events.Send(Hit);
        Assert.Equal(["first", "added"], Calls());

        void First()
        {
            calls.Add("first");
            events.RemoveEventListener(Hit, Removed);
            events.RemoveEventListener(Hit, Added);
            events.AddEventListener(Hit, Added);
        }

        void Removed() => calls.Add("removed");
        void Added() => calls.Add("added");
    }

    [Fact]
    public void Only_exactly_the_same_argument_types_meet()
    {
        events.AddEventListener<float>(Hit, OnFloat);
        Assert.Equal("The Same GameEventId AddEventListener Need Same Args",
            Assert.Throws<FrameworkException>(() => events.AddEventListener<int>(Hit, OnInt)).Message);
        Assert.Equal("The Same GameEventId RemoveEventListener Need Same Args",
            Assert.Throws<FrameworkException>(() => events.RemoveEventListener<int>(Hit, OnInt)).Message);
        // Adding or removing with other types throws, but sending with them simply reaches nobody.
        // There is no conversion either: the int 1 does not arrive as a float.
        events.Send(Hit, 1);
        events.Send(Hit);
        events.Send(Hit, DayOfWeek.Monday);
        events.Send(Hit, 1.5f);
        Assert.Equal(["1.5"], Calls());
        // Once the last listener has gone, the event is free to take other argument types.
        events.RemoveEventListener<float>(Hit, OnFloat);
        events.AddEventListener<int>(Hit, OnInt);
        events.Send(Hit, 2);
        Assert.Equal(["2"], Calls());

        void OnFloat(float value) => calls.Add($"{value}");
        void OnInt(int value) => calls.Add($"{value}");
    }

    [Fact]
    public void Names_and_numbers_are_two_worlds()
    {
        // An event sent by name does not reach listeners of the hash of that name, nor the other
        // way round. The hash depends on case.
        events.AddEventListener("Test.Hit", () => calls.Add("name"));
        events.Send(Hit);
        Assert.Empty(Calls());
        events.Send("Test.Hit");
        Assert.Equal(["name"], Calls());
        Assert.Equal(Hit, StringId.StringToHash("Test.Hit"));
        Assert.NotEqual(Hit, StringId.StringToHash("test.hit"));
        Assert.Equal("Test.Hit", StringId.HashToString(Hit));
        Assert.Equal("", StringId.HashToString(0));
    }

    [Fact]
    public void A_failing_listener_is_logged_and_costs_the_others_nothing()
    {
        events.AddEventListener<int, int>(Hit, (_, _) => throw new InvalidOperationException("broken"));
        events.AddEventListener<int, int>(Hit, (a, b) => calls.Add($"{a} {b}"));
        EngineLog.Written += Keep;
        events.Send(Hit, 1, 2);
        EngineLog.Written -= Keep;
        Assert.Equal(["broken", "1 2"], Calls());

        // The logged text has more around the message, so it is cut down to one word for the
        // comparison.
        void Keep(LogKind kind, string text, string stack) => calls.Add(text.Contains("broken") ? "broken" : text);
    }

    [Fact]
    public void After_its_release_the_bus_starts_afresh()
    {
        events.AddEventListener(Hit, () => calls.Add("old"));
        // Releasing drops the argument types as well as the listeners, otherwise adding an int
        // listener to this event would throw.
        events.Release();
        events.Send(Hit);
        events.AddEventListener<int>(Hit, value => calls.Add($"{value}"));
        events.Send(Hit, 3);
        Assert.Equal(["3"], Calls());
    }

    [Fact]
    public void An_event_to_a_hundred_listeners_allocates_nothing()
    {
        var sum = 0;
        for (var i = 0; i < 100; i++)
            events.AddEventListener<int>(Hit, value => sum += value);
        // The first send is made outside the measurement, so that one-time allocations are not
        // counted.
        events.Send(Hit, 1);
        Assert.Equal(100, sum);
        Assert.Equal(0, Memory.AllocatedBy(() => events.Send(Hit, 1)));
    }

    /// <summary>
    /// Returns the calls made so far and clears the list.
    /// </summary>
    private string[] Calls()
    {
        var made = calls.ToArray();
        calls.Clear();
        return made;
    }
}
