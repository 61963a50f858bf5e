/*
 * Gathers runs and sums them up in lines of text: first the means over all runs, lost ones too,
 * then which held names go with winning. The names come from RunNotes.Held, which stays empty
 * until RunNotes.Tell fills it, so that must run before Tell here is enumerated.
 */
using System.Globalization;

namespace Vexa.Studio;

/// <summary>What many runs have in common: how often they were won, and what the winners held.</summary>
internal sealed class RunTally
{
    private const int Named = 4;

    private readonly List<(RunNotes Notes, bool IsWon)> runs = [];

    public void Add(RunNotes notes, bool isWon) => runs.Add((notes, isWon));

    /// <summary>
    /// Needs at least one run, since Mean throws on an empty list, and does its work only while
    /// being enumerated.
    /// </summary>
    public IEnumerable<string> Tell()
    {
        var won = runs.Count(static run => run.IsWon);
        yield return string.Create(CultureInfo.InvariantCulture,
            $"{won} of {runs.Count} won: {Mean(static notes => notes.TimeWithReading):0} s, {Mean(static notes => notes.Picks):0.#} picks, lowest health {Mean(static notes => notes.LowestHealth) * 100:0} %, boss {Mean(static notes => notes.Boss):0} s");
        var held = runs.SelectMany(static run => run.Notes.Held.Select(name => (Name: name, run.IsWon))).GroupBy(static thing => thing.Name)
            .Select(static thing => (Name: thing.Key, Runs: thing.Count(), Wins: thing.Count(static run => run.IsWon))).ToArray();
        if (held.Length == 0 || won == 0)
            yield break;
        var average = held.Average(static thing => thing.Wins);
        // With wins of 6, 1, 1 and 0 the average is 2, so only the 6 exceeds 4 and is named.
        yield return string.Create(CultureInfo.InvariantCulture,
            $"in more than twice as many wins as the average ({average:0.#}): {List(held.Where(thing => thing.Wins > 2 * average).OrderByDescending(static thing => thing.Wins))}");
        // Drops names held fewer times than that average, or a single lucky 1/1 would lead.
        var tried = held.Where(thing => thing.Runs >= average).OrderByDescending(static thing => (float)thing.Wins / thing.Runs).ToArray();
        yield return $"won most with {List(tried.Take(Named))}; least with {List(tried.Reverse().Take(Named))}";
    }

    private static string List(IEnumerable<(string Name, int Runs, int Wins)> things) =>
        string.Join(", ", things.Select(static thing => $"{thing.Name} {thing.Wins}/{thing.Runs}").DefaultIfEmpty("nothing"));

    private float Mean(Func<RunNotes, float> figure) => runs.Average(run => figure(run.Notes));
}
