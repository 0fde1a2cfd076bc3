using System.Reflection;
using System.Runtime.Loader;

namespace Speed;

/// <summary>
/// A separate copy of the game with its own static data, for one player of an <see cref="Outing"/>. Its types aren't compatible with those of other copies, so
/// only types of the framework can be passed in and out.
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

    /// <summary>Returns a method of the player in this copy.</summary>
    public T Find<T>(string name) where T : Delegate => player.GetMethod(name).CreateDelegate<T>();

    protected override Assembly Load(AssemblyName name) =>
        Own.Contains(name.Name) ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, $"{name.Name}.dll")) : null;
}
