using AIPattern;
using BattleCompute;
using BattleScript;

namespace Gimmick;

/// <summary>The part of a field effect that the rules treat like a unit. It can't act.</summary>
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

    /// <summary>A field effect that harms the player's side counts as an enemy; one that affects all units counts as both.</summary>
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
    public Vector2 platePosition => WaistTopPosition;
    /// <summary>Above the object that represents it.</summary>
    public Vector2 WaistTopPosition =>
        mos == null ? Vector2.zero : (Vector2)mos.transform.position * (gm.ScreenHeight * 0.5f) + GameUtility.cTopPositionOffset;
    public SpriteUserSettingManager.ICallObject callObject => this;

    /// <summary>Applies the result of an attack on it.</summary>
    public bool ComputeCommit()
    {
        var (result, before) = (computeResult, _life);
        if (!result.isCompute)
        {
            _life -= result.totalDamage;
            if (result.noViewDamage is not 0 and var unseen) gm.CreateDamageLabel(unseen, unseen, this);
            _life += result.absDmg.Values.Sum() + result.heal;
            result.isCompute = true;
            passive.gp.Refresh();
        }
        show = true;
        if (_life == before || hpBar == null) return false;
        hpBar.SetProgress(_life, _maxLife);
        if (_life < 1) gm.RemoveGimmick(this);
        return false;
    }

    public bool DamageRefresh() => isDestructible && _life < 1;

    public void CheckAlive() { }

    public void CalculateReport(ref uint id) { }

    public void AddReactiveType(AIReactiveType.Flag flags) { }
}
