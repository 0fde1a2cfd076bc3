using BattleScript;

public partial class CharacterUnit
{
    /// <summary>Boosts that have no icon. They are saved with the battle.</summary>
    public partial class HideStatus
    {
        public float instantAtkUp, instantSpdUp;
        /// <summary>The number of defeated enemies, and of defeated friends.</summary>
        public int kill, defeated;
        /// <summary>The changes from the league's potions.</summary>
        public BattleItemLeagueData.ItemValue itemAtkUp = new(), itemSpdUp = new();
        public int exAtkUpCount;
        public float exAtkUp = 1;
        public bool useExAtkUpTurn;

        public bool IsExAtkUp() => exAtkUpCount > 0;

        /// <param name="turnDecrement">Whether the boost is used, not only displayed.</param>
        public float GetExAtkUp(bool turnDecrement)
        {
            if (exAtkUpCount < 1) return 1;
            useExAtkUpTurn |= turnDecrement;
            return exAtkUp;
        }

        public float GetAtkRate(AbilityBuff ability)
        {
            var rate = 1 + instantAtkUp;
            foreach (var (step, cap) in ability.info.buildUp) rate += Math.Min(step * kill, cap);
            foreach (var (step, cap) in ability.info.defeatedBuildUp) rate += Math.Min(step * defeated, cap);
            return rate;
        }

        public float GetSpdRate() => 1 + instantSpdUp + itemSpdUp.value;

        public void TurnUpdate()
        {
            if (useExAtkUpTurn) exAtkUpCount = Math.Max(0, exAtkUpCount - 1);
            useExAtkUpTurn = false;
            itemAtkUp.TurnDecrement();
            itemSpdUp.TurnDecrement();
        }

        public void UpdateItemStatus(BattleItemLeagueData.LeagueItemStatus source, float rest)
        {
            itemAtkUp.UpdateStatus(source, rest);
            itemSpdUp.UpdateStatus(source, rest);
        }

        public void RemoveItemStatus(BattleItemLeagueData.LeagueItemStatus source)
        {
            itemAtkUp.RemoveStatus(source);
            itemSpdUp.RemoveStatus(source);
        }
    }

    /// <summary>The results of friends' defeats since the last check.</summary>
    public class DefeatedReceiver
    {
        public bool IsReceive { get; private set; }
        public int Heal { get; private set; }
        public int DefeatCount { get; private set; }

        public void SetReceive(int heal)
        {
            IsReceive = true;
            Heal += heal;
            DefeatCount++;
        }

        public void Reset()
        {
            IsReceive = false;
            Heal = DefeatCount = 0;
        }
    }
}
