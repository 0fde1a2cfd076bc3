using static GameUtility;

public partial class BattleItemLeagueData
{
    /// <summary>The pictures and texts for each level of a kind of potion.</summary>
    public partial class ItemDetail : CloneObject<ItemDetail>
    {
        public BattleItemManager.PotionType type;
        public string imageNomal = "", imageRare = "", imageSRara = "";
        public string textNomalLangId = "", textRareLangId = "", textSRareLangId = "";
    }

    /// <summary>A number of turns, or of milliseconds.</summary>
    public class TurnOrTime : CloneObject<TurnOrTime>
    {
        public bool isTime;
        public int value;

        public TurnOrTime() { }

        public TurnOrTime(int turns) => value = turns;

        public int getTurn => isTime ? int.MaxValue : value;

        public float getTime => isTime ? value / 1000f : 0;
    }

    /// <summary>A source of potions during a battle.</summary>
    public partial class Info : CloneObject<Info>
    {
        public BattleItemManager.PotionType potionType = BattleItemManager.PotionType.Heal;
        /// <summary>The rule for the first level of the potions.</summary>
        public int rank;
        public bool isGrowth;
        public TurnOrTime growth = new();
        public float speed = 0.1f;
        public RandomInt emitInterval = new(0);
        public int maxLine;
        public RandomInt emit = new(0);
        public TurnOrTime time = new();

        protected override void DeepCopy(Info clone)
        {
            clone.growth = growth.Clone;
            clone.emitInterval = emitInterval.Clone;
            clone.emit = emit.Clone;
            clone.time = time.Clone;
        }
    }
}
