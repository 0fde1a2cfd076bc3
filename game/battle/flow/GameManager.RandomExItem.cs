using static BattleItemLeagueData;

public partial class GameManager
{
    /// <summary>One of the effects that a league's random item may have.</summary>
    public class RandomExItem(RandomExType type, int prob)
    {
        public readonly RandomExType type = type;
        /// <summary>Its weight among the others.</summary>
        public readonly int prob = prob;
        /// <summary>It comes once at most.</summary>
        public bool oneSelect;
        public string effect = "";
        public CharacterUnit user;
        public IEnumerable<CharacterUnit> target;
        public EffectPoint pointType;
    }
}
