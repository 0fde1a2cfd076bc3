namespace Content;

/// <summary>
/// One kind of content. The packer finds every class that implements this interface, asks it for its jobs and runs those whose inputs have changed. A step
/// needs a constructor without parameters and keeps no state between jobs, since they run in parallel.
/// </summary>
public interface IPackStep
{
    IEnumerable<PackJob> Plan(SourceTree sources);
}

/// <summary>A piece of work whose result is cached until one of its inputs changes.</summary>
/// <param name="Name">Unique and readable, such as "characters/courier"; shown in messages.</param>
/// <param name="Inputs">
/// Everything that the result depends on, as paths from the repository's root: sources, and the code that draws or reads them (a folder stands for all files
/// below it). A missing or misspelt path leads to outdated results; PackInputTests finds it.
/// </param>
/// <param name="Run">Reads the inputs and adds the assets. It must produce the same bytes for the same inputs.</param>
public sealed record PackJob(string Name, IReadOnlyList<string> Inputs, Action<PackOutput> Run)
{
    /// <summary>
    /// Whether the job runs after all others and may use <see cref="PackOutput.Ask"/> to read the facts that they have published. It can't add sprites.
    /// </summary>
    public bool Asks { get; init; }
}

/// <summary>A mistake in a source: fails the packing and is shown as "file:line: reason".</summary>
public sealed class PackException(string file, int line, string reason) : Exception($"{file}:{line}: {reason}")
{
    public string File { get; } = file;
    public int Line { get; } = line;
    public string Reason { get; } = reason;
}
