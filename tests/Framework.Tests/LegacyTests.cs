/*
 * Exercises the timers, notifications, local storage, performance, log and singleton managers
 * through their static instances. The constructor initialises the managers before each test, and
 * tests that call Restart and go on using them initialise them once more. Time moves only when a
 * test asks for it: Tick steps the engine and then calls Update and LateUpdate by hand, while the
 * first timer test calls those two separately to tell them apart. Callbacks write into the calls
 * list, and errors the managers report are read back from Complaints. Storage writes end outside
 * the calling line, so those tests keep ticking until the file shows the result.
 */
using CManager;
using CTools;
using static Common.CommonEnum;
using static Common.CoreCommonEnum;

namespace Vexa.Framework.Tests;

public sealed class LegacyTests : GameFixture
{
    /// <summary>
    /// IsActivity has to be true for notifications to be delivered; one test switches it off to
    /// show that they then stop.
    /// </summary>
    private readonly Owner owner = new() { IsActivity = true };
    private readonly List<string> calls = [];

    /// <summary>
    /// xUnit builds a new instance of the class for each test, so the managers are initialised
    /// again each time, after the fixture's own constructor has run.
    /// </summary>
    public LegacyTests() => KovGameManager.Instance.InitManager();

    private sealed class Owner : Base;

    private sealed class Single : Singleton<Single>;

    /// <summary>
    /// The callbacks are added in an order that differs from the expected one, so the order of
    /// addition cannot explain the result.
    /// </summary>
    [Fact]
    public void Timers_run_by_their_due_time_in_the_part_of_the_frame_they_asked_for()
    {
        TimerManager.Instance.AddAction(owner, () => calls.Add("100"), 0.1f);
        TimerManager.Instance.AddAction(owner, () => calls.Add("50"), 0.05f);
        TimerManager.Instance.AddAction(owner, () => calls.Add("frame"), -1, "", isFixedUpdate: true);
        // A timer without an owner is dropped: even with a delay of 0 its callback is not heard in
        // any of the later frames.
        TimerManager.Instance.AddAction(null!, () => calls.Add("nobody"), 0);
        // No time has passed and the fixed-update timer does not belong to this half of the frame,
        // so LateUpdate alone must run nothing.
        KovGameManager.Instance.LateUpdate();
        Assert.Empty(calls);
        KovGameManager.Instance.Update();
        Assert.Equal(["frame"], calls);
        // One jump of 0.2 s makes both delays due in the same LateUpdate; 0.05 must still come
        // before 0.1.
        Frame(0.2);
        KovGameManager.Instance.LateUpdate();
        Assert.Equal(["frame", "50", "100"], calls);
        // One-shot timers are gone after their call, so three more frames add nothing.
        Tick(3);
        Assert.Equal(3, calls.Count);
    }

    /// <summary>
    /// A step is 1/48 s. Three steps give 0.0625 s, enough for the 0.05 timer but not for the 0.1
    /// one. The 48 paused steps must not count: one more makes 4/48 = 0.083 s, still too early, and
    /// the next two reach 6/48 = 0.125 s, past the due time.
    /// </summary>
    [Fact]
    public void A_paused_timer_keeps_its_remaining_time()
    {
        TimerManager.TimerStateInfo? timer = null;
        TimerManager.Instance.AddAction(owner, () => calls.Add("x"), 0.1f, ref timer, isLoop: true);
        TimerManager.Instance.AddAction(owner, () => calls.Add("other"), 0.05f);
        Tick(3);
        timer!.IsPause = true;
        Tick(48);
        Assert.Equal(["other"], calls);
        timer.IsPause = false;
        Tick(1);
        Assert.Equal(["other"], calls);
        Tick(2);
        Assert.Equal(["other", "x"], calls);
    }

