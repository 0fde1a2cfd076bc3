namespace Content;

/// <summary>
/// One kind of content. The packer finds every class that implements this, asks it for its jobs and runs those whose
/// inputs have changed. A step needs a constructor without arguments and keeps no state between jobs: they run side by side.
/// </summary>
public interface IPackStep
{
    IEnumerable<PackJob> Plan(SourceTree sources);
}

/// <summary>
/// A piece of work whose result is kept until one of its inputs changes.
/// </summary>
/// <param name="Name">Unique and readable, such as "characters/courier"; shown in messages.</param>
/// <param name="Inputs">
/// Everything the result depends on, as paths from the repository's root: sources, and the code that draws or reads them
/// (a folder stands for all files below it). A job that leaves one out, or misspells it, would serve stale results: PackInputTests finds it.
/// </param>
/// <param name="Run">Reads the inputs and adds the assets. Must give the same bytes for the same inputs.</param>
public sealed record PackJob(string Name, IReadOnlyList<string> Inputs, Action<PackOutput> Run)
{
    /// <summary>Runs when all others are through, and may <see cref="PackOutput.Ask"/> what they have made. It can't add sprites.</summary>
    public bool Asks { get; init; }
}

/// <summary>A mistake in a source: fails the packing and is shown as "file:line: reason".</summary>
public sealed class PackException(string file, int line, string reason) : Exception($"{file}:{line}: {reason}")
{
    public string File { get; } = file;
    public int Line { get; } = line;
    public string Reason { get; } = reason;
}
