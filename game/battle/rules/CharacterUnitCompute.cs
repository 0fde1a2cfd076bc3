using BattleScript;
using static CharacterBase;
using static GameUtility;

namespace BattleCompute;

/// <summary>Calculates an attack of a unit: what it does to the user and to each target.</summary>
public partial class CharacterUnitCompute
{
    public enum ComputeType { Normal, Chain, Counter }

    /// <summary>The battle, for its random numbers.</summary>
    private static GameManager gGm => GameManager.instance;

    private UseAttackType atkType;
    private ICalculateObject owner;
    private Skill skill;
    private IEnumerable<DetailScript> detail = [];
    /// <summary>The duration of the effects that the skill gives, in turns.</summary>
    private int ownerTurn;
    /// <summary>Properties of the whole attack that its effects define.</summary>
    private bool chain, share, pSensor;
    private int exCounter;
    private string exLabel = "";
    public float counterRate;
    private int _useGimmickId = -1;
    private readonly List<Gimmick.Data> useGimmick = [];
    private PassiveStatus ownerPassive;
    private readonly DamageInfo info = new();
    private ComputeType type;
    private ICalculateObject[] targets = [], gimmicks = [];

    /// <summary>The field effects that the attack leaves behind.</summary>
    public IEnumerable<Gimmick.Data> gimmickList => useGimmick;
    public bool isGimmickList => useGimmick.Count > 0;

    /// <summary>Whether the attack can hit field effects. This is so for all attacks that others can join.</summary>
    public bool isDamageScript() => isChainBase();

    /// <summary>Whether other units may join the attack.</summary>
    public bool isChainBase() => chain && !isExCounter();

    public bool isExCounter() => exCounter >= 1;

    public int isExCounterChakra() => exCounter;

    public string getExLabel() => exLabel;

    public void SetOwner(ICalculateObject owner) => (this.owner, ownerPassive) = (owner, owner.passive);

    public void SetSkill(Skill skill, UseAttackType atkType)
    {
        (this.skill, this.atkType) = (skill, atkType);
        ownerTurn = skill.turn;
        _useGimmickId = skill.skillBoneId;
        SetScriptDetail(skill.script);
    }

    /// <summary>For an attack that isn't a skill.</summary>
    public void SetScriptDetail(string source) => SetScriptDetail(new Param(source));

    public void SetScriptDetail(IEnumerable<DetailScript> effects)
    {
        detail = effects;
        ScriptCheck();
    }

    private void ScriptCheck()
    {
        pSensor = chain = share = false;
        exCounter = 0;
        useGimmick.Clear();
        foreach (var effect in detail)
        {
            chain |= effect.isChain && !effect.current;
            share |= effect.isShare;
            pSensor |= effect.isProtectSensor;
            exCounter = Math.Max(exCounter, effect.getExCounter);
            if (effect.getExCounterID >= 0) SetExLabel($"skill_name_{effect.getExCounterID}");
            if (effect.gimmick is not { } laid) continue;
            laid.turn = new(ownerTurn);
            useGimmick.Add(laid);
        }
    }

    private void SetExLabel(string key)
    {
        if (ExternalData.instance.GetLanguageData(key) is var text && text != key) exLabel = text;
    }
}

[Offered]
public partial class CharacterUnitCompute
{
    public ICalculateObject Owner => owner;
    public int useGimmickId => _useGimmickId;
    public IEnumerable<IModuleAccessor> modules => targets.Concat(gimmicks);
}