    /// <summary>
    /// Two frames with one complaint show that the throwing timer is removed after its failure and
    /// that the loop beside it goes on undisturbed.
    /// </summary>
    [Fact]
    public void A_failing_timer_runs_once_and_a_stopped_one_no_more_while_records_are_used_again()
    {
        TimerManager.TimerStateInfo? timer = null;
        TimerManager.Instance.AddAction(owner, () => throw new InvalidOperationException("broken"), 0);
        TimerManager.Instance.AddAction(owner, () => calls.Add("loop"), 0, ref timer, isLoop: true, "every frame");
        Tick(2);
        Assert.Equal(["loop", "loop"], calls);
        Assert.Contains("broken", Assert.Single(Complaints));
        // Stop takes the caller's variable by reference and sets it to null, so no handle to the
        // ended timer is left to be used by mistake.
        timer!.Stop(ref timer);
        Assert.Null(timer);
        // Two timers are added after the stop so that a reused record handed out twice would show
        // as a lost or doubled call. The result is sorted because the order of equal delays is not
        // part of the promise.
        TimerManager.Instance.AddAction(owner, () => calls.Add("new"), 0);
        TimerManager.Instance.AddAction(owner, () => calls.Add("newer"), 0);
        Tick(2);
        Assert.Equal(["loop", "loop", "new", "newer"], calls.Order());
    }

    /// <summary>
    /// A looping delay of 0.05 without a flag is refused and leaves the reference null, whereas 0.1
    /// is accepted in the pause test. Passing a reference that still holds a running timer ends
    /// that timer first, so only "c" is heard. The refusal and the reuse account for the two
    /// complaints.
    /// </summary>
    [Fact]
    public void Looping_without_a_delay_needs_a_flag_and_a_reference_is_ended_before_it_is_used_again()
    {
        TimerManager.TimerStateInfo? timer = null;
        TimerManager.Instance.AddAction(owner, () => calls.Add("a"), 0.05f, ref timer, isLoop: true);
        Assert.Null(timer);
        TimerManager.Instance.AddAction(owner, () => calls.Add("b"), 0, ref timer, isLoop: true, "flag");
        TimerManager.Instance.AddAction(owner, () => calls.Add("c"), 0, ref timer, isLoop: true, "flag");
        Tick(1);
        Assert.Equal(["c"], calls);
        Assert.Equal(2, Complaints.Count);
    }

    /// <summary>
    /// Handlers are registered under EventEnum and notified through CoreEventEnum, which works
    /// because the two members share a number. A handler's signature must fit the call: without an
    /// argument the int handler is reported and skipped, and with 7 only the int handler answers.
    /// </summary>
    [Fact]
    public void Notifications_reach_active_owners_by_number_and_changes_count_from_the_next_one_on()
    {
        var bus = NotifyManager.Instance;
        bus.RegistNotify(EventEnum.E.LOCALIZATION_GEN, First, owner);
        // The same handler for the same event and owner is called once per notification, even when
        // registered twice.
        bus.RegistNotify(EventEnum.E.LOCALIZATION_GEN, First, owner);
        bus.RegistNotify<int>(EventEnum.E.LOCALIZATION_GEN, value => calls.Add($"{value}"), owner);
        bus.Notify(CoreEventEnum.E.LOCALIZATION_GEN);
        Assert.Equal(["first"], calls);
        Assert.Contains("Notify itr.Current as Action is null", Assert.Single(Complaints));
        bus.Notify(CoreEventEnum.E.LOCALIZATION_GEN, 7);
        Assert.Equal(["first", "7"], calls);
        owner.IsActivity = false;
        bus.Notify(CoreEventEnum.E.LOCALIZATION_GEN, 8);
        Assert.Equal(2, calls.Count);

        // Changes the registrations while the notification is still going through them. The loop
        // must survive that, and Late must not be heard in the round that added it.
        void First()
        {
            calls.Add("first");
            bus.RegistNotify(EventEnum.E.LOCALIZATION_GEN, Late, owner);
            bus.RemoveNotify(EventEnum.E.LOCALIZATION_GEN, Late);
        }

        void Late() => calls.Add("late");
    }

