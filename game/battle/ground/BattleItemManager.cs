using System.Collections;

/// <summary>The potions on the field: those who lie there, and those taken ones that come again.</summary>
public partial class BattleItemManager : RoutineManagerBase, IEnumerable<BattleItemPotion>
{
    private readonly List<BattleItemPotion> itemList = [], removeList = [];
    private readonly List<ItemStatus> statusList = [];

    /// <summary>Set by the league: hears of its potions before they work.</summary>
    public Action<BattleItemLeagueData.LeagueItemStatus> prevResultPvP;

    /// <summary>What a map says of a potion, however often it comes again. A saved battle keeps it.</summary>
    public class ItemStatus
    {
        /// <summary>It doesn't count its turns yet.</summary>
        public bool wait;
        public int uniqueId;
        public int x, y;
        public PotionType potionType = PotionType.Heal;
        /// <summary>The level at which it begins.</summary>
        public int type;
        /// <summary>The first time it comes early.</summary>
        public bool initPos;
        public bool randPos;
        public int repeat;
        public GameUtility.ItemLevelType maxLevel = GameUtility.ItemLevelType.SRare;
        public GameUtility.RandomInt turn = new();
        /// <summary>Turns from level to level; null for one that stays as it is.</summary>
        public GameUtility.RandomInt growth;

        /// <summary>Null for coins.</summary>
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

    // ---- they come and go ---------------------------------------------------------------------------------------

    /// <summary>Null when there is no such potion.</summary>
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

    /// <summary>Some may have been taken.</summary>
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

    /// <summary>False for one that was taken or can't grow.</summary>
    public bool LevelUpItem(BattleItemPotion potion) => itemList.Contains(potion) && potion.LevelUp();

    /// <summary>Nothing of a map stays for the next one.</summary>
    public void Reset()
    {
        foreach (var potion in itemList.Concat(removeList)) potion.Destroy();
        itemList.Clear();
        removeList.Clear();
        statusList.Clear();
    }

    // ---- frames -------------------------------------------------------------------------------------------------

    public void Update()
    {
        foreach (var potion in itemList) potion.Update();
        foreach (var potion in removeList) potion.Update();
    }

    public void CheckDestroy() => removeList.RemoveAll(potion => potion.SafeDestroy());

    /// <summary>In the saved battle.</summary>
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
