namespace Engine;

/// <summary>Calls the game's code so that its exceptions are logged with the object's path and stop nothing else.</summary>
internal static class Guard
{
    public static void Run(Component component, Action<Component> call)
    {
        try { call(component); }
        catch (Exception exception) { Report(component, exception); }
    }

    public static void Report(Component component, Exception exception) =>
        Log.Error($"{component.sceneObject?.path} {component.GetType().Name}: {exception}");
}
