using BattleCompute;
using static CharacterBase;

public partial class GameManager
{
    /// <summary>The computer opponent in the league: it thinks for a while, may swap its two units, and acts.</summary>
    public class CPUPlayer
    {
        private const int MostOffline = 16;
        private const float LeastThought = 0.25f, MoreThought = 0.5f, SwapChance = 0.1f;

        private readonly GameManager gm = instance;
        private float think;
        /// <summary>The value of BuddyUnit.change that the computer has chosen for its next action.</summary>
        private bool change;
        private BuddyUnit buddy;
        /// <summary>
        /// When the device was last online. The time while the device sleeps doesn't count, because the network needs a moment to return afterwards.
        /// </summary>
        private double tick = Time.unscaledNow;

        public bool isLastConnect { get; private set; }
        /// <summary>Whether the match was given up because the device is offline.</summary>
        public bool isDisconnect { get; set; }
        public bool isThink => think > 0;
        public bool isTimeOut => Time.unscaledNow - tick > MostOffline;

        public bool timeOut
        {
            set
            {
                isLastConnect = value;
                if (value) tick = Time.unscaledNow;
            }
        }

        public void SetDisconnect() => isDisconnect = true;

        /// <summary>The computer only thinks while the device is online.</summary>
        public void Update()
        {
            if (isLastConnect) think -= Time.delta;
        }

        /// <summary>Starts a new turn of the computer.</summary>
        /// <param name="limit">The thinking time of a player, in seconds.</param>
        public void Refresh(BuddyUnit place, float limit)
        {
            buddy = place;
            think = (Dice.value * MoreThought + LeastThought) * limit;
            if (place == null) return;
            bool wantsSwap = HasReserve(place) && Dice.value < SwapChance && !place.isChangeBind && !place.back.buff.isBind();
            change = place.change ^ wantsSwap;
        }

        /// <summary>Strong opponents swap if only the unit behind can use a skill.</summary>
        public void CpuRefresh(BuddyUnit place, float limit)
        {
            var store = ExternalData.instance;
            if (!store.IsS10CPU(store.otherLeagueTeam.playerID) || !HasReserve(place) || place.isChangeBind) return;
            if (CanUseSkill(place.front) || !CanUseSkill(place.back)) return;
            if (!place.back.buff.GetBuff(BuffType.ChangeBind).isActive && !place.back.buff.isBind()) change = !place.change;
        }

        private static bool HasReserve(BuddyUnit place) => place.isBack && place.back.isAlive;

        private static bool CanUseSkill(CharacterUnit unit) => unit.isUseChakra(UseAttackType.Skill) && !unit.buff.GetBuff(BuffType.SkillBind).isActive;

        /// <summary>Returns false while the two units are still swapping.</summary>
        public bool SetAIActionInfo()
        {
            if (buddy == null) return true;
            if (buddy.change != change && gm.changeMng.SetChangeBuddy(buddy)) return false; // if they can't swap, the front unit acts
            gm.actionMng.SetInfo(buddy.front, buddy.front.GetAIActionInfo());
            return true;
        }
    }
}
