using static GameConfig;

/// <summary>The result of the battle as a single word on a brush stroke.</summary>
public sealed class LeagueResultIssue : Component
{
    private static readonly Dictionary<LeagueResultType, (string texture, string line)> issueTextureName = new()
    {
        [LeagueResultType.Win] = ("pvp_result_victory_txt", "08_winfude"),
        [LeagueResultType.Lose] = ("pvp_result_defeat_txt", "08_losefude"),
        [LeagueResultType.Draw] = ("pvp_result_draw_txt", "08_drawfude"),
    };

    public TextureString issueTexture;
    public UISprite issueLine;

    public void Initialize()
    {
        var (texture, line) = issueTextureName[ExternalData.instance.leagueResultData.result];
        issueTexture.SetTexture(texture);
        issueLine.spriteName = line;
    }
}
