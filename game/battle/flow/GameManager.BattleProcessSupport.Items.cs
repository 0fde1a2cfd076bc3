using BattleCompute;
using static BattleItemManager;
using static GameUtility;

public partial class GameManager
{
    /// <summary>The effects of combos and potions.</summary>
    public abstract partial class BattleProcessSupport
    {
        /// <summary>Places on which a potion has worked. This is shown when the potion's effect arrives.</summary>
        private readonly List<BuddyUnit> dispelList = [], rangeList = [];

        public virtual void AddComboChakra(CharacterUnit unit)
        {
            foreach (var own in FriendsOf(unit)) own.AddHiddenChakra(1);
        }

        public virtual void EmitComboChakra(CharacterUnit unit, Vector2 point)
        {
            foreach (var own in FriendsOf(unit)) own.EmitComboChakra(1, point);
        }

        public virtual void UsePotion(PotionType type, ItemLevelType level)
        {
            if (type == PotionType.ChangeRange) ForPlaces(level, buddy => AddRangeItemTarget(buddy, ed.playerParamInfo.itemRangeTurn, -1));
            else if (type == PotionType.ResetDebuff) ForPlaces(level, AddDispelItemTarget);
        }

        public virtual void GetPotion(PotionType type, ItemLevelType level, Vector2 point)
        {
            switch (type)
            {
                case PotionType.Heal: GetPotion_Heal(level, point); break;
                case PotionType.Chakra: GetPotion_Chakra(level, point); break;
                case PotionType.ChangeRange: ShowRise(rangeList); break;
                case PotionType.ResetDebuff: ShowRise(dispelList); break;
            }
        }

        /// <summary>A normal potion works on the place that takes it, a better one on all places of its side.</summary>
        protected void ForPlaces(ItemLevelType level, Action<BuddyUnit> work)
        {
            foreach (var buddy in level == ItemLevelType.Normal ? [currentBuddy] : FriendPlaces) work(buddy);
        }

        private void GetPotion_Heal(ItemLevelType level, Vector2 point)
        {
            Play(SE_Type.SE_GET_HEAL_ITEM_AUDIO);
            var (hp, maxHp) = (gm.currentHP, gm.currentMaxHP.value);
            int heal = level switch
            {
                ItemLevelType.Normal => (int)MathF.Ceiling(0.5f * currentBuddy.front.baseHp),
                ItemLevelType.Rare => currentBuddy.front.baseHp,
                _ => (int)MathF.Ceiling(0.75f * maxHp),
            };
            foreach (var unit in Receivers(level)) gm.PlayHealCharaEffect(unit, level, false);
            int before = hp.value;
            hp.value = Math.Min(before + heal, maxHp);
            gm.EmitHealLabel(hp.value - before, point);
        }

        private void GetPotion_Chakra(ItemLevelType level, Vector2 point)
        {
            int gain = level == ItemLevelType.Rare ? 2 : 1;
            foreach (var unit in Receivers(level)) GiveChakra(unit, gain, level, point);
            Play(SE_Type.SE_GET_HEAL_ITEM_AUDIO);
        }

        protected void GiveChakra(CharacterUnit unit, int gain, ItemLevelType level, Vector2 point)
        {
            unit.AddHiddenChakra(gain);
            unit.EmitComboChakra(gain, point);
            gm.PlayHealCharaEffect(unit, level, true);
        }

        protected IEnumerable<CharacterUnit> Receivers(ItemLevelType level) =>
            level == ItemLevelType.SRare ? FriendsOf(currentBuddy.front) : [currentBuddy.front];

        /// <param name="time">The duration in seconds, for modes that count seconds; negative in others.</param>
        protected void AddRangeItemTarget(BuddyUnit buddy, int turns, float time)
        {
            if (rangeList.Contains(buddy) || !CanTake(buddy)) return;
            var change = buddy.front.buff.GetBuff(BuffType.CircleChange);
            change.Reset();
            change.Add((int)BattleTouchManager.ItemRangeId, turns);
            if (time > 0) change.Timer = time;
            buddy.front.UpdateAttackRange();
            rangeList.Add(buddy);
        }

        protected void AddDispelItemTarget(BuddyUnit buddy)
        {
            if (dispelList.Contains(buddy) || !CanTake(buddy)) return;
            buddy.front.buff.DebuffReset();
            dispelList.Add(buddy);
        }

        private static bool CanTake(BuddyUnit buddy) => buddy is { isFront: true } && buddy.front.isAlive;

        private static void ShowRise(List<BuddyUnit> places)
        {
            foreach (var buddy in places) buddy.front.PlayRiseUpEffect();
            places.Clear();
        }
    }
}
