using BattleScript;
using Gimmick;
using static GameManager;
using static GameUtility;

/// <summary>
/// Shows over the units how field effects and auras affect them, at their current place or at the chosen one.
/// The signs are hidden while the finger moves, so that the field is visible.
/// </summary>
public partial class BattleTouchManager
{
    private const float LabelHeight = 160, ChipWidth = 76, RestUntilSeen = 0.2f, FadeTime = 0.1f, Stray = 6, OverHats = 30;
    private const int FontSize = 22;

    private static readonly Color Red = Color.Rgb(255, 0, 0);

    private readonly UseObjectList<BattleChip> fieldLabels = new();
    /// <summary>The signs of one unit, collected before they are placed.</summary>
    private readonly List<FieldLabelData> fieldDatas = [];
    /// <summary>Units that an aura connects with the selected unit, in this frame and in the last one.</summary>
    private readonly List<CharacterUnit> fieldUnits = [], fieldSkillList = [];

    /// <summary>Where the finger rests, and for how long.</summary>
    private Vector2 restPoint;
    private float restTime;

    private readonly record struct FieldLabelData(string text, string sign, int fontSize = FontSize, int rows = 1)
    {
        public Color color { get; init; } = Color.white;
        public Color outline { get; init; } = Color.black;
    }

    private float chipAlpha => selectUnit == null ? 1 : Math.Clamp((restTime - RestUntilSeen) / FadeTime, 0, 1);

    private void CountRest()
    {
        var point = getTouchPos;
        if ((point - restPoint).lengthSquared > Stray * Stray) (restPoint, restTime) = (point, 0);
        else restTime += Time.delta;
    }

    private void SelectUnitFieldArrow()
    {
        if (selectUnit == null)
        {
            foreach (var unit in allDeck) MountFieldLabel(unit, unit.mapPosition, unit.mapPosition);
            return;
        }
        if (!isTouchArea) return;
        fieldUnits.Clear();
        ShowFieldsAround(selectUnit);
        ShowOwnField(selectUnit);
        bool isMore = false, isLess = false;
        foreach (var unit in allDeck)
        {
            if (fieldUnits.Contains(unit))
            {
                isMore |= !fieldSkillList.Contains(unit);
                continue;
            }
            isLess |= fieldSkillList.Contains(unit);
            if (unit != selectUnit) MountFieldLabel(unit, unit.mapPosition, unit.mapPosition);
        }
        fieldSkillList.Clear();
        fieldSkillList.AddRange(fieldUnits);
        if (isMore) Play(SE_Type.SE_FIELDSKILL_ON_AUDIO);
        if (isLess) Play(SE_Type.SE_FIELDSKILL_OFF_AUDIO);
    }

    /// <summary>Whether the unit would only move there, without a target.</summary>
    private bool isAimless => isSelectBuddy && !isCancel && searchList.Count + searchGimmick.Count == 0 && selectUnit.isAttackMove;

    private void ShowFieldsAround(CharacterUnit unit)
    {
        if (isAimless) fieldDatas.Add(new(NobodyLabel, BattleChip.Nobody));
        if (!lessons.isBeforeAuras)
        {
            foreach (var field in unit.fieldEnumerator) AddFieldLine(field.owner.mapPosition, unit, field, true);
            foreach (var field in unit.fieldEnumeratorEnemy) AddFieldLine(field.owner.mapPosition, unit, field, false);
        }
        MountFieldLabel(unit, unit.mapPosition, unit.isShadowUnit ? unit.shadowPosition : unit.mapPosition);
    }

    private void ShowOwnField(CharacterUnit owner)
    {
        if (lessons.isBeforeAuras || owner.fieldBuff is not { } field) return;
        foreach (var unit in SearchRange_Simple(field.circle, owner.mapPosition, allDeck))
        {
            if (unit == owner || !field.IsMatch(unit)) continue;
            bool isFriend = unit.isDefender == owner.isDefender;
            if (!(isFriend ? field.friendSupport : field.enemySupport)) continue;
            AddFieldLine(owner.mapPosition, unit, field, isFriend);
            MountFieldLabel(unit, unit.mapPosition, unit.mapPosition);
        }
    }

    private void AddFieldLine(Vector2 from, CharacterUnit to, FieldBuff field, bool isSupport)
    {
        const float WidthByLevel = 5;
        if (!fieldUnits.Contains(to)) fieldUnits.Add(to);
        var point = to.mapPosition;
        var (icon, text) = field.GetSign(point, isSupport);
        fieldDatas.Add(new(text, icon, rows: field.getRow) { color = isSupport ? Color.white : Red });
        marker.SetLastPoint(from);
        marker.AddLinePoint(point, isSupport ? PolyLine.ArrowType.Blue : PolyLine.ArrowType.Red, field.GetLevel(point) * WidthByLevel + 1);
    }

    /// <summary>Stacks the collected signs over a point, together with those of the field effects there.</summary>
    private void MountFieldLabel(CharacterUnit unit, Vector2 mapPosition, Vector2 labelPoint)
    {
        bool isPushed = blowUnits.Contains(unit);
        if (!isPushed || !unit.ability.info.blow)
        {
            foreach (var gimmick in gm.gimmicks)
            {
                if (gimmick.GetDetail(unit, mapPosition) is { Length: > 0 } text)
                    fieldDatas.Add(new(text, gimmick.icon) { color = Effect.GetColor(gimmick.effectType), outline = Color.white });
            }
        }
        if (isPushed && !unit.ability.info.blow) fieldDatas.Add(new(BlowInvalidLabel, "06_Icon_no_blow"));
        if (followUnits.Contains(unit)) fieldDatas.Add(new(FollowLabel, "06_Icon_follow", cFollowFontSize));

        if (gm.container.fieldSkillLabelTemplate == null) fieldDatas.Clear();
        if (fieldDatas.Count == 0) return;
        var place = new Vector2(mirrorWorld ? -labelPoint.x : labelPoint.x, LabelHeight - labelPoint.y);
        float y = 0, alpha = chipAlpha;
        for (int i = fieldDatas.Count - 1; i >= 0; i--)
        {
            var (data, chip) = (fieldDatas[i], fieldLabels.Get());
            if (data.sign == BattleChip.Nobody) y += OverHats;
            (chip.label.fontSize, chip.label.color, chip.label.effectColor) = (data.fontSize, data.color.WithAlpha(alpha), data.outline);
            chip.Show(data.text, data.sign);
            chip.transform.localPosition = place + unit.notes.offset + new Vector2(0, y);
            y += data.fontSize * data.rows;
        }
        if (alpha > 0) gm.crowd.AddSign(unit.notes, new(place.x - ChipWidth / 2, place.y - FontSize / 2, ChipWidth, y));
        fieldDatas.Clear();
    }
}
