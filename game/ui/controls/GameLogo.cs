/// <summary>The game's name, as those write it who read the player's language.</summary>
public class GameLogo : Component
{
    protected override void OnStart()
    {
        string edition = (LanguageStringParams.LANGUAGE)ExternalData.instance.language switch
        {
            LanguageStringParams.LANGUAGE.ja => "japan",
            LanguageStringParams.LANGUAGE.ko => "korea",
            _ => "others",
        };
        Get<UITexture>().mainTexture = Assets.Load<Texture>($"Textrue/title_game_logo_{edition}");
    }
}
