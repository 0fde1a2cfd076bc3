namespace Engine;

/// <summary>The assets that are built into the program, by their paths.</summary>
public static class Assets
{
    public static T Load<T>(string path) where T : LiveObject => null;
}
