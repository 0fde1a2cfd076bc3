/// <summary>What the potions of a league battle do to units.</summary>
public partial class BattleItemLeagueData
{
    public partial class ItemValueStatus
    {
        public int GetStatus(GameUtility.ItemLevelType level) => level switch
        {
            GameUtility.ItemLevelType.Rare => rare,
            GameUtility.ItemLevelType.SRare => sRare,
            _ => normal,
        };
    }

    /// <summary>A rate that a unit gains or loses for some turns, or for some time.</summary>
    public class ItemValue
    {
        private LeagueItemStatus source;
        /// <summary>The potion's level, from 1 on. Negative for a loss.</summary>
        public int level;
        public float value;
        public int turn;
        public bool isTime;
        /// <summary>Whether the next turn doesn't count.</summary>
        public bool update;

        public void SetValue(LeagueItemStatus source, ItemValueStatus percents, GameUtility.ItemLevelType level) =>
            SetValue(source, percents.GetStatus(level) * 0.01f, (int)level + 1);

        public void SetValue(LeagueItemStatus source, float rate, int level)
        {
            (this.source, value, this.level) = (source, rate, level);
            (turn, isTime) = (source.getTot.getTurn, source.getTot.isTime);
        }

        public void Inverse() => (level, value) = (-level, -value);

        /// <summary>Shows the remaining seconds as turns.</summary>
        public void UpdateStatus(LeagueItemStatus source, float rest)
        {
            if (this.source == source) turn = (int)MathF.Ceiling(rest);
        }

        public void RemoveStatus(LeagueItemStatus source)
        {
            if (this.source == source) Reset();
        }

        public void TurnDecrement()
        {
            if (isTime) return;
            if (!update) turn = Math.Max(0, turn - 1);
            if (turn == 0) value = 0;
        }

        /// <summary>Returns true if it was still active.</summary>
        public bool Reset()
        {
            bool wasActive = turn > 0;
            (source, level, value, turn, isTime) = (null, 0, 0, 0, false);
            return wasActive;
        }

        [Offered]
        public void CleanUp() => update = false;
    }

    /// <summary>The units of one side that a potion affects.</summary>
    public class Buff
    {
        private readonly List<CharacterUnit> targets = [];

        public void SetTarget(CharacterUnit unit)
        {
            if (!targets.Contains(unit)) targets.Add(unit);
        }

        public void SetValue(StrengthenItemType type, LeagueItemStatus source, BattleItemLeagueData data, GameUtility.ItemLevelType level, bool inverse)
        {
            bool isAttack = type == StrengthenItemType.Attack;
            var percents = inverse ? (isAttack ? data.atkDown : data.speedDown) : isAttack ? data.atkUp : data.speedUp;
            foreach (var unit in targets)
            {
                var changed = isAttack ? unit.hide.itemAtkUp : unit.hide.itemSpdUp;
                changed.SetValue(source, percents, level);
                if (inverse) changed.Inverse();
            }
        }

        public void UpdateStatus(LeagueItemStatus source, float rest) => targets.ForEach(unit => unit.hide.UpdateItemStatus(source, rest));

        public void RemoveStatus(LeagueItemStatus source) => targets.ForEach(unit => unit.hide.RemoveItemStatus(source));
    }
}
