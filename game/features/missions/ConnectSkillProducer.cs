using BattleScript;
using Net;

/// <summary>Tells which members of a team join the attacks of the others now: one after another, below a title. It goes with the page.</summary>
public class ConnectSkillProducer : Component
{
    // ---- its pace, in units of the canvas for each second, and its places, from the left edge and from the title -----------------------

    public float LeftSpeed_Value = 2600, UpSpeed_Value = 240, FastCreateIntervalTime = 0.35f, AfterCreateIntervalTime = 1.4f,
        UpMoveIntervalTime = 1.1f, DestroyTime_Max = 2.4f;
    public float TitleGoalPositionX_Adjustment, ListGoalPositionX_Adjustment, ListCreatePositionX_Adjustment;
    public float CreateNoticeCharaListPositionY_Adjustment, GoalNoticeCharaListPositionY_Adjustment;
    /// <summary>How far from its end a row begins to fade.</summary>
    public float TweenAlphaActive_RangeError = 60;

    public ConnectSkillNoticeMove ConnectSkillNoticeTitle, ConnectSkillNoticeCharaList;

    private List<NoticeCharaSetData> NoticeCharaDatas = [];
    private ConnectSkillNoticeMove title;
    private int CreateCount;
    private uint page;
    private float wait, DestroyTime;

    private static ExternalData ed => ExternalData.instance;

    /// <summary>A member, and what one of its skills gives.</summary>
    public record NoticeCharaSetData(CharaData chara, string cSkillDetailText);

    /// <summary>One for each skill of a member that the others wake, in the order of the team.</summary>
    public static List<NoticeCharaSetData> CheckNoticeCharaDatas(List<CharaData> team)
    {
        var notices = new List<NoticeCharaSetData>();
        var category = (GameConfig.StageCategory)ed.userInfo.selectMissionData.category; // units have others in the league
        foreach (var member in team)
        {
            CharaData[] others = [.. team.Where(other => other != member)];
            foreach (uint skill in ed.GetUnit(member.chara_id, category).connectSkills)
            {
                if (skill != 0 && ed.ConnectSkillMatch(skill, others).Length > 0)
                    notices.Add(new(member, new ConnectBuff(null, ed.GetConnectSkillData(skill)).getLabel));
            }
        }
        return notices;
    }

    /// <summary>Begins, or goes at once when there is nothing to tell.</summary>
    public void GetParameta(List<CharaData> team)
    {
        NoticeCharaDatas = CheckNoticeCharaDatas(team);
        if (NoticeCharaDatas.Count == 0)
        {
            ObjDestroy();
            return;
        }
        page = ed.transitParamTo;
        title = ConnectSkillNoticeTitle.Copy(transform);
        title.transform.localPosition = new(ListCreatePositionX_Adjustment, 0);
        Play(SE_Type.SE_CONNECTSKILL_NOTICE_AUDIO);
    }

    public void ObjDestroy() => Destroy(sceneObject);

    protected override void OnFrame()
    {
        if (title == null) return;
        if (ed.transitParamTo != page)
        {
            ObjDestroy();
            return;
        }
        title.LeftMove(TitleGoalPositionX_Adjustment, LeftSpeed_Value);
        if (CreateCount < NoticeCharaDatas.Count) CreateConnectSkillCharaList();
        else if ((DestroyTime += Time.delta) >= DestroyTime_Max && title.FadeOut()) ObjDestroy();
    }

    private void CreateConnectSkillCharaList()
    {
        wait += Time.delta;
        if (wait < (CreateCount == 0 ? FastCreateIntervalTime : AfterCreateIntervalTime)) return;
        wait = 0;
        var row = ConnectSkillNoticeCharaList.Copy(transform);
        row.transform.localPosition = new(ListCreatePositionX_Adjustment, CreateNoticeCharaListPositionY_Adjustment);
        row.CharaListDataSet(NoticeCharaDatas[CreateCount++], this);
    }
}
