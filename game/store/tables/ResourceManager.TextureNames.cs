/// <summary>Where a picture lies in the bundles: found by its kind and id, which the kinds' lists of pictures tell.</summary>
public partial class ResourceManager
{
    public enum TextureNamesType
    {
        Icon, Card, StageBannerStory, StageBannerEvent, MapObj, Thumbnail, UnitGashaBg, StoryBg, StoryChara, StoryPicture, HomeBG, HomeHelp,
        CommonTextures, Description, GimmickSymbol, AchievementsTextures, AchievementsCharaIcons, StageBannerGaiden, Count,
    }

    public const string IdListPath = "IDList/", CardPath = "Card/", HomeBGPath = "HomeBG/";

    public const int CommonTetureIdCommonBoot = 999, CommonTetureIdCommonDownload = 1999, CommonTetureIdLanguageBoot = 2999;
    public const int CommonTetureIdLanguageDownload = 3999, CommonTetureIdLanguageMultiStamp = 4999;

    /// <summary>The lists themselves lie in <see cref="IdListPath"/>.</summary>
    public static readonly string[] textureListNames =
    [
        "IconImageList", "CardImageList", "StageBannerStoryList", "StageBannerEventList", "MapObjList", "ThumbnailImageList",
        "GashaCharaBgImageList", "StoryBgList", "StoryCharaList", "StoryPictureList", "HomeBGList", "HomeHelpTextureDataList",
        "CommonTextureList", "DescriptionTextureList", "GimmickSymbolImageList", "AchievementsTextureList", "AchievementsCharaIconList",
        "StageBannerGaidenImageList",
    ];

    public static readonly string[] texturePathNames =
    [
        "Icon", "Card", "StageBannerStory", "StageBannerEvent", "MapObj", "Thumbnail", "GashaBgData", "StoryBg", "StoryChara",
        "StoryPicture", "HomeBG", "CommonTextures", "CommonTextures", "CommonTextures", "GimmickSymbol", "CommonTextures",
        "AchievementsCharaIcon", "StageBannerGaiden",
    ];

    public static readonly string[] spriteNameList =
    [
        "SpriteList", "SpriteAnimationList", "SpriteTextureList", "SpriteEffectList", "SpriteCutInList", "SpriteBgList",
        "SpriteGimmickList",
    ];

    private readonly OrderedDictionary<int, string>[] TextureNames = new OrderedDictionary<int, string>[(int)TextureNamesType.Count];

    /// <summary>Pictures of stages and events that lie together, in the order in which the server lists them.</summary>
    [Offered]
    public List<string> stageBannerStoryPaths = [], stageBannerEventPaths = [];

    public void AddStageBannerEventPath(string path)
    {
        if (!stageBannerEventPaths.Contains(path)) stageBannerEventPaths.Add(path);
    }

    /// <summary>Forgets all lists, so that those of the next load count.</summary>
    public void ResetTextImageList()
    {
        Array.Clear(TextureNames);
        idListTexts.Clear();
    }

    /// <summary>The name of a picture, or an empty text.</summary>
    public string GetTextureAssetName(TextureNamesType type, int id) => TextureNames[(int)type]?.GetValueOrDefault(id) ?? "";

    /// <summary>The first picture of any kind that has the name, or else the first that has it within its own.</summary>
    public string GetTextureAssetName(string textureName)
    {
        var names = TextureNames.Where(names => names != null).SelectMany(names => names.Values).ToList();
        return names.Find(name => Path.GetFileNameWithoutExtension(name) == textureName) ??
            names.Find(name => name.Contains(textureName)) ?? "";
    }

    public List<int> GetTextureIds(TextureNamesType type) => [.. TextureNames[(int)type]?.Keys ?? Enumerable.Empty<int>()];

    /// <summary>Shared pictures are sorted by their ids, and those with words in them lie below their language.</summary>
    public static string TrimTextureAssetName(TextureNamesType type, int id, string fileName)
    {
        var language = ExternalData.instance.languageName;
        var folder = type switch
        {
            TextureNamesType.HomeHelp or TextureNamesType.Description or TextureNamesType.AchievementsTextures => $"{language}/download/",
            not TextureNamesType.CommonTextures => "",
            _ => id switch
            {
                <= CommonTetureIdCommonBoot => "boot/",
                <= CommonTetureIdCommonDownload => "download/",
                <= CommonTetureIdLanguageBoot => $"{language}/boot/",
                <= CommonTetureIdLanguageDownload => $"{language}/download/",
                <= CommonTetureIdLanguageMultiStamp => $"{language}/multistamp/",
                _ => "",
            },
        };
        return folder + fileName;
    }

    private void LoadTextureNames(TextureNamesType type) => Name(type, LoadTextList(type.ToString()), Path.GetFileNameWithoutExtension);

    /// <summary>The same from a text at hand, whose files are named whole.</summary>
    [Offered]
    public void LoadTextureNameLines(TextureNamesType type, string text) => Name(type, GetTextList(text), static file => file);

    /// <summary>Reads lines of an id and a file. Of an id that occurs twice the first file counts; an id that is no number is 0.</summary>
    private void Name(TextureNamesType type, List<string> lines, Func<string, string> nameOf)
    {
        var names = TextureNames[(int)type] = new();
        foreach (var columns in lines.Select(static line => line.Split(',')))
        {
            var id = ParseUtil.Int.SafeParse(columns[0], 0);
            if (id < 0 || columns.Length < 2 || columns[1] == "") continue;
            names.TryAdd(id, $"{texturePathNames[(int)type]}/{TrimTextureAssetName(type, id, nameOf(columns[1]))}.png");
        }
    }
}
