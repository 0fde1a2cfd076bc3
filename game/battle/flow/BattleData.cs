using static BattleTutorialManager;

namespace InAppGame;

/// <summary>One event of the first battle's lesson, as it is written down.</summary>
public class BattleData
{
    public CheckPoint check;
    public ControlMask mask;
    public int target;
    /// <summary>The line on the field.</summary>
    public string help = "";
    public string naviLangID = "";
    public float naviPointY;
    public FocusType focus;
    public CursorType cursor;
    /// <summary>What is said when the player attacks otherwise than he should counts only then.</summary>
    public bool isControlNavi;
    public string controlNaviLangID = "";
    /// <summary>Who speaks; below 0 it is the usual guide, who stands on the right.</summary>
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
