using BattleScript;
using Gimmick;
using static CharacterBase;

/// <summary>Whom an attack can mean, and whom it meets. Nobody until it is built.</summary>
public partial class GameManager
{
    public IEnumerable<CharacterUnit> GetMyTargetDeck(CharacterUnit unit, Skill.TargetType type) => [];

    public IEnumerable<CharacterUnit> GetEnemyTargetDeck(CharacterUnit unit, Skill.TargetType type) => [];

    /// <summary>Tells the touches whom a chosen unit can mean.</summary>
    public void SelectUnitDeck(CharacterUnit unit) { }

    /// <summary>The units whose surroundings reach this one, of the player's side or of the enemies.</summary>
    public IEnumerable<FieldBuff> GetMyField(CharacterUnit unit, bool support) => [];

    public IEnumerable<FieldBuff> GetEmField(CharacterUnit unit, bool support) => [];

    public static void SearchUnit(
        CharacterUnit user, Vector2 searchPos, float searchRot, Vector2 selectPos, CharacterUnit.AttackParamInfo paramInfo,
        IEnumerable<CharacterUnit> targetDeck, IEnumerable<IGimmick> targetGimmicks, ref List<CharacterUnit> targets, ref List<IGimmick> gimmicks)
    {
        targets = [];
        gimmicks = [];
    }

    /// <summary>True when a long combo has brought its bonus.</summary>
    public bool ComboBonus(CharacterUnit unit, int combo, bool isFirst) => false;

    public bool ForcedChangeBuddy(BuddyUnit buddy) => changeMng.SetChangeBuddy(buddy, true);

    /// <summary>The techniques that somebody in front has.</summary>
    public AutoType GetMaxJutu() => AutoType.None;
}
