using static BattleTutorialManager;

namespace InAppGame;

/// <summary>One event of the first battle's lesson, as stored in its data file.</summary>
public class BattleData
{
    public CheckPoint check;
    public ControlMask mask;
    public int target;
    /// <summary>The text key of the help line on the field; empty for none.</summary>
    public string help = "";
    public string naviLangID = "";
    public float naviPointY;
    public FocusType focus;
    public CursorType cursor;
    /// <summary>If true, the guide says controlNaviLangID after a wrong attack.</summary>
    public bool isControlNavi;
    public string controlNaviLangID = "";
    /// <summary>The index of the speaker in the list of guides. If negative, the usual guide speaks, on the right.</summary>
    public int NaviIndex = -1;
    public bool isNaviRight = true;

    [Offered]
    public BattleData Clone() => (BattleData)MemberwiseClone();

    public BattleTutorialEvent ConvertEvent(List<BattleTutorialEvent.Navi> guides)
    {
        var guide = guides.ElementAtOrDefault(NaviIndex);
        return new(check, naviLangID, naviPointY, focus, cursor, mask, target, help == "" ? null : help, isControlNavi ? controlNaviLangID : null)
        {
            navi = guide ?? BattleTutorialEvent.Navi.TutorialTeacher, isNaviRight = guide == null || isNaviRight,
        };
    }
}
