using BattleScript;
using static GameUtility;

namespace BattleCompute;

/// <summary>A unit or a field effect, as the damage calculation uses it.</summary>
public interface ICalculateObject : IModuleAccessor
{
    ComputeResult computeResult { get; }
    BuffStatus buff { get; }
    AbilityBuff ability { get; }
    [Offered]
    ConnectBuff[] connectBuff { get; }
    PassiveStatus passive { get; }
    BossBoostData bossBoost { get; }
    uint[] charaTypes { get; }
    float chainRate { get; }
    float followRate { get; }
    int getCurrentExId { get; }
    Vector2 push { get; set; }
    bool isBossParts { get; }
    int atkRise { get; }
    float atkRate { get; }
    float defRate { get; }
    float riseRate { get; }
    int lineBack { set; }
    float criticalDamage { get; }
    /// <summary>Applies the result. Returns true if a unit has survived and strikes back.</summary>
    bool ComputeCommit();
    void CheckAlive();
    void CalculateReport(ref uint id);
    bool IsExAtkUp();
    float GetExAtkUp();
    float getOtherAttackRate { get; }
    void AddReactiveType(AIPattern.AIReactiveType.Flag flags);
}