    /// <summary>
    /// The handler notifies its own event, which would otherwise recurse until the stack overflows.
    /// After 1000 calls within one frame further ones are dropped with a single complaint; the next
    /// frame starts the count afresh, giving 2000 in total.
    /// </summary>
    [Fact]
    public void A_handler_that_is_called_without_end_is_held_back_until_the_next_frame()
    {
        var count = 0;
        NotifyManager.Instance.RegistNotify(EventEnum.E.STARTGAME, Again, owner);
        NotifyManager.Instance.Notify(EventEnum.E.STARTGAME);
        Assert.Equal(1000, count);
        Assert.Contains("evtName:STARTGAME", Assert.Single(Complaints));
        Tick(1);
        NotifyManager.Instance.Notify(EventEnum.E.STARTGAME);
        Assert.Equal(2000, count);

        void Again()
        {
            count++;
            NotifyManager.Instance.Notify(EventEnum.E.STARTGAME);
        }
    }

    [Fact]
    public void Stored_texts_are_there_at_the_next_start()
    {
        var storage = LocalStorageManager.Instance;
        storage.SaveData(LOCAL_STORAGE_KEY.PLAYER_DATA, "abc");
        // A null text is stored as an empty one, so it still takes up an entry in the file.
        storage.SaveData(LOCAL_STORAGE_KEY.INVALID, null);
        Assert.Equal("", storage.GetData(LOCAL_STORAGE_KEY.INVALID));
        var file = DataFolder + "/LocalStorage/0/LocalStorageData.bytes";
        // The file holds a 4-byte entry count, then per entry a 4-byte key, a 4-byte length and
        // the text: 4 + (4 + 4 + 3) + (4 + 4 + 0) = 23 bytes. A new FileInfo is made on each pass
        // because an existing one keeps the length it has already read.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Tick(1);
            return new FileInfo(file).Length == 4 + 11 + 8;
        }, 60_000));
        // Skips the count and reads the first entry: key 1, length 3 and the bytes of "abc", with
        // integers in little-endian order.
        Assert.Equal("01000000" + "03000000" + "616263", Convert.ToHexString(File.ReadAllBytes(file).AsSpan(4, 11)));
        // Initialising again reads the file from disk, so the next line tests the stored bytes.
        storage.InitManager();
        Assert.Equal("abc", storage.GetData(LOCAL_STORAGE_KEY.PLAYER_DATA));
    }

    /// <summary>
    /// The space is switched before the write has finished. The text must still land in folder 0,
    /// where it was saved, and the file of the new space must stay empty.
    /// </summary>
    [Fact]
    public void A_text_on_its_way_to_disk_stays_in_its_storage_space()
    {
        var storage = LocalStorageManager.Instance;
        storage.SaveData(LOCAL_STORAGE_KEY.PLAYER_DATA, "abc");
        storage.UpdateSaveSpace("other");
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Tick(1);
            return new FileInfo(DataFolder + "/LocalStorage/0/LocalStorageData.bytes").Length > 0;
        }, 60_000));
        Assert.Equal(0, new FileInfo(DataFolder + "/LocalStorage/other/LocalStorageData.bytes").Length);
    }

    /// <summary>
    /// Neither save is given a frame before the space changes, so leaving a space has to bring both
    /// texts to disk or they would be missing on return. The last save followed directly by Restart
    /// asks the same of the end of the game.
    /// </summary>
    [Fact]
    public void Whoever_leaves_a_storage_space_or_the_game_finds_all_texts_again()
    {
        var storage = LocalStorageManager.Instance;
        storage.SaveData(LOCAL_STORAGE_KEY.INVALID, "on its way");
        storage.SaveData(LOCAL_STORAGE_KEY.PLAYER_DATA, "waiting");
        storage.UpdateSaveSpace("other");
        Assert.Null(storage.GetData(LOCAL_STORAGE_KEY.PLAYER_DATA));
        storage.UpdateSaveSpace("0");
        Assert.Equal(("on its way", "waiting"), (storage.GetData(LOCAL_STORAGE_KEY.INVALID), storage.GetData(LOCAL_STORAGE_KEY.PLAYER_DATA)));
        storage.SaveData(LOCAL_STORAGE_KEY.PLAYER_DATA, "last");
        Restart();
        KovGameManager.Instance.InitManager();
        Assert.Equal("last", LocalStorageManager.Instance.GetData(LOCAL_STORAGE_KEY.PLAYER_DATA));
    }

    [Fact]
    public void A_storage_without_a_folder_writes_nowhere_else()
    {
        Directory.Delete(DataFolder + "/LocalStorage", recursive: true);
        // A plain file with the folder's name keeps the folder from being created, which makes
        // every later write fail.
        File.WriteAllText(DataFolder + "/LocalStorage", "");
        Restart();
        KovGameManager.Instance.InitManager();
        // Starting up may already have complained about the folder; clearing leaves only what the
        // save itself reports.
        Complaints.Clear();
        LocalStorageManager.Instance.SaveData(LOCAL_STORAGE_KEY.PLAYER_DATA, "abc");
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Tick(1);
            return Complaints.Count > 0;
        }, 10_000));
        Assert.Equal("OutLog: The local storage could not be written: ", Assert.Single(Complaints));
    }

    /// <summary>
    /// The cases are no count, half a count, a second entry of length -1, a second entry claiming 9
    /// bytes where 1 is left, and a count of 2147483647 followed by one entry. The last shows that
    /// the count must not be trusted for reserving memory.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("0100", 0)]
    [InlineData("02000000 01000000 01000000 61 02000000 FFFFFFFF 61", 1)]
    [InlineData("02000000 01000000 01000000 61 02000000 09000000 61", 1)]
    [InlineData("FFFFFF7F 01000000 00000000", 1)]
    public void A_cut_or_broken_storage_file_gives_what_comes_before_the_fault(string bytes, int entries)
    {
        var storage = LocalStorageManager.Instance;
        storage.BytesConvertAllData(Convert.FromHexString(bytes.Replace(" ", "")));
        // Writing the data out again puts the number of entries read into the first four bytes.
        Assert.Equal(entries, BitConverter.ToInt32(storage.AllDataConvertBytes()));
    }

    [Fact]
    public void The_machine_is_set_up_and_its_class_can_change()
    {
        Assert.Equal((0, 0, true), (DeviceSettings.Current.QualityLevel, DeviceSettings.Current.VSyncCount, DeviceSettings.Current.NeverSleeps));
        PerformanceManager.Instance.ChangePerformanceType(PERFORMANCE_TYPE.LOWEST);
        // 7 is outside the named values. The level is looked at only after this call, so 4 is what
        // has to remain once it has been handled.
        PerformanceManager.Instance.ChangePerformanceType((PERFORMANCE_TYPE)7);
        Assert.Equal(4, DeviceSettings.Current.QualityLevel);
    }

    /// <summary>
    /// Lines reach the file from ReSetOutLog until RecoverManager. An error is followed by its
    /// stack trace, hence the "   at " after the first line.
    /// </summary>
    [Fact]
    public void A_file_keeps_all_lines_while_somebody_wishes_so()
    {
        var log = OutLogManager.Instance;
        log.ReSetOutLog();
        log.LogError("broken");
        log.RecoverManager();
        log.Log("unheard");
        var lines = File.ReadAllText(log.OutPath);
        Assert.StartsWith("OutLog: broken" + Environment.NewLine + "   at ", lines);
        Assert.DoesNotContain("unheard", lines);
    }

    [Fact]
    public void A_manager_made_by_hand_is_refused()
    {
        Assert.NotNull(Single.Instance);
        // The left operand is evaluated first, so the existing instance gives its number before
        // the constructor takes the next one. Afterwards Instance yields null and one complaint
        // has been written.
        Assert.Equal(Single.Instance.GetInstanceId() + 1, new Single().GetInstanceId());
        Assert.Null(Single.Instance);
        Assert.Single(Complaints);
    }

    /// <summary>
    /// The engine steps first so that the managers see the new time, and Update comes before
    /// LateUpdate as in a real frame. Zero or fewer frames do nothing.
    /// </summary>
    private void Tick(int frames)
    {
        for (; frames > 0; frames--)
        {
            Steps(1);
            KovGameManager.Instance.Update();
            KovGameManager.Instance.LateUpdate();
        }
    }
}
