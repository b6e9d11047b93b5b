namespace Velmarin.Tests;

/// <summary>Tests that start processes run by themselves: a new process holds its parent's open files for a moment.</summary>
[CollectionDefinition(nameof(Alone), DisableParallelization = true)]
public sealed class Alone;
