using Net;
using static GameConfig;

/// <summary>A room, with its mission, its host and the number of players.</summary>
public sealed class MultiListItem : LanguageUtil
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
    public void OnClickGimmick() => CommonManager.instance.MapGimmickOpen(host.missionId);
}
