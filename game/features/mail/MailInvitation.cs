/// <summary>The mission and the room of an invitation.</summary>
public class MailInvitation : LanguageUtil
{
    private const string Nothing = "-";

    public UILabel stageName, missionName, difficulty, roomId, roomPass;

    /// <summary>Either of them can be null, since missions aren't always available.</summary>
    public void SetMission(StageData stage, MissionInfo mission)
    {
        stageName.text = stage == null ? Nothing : ed.GetLanguageData(stage.langStageNameId);
        missionName.text = mission == null ? Nothing : ed.GetLanguageData(mission.langMissionTitleId);
        difficulty.text = stage == null || mission == null ? Nothing
            : string.Join('/', new[] { LevelOf(StageKind.Of(stage.category)), mission.difficultyName }.Where(static part => part != ""));
    }

    /// <summary>Public rooms have internal names, which aren't shown.</summary>
    public void SetRoomData(string room, string password)
    {
        roomId.text = string.IsNullOrEmpty(room) || room.StartsWith('_') ? Nothing : room;
        roomPass.text = string.IsNullOrEmpty(password) ? Nothing : password;
    }

    private static string LevelOf(StageKind kind) => kind.isStory ? ed.GetLanguageData(kind.isHard ? "common_name_376" : "common_name_375") : "";
}
