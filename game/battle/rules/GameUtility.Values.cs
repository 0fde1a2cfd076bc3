/// <summary>The constants of a battle. Lengths are in map units, times in seconds, angles in degrees.</summary>
public static partial class GameUtility
{
    // ---- rules ---------------------------------------------------------------------------------------------------------

    public const float cCriticalBase = 0.03125f;
    public const float cSubAttributeMulti = 0.3f;
    public const int cBuddyMember = 3;
    public const int cFieldLevel = 5;
    public const float cFieldLevelScale = 0.2f;
    public const int cFieldLevelDonwPercent = 10;
    public const float cFieldBlendSkill = 0.3f;
    public const int cPvPWarningTurn = 3;
    public const int cMultiWarningTouchTime = 10;

    // ---- times ---------------------------------------------------------------------------------------------------------

    public const float cAtkMoveEndT = 0.45f;
    public const float cFinishTimeScale = 0.2f;
    public const float cHoldStartTime = 0.3f;
    public const float cActionSelectTime = 0.5f;
    public const float cChainEmitWait = 0.4f;
    public const float cChainWait = 0.045f;
    public const float cTurnAddTimeInv = 2;
    public const float cAttackAddSpeed = 0.5f;
    public const float cAttackEndEffectWait = 0.3f;
    public const float cLoopTimeInv = 2.5f;

    // ---- movement and camera -------------------------------------------------------------------------------------------

    public const float cAtkTeleportNear = 200;
    public const float cAtkTeleportNearPow = 40000;
    public const float cCameraFarScale = 1.25f;
    public const float cCameraNearScale = 0.5f;
    public const float cAtkCameraFollowW = 130;
    public static readonly Vector3 BackPosition = new(20000, 0, 0);

    // ---- touch ---------------------------------------------------------------------------------------------------------

    public const float cTouchThreShold = 30;
    public const float cTouchThreSholdPow = 900;
    public const float cTouchRadius = 60;
    public const float cTouchSqrtRadius = 3600;
    public const float cTouchUpY = 55;
    public static readonly Vector2 cTouchUpOffset = new(0, -55);
    public const float cTouchYMultiScale = 0.59090906f;

    // ---- map and drawing order -----------------------------------------------------------------------------------------

    public const int cMapGimmickBackOffsetQueue = -1;
    public const int cGimmickOffsetQueue = 1;
    public const int cShadowOffsetQueue = 2;
    public const int cBackUnitOffsetQueue = 350;
    public const float cFieldYDepth = 100;
    public static readonly Vector2 cMapGridOffset = new(37.5f, 52.5f);
    public static readonly Vector2 cMapDeployOffset = new(0, 0);
    public static readonly Vector2 cCenterOffset = new(0, -80);
    public const float cItemMapConvertX = 1.171875f;
    public const float cItemMapConvertY = 1.640625f;

    // ---- positions of markers ------------------------------------------------------------------------------------------

    public const float cMarkerFloorHeight = 35;
    public const float cMarkerUnitHeight = 80;
    public const float cMarkerItemHeight = 55;
    public static readonly Vector3 cHpBarViewOffset = new(0, -10, 0);
    public static readonly Vector3 cTurnLabelViewOffset = new(40, -10, 0);
    public static readonly Vector2 cTopPositionOffset = new(0, 100);
    public static readonly Vector3 cMenuShiftSpace = new(142, 0, 0);
    public static readonly Vector3 cStampSpriteOffset = new(0, 54, 0);

    // ---- displayed ranges ----------------------------------------------------------------------------------------------

    public const int cCollisionMarginSpace = 30;
    public const float cPolyLineWidth = 16;
    public const int cCircleRangeOffset = -20;
    public const int cBlockRangeOffset = -70;
    public const int cCrossRangeOffset = -30;
    public const int cCrossWidthOffset = -40;

    // ---- numbers and texts over units ----------------------------------------------------------------------------------

    public const int cLabelDamageFrame = 60;
    public const int cLabelUniqueDamageFrame = 90;
    public const int cLabelCriticalDamageFrame = 60;
    public const int cLabelHealFrame = 60;
    public const int cLabelMissFrame = 60;
    public const int cLabelRiseFrame = 60;
    public const int cLabelComboFrame = 360;
    public const int cLabelHitsFrame = 60;
    public const float cLabelDamageRandomLength = 30;
    public const float cLabelDamageUp = 50;
    public const float cLabelDamageOffsetRange = 100;
    public const float cLabelCriticalDamageUp = 50;
    public const float cLabelHealUp = 50;
    public const float cLabelMissUp = 100;
    public const float cLabelComboPositionX = -250;
    public const float cLabelComboPositionY = 520;
    public const float cLabelHitsPositionX = 250;
    public const float cLabelHitsPositionY = 470;
    public const float cSpriteHitsPositionX = 254;
    public const float cSpriteHitsPositionY = 445;
    public const float cLabelStatusScale = 0.6f;
    public const int cFollowFontSize = 28;
    public const float cTwiceDamageScale = 1.0f;
    public const float cNormalDamageScale = 0.9f;
    public const float cReliefDamageScale = 0.8f;
    public const float cCriticalStartScale = 3;
    public const float cCriticalInScale = 0.8f;
    public const float cCriticalTwiceScale = 0.9f;
    public const float cCriticalReliefScale = 0.7f;
    public const float cCriticalYOffset = 70;
    public static readonly Vector3 cTwiceHitScale = new(1.3f, 1.3f, 1.3f);
    public static readonly Vector3 cReliefHitScale = new(0.8f, 0.8f, 0.8f);
    public const float cComboChakraPlateScale = 1.05f;
    public const float cUnderFrameScale = 0.64f;

    // ---- numbers of motions and effects --------------------------------------------------------------------------------

    public const long cMotionTypeOffset = 1000000000;
    public const long cBoneTypeOffset = 100000;
    public const long cMotionOffset = 1;
    public const int cGimmickFolderOffset = 1000;
    public const int cGimmickIdOffset = 1;

    /// <summary>Returns 0 without any values.</summary>
    public static uint Max(params uint[] values) => values.DefaultIfEmpty().Max();
}
