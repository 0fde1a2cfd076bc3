using Net;

/// <summary>Shows the card that other players see, with each of the league's titles.</summary>
public partial class DebugAPIPageManager
{
    public LeagueFriendDetail friendDetail;

    private readonly FriendData sample = new() { rtpvp2_title_id = 1, chara_id = Helper, chara_level = 1, luck = 1 };

    public void OnClickUserDetailPrevTitle() => ChangeTitle(-1);
    public void OnClickUserDetailNextTitle() => ChangeTitle(1);
    public void OnClickUserDetailPrevLeague() => ChangeLeague(-1);
    public void OnClickUserDetailNextLeague() => ChangeLeague(1);

    private void ShowSample()
    {
        if (ed.selectedLeagueLastTitleId == 0) ed.SetLeagueData();
        (sample.player_id, sample.player_name, sample.player_rank) = (ed.getPlayerId, ed.getPlayerName, ed.getPlayerRank);
        sample.public_id = ed.userInfo.playerData.public_id;
        friendDetail.SetFriendDetail(sample, LeagueFriendDetail.Caller.DebugAPI);
    }

    /// <summary>The first title follows after the last.</summary>
    private void ChangeTitle(int step)
    {
        Play(SE_Type.SE_SELECT);
        int count = Math.Max(1, (int)ed.selectedLeagueLastTitleId);
        sample.rtpvp2_title_id = (uint)((sample.rtpvp2_title_id - 1 + step + count) % count + 1);
        ShowSample();
    }

    /// <summary>Selects the same place in the next or previous league, or its last title.</summary>
    private void ChangeLeague(int step)
    {
        uint title = (uint)sample.rtpvp2_title_id, league = ed.GetLeagueId(title), last = ed.GetLeagueId(ed.selectedLeagueLastTitleId);
        uint next = (uint)((league - 1 + step + last) % last + 1);
        uint wanted = Math.Min(ed.GetFirstTitleId(next) + title - ed.GetFirstTitleId(league), ed.GetLastTitleId(next));
        ChangeTitle((int)wanted - (int)title);
    }
}
