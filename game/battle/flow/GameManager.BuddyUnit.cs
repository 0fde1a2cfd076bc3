public partial class GameManager
{
    /// <summary>A place in a team: the unit that fights, and its partner behind.</summary>
    public partial class BuddyUnit
    {
        public CharacterUnit front, back;
        /// <summary>As the battle began.</summary>
        public CharacterUnit startFront, startBack;
        /// <summary>They have changed places.</summary>
        public bool change;
        /// <summary>It belongs to this player.</summary>
        public bool isPlayer = true;
        public UnitBattleGuageFrame frame;
        /// <summary>The two places on the plate.</summary>
        public Vector3 frontIconP, backIconP, frontIconS, backIconS;

        /// <summary>Somebody is there whose plate isn't covered.</summary>
        public bool isFront => front != null && !front.IsPlateCover;
        public bool isBack => back != null && !back.IsPlateCover;

        /// <summary>They can't change places.</summary>
        public bool isChangeBind => IsChangeBind(front) || (isBack && IsChangeBind(back));

        private static bool IsChangeBind(CharacterUnit unit) => unit.buff.GetBuff(BattleCompute.BuffType.ChangeBind).isActive;

        public static implicit operator CharacterUnit(BuddyUnit buddy) => buddy?.front;
    }
}
