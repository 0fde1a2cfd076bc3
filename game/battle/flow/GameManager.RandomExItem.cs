using static BattleItemLeagueData;

public partial class GameManager
{
    /// <summary>One of the effects that a random item of the league may have.</summary>
    public class RandomExItem(RandomExType type, int prob)
    {
        public readonly RandomExType type = type;
        /// <summary>The weight in the random choice.</summary>
        public readonly int prob = prob;
        /// <summary>Whether the effect can occur only once.</summary>
        public bool oneSelect;
        public string effect = "";
        public CharacterUnit user;
        public IEnumerable<CharacterUnit> target;
        public EffectPoint pointType;
    }
}
