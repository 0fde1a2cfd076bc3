using TexturesOfStory = System.Collections.Generic.OrderedDictionary<string, string>;

/// <summary>The pictures of each story: the names that they have in their bundles, by path.</summary>
public partial class ResourceManager
{
    public OrderedDictionary<string, TexturesOfStory> storyTextrueList = new();

    public static OrderedDictionary<string, TexturesOfStory> LoadStoryTextureList(DataAsset asset) => Index(
        ImportBytesData<List<CombinedStoryTextureData>>(asset), story => Path.GetFileName(story.assetName).ToLowerInvariant(),
        story => Index(story.storyTextures, texture => texture.path, texture => texture.name));

    /// <summary>One story's list from a plain text: a path and a name in each line.</summary>
    [Offered]
    public void LoadStoryTextures(string assetName, string text)
    {
        string key = Path.GetFileName(assetName);
        if (!storyTextrueList.TryGetValue(key, out var textures)) storyTextrueList[key] = textures = new();
        foreach (var columns in GetTextList(text).Select(static line => line.TrimEnd().Split(',')))
            if (columns.Length > 1) textures.TryAdd(columns[0], columns[1]);
    }

    /// <summary>Whoever still holds a story's list finds it empty, too.</summary>
    public void ClearStoryTextureList()
    {
        foreach (var textures in storyTextrueList.Values) textures.Clear();
        storyTextrueList.Clear();
    }

    /// <summary>Null for a story without pictures of its own.</summary>
    public TexturesOfStory GetStoryTextrueList(uint storyId) => storyTextrueList.GetValueOrDefault($"storytextruelist_{storyId}.txt");

    /// <summary>The pictures of several stories together.</summary>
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
