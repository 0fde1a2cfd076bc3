using static BossBoost;

/// <summary>The advantages that a side holds. It holds none until it is built.</summary>
public partial class BossBoostData
{
    public bool isBoost => false;

    public void SetBoost(BossBoost boost, int mapIndex) { }

    public void TurnNext() { }

    public void MaxTurnFormat() { }

    public bool IsNoUseChakra() => false;

    public bool IsDoubleHealChakra() => false;

    /// <summary>What each turn heals, and what the moment of winning it does.</summary>
    public int GetHealHp(int mapIndex) => 0;

    public int GetFirstHealHp(int mapIndex) => 0;

    public bool IsImmuneDebuff(ImmuneType type) => false;

    public float GetMultiplyDamage() => 1;

    // These are used up by the question.
    public bool IsBarrier(out int barrier, out int turns)
    {
        barrier = turns = 0;
        return false;
    }

    public bool IsFullHeal() => false;

    public bool IsFullChakra() => false;

    /// <summary>In the saved battle.</summary>
    public partial class MileStone
    {
        public BossBoost[] boosts = [];
    }
}
