using System.Reflection;
using Content;
using Tests.Games;
using static Tests.Contents.Repository;

namespace Tests.Contents;

/// <summary>A job must list the code that makes its content. Otherwise a change to that code doesn't pack the content again.</summary>
public sealed class PackInputTests
{
    private readonly ILookup<string, (string name, string source, bool isVirtual, IEnumerable<string> used)> methods =
        new[] { "pack", "Game" }.SelectMany(static program => new MarkedCode(program).FindMethods())
            .ToLookup(static method => method.name);
    private readonly ILookup<string, string> answers;
    private readonly Dictionary<string, string[]> ways = [];

    public PackInputTests() => answers = methods.SelectMany(static same => same).Where(static method => method.isVirtual)
        .ToLookup(static method => TypeOf(method.name), static method => method.name);

    [Fact]
    public void JobsListAllCodeThatMakesTheirContent()
    {
        var mistakes = (
            from step in Packer.FindSteps()
            from job in step.Plan(Sources)
            from mistake in job.Inputs.Where(static input => !Path.Exists(Sources.PathOf(input))).Select(static input => $"{input}, which it lists,")
                .Concat(FindSources(job).Where(source => !job.Inputs.Any(input => source == input || source.StartsWith(input + "/"))))
            group job.Name by $"{step.GetType().Name} lacks {mistake}" into jobs
            select $"{jobs.Key} for {jobs.First()}").ToList();
        Assert.True(mistakes.Count == 0, string.Join('\n', mistakes));
    }

    /// <summary>Returns the source files whose methods a job runs, except the packer's own tools in the folder content/packer itself.</summary>
    private IEnumerable<string> FindSources(PackJob job)
    {
        var begun = FindCalls(job.Run, []).ToList();
        // Jobs of the packer only ask painters for names, so they don't depend on the painters' code.
        string home = begun.Any(name => SourcesOf(name).Any(static source => source.StartsWith("content/packer/"))) ? "content/packer/" : "content/";
        var seen = begun.ToHashSet();
        for (var next = new Queue<string>(begun); next.TryDequeue(out string name);)
            if (SourcesOf(name).All(source => source.StartsWith(home)))
                foreach (string other in ways.TryGetValue(name, out var known) ? known : ways[name] = FindWays(name).Distinct().ToArray())
                    if (seen.Add(other)) next.Enqueue(other);
        return seen.Except(begun[..1]).SelectMany(SourcesOf).Distinct()
            .Where(static source => source.StartsWith("game/") || source.StartsWith("content/") && Path.GetFileName(Path.GetDirectoryName(source)) != "packer");
    }

    private IEnumerable<string> SourcesOf(string name) => methods[name].Select(static method => method.source).Where(static source => source != null);

    /// <summary>Returns the methods and static constructors that a method uses, and the virtual methods of the types that it creates.</summary>
    private IEnumerable<string> FindWays(string name) => methods[name].SelectMany(static method => method.used)
        .SelectMany(used => methods.Contains(used) ? answers[TypeOf(used)].Where(_ => used.Contains("..ctor/")).Append(used)
            : used.StartsWith("Content.") ? [TypeOf(used) + "..cctor/0"] : Enumerable.Empty<string>());

    private static string TypeOf(string name) => name[..name.LastIndexOf('.')].TrimEnd('.');

    /// <summary>Returns the method of a delegate and those of all delegates that it captures.</summary>
    private static IEnumerable<string> FindCalls(object given, HashSet<object> seen)
    {
        if (given == null || !seen.Add(given)) return [];
        if (given is Delegate call)
            return FindCalls(call.Target, seen).Prepend($"{call.Method.DeclaringType.FullName.Replace('+', '.')}.{call.Method.Name}/{call.Method.GetParameters().Length}");
        return given.GetType().Assembly != typeof(Packer).Assembly ? []
            : given.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).SelectMany(field => FindCalls(field.GetValue(given), seen));
    }
}
