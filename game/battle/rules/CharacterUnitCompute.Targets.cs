namespace BattleCompute;

/// <summary>Runs an attack over its targets. Hits nobody until it is built.</summary>
public partial class CharacterUnitCompute
{
    private void ScriptCheck() { }

    /// <summary>Reckons the whole attack; the number of targets that were hit.</summary>
    public int DamageComputes(
        IEnumerable<ICalculateObject> units, IEnumerable<ICalculateObject> gimmicks, bool isExCounterMode, CircleData range, Vector2 searchPos) => 0;

    /// <summary>Lets everybody take his result; those who strike back.</summary>
    public CharacterUnit[] ComputeCommit() => [];

    public int MaxDamage() => 0;

    // ---- who joins in, pursues and strikes back -----------------------------------------------------------------

    public bool ChainDamage(ICalculateObject target) => false;

    public bool ChainSelfCalculate() => false;

    public bool FollowDamage(ICalculateObject target) => false;

    public bool FollowSelfCalculate() => false;

    public void CounterCompute(IEnumerable<ICalculateObject> units) { }
}
