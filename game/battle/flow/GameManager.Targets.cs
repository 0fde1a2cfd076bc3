using BattleScript;
using Gimmick;
using static CharacterBase;
using static GameUtility;
using static Skill;

/// <summary>The possible targets of an attack, and those that it hits.</summary>
public partial class GameManager
{
    public IEnumerable<CharacterUnit> GetMyTargetDeck(CharacterUnit unit, TargetType type) => GetTargetDeck(unit, type, GetMyUnits(), GetEmUnits());

    public IEnumerable<CharacterUnit> GetEnemyTargetDeck(CharacterUnit unit, TargetType type) => GetTargetDeck(unit, type, GetEmUnits(), GetMyUnits());

    private IEnumerable<CharacterUnit> GetTargetDeck(CharacterUnit unit, TargetType type, IEnumerable<CharacterUnit> own, IEnumerable<CharacterUnit> others) =>
        type switch
        {
            TargetType.Self => unit.CurrentEnumerable,
            TargetType.MineAll or TargetType.Mine or TargetType.MineNoSelf => own,
            TargetType.EnemyAll or TargetType.Enemy => others,
            _ => GetAliveAllUnits(),
        };

    /// <summary>Passes the possible targets of a chosen unit to the touch manager.</summary>
    public void SelectUnitDeck(CharacterUnit unit)
    {
        var type = unit.paramInfo.targetType;
        touchMng.SetPlayerDeck(unit.isDefender ? GetMyUnits() : GetEmUnits());
        touchMng.SetTargetDeck(unit.isDefender ? GetMyTargetDeck(unit, type) : GetEnemyTargetDeck(unit, type));
    }

    /// <summary>Returns the auras that reach this unit, from the player's side or from the enemies.</summary>
    /// <param name="support">If true, the auras that help friends; otherwise those that harm opponents.</param>
    public IEnumerable<FieldBuff> GetMyField(CharacterUnit unit, bool support) => GetFieldSkill(unit, support, GetMyUnits());

    public IEnumerable<FieldBuff> GetEmField(CharacterUnit unit, bool support) => GetFieldSkill(unit, support, GetEmUnits());

    private static IEnumerable<FieldBuff> GetFieldSkill(CharacterUnit unit, bool support, IEnumerable<CharacterUnit> units) =>
        units.Where(other => other != unit).Select(other => other.fieldBuff).Where(field =>
            (support ? field.friendSupport : field.enemySupport) && field.IsMatch(unit) && IsRange(field.circle, unit.mapPosition, field.owner.mapPosition));

    /// <summary>Finds what an attack hits: all targets in the area or, for a single-target attack, only the one closest to selectPos.</summary>
    /// <param name="area">The area that the attack will have at its new place, if it isn't the current one.</param>
    public static void SearchUnit(
        CharacterUnit user, Vector2 searchPos, float searchRot, Vector2 selectPos, CharacterUnit.AttackParamInfo paramInfo,
        IEnumerable<CharacterUnit> targetDeck, IEnumerable<IGimmick> targetGimmicks, ref List<CharacterUnit> targets, ref List<IGimmick> gimmicks,
        CircleData area = null)
    {
        (targets, gimmicks) = ([], []);
        if (paramInfo.atkType == UseAttackType.Attack && !user.buff.isNormalAttack()) return;
        targets = SearchRange_Custom(area ?? paramInfo.circle, searchPos, searchRot, targetDeck);
        gimmicks = SearchRange_Custom(area ?? paramInfo.circle, searchPos, searchRot, targetGimmicks);
        if (paramInfo.isSingle)
        {
            var near = GetNearTarget(selectPos, targets, user);
            if (near == user && user.isPlayer) near = null;
            var nearest = GetNearModule(selectPos, [near, GetNearTarget(selectPos, gimmicks, null)]);
            targets = nearest is CharacterUnit unit ? [unit] : [];
            gimmicks = nearest is IGimmick gimmick ? [gimmick] : [];
        }
        if (paramInfo.isNoSelf) targets.Remove(user);
    }

    /// <summary>Returns true if a long combo has earned its bonus.</summary>
    /// <param name="isFirst">Whether this attack hasn't earned the bonus yet.</param>
    public bool ComboBonus(CharacterUnit unit, int combo, bool isFirst)
    {
        process.maxCombo = combo;
        if (!isFirst || combo < SpecialChainHit) return false;
        process.AddComboChakra(unit);
        return true;
    }

    public bool ForcedChangeBuddy(BuddyUnit buddy) => changeMng.SetChangeBuddy(buddy, true);

    /// <summary>The techniques that at least one of the first front units has.</summary>
    private AutoType maxjutu;

    public AutoType GetMaxJutu() => maxjutu;

    private void CalcMaxJutu()
    {
        foreach (var unit in GetAllMyUnits())
        {
            if (unit.skill.id != 0) maxjutu |= AutoType.Skill;
            if (unit.secret.id != 0) maxjutu |= AutoType.Secret;
            if (unit.limited.id != 0) maxjutu |= AutoType.Limited;
        }
    }
}
