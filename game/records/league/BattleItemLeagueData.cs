/// <summary>The items of league battles: their values, their descriptions and their random extra effects.</summary>
public partial class BattleItemLeagueData : GameUtility.CloneObject<BattleItemLeagueData>
{
    public enum StrengthenItemType { Attack, Speed }

    public enum RandomExType { BuddyChange, Damage, Attract, AtkUp, PointChange, RandomField }

    public enum Target { Self, Friend, Foe, All }

    public enum EffectPoint { Center, User }

    /// <summary>Indexed by <see cref="RandomExType"/>.</summary>
    public ExTypeContains[] exTypes = [];
    public ExTypeParam exParam = new();
    public ItemDetail[] itemDetails = [];
    /// <summary>In percent, for each level of the potion.</summary>
    public ItemValueStatus healRate = new(), atkUp = new(), speedUp = new(), atkDown = new(), speedDown = new();
    public Info[] list = [];
    public ItemValueStatus hideAtkUp = new(), hideSpdUp = new();
    public int chakra = 1;

    protected override void DeepCopy(BattleItemLeagueData clone)
    {
        CloneArray(exTypes, out clone.exTypes);
        clone.exParam = exParam.Clone;
        clone.healRate = healRate.Clone;
        clone.atkUp = atkUp.Clone;
        clone.speedUp = speedUp.Clone;
        clone.atkDown = atkDown.Clone;
        clone.speedDown = speedDown.Clone;
        clone.hideAtkUp = hideAtkUp.Clone;
        clone.hideSpdUp = hideSpdUp.Clone;
    }

    public partial class ItemValueStatus : GameUtility.CloneObject<ItemValueStatus>
    {
        public int normal, rare, sRare;
    }
}
