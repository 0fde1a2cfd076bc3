using System.Runtime.CompilerServices;

namespace Content;

/// <summary>
/// Finds the assets that layouts refer to. Checks that they exist, and returns placeholders whose names are written into the packed template.
/// </summary>
internal sealed class LayoutAssets(PackOutput output)
{
    /// <summary>Returns the sprite's atlas, and its size and type.</summary>
    public (UIAtlas Atlas, SpriteFact Sprite) FindSprite(string name)
    {
        string answer = output.Ask($"Sprite {name}");
        if (answer == null)
            throw new FormatException($"there is no sprite {name}"
                + (output.Ask($"Bundle of sprite {name}") is { } bundle ? $" built in: write {bundle}:{name}" : ""));
        var sprite = SpriteFact.Read(answer);
        return (StandIn<UIAtlas>(name[..(name.IndexOf(':') + 1)] + sprite.Atlas), sprite);
    }

    public bool HasSprite(string name) => output.Ask($"Sprite {name}") != null;

    public (Texture Texture, int Width, int Height) FindTexture(string name)
    {
        string answer = output.Ask($"{AssetKind.Texture} {Bundle.KeyOf(name)}") ?? throw new FormatException($"there is no picture {name}");
        string[] size = answer.Split(' ');
        return (StandIn<Texture>(name), int.Parse(size[0]), int.Parse(size[1]));
    }

    /// <summary>Returns the English text of a key.</summary>
    public string FindText(string key) => output.Ask($"Text {key}") ?? throw new FormatException($"there is no text {key}");

    public LiveObject Find(Type type, string name)
    {
        bool isThere = AssetReader.KindsOf(type).Any(kind => output.Ask($"{kind} {Bundle.KeyOf(name)}") != null);
        return isThere ? StandIn(type, name) : throw new FormatException($"there is no {type.Name} {name}");
    }

    /// <summary>Returns a placeholder for another template, or for a component of its outermost object.</summary>
    public LiveObject FindTemplate(Type type, string name)
    {
        if (output.ReadSource(LayoutStep.FileOf(name)) == null && output.Ask($"{AssetKind.Template} {Bundle.KeyOf(name)}") == null)
            throw new FormatException($"there is no layout {name}");
        var template = new SceneObject(name, isTemplate: true);
        return type == typeof(SceneObject) ? template : type == typeof(Transform) ? template.transform : template.Add(type);
    }

    public static T StandIn<T>(string name) where T : LiveObject => (T)StandIn(typeof(T), name);

    private static LiveObject StandIn(Type type, string name)
    {
        var asset = (LiveObject)(type.GetConstructor([]) != null ? Activator.CreateInstance(type) : RuntimeHelpers.GetUninitializedObject(type));
        asset.name = name;
        return asset;
    }
}
