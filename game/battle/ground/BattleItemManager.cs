using System.Collections;

/// <summary>The potions on the field, and taken potions that appear again.</summary>
public partial class BattleItemManager : RoutineManagerBase, IEnumerable<BattleItemPotion>
{
    private readonly List<BattleItemPotion> itemList = [], removeList = [];
    private readonly List<ItemStatus> statusList = [];

    /// <summary>Set by the league. Called before one of its potions takes effect.</summary>
    public Action<BattleItemLeagueData.LeagueItemStatus> prevResultPvP;

    /// <summary>A map's data about a potion, which is used each time it appears. This is saved with the battle.</summary>
    public class ItemStatus
    {
        /// <summary>Whether it doesn't count its turns yet.</summary>
        public bool wait;
        public int uniqueId;
        public int x, y;
        public PotionType potionType = PotionType.Heal;
        /// <summary>The level at which it starts.</summary>
        public int type;
        /// <summary>Whether it appears early the first time.</summary>
        public bool initPos;
        public bool randPos;
        public int repeat;
        public GameUtility.ItemLevelType maxLevel = GameUtility.ItemLevelType.SRare;
        public GameUtility.RandomInt turn = new();
        /// <summary>The turns from level to level; null if it doesn't grow.</summary>
        public GameUtility.RandomInt growth;

        /// <summary>Returns null for coins.</summary>
        public static ItemStatus Of(MapItemInfo item) => ConvertToPotionType(item.mainType) is not { } kind ? null : new()
        {
            potionType = kind, x = item.x, y = item.y, type = item.type, initPos = item.initPos, randPos = item.randPos,
            turn = new(item.minTurn, item.maxTurn), growth = new(item.minGrowthTurn, item.maxGrowthTurn),
            repeat = new GameUtility.RandomInt(item.minRepeat, item.maxRepeat).Value,
        };

        private static PotionType? ConvertToPotionType(MapItem.MainType type) => type switch
        {
            MapItem.MainType.HealHp => PotionType.Heal,
            MapItem.MainType.HealChakra => PotionType.Chakra,
            MapItem.MainType.RangeUp => PotionType.ChangeRange,
            MapItem.MainType.Dispel => PotionType.ResetDebuff,
            _ => null,
        };
    }

    public void Initialize() { }

    public void Destroy() => Reset();

    public IEnumerator<BattleItemPotion> GetEnumerator() => itemList.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    // ---- adding and removing ------------------------------------------------------------------------------------

    /// <summary>Returns null if there is no such potion.</summary>
    public BattleItemPotion AddPotion(ItemStatus status)
    {
        if (status == null || PotionKind.Of(status.potionType) == null) return null;
        var potion = new BattleItemPotion(status) { mapPosition = GameManager.instance.SetItemPoint(status) };
        itemList.Add(potion);
        return potion;
    }

    public void TurnUpdate()
    {
        for (int i = statusList.Count - 1; i >= 0; i--)
        {
            if (--statusList[i].repeat >= 0) AddPotion(statusList[i]);
        }
        statusList.Clear();
        for (int i = itemList.Count - 1; i >= 0; i--) itemList[i].TurnUpdate();
    }

    /// <summary>Removes the potions that were taken.</summary>
    public void ItemRefresh()
    {
        for (int i = itemList.Count - 1; i >= 0; i--)
        {
            if (itemList[i].isUseItem()) continue;
            statusList.Add(itemList[i].status);
            removeList.Add(itemList[i]);
            itemList.RemoveAt(i);
        }
    }

    /// <summary>Returns false if the potion was taken or can't grow.</summary>
    public bool LevelUpItem(BattleItemPotion potion) => itemList.Contains(potion) && potion.LevelUp();

    /// <summary>Removes all potions before the next map.</summary>
    public void Reset()
    {
        foreach (var potion in itemList.Concat(removeList)) potion.Destroy();
        itemList.Clear();
        removeList.Clear();
        statusList.Clear();
    }

    // ---- updates ------------------------------------------------------------------------------------------------

    public void Update()
    {
        foreach (var potion in itemList) potion.Update();
        foreach (var potion in removeList) potion.Update();
    }

    public void CheckDestroy() => removeList.RemoveAll(potion => potion.SafeDestroy());

    /// <summary>The potions in the saved battle.</summary>
    public partial class MileStone
    {
        public BattleItemPotion.MileStone[] itemList = [];
        public ItemStatus[] statusList = [];

        public void Record(BattleItemManager manager)
        {
            itemList = [.. manager.itemList.Select(potion => potion.Record())];
            statusList = [.. manager.statusList];
        }

        public void Reflect(BattleItemManager manager)
        {
            manager.Reset();
            manager.statusList.AddRange(statusList);
            foreach (var saved in itemList)
            {
                if (PotionKind.Of(saved.status.potionType) != null) manager.itemList.Add(new(saved.status, saved));
            }
        }
    }
}
