using System.Reflection;
using System.Runtime.Loader;

namespace Speed;

/// <summary>
/// The game once more, with all that it keeps to itself: each player of an <see cref="Outing"/> has one. Nothing of it fits to the other games, so only what
/// the framework has goes in and out.
/// </summary>
internal sealed class OwnGame : AssemblyLoadContext
{
    private static readonly string[] Own = ["Engine", "Game", typeof(OwnGame).Assembly.GetName().Name];

    private readonly Type player;

    public OwnGame()
    {
        player = LoadFromAssemblyName(typeof(Companion).Assembly.GetName()).GetType(typeof(Companion).FullName);
        Find<Action>(nameof(Companion.Load))();
    }

    /// <summary>Something that the player there can do.</summary>
    public T Find<T>(string name) where T : Delegate => player.GetMethod(name).CreateDelegate<T>();

    protected override Assembly Load(AssemblyName name) =>
        Own.Contains(name.Name) ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, $"{name.Name}.dll")) : null;
}
