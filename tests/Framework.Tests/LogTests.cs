/*
 * Covers the two ways a line can go: engine reports are kept in a file under the Log folder, while
 * the logger's own lines reach Complaints but not that file. The remaining tests take the limits
 * and forms of this logging: the largest file size, which day folders survive a start, and how
 * lines are formatted. Log files are searched for through all subfolders, and Single also demands
 * that one run makes exactly one file.
 */
using Vexa.Engine;

namespace Vexa.Framework.Tests;

public sealed class LogTests : GameFixture
{
    [Fact]
    public void The_file_holds_what_the_engine_reports_and_not_the_loggers_own_lines()
    {
        EngineLog.Log("plain");
        EngineLog.Error("broken");
        Log.Warning("own {0}", 1);
        Log.Info("dropped");
        // NONE silences the logger's own lines only; the engine line after it must still reach the
        // file.
        TLogger.Instance.ChangeOutputChannel(TLogger.OutputType.NONE);
        Log.Error("silent");
        EngineLog.Log("after");
        var file = Directory.GetFiles(DataFolder + "/Log", "*.log", SearchOption.AllDirectories).Single();
        // Sharing for reading and writing lets the test open the file while the logger still holds
        // it for writing.
        using var reader = new StreamReader(new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        var text = reader.ReadToEnd();
        // The (?s) option lets the dot cross line breaks, so that the error's stack trace, which
        // names LogTests, fits between the error and the last line.
        Assert.Matches(@"(?s)^\[System\]\[Log\]\[\d{4}-\d\d-\d\d \d\d:\d\d:\d\d \d{3}\] plain\r?\n\[System\]\[Error\]\[.+?\] broken.+LogTests.+\[System\]\[Log\]\[.+?\] after\r?\n$", text);
        Assert.DoesNotContain("own 1", text);
        Assert.Equal(["broken", "own 1"], Complaints);
        Assert.Matches(@"^Log_\d{4}_\d\d_\d\d-\d\d_\d\d_\d\d\.log$", Path.GetFileName(file));
    }

    [Fact]
    public void A_full_file_says_so_and_grows_no_more()
    {
        // Forty lines of 1 MiB offer 40 MiB against a limit near 32 MiB. The upper bound of 34
        // leaves room for the line that crosses the limit, the prefixes and the closing notice.
        var line = new string('x', 1 << 20);
        for (var i = 0; i < 40; i++)
            EngineLog.Log(line);
        var file = Directory.GetFiles(DataFolder + "/Log", "*.log", SearchOption.AllDirectories).Single();
        Assert.InRange(new FileInfo(file).Length, 32 << 20, 34 << 20);
        Assert.Equal("This file is full: what follows is not kept.", File.ReadLines(file).Last());
    }

    [Fact]
    public void Only_the_folders_of_the_last_three_days_stay()
    {
        var root = DataFolder + "/Log/";
        // Makes folders from tomorrow (-1) to four days ago (4). Restart keeps 0, 1 and 2 and
        // removes the others, along with "tmp", while the loose file is left alone.
        for (var days = -1; days < 5; days++)
            Directory.CreateDirectory(root + DateTime.Now.AddDays(-days).ToString("yyyy_MM_dd"));
        Directory.CreateDirectory(root + "tmp");
        File.WriteAllText(root + "loose.txt", "");
        Restart();
        Assert.Equal(Enumerable.Range(0, 3).Select(days => DateTime.Now.AddDays(-days).ToString("yyyy_MM_dd")).Order(),
            Directory.GetDirectories(root).Select(Path.GetFileName).Order());
        Assert.True(File.Exists(root + "loose.txt"));
    }

    /// <summary>
    /// Formatting would throw for a missing argument or for JSON braces. The raw format is written
    /// instead, with the arguments in brackets behind it, so no information is lost.
    /// </summary>
    [Fact]
    public void A_line_whose_format_is_wrong_is_written_all_the_same()
    {
        Log.Error("{0} of {1}", 5);
        Log.Warning("{\"chapter\":{0}}", 5);
        Assert.Equal(["{0} of {1} (5)", "{\"chapter\":{0}} (5)"], Complaints);
    }

    [Fact]
    public void Lines_take_the_form_that_was_chosen()
    {
        var logger = TLogger.Instance;
        Assert.EndsWith("- <color=red>x</color>", logger.GetFormatedString(TLogger.LogLevel.ERROR, "x", true).ToString());
        Assert.StartsWith("[TLogger][SUCCESSED][", logger.GetFormatedString(TLogger.LogLevel.Successd, "x", false).ToString());
        logger.UseCustomColor = true;
        Assert.EndsWith("- <color=#FF9400>x</color>", logger.GetFormatedString(TLogger.LogLevel.WARNING, "x", true).ToString());
        // A level outside the enum gives an empty text and does not throw.
        Assert.Equal("", logger.GetFormatedString((TLogger.LogLevel)9, "x", true).ToString());
    }
}
