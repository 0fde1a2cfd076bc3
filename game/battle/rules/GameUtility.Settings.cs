/// <summary>The parameters that a battle reads when it starts, and the pulsing colours of highlighted objects.</summary>
public static partial class GameUtility
{
    public enum MotionType { Normal, Attack, Spell, Stand }

    public enum ItemLevelType { Normal, Rare, SRare }

    public enum OrderLayer { Normal, Middle, Back, BackUnder, Finish, Ground }

    /// <summary>The factors of an attribute's advantage and disadvantage.</summary>
    public static float AttrTwice { get; set; } = 1;
    public static float AttrAlleviate { get; set; } = 1;
    /// <summary>The combo from which all units gain skill power.</summary>
    public static int SpecialChainHit { get; set; }
    public static float BuildUpLimit { get; set; }
    public static float CriticalUp { get; set; }
    public static Vector3 SkillMotionBack { get; set; }
    [Offered]
    public static float MapRootY { get; set; }
    public static float PointMarkerTime { get; set; }
    public static float StampViewInv { get; set; }
    public static bool isSendMarker { get; set; }
    /// <summary>Whether the units of each side pursue pushed units.</summary>
    public static bool isFollowPlayer { get; set; }
    public static bool isFollowEnemy { get; set; }
    /// <summary>Whether the field is shown from the other side. Each battle sets this again.</summary>
    public static bool mirrorWorld { get; set; }

    private static float updateColorTimer;
    private static Color targetColor = Color.white, selectColor = Color.white;

    public static Color updateTargetColor => targetColor;
    public static Color updateSelectColor => selectColor;

    public static void DefaultSetting()
    {
        const float FieldScale = 1.25f, ShortestStamp = 0.01f;
        var parameters = ExternalData.instance.playerParamInfo;
        AttrTwice = parameters.attrTwice;
        AttrAlleviate = parameters.attrAlleviate;
        SpecialChainHit = parameters.comboChakraLine;
        BuildUpLimit = parameters.BuildUpLimit;
        CriticalUp = parameters.criticalRate;
        SkillMotionBack = new(parameters.skillMotionBack, 0);
        MapRootY = (SystemConfig.virtualScreenHeight - GameManager.instance.container.mapFieldHeight) * 0.5f * FieldScale;
        PointMarkerTime = parameters.pointMarkerTime;
        StampViewInv = 1 / Math.Max(ShortestStamp, parameters.stampTime);
        isSendMarker = parameters.isSendMarker;
        isFollowPlayer = parameters.isFollowPlayer;
        isFollowEnemy = parameters.isFollowEnemy;
    }

    public static void GlobalUpdate()
    {
        updateColorTimer = (updateColorTimer + Time.delta * cLoopTimeInv) % 1;
        targetColor.a = EaseCircle(updateColorTimer) * 0.5f;
        selectColor.a = EaseCircle(updateColorTimer * 2) * 0.5f;
    }
}
