using BattleScript;
using Net;

/// <summary>Shows the active bonds of a team one after another, below a title. Disappears when the page changes.</summary>
public class ConnectSkillProducer : Component
{
    // ---- speeds in canvas units per second, and positions relative to the left edge and the title --------------------------------------

    public float LeftSpeed_Value = 2600, UpSpeed_Value = 240, FastCreateIntervalTime = 0.35f, AfterCreateIntervalTime = 1.4f,
        UpMoveIntervalTime = 1.1f, DestroyTime_Max = 2.4f;
    public float TitleGoalPositionX_Adjustment, ListGoalPositionX_Adjustment, ListCreatePositionX_Adjustment;
    public float CreateNoticeCharaListPositionY_Adjustment, GoalNoticeCharaListPositionY_Adjustment;
    /// <summary>The distance from its target at which a row begins to fade.</summary>
    public float TweenAlphaActive_RangeError = 60;

    public ConnectSkillNoticeMove ConnectSkillNoticeTitle, ConnectSkillNoticeCharaList;

    private List<NoticeCharaSetData> NoticeCharaDatas = [];
    private ConnectSkillNoticeMove title;
    private int CreateCount;
    private uint TransitParamTo;
    private float CreateTime, DestroyTime;

    private static ExternalData ed => ExternalData.instance;

    /// <summary>A member and the effect of one of its bonds.</summary>
    public record NoticeCharaSetData(CharaData chara, string cSkillDetailText);

    /// <summary>Returns an entry for each bond that the other members activate, in the order of the team.</summary>
    public static List<NoticeCharaSetData> CheckNoticeCharaDatas(List<CharaData> team)
    {
        var notices = new List<NoticeCharaSetData>();
        var category = (GameConfig.StageCategory)ed.userInfo.selectMissionData.category; // units have other bonds in the league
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

    /// <summary>Starts the notice, or removes it if there is nothing to show.</summary>
    public void GetParameta(List<CharaData> team)
    {
        NoticeCharaDatas = CheckNoticeCharaDatas(team);
        if (NoticeCharaDatas.Count == 0)
        {
            ObjDestroy();
            return;
        }
        TransitParamTo = ed.transitParamTo;
        title = ConnectSkillNoticeTitle.Copy(transform);
        title.transform.localPosition = new(ListCreatePositionX_Adjustment, 0);
        Play(SE_Type.SE_CONNECTSKILL_NOTICE_AUDIO);
    }

    public void ObjDestroy() => Destroy(sceneObject);

    protected override void OnFrame()
    {
        if (title == null) return;
        if (ed.transitParamTo != TransitParamTo)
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
        CreateTime += Time.delta;
        if (CreateTime < (CreateCount == 0 ? FastCreateIntervalTime : AfterCreateIntervalTime)) return;
        CreateTime = 0;
        var row = ConnectSkillNoticeCharaList.Copy(transform);
        row.transform.localPosition = new(ListCreatePositionX_Adjustment, CreateNoticeCharaListPositionY_Adjustment);
        row.CharaListDataSet(NoticeCharaDatas[CreateCount++], this);
    }
}
