using Net;

/// <summary>The player's own row in the ranking of a past season, or a message if the player didn't take part.</summary>
public sealed class LeagueMyPastItemCreate : LanguageUtil
{
    public LeagueRankingItem item;
    public SceneObject noDataMessage;

    /// <summary>Returns whether the player took part.</summary>
    public bool Initialize(RtPvP2RankingData result, bool isShowRankPoint)
    {
        bool hasPlayed = !string.IsNullOrEmpty(result?.rtpvp2_info);
        item.sceneObject.SetActive(hasPlayed);
        noDataMessage.SetActive(!hasPlayed);
        if (hasPlayed) item.SetRankingItem(new ExternalData.LeagueRankingInfo(ed.getPlayerId, result), isShowRankPoint);
        return hasPlayed;
    }
}
