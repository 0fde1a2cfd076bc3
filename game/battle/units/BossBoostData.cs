using static BossBoost;
using static BossBoost.BoostType;

/// <summary>The boosts of a side. All its units share them.</summary>
public class BossBoostData
{
    private readonly List<Contains> boosts = [];
    /// <summary>The index of the displayed boost.</summary>
    private int textIdx;

    /// <param name="mapIndex">The index of the map on which it was won.</param>
    private class Contains(BossBoost boost, int turn, int mapIndex)
    {
        public readonly BossBoost boost = boost;
        public readonly int mapIndex = mapIndex;
        public int turn = turn;

        public bool isActive => turn > 0 || !boost.IsBoostTypeAtTurn;
    }

    public bool isBoost => boosts.Exists(held => held.isActive);

    // ---- gains and turns ----------------------------------------------------------------------------------------

    public void SetBoost(BossBoost boost, int mapIndex)
    {
        SetBoost(true, mapIndex, boost);
        if (boost != null) BattleWitness.Tell(boost.boostType);
    }

    /// <param name="isFirstTurn">Whether the current turn doesn't count.</param>
    public void SetBoost(bool isFirstTurn, int mapIndex, params BossBoost[] gained)
    {
        foreach (var boost in gained)
        {
            if (boost != null) boosts.Add(new(boost.Clone(), boost.boostTurn + (isFirstTurn ? 1 : 0), mapIndex));
        }
    }

    public void TurnNext()
    {
        for (var i = boosts.Count - 1; i >= 0; i--)
        {
            var held = boosts[i];
            if (!held.boost.IsBoostTypeAtTurn || held.turn <= 0) continue;
            held.boost.boostTurn = --held.turn;
            if (held.turn == 0) boosts.RemoveAt(i);
        }
    }

    /// <summary>The change to the next map ends the first turn.</summary>
    public void MaxTurnFormat()
    {
        foreach (var held in boosts) held.turn = Math.Min(held.turn, held.boost.boostTurn);
    }

    // ---- effects ------------------------------------------------------------------------------------------------

    public bool IsNoUseChakra() => Active(NoUseChakra).Any();

    public bool IsDoubleHealChakra() => Active(DoubleHealChakra).Any();

    /// <summary>Returns what boosts from earlier maps heal each turn. Those from the current map heal once, when it is won.</summary>
    public int GetHealHp(int mapIndex) => Active(HealHp).Where(held => held.mapIndex < mapIndex).Sum(held => held.boost.boostParam1);

    public int GetFirstHealHp(int mapIndex) => Active(HealHp).Where(held => held.mapIndex >= mapIndex).Sum(held => held.boost.boostParam1);

    public bool IsImmuneDebuff(ImmuneType type) => Active(ImmuneDebuff).Any(held => (held.boost.boostParam1 & GetImmuneMask(type)) != 0);

    public float GetMultiplyDamage() => Active(MultiplyDamage).Aggregate(1f, (rate, held) => rate * (1 + held.boost.boostParam1 * 0.01f));

    private IEnumerable<Contains> Active(BoostType type) => boosts.Where(held => held.boost.boostType == type && held.isActive);

    // ---- boosts that are used up by the query -------------------------------------------------------------------

    public bool IsBarrier(out int barrier, out int turns)
    {
        var used = Use(BoostType.Barrier);
        (barrier, turns) = (used.Sum(held => held.boost.boostParam1), used.Sum(held => held.turn));
        return used.Count > 0;
    }

    public bool IsFullHeal() => Use(FullHeal).Count > 0;

    public bool IsFullChakra() => Use(FullChakra).Count > 0;

    private List<Contains> Use(BoostType type)
    {
        var used = boosts.FindAll(held => held.boost.boostType == type);
        boosts.RemoveAll(used.Contains);
        return used;
    }

    // ---- texts --------------------------------------------------------------------------------------------------

    public void NextBoostText() => textIdx = textIdx + 1 < boosts.Count ? textIdx + 1 : 0;

    public string GetBoostText()
    {
        if (boosts.Count == 0) return "";
        textIdx = Math.Min(textIdx, boosts.Count - 1);
        return ExternalData.instance.GetBossBoostText(boosts[textIdx].boost, false);
    }

    // ---- saving -------------------------------------------------------------------------------------------------

    public MileStone Record() => new() { boosts = boosts.Select(held => held.boost).ToArray() };

    public void Reflect(MileStone record) => SetBoost(false, -1, record.boosts);

    public class MileStone
    {
        public BossBoost[] boosts = [];
    }
}
