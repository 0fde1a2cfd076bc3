using TexturesOfStory = System.Collections.Generic.OrderedDictionary<string, string>;

/// <summary>The pictures of each story: their names in the bundles, by path.</summary>
public partial class ResourceManager
{
    public OrderedDictionary<string, TexturesOfStory> storyTextrueList = new();

    public static OrderedDictionary<string, TexturesOfStory> LoadStoryTextureList(DataAsset asset) => Index(
        ImportBytesData<List<CombinedStoryTextureData>>(asset), story => Path.GetFileName(story.assetName).ToLowerInvariant(),
        story => Index(story.storyTextures, texture => texture.path, texture => texture.name));

    /// <summary>Reads the list of a story from a plain text. Each line contains a path and a name.</summary>
    [Offered]
    public void LoadStoryTextures(string assetName, string text)
    {
        string key = Path.GetFileName(assetName);
        if (!storyTextrueList.TryGetValue(key, out var textures)) storyTextrueList[key] = textures = new();
        foreach (var columns in GetTextList(text).Select(static line => line.TrimEnd().Split(',')))
            if (columns.Length > 1) textures.TryAdd(columns[0], columns[1]);
    }

    /// <summary>Also clears the list of each story, since it may still be used elsewhere.</summary>
    public void ClearStoryTextureList()
    {
        foreach (var textures in storyTextrueList.Values) textures.Clear();
        storyTextrueList.Clear();
    }

    /// <summary>Returns null if the story has no pictures of its own.</summary>
    public TexturesOfStory GetStoryTextrueList(uint storyId) => storyTextrueList.GetValueOrDefault($"storytextruelist_{storyId}.txt");

    /// <summary>Returns the pictures of several stories together.</summary>
    [Offered]
    public TexturesOfStory GetStoryTextrueConvertList(IEnumerable<uint> storyIds) =>
        Index(storyIds.SelectMany(id => GetStoryTextrueList(id) ?? []), texture => texture.Key, texture => texture.Value);
}

/// <summary>A row of the table.</summary>
public class CombinedStoryTextureData
{
    public string assetName;
    public List<CombinedStoryTexture> storyTextures = [];
}

public class CombinedStoryTexture
{
    public string path, name;
}
