using static CharacterBase;

namespace GameBattle;

/// <summary>A unit's attack, from its way to the target to the last blow of those who joined. Ends at once until it is built.</summary>
public partial class AttackInfo : ActionManager.ActionInfo
{
    /// <summary>Where the unit goes, and where it aims.</summary>
    public Vector2 selectPos, searchPos;
    public float searchRot;
    public CharacterUnit.AttackParamInfo paramInfo;
    /// <summary>Whom the area may cover.</summary>
    public IEnumerable<CharacterUnit> targetDeck;

    public virtual UseAttackType atkType => UseAttackType.Attack;
    /// <summary>It answers another technique.</summary>
    public virtual bool IsExCounterMode => false;

    public override bool Start() => false;

    public override void Update() => SetEnd();
}
