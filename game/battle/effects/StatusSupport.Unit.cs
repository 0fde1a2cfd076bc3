using AIPattern;
using BattleCompute;
using BattleScript;

namespace Gimmick;

/// <summary>A field effect as the rules see it: a unit that can do nothing.</summary>
public abstract partial class StatusSupport
{
    private const int CharacterTypes = 5;

    public ComputeResult computeResult => field ??= new();
    public BuffStatus buff => field ??= new();
    public AbilityBuff ability => field ??= new("");
    public PassiveStatus passive => field ??= new();
    public BossBoostData bossBoost => field ??= new();
    public ConnectBuff[] connectBuff => [];
    public uint[] charaTypes => field ??= new uint[CharacterTypes];

    /// <summary>One that harms the player's side counts as an enemy; one for all as both.</summary>
    public bool isAttacker => status.data.target != Target.Attacker;
    public bool isDefender => status.data.target != Target.Defender;
    public bool isEnemy => isAttacker;
    public bool isPlayer => isDefender;
    public bool isBossParts => false;
    public bool isFieldMount => true;

    public int uniqueId => 0;
    public int hp => _life;
    public int maxHp => _maxLife;
    public int power => 0;
    public int def => 0;
    public int range => 0;
    public int attribute => 0;
    public int attribute2 => 0;
    public int atkRise => 0;
    public int getCurrentExId => 0;
    public int lineBack { set { } }
    public float chainRate => 1;
    public float followRate => 1;
    public float atkRate => 1;
    public float defRate => 1;
    public float riseRate => 1;
    public float criticalDamage => 1;
    public float getOtherAttackRate => 0;

    public bool IsExAtkUp() => false;

    public float GetExAtkUp() => 1;

    public Vector2 push { get; set; }
    public Vector2 dir { get; set; } = new(1, 0);
    public Vector2 mapPosition => _mapPosition;
    public Vector2 viewPosition => _mapPosition;
    public Vector2 collisionPosition => _mapPosition;
    public Vector2 platePosition => _mapPosition.FlipY();
    public Vector2 WaistTopPosition => _mapPosition.FlipY();
    public SpriteUserSettingManager.ICallObject callObject => this;

    public virtual bool ComputeCommit() => false;

    public void CheckAlive() { }

    public void CalculateReport(ref uint id) { }

    public void AddReactiveType(AIReactiveType.Flag flags) { }

    public void BlindBegin() { }

    public void BlindClear() { }

    public void BlindRestart() { }

    public void BlindEnd() { }
}
