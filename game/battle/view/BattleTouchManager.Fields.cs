using BattleScript;
using static GameManager;
using static GameUtility;

/// <summary>Tells over units what the ground and the others do to them where they stand, or would stand.</summary>
public partial class BattleTouchManager
{
    private const float LabelHeight = 160;
    private const int FontSize = 22;

    private readonly UseObjectList<UILabel> fieldLabels = new();
    /// <summary>What is gathered for one unit before it is placed.</summary>
    private readonly List<FieldLabelData> fieldDatas = [];
    /// <summary>Units whose surroundings reach the chosen one, or whom it reaches: now, and as of the last frame.</summary>
    private readonly List<CharacterUnit> fieldUnits = [], fieldSkillList = [];

    private readonly record struct FieldLabelData(string text, Color color, Color outline, int fontSize = FontSize, int rows = 1);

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
        if (isMore) PlaySound(AudioManager.SE_Type.SE_FIELDSKILL_ON_AUDIO);
        if (isLess) PlaySound(AudioManager.SE_Type.SE_FIELDSKILL_OFF_AUDIO);
    }

    private void ShowFieldsAround(CharacterUnit unit)
    {
        foreach (var field in unit.fieldEnumerator) AddFieldLine(field.owner.mapPosition, unit, field, true);
        foreach (var field in unit.fieldEnumeratorEnemy) AddFieldLine(field.owner.mapPosition, unit, field, false);
        MountFieldLabel(unit, unit.mapPosition, unit.isShadowUnit ? unit.shadowPosition : unit.mapPosition);
    }

    private void ShowOwnField(CharacterUnit owner)
    {
        if (owner.fieldBuff is not { } field) return;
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
        fieldDatas.Add(new(field.GetLabel(point), isSupport ? Color.white : new(1, 0, 0), Color.black, rows: field.getRow));
        marker.SetLastPoint(from);
        marker.AddLinePoint(point, isSupport ? PolyLine.ArrowType.Blue : PolyLine.ArrowType.Red, field.GetLevel(point) * WidthByLevel + 1);
    }

    /// <summary>Stacks all that was gathered, with what the ground does there, over a point.</summary>
    private void MountFieldLabel(CharacterUnit unit, Vector2 mapPosition, Vector2 labelPoint)
    {
        bool isPushed = blowUnits.Contains(unit);
        if (!isPushed || !unit.ability.info.blow)
        {
            foreach (var gimmick in gm.gimmicks)
            {
                if (gimmick.GetDetail(unit, mapPosition) is { Length: > 0 } text) fieldDatas.Add(new(text, Gimmick.Effect.GetColor(gimmick.effectType), Color.white));
            }
        }
        if (isPushed && !unit.ability.info.blow) fieldDatas.Add(new(BlowInvalidLabel, cInvalidColor, cInvalidOutline));
        if (followUnits.Contains(unit)) fieldDatas.Add(new(FollowLabel, cFollowColor, cFollowOutline, cFollowFontSize));

        float y = LabelHeight - labelPoint.y;
        for (int i = fieldDatas.Count - 1; i >= 0; i--)
        {
            var (data, label) = (fieldDatas[i], fieldLabels.Get());
            label.overflow = LabelOverflow.ResizeFreely;
            (label.text, label.fontSize, label.color, label.effectColor) = (data.text, data.fontSize, data.color, data.outline);
            label.transform.localPosition = new(mirrorWorld ? -labelPoint.x : labelPoint.x, y);
            y += data.fontSize * data.rows;
        }
        fieldDatas.Clear();
    }
}
