using Net;
using static CommonManager;
using static ExternalData;
using static GameConfig;

/// <summary>The rooms that a player can enter, each shown as its host.</summary>
public sealed class InfiniteScrollMultiRoomList : InfiniteScrollCommonListBase<FriendData, InfiniteScrollMultiRoomListItem>
{
    public void Initialize(IEnumerable<FriendData> hosts) => SetRecords([.. hosts], true);

    protected override void ShowRecord(InfiniteScrollMultiRoomListItem row, FriendData host) => row.SetData(host);
}

/// <summary>A room, with its mission, its host and the number of players.</summary>
public sealed class InfiniteScrollMultiRoomListItem : InfiniteScrollItemBase
{
    public UnitIconBase unitIcon;
    public LeagueRankingFrame rankingFrame;
    public UILabel stageTypeLabel, stageLabel, stageName, hostName, hostComment;
    public UISprite stageType;
    /// <summary>Events are shown by their banners.</summary>
    public StageBannerLoader eventBanner;
    public SceneObject passwordMark, fieldButton;
    public List<UISprite> members = [];

    private FriendData host;

    private static CommonManager cm => CommonManager.instance;
    private static MultiplayManager rooms => MultiplayManager.instance;

    public void SetData(FriendData host)
    {
        this.host = host;
        unitIcon.EditUnitData(host.GetCharaData(), friendData: host);
        rankingFrame.SetFrame(host.rtpvp2_frame_id);
        var (stage, mission) = (ed.GetStageData((StageCategory)host.stageType, host.stageId), ed.GetMissionInfo(host.missionId));
        bool isKnown = stage != null && mission != null;
        stageName.text = isKnown ? ed.GetLanguageData(mission.langMissionTitleId) : "-";
        var kind = StageKind.Of((StageCategory)host.stageType);
        bool hasPicture = isKnown && kind.isEvent;
        eventBanner.sceneObject.SetActive(hasPicture);
        if (hasPicture) eventBanner.LoadStageTexture(kind.category, stage.id, stage.imageId);
        stageType.sceneObject.SetActive(isKnown && !hasPicture);
        (stageType.color, stageTypeLabel.text) = (kind.frame, ed.GetLanguageData(kind.name));
        stageLabel.text = !isKnown || hasPicture ? "" : MissionSubject.NumberOf(kind, stage.publicID, mission.publicID);
        (hostName.text, hostComment.text) = (host.player_name, host.comment);
        fieldButton.SetActive(ed.mapGimmickListData.GetValueOrDefault(host.missionId) is { Count: > 0 });
        passwordMark.SetActive(!string.IsNullOrEmpty(host.password));
        for (int i = 0; i < members.Count; i++)
        {
            members[i].sceneObject.SetActive(i < host.maxPlayers);
            members[i].color = i < host.playerCount ? Color.white : Color.grey;
        }
    }

    /// <summary>Lists the field effects on the mission's maps.</summary>
    public void OnClickGimmick() => cm.MapGimmickOpen(host.missionId);

    public void OnClickMultiRoom()
    {
        (ed.selectPlayerId, ed.selectFriendData) = (host.player_id, host);
        Play(SE_Type.SE_SELECT);
        var mode = ed.GetMissionPlayMode();
        if (mode == MissionPlayMode.MultiHost)
            SceneManager.instance.Go(TransitMode.Location_Top_mission_Host_standby);
        if (mode != MissionPlayMode.MultiGuest) return;
        var room = rooms.RoomInfoList?.Values.FirstOrDefault(room => MultiplayManager.GetRoomInfoData(room).player_id == host.player_id);
        if (room == null || rooms.CurrentPlayerState != MultiplayPlayer.ActionStateCode.InLobby) cm.OpenConfirmDialog(ConfirmDialogType.MultiRoomNotExist, static close =>
        {
            close();
            SceneManager.instance.GetPageManager<FriendPageManager>().OpenReloadRoom();
        });
        else if (string.IsNullOrEmpty(host.password)) Join(room, "");
        else cm.pageManager.OpenRoomPasswordSetting(password =>
        {
            if (CommonPageManager.PasswordFault(new(true, "", true, password, "")) is { } fault)
            {
                cm.OpenConfirmDialog(fault, static close => close());
                return;
            }
            ed.userInfo.inputRoomPassword = password;
            Join(room, password);
        });
    }

    /// <summary>The page handles the result.</summary>
    private static void Join(RoomListing room, string password)
    {
        if (rooms.JoinRoom(room, password)) cm.ConnectOpen();
    }
}
