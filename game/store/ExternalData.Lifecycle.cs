using Net;

/// <summary>What is forgotten when the game starts anew, the player changes, or new tables come.</summary>
public partial class ExternalData
{
    /// <summary>The boot begins again. The tables stay until it replaces them.</summary>
    public void DestroyExternalDataInfo()
    {
        RestartExternalDataInfo();
        ClearCampaignExternalData();
        spriteListCacheClear();
        mainteFunctionStatusCodeList = [];
    }

    /// <summary>A player has signed in.</summary>
    public void RestartExternalDataInfo()
    {
        ClearExternalData();
        ClearPlayerExternalData();
        ClearMissionExternalData();
    }

    /// <summary>The news open by themselves once more.</summary>
    public void ClearExternalData() => hasOpenedWebview = false;

    public void ClearPlayerExternalData()
    {
        selectPlayerId = 0;
        mailText = "";
        tutorialIndex = 0;
        selectFriendData = new FriendData();
        getPresentBoxData = null;
        currentTutorialList = [];
    }

    /// <summary>Makes room for the tables of a download. Its units come from several of them, so they are collected anew.</summary>
    public void ClearListInDownload()
    {
        units = new();
        missionInfoList = new();
        ClearLeagueExternalDataChangeSeason();
        rm.storyTextrueList = new();
        rm.pvpNabiCharas = [];
    }

    public void MemoryCacheClear()
    {
        units = new();
        skills = new();
        skillIds = [];
    }
}
