/// <summary>The paths of pictures in the bundles. They are found by kind and id, using the list of pictures for each kind.</summary>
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

    /// <summary>The lists themselves are in <see cref="IdListPath"/>.</summary>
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

    /// <summary>The sheets with the pictures of stages and events, in the order in which the server lists them.</summary>
    [Offered]
    public List<string> stageBannerStoryPaths = [], stageBannerEventPaths = [];

    public void AddStageBannerEventPath(string path)
    {
        if (!stageBannerEventPaths.Contains(path)) stageBannerEventPaths.Add(path);
    }

    /// <summary>Removes all lists, so that new ones can be loaded.</summary>
    public void ResetTextImageList()
    {
        Array.Clear(TextureNames);
        idListTexts.Clear();
    }

    /// <summary>Returns the name of a picture, or an empty text.</summary>
    public string GetTextureAssetName(TextureNamesType type, int id) => TextureNames[(int)type]?.GetValueOrDefault(id) ?? "";

    /// <summary>Returns the first picture of any kind with this name. If there is none, returns the first one whose name contains it.</summary>
    public string GetTextureAssetName(string textureName)
    {
        var names = TextureNames.Where(names => names != null).SelectMany(names => names.Values).ToList();
        return names.Find(name => Path.GetFileNameWithoutExtension(name) == textureName) ??
            names.Find(name => name.Contains(textureName)) ?? "";
    }

    public List<int> GetTextureIds(TextureNamesType type) => [.. TextureNames[(int)type]?.Keys ?? Enumerable.Empty<int>()];

    /// <summary>
    /// Adds the folder to a file name. Common pictures are in different folders depending on their ids. Those with words are in the folder of their language.
    /// </summary>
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

    /// <summary>Reads the list from a given text, which contains complete file names.</summary>
    [Offered]
    public void LoadTextureNameLines(TextureNamesType type, string text) => Name(type, GetTextList(text), static file => file);

    /// <summary>Reads lines that contain an id and a file. If an id occurs twice, the first file is used. An id that isn't a number counts as 0.</summary>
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
