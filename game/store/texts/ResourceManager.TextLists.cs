/// <summary>Lists that are loaded as plain texts: pictures by their ids, and the files of figures.</summary>
public partial class ResourceManager
{
    public enum SpriteTextType { Sprite, Motion, Texture, Effect, CutIn, Bg, Gimmick, Count }

    private readonly OrderedDictionary<string, string> idListTexts = new();

    /// <summary>The first text of a kind is kept until all texts are reset.</summary>
    public void LoadTextList(string text, TextureNamesType type)
    {
        if (idListTexts.TryAdd(type.ToString(), text.Replace("\r", ""))) LoadTextureNames(type);
    }

    public void LoadSpriteList(string text, SpriteTextType type) => idListTexts.TryAdd(type.ToString(), text);

    public string LoadSpriteText(SpriteTextType type) => idListTexts.GetValueOrDefault(type.ToString(), "");

    public List<string> LoadTextList(string type) => GetTextList(idListTexts.GetValueOrDefault(type, ""));

    /// <summary>Returns the lines of a list, without empty lines and comments.</summary>
    public static List<string> GetTextList(string text) =>
        text.Split('\n').Where(line => line != "" && line[0] is not ('#' or ';') && !line.StartsWith("//")).ToList();
}
