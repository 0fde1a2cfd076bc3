using static BattleItemManager;
using static GameUtility.ItemLevelType;

/// <summary>The sources of the potions in a league battle.</summary>
public partial class BattleItemLeagueData
{
    /// <summary>The state of a source during a battle.</summary>
    public class Item(Info info)
    {
        public readonly Info info = info;
        /// <summary>The number of potions that are left, and the number of calls until the next one.</summary>
        private int emitCount = info.emit.Value, next = info.emitInterval.Value;

        private static GameManager gm => GameManager.instance;

        /// <summary>Creates a source of mystery scrolls.</summary>
        public Item(Info info, int most) : this(info)
        {
            info.potionType = PotionType.ExRandom;
            emitCount = Math.Min(emitCount, most);
        }

        /// <summary>Returns the next potion, or null if it isn't due.</summary>
        public LeagueItemStatus GetLeagueItemStatus()
        {
            if (emitCount <= 0 || --next > 0) return null;
            emitCount--;
            next = info.emitInterval.Value;
            return new()
            {
                item = this, speed = info.speed, potionType = info.potionType, type = (int)FirstLevel(), initPos = true, randPos = true, wait = true,
                growth = info.isGrowth ? new(info.growth.value) : null,
            };
        }

        private GameUtility.ItemLevelType FirstLevel() => (GrowthStage(info.potionType), info.rank) switch
        {
            (2 or 3, 1) => Rare,
            (2, 2) or (3, 3) => gm.RandomBool ? Normal : Rare,
            (3, 2) => SRare,
            (3, 4) => gm.RandomBool ? Rare : SRare,
            (3, 5) => gm.RandomBool ? SRare : Normal,
            (3, 6) => (GameUtility.ItemLevelType)gm.RandomRange(0, 3),
            _ => Normal,
        };
    }

    /// <summary>A potion of a league battle. It is held back until it has arrived on the track.</summary>
    public class LeagueItemStatus : ItemStatus
    {
        public Item item;
        public float speed;

        /// <summary>How long its effect lasts.</summary>
        public TurnOrTime getTot => item.info.time;
    }
}
