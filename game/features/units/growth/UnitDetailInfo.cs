using Net;
using static GameConfig;

/// <summary>A unit's values, as they are or as they will be after a training, an evolution or a limit break.</summary>
public sealed class UnitDetailInfo : LanguageUtil
{
    public enum UnitDetailType { None, Normal, Mix, EvoAfter, GlimmaxEvoAfter, ExLimitAfter }

    /// <summary>The colour of a value at its maximum.</summary>
    public static readonly Color LevelMaxColor = new(1, 239 / 255f, 55 / 255f);

    private static readonly Color GradientTopColor = new(1, 93 / 255f, 0), GradientBottomColor = new(253 / 255f, 224 / 255f, 128 / 255f);

    public UISprite baseUnitDetailBg;
    public UnitChakuraGauge unitChakuraGauge;
    public UnitDetailLevelObject unitLevelObject;
    public UnitDetailParam missionUnitDetailParam, leagueUnitDetailParam;
    public UILabel LuckLabel, costLabel, RangeLabel;
    public CharaTypeIcons companies;
    public SceneObject costObject;
    public AbilityIconManager abilityIconMgr;
    public UnitDetailMissionStatus missionStatusWindow;
    public UnitDetailLeagueStatus leagueStatusWindow;

    private CharaData beforeChara, afterChara;
    private UnitDetailType detailType;
    /// <summary>Switches between the values for missions and for the league together with this one.</summary>
    private UnitDetailInfo linkageUnitDetailObject;

    private static bool isLeague => ed.paramMode == BattleMode.League;

    /// <param name="tapped">Called when the player taps the unit's portrait. Null to open its details.</param>
    public void Initialize(CharaData chara, UnitDetailType type, Action tapped = null, UnitDetailInfo linked = null)
    {
        (detailType, linkageUnitDetailObject) = (type, linked);
        (beforeChara, afterChara) = (chara, type == UnitDetailType.Mix ? ed.GetCharaDataAfterMix() : chara);
        unitChakuraGauge.Initialize(chara, tapped);
        SetCharactorStatus();
    }

    private void SetCharactorStatus()
    {
        var unit = ed.GetUnit(beforeChara.chara_id, ed.paramMode);
        unitChakuraGauge.SetData();
        unitLevelObject.Initialize(beforeChara, afterChara, unit);
        baseUnitDetailBg.color = detailType switch
        {
            UnitDetailType.EvoAfter => new(1, 177 / 255f, 135 / 255f),
            UnitDetailType.GlimmaxEvoAfter => new(1, 119 / 255f, 170 / 255f),
            UnitDetailType.ExLimitAfter => new(185 / 255f, 98 / 255f, 150 / 255f),
            _ => isLeague ? LEAGUE_UNIT_DETAIL_BG_COLOR : Color.white,
        };
        missionUnitDetailParam.sceneObject.SetActive(!isLeague);
        leagueUnitDetailParam.sceneObject.SetActive(isLeague);
        costObject.SetActive(!isLeague);
        foreach (var values in (UnitDetailParam[])[missionUnitDetailParam, leagueUnitDetailParam])
        {
            values.SetParamData(unit, afterChara.chara_level, afterChara);
            if (detailType == UnitDetailType.Mix) values.SettingLabelParam(beforeChara, afterChara, unit);
        }
        ed.SetUnitCost(costLabel, unit, afterChara);
        Blink(costLabel, unit.GetCostWithAbility(afterChara.ability_count) != unit.GetCostWithAbility(beforeChara.ability_count));
        RangeLabel.text = unit.GetRangeTypeName();
        companies.CreateCharaTypeIcon(unit);
        uint luck = Math.Max(afterChara.luck, 1);
        LuckLabel.text = $"{luck:#,0}";
        SetMixStatus(LuckLabel, luck > Math.Max(beforeChara.luck, 1), luck >= rareLuckValues.GetValueOrDefault(unit.rare, uint.MaxValue));
        abilityIconMgr.SetMember(unit, beforeChara.ability_count, afterChara.ability_count);
    }

    /// <summary>Marks values in red that are lower than before.</summary>
    public void MarkLosses(CharaData before)
    {
        foreach (var (values, mode) in new[] { (missionUnitDetailParam, BattleMode.Normal), (leagueUnitDetailParam, BattleMode.League) })
            values.MarkLosses(before, ed.GetUnit(before.chara_id, mode), afterChara, ed.GetUnit(afterChara.chara_id, mode));
    }

    /// <summary>Makes a rising value blink, with a gradient unless it has reached its maximum.</summary>
    public static void SetMixStatus(UILabel label, bool isRising, bool isMost)
    {
        label.usesGradient = isRising && !isMost;
        (label.gradientTop, label.gradientBottom) = (GradientTopColor, GradientBottomColor);
        label.color = isMost ? LevelMaxColor : Color.white;
        Blink(label, isRising);
    }

    /// <param name="isLast">Whether the level can't rise any higher.</param>
    public static void ColorLevel(CharaData chara, UILabel level, UILabel slash, UILabel most, bool isLast)
    {
        ColorChangeCharacStatus_ExLimit(chara, level, false);
        ColorChangeCharacStatus_ExLimit(chara, slash, true);
        ColorChangeCharacStatus_ExLimit(chara, most, false);
        if (isLast && chara.exlimit_count == 0) level.color = LevelMaxColor;
    }

    /// <summary>Broken limits are shown by the colour.</summary>
    public static void ColorChangeCharacStatus_ExLimit(CharaData chara, UILabel label, bool isSlash)
    {
        if (chara != null && label != null) label.color = chara.exlimit_count == 0 ? Color.white : isSlash ? ExLimitSlashColor : ExLimitNowColor;
    }

    /// <summary>Used for values that are about to change, or have just changed.</summary>
    public static void Blink(UILabel label, bool isChanging)
    {
        if (!isChanging && label.Get<TweenAlpha>() == null) return;
        var tween = TweenAlpha.Begin<TweenAlpha>(label.sceneObject, 0.35f);
        (tween.from, tween.to, tween.style, tween.enabled) = (0.5f, 1, TweenStyle.PingPong, isChanging);
        if (!isChanging) tween.value = 1;
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickChangeStatusDisplay()
    {
        ed.paramMode = isLeague ? BattleMode.Normal : BattleMode.League;
        SetCharactorStatus();
        if (linkageUnitDetailObject != null) linkageUnitDetailObject.SetCharactorStatus();
    }

    /// <summary>Shows how the values are made up, before and after the change.</summary>
    public void OnClickStatusButton()
    {
        if (ed.isTutorialOpen || !CommonManager.isInstance || beforeChara.chara_id == 0) return;
        Play(SE_Type.SE_SELECT);
        if (isLeague) CommonManager.instance.OpenNested1Window(leagueStatusWindow, 700, 520, "").Initialize(beforeChara, afterChara);
        else CommonManager.instance.OpenNested1Window(missionStatusWindow, 700, 520, "").Initialize(beforeChara, afterChara);
    }
}
