namespace Velmarin.Bench;

/// <summary>One row: what was measured, its limit, and what stands beside it for comparison.</summary>
internal sealed record Figure(string What, string Measured, string Limit, bool IsMet, string Beside = "");

/// <summary>A measurement with the name that chooses it. It gives one row or more.</summary>
internal sealed record Measurement(string Name, Func<IEnumerable<Figure>> Take);
