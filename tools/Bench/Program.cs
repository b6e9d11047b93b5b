// Prints measured figures beside their limits: Velmarin.Bench [NAME...]. tools/bench calls it on a virtual screen.
using Velmarin.Bench;

// Each pattern matches the whole argument list, so a mode word with anything more or less beside
// it falls through to the name check.
if (args is [StartBench.EmptyWindow])
    return StartBench.ShowEmptyWindow();
if (args is [MemoryBench.HourOfPlay])
    return MemoryBench.Play();
if (args is [OpeningsBench.Opening, var scenario])
    return FirstOpening.Play(scenario);
if (args is [ClockBench.Tour])
    return Tour.Play();

// One unknown name ends the run before anything is measured; without arguments there is none to
// find, and all measurements run.
var unknown = args.Except(MeasurementList.All.Select(measurement => measurement.Name)).FirstOrDefault();
if (unknown is not null)
{
    Console.Error.WriteLine($"There is no measurement '{unknown}', only {string.Join(", ", MeasurementList.All.Select(measurement => measurement.Name))}.");
    return 2;
}

var allMet = true;
Console.WriteLine($"{"",-64}{"measured",-20}{"limit",-28}beside");
foreach (var measurement in MeasurementList.All.Where(measurement => args.Length == 0 || args.Contains(measurement.Name)))
{
    foreach (var figure in measurement.Take())
    {
        // One missed figure keeps this false to the end, yet later figures are still measured and
        // printed; only the exit code changes.
        allMet &= figure.IsMet;
        Console.WriteLine($"{figure.What,-64}{figure.Measured,-20}{figure.Limit + (figure.IsMet ? "" : "  MISSED"),-28}{figure.Beside}");
    }
}

return allMet ? 0 : 1;
