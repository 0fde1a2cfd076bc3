using Net;

/// <summary>The name and results of a player from a ranking, shown above the team.</summary>
public sealed class ArenaOpponentDeck : LanguageUtil
{
    public UILabel userNameLabel, rankValueLabel, arenaPointValueLabel, recorWinValueLabel, recorLoseValueLabel;

    public void Show(PvPRankingData player)
    {
        (userNameLabel.text, rankValueLabel.text) = (player.player_name, ed.GetPlaceText((long)player.ranking));
        (arenaPointValueLabel.text, recorWinValueLabel.text, recorLoseValueLabel.text) = ($"{player.pvp_point:N0}", $"{player.win_count:#,0}",
            $"{player.lose_count:#,0}");
    }
}
