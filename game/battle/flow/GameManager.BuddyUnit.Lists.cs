public partial class GameManager
{
    public partial class BuddyUnit
    {
        /// <summary>Returns both units of each place.</summary>
        public static IEnumerable<CharacterUnit> GetBuddyUnits(IEnumerable<BuddyUnit> buddies)
        {
            foreach (var buddy in buddies ?? [])
            {
                if (buddy.isFront) yield return buddy.front;
                if (buddy.isBack) yield return buddy.back;
            }
        }

        public static IEnumerable<CharacterUnit> GetFrontUnits(params IEnumerable<BuddyUnit>[] decks) =>
            decks.SelectMany(deck => deck ?? []).Where(buddy => buddy.isFront).Select(buddy => buddy.front);

        public static IEnumerable<CharacterUnit> GetBackUnits(params IEnumerable<BuddyUnit>[] decks) =>
            decks.SelectMany(deck => deck ?? []).Where(buddy => buddy.isBack).Select(buddy => buddy.back);

        /// <summary>A plain loop, because it is called many times per frame.</summary>
        public static IEnumerable<CharacterUnit> GetMountUnits(IEnumerable<BuddyUnit> buddies, bool checkAlive)
        {
            foreach (var buddy in buddies ?? [])
            {
                if (buddy.isFront && (!checkAlive || buddy.front.isAlive)) yield return buddy.front;
            }
        }

        /// <summary>Returns the place of a unit.</summary>
        [Offered]
        public static BuddyUnit GetBuddySelectUnit(CharacterUnit unit, params IEnumerable<BuddyUnit>[] decks) =>
            unit == null ? null : decks.SelectMany(deck => deck ?? []).FirstOrDefault(buddy => buddy.front == unit || buddy.back == unit);
    }
}
