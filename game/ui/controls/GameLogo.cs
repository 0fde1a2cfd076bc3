/// <summary>The game's name, as those write it who read the player's language.</summary>
public class GameLogo : Component
{
    protected override void OnStart() => Get<UITexture>().mainTexture = Assets.Load<Texture>(GetTitleTexturePath());

    public static string GetTitleTexturePath()
    {
        string edition = (LanguageStringParams.LANGUAGE)ExternalData.instance.language switch
        {
            LanguageStringParams.LANGUAGE.ja => "japan",
            LanguageStringParams.LANGUAGE.ko => "korea",
            _ => "others",
        };
        return $"Textrue/title_game_logo_{edition}";
    }
}
