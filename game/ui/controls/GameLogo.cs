using static LanguageStringParams;

/// <summary>The game's logo in the player's language.</summary>
public class GameLogo : Component
{
    /// <summary>The edition of the logo for each language.</summary>
    public static readonly Dictionary<LANGUAGE, string> Editions = new() { [LANGUAGE.en] = "others", [LANGUAGE.ja] = "japan", [LANGUAGE.ko] = "korea" };

    protected override void OnStart() => Get<UITexture>().mainTexture = Assets.Load<Texture>(GetTitleTexturePath());

    public static string GetTitleTexturePath() =>
        $"Textrue/title_game_logo_{Editions.GetValueOrDefault((LANGUAGE)ExternalData.instance.language, Editions[LANGUAGE.en])}";
}
