using static BattleTutorialManager;

/// <summary>Shows what an event of a lesson refers to.</summary>
public partial class GameManager
{
    private static BattleTutorialManager lesson => BattleTutorialManager.instance;

    public void TutorialOpen(BattleTutorialEvent now)
    {
        container.helpMessage.Pin(now.help == null ? null : ExternalData.instance.GetLanguageData(now.help));
        if (now.focus != FocusType.Keep && container.attributeIcon != null) container.attributeIcon.SetActive(now.focus == FocusType.Attribute);
        if (now.cursor == CursorType.IconTouch && process.selectBuddy is { isFront: true, front: var pupil } && pupil.current_chakra < pupil.max_chakra)
            pupil.TutorialChakraMax(); // skills can't be practised without skill power
        Focus(now.focus);
        Point(now);
        if (!now.mask.HasFlag(ControlMask.ChakraMax)) return;
        foreach (var unit in GetMyUnits())
        {
            PlayHealCharaEffect(unit, GameUtility.ItemLevelType.Normal, true);
            unit.TutorialChakraMax();
        }
    }

    private void Focus(FocusType focus)
    {
        var enemies = GetEmUnits().ToList();
        switch (focus)
        {
            case FocusType.Target: enemies.Take(1).ToList().ForEach(lesson.AddCharaFocus); break;
            case FocusType.HpBar: FocusBars(); break;
            case FocusType.CurrentIcon when process.selectBuddy != null: lesson.AddIconFocus(process.selectBuddy); break;
            case FocusType.IconAttribute:
                foreach (var buddy in process.deck.Where(buddy => buddy.isFront)) lesson.AddIconAttributeFocus(buddy);
                FocusBars();
                break;
            case FocusType.Attribute: lesson.AddAttributeFocus(container.attributeIcon); break;
        }

        void FocusBars() => enemies.FindAll(enemy => !enemy.isBoss).ForEach(lesson.AddHPBarFocus);
    }

    public void Point(BattleTutorialEvent now)
    {
        var cursor = now.cursor;
        if (process.selectBuddy is not { } buddy) return;
        if (cursor == CursorType.IconTouch) lesson.SetCursorIconTouch(buddy);
        else if (cursor == CursorType.IconSlide) lesson.SetCursorIconSlide(buddy);
        if (!buddy.isFront) return;
        var (front, enemies) = (buddy.front, GetEmUnits().Take(Math.Max(1, now.target)).ToList());
        if (cursor == CursorType.ToSkill)
        {
            var centre = enemies.Aggregate(Vector2.zero, (sum, enemy) => sum + enemy.mapPosition) * (1f / Math.Max(1, enemies.Count));
            lesson.SetCursorTarget(front, (centre - front.paramInfo.circle.OffsetToVector2()).FlipY());
            return;
        }
        var target = cursor switch
        {
            CursorType.ToTarget => enemies.FirstOrDefault(),
            CursorType.ToFriend => GetMyUnits().FirstOrDefault(unit => unit != front),
            _ => null,
        };
        if (target != null) lesson.SetCursorTarget(front, target);
    }
}
