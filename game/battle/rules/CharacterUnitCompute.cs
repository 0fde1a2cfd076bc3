using BattleScript;
using static CharacterBase;
using static GameUtility;

namespace BattleCompute;

/// <summary>Reckons one attack of one unit: what it does to its user and to each target.</summary>
public partial class CharacterUnitCompute
{
    public enum ComputeType { Normal, Chain, Counter }

    /// <summary>The battle, for its random numbers.</summary>
    private static GameManager gGm;

    private UseAttackType atkType;
    private ICalculateObject owner;
    private Skill skill;
    private Param detail;
    /// <summary>How long the effects last that the skill gives.</summary>
    private int ownerTurn;
    private bool chain;
    private int exCounter;
    private string exLabel = "";
    public float counterRate;
    private int _useGimmickId = -1;
    private readonly List<Gimmick.Data> useGimmick = [];
    private PassiveStatus ownerPassive;
    private readonly DamageInfo info = new();
    private IEnumerable<ICalculateObject> targets, gimmicks;

    public static void DefaultSetting() => gGm = GameManager.instance;

    public ICalculateObject Owner => owner;
    public int useGimmickId => _useGimmickId;
    /// <summary>The field effects that the attack leaves behind.</summary>
    public IEnumerable<Gimmick.Data> gimmickList => useGimmick;
    public bool isGimmickList => useGimmick.Count > 0;

    public IEnumerable<IModuleAccessor> modules => targets.Concat(gimmicks ?? []);

    /// <summary>Field effects can be hit by whatever others can join.</summary>
    public bool isDamageScript() => isChainBase();

    /// <summary>Others may join in.</summary>
    public bool isChainBase() => chain && !isExCounter();

    public bool isExCounter() => exCounter >= 1;

    public int isExCounterChakra() => exCounter;

    public string getExLabel() => exLabel;

    public void SetOwner(ICalculateObject owner) => (this.owner, ownerPassive) = (owner, owner.passive);

    public void SetSkill(Skill skill, UseAttackType atkType)
    {
        (this.skill, this.atkType) = (skill, atkType);
        detail = new(skill.script);
        ownerTurn = skill.turn;
        _useGimmickId = skill.skillBoneId;
        ScriptCheck();
    }

    /// <summary>For an attack that is no skill.</summary>
    public void SetScriptDetail(string source)
    {
        detail = new(source);
        ScriptCheck();
    }
}
