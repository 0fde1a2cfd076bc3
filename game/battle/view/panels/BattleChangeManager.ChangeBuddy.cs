using static GameManager;
using static GameUtility;

public partial class BattleChangeManager
{
    /// <summary>Two units that swap places, or spring back because they can't.</summary>
    private class ChangeBuddy
    {
        private const float SpringTime = 0.1f, PlainTime = 0.5f, UnknownTime = 1;
        private const string Arrives = "Start";

        private readonly BuddyUnit buddy;
        private readonly CharacterUnit back;
        private readonly CLerp changeTime;
        private readonly Vector3 frontFrom, frontFromScale, backFrom, backFromScale;
        private readonly int attrChangeId = -1;
        private readonly SpriteEffectController effect;
        /// <summary>Whether a unit is still to appear on the field in its partner's place.</summary>
        private bool isArriving;

        /// <summary>The unit that is in front at the end.</summary>
        public CharacterUnit front { get; }
        /// <summary>Whether the end isn't reported, because the units only spring back or the unit behind is defeated.</summary>
        public bool cancel { get; }

        public ChangeBuddy(BuddyUnit buddy, bool isAllowed)
        {
            this.buddy = buddy;
            (front, back) = isAllowed ? (buddy.back, buddy.front) : (buddy.front, buddy.back);
            (frontFrom, frontFromScale) = PlaceOf(front);
            (backFrom, backFromScale) = PlaceOf(back);
            float seconds = SpringTime;
            if (isAllowed)
            {
                front.UnMountController();
                back.UnMountController();
                isArriving = buddy.isFront;
                if (isArriving) effect = TakePlace();
                seconds = effect == null ? PlainTime : effect.GetCurrentLabelTime() is var length and > 0 ? length : UnknownTime;
                back.mapPosition = BackPosition;
                Exchange(buddy);
                front.attackType = front.attackType; // the setter checks whether there is enough skill power for it
                attrChangeId = buddy.frame.AttrChange(1);
                buddy.frame.AttrChangerLerpTSetup(attrChangeId);
            }
            cancel = !isAllowed || !buddy.isBack || !buddy.back.isAlive;
            changeTime = new(seconds) { start = 0, next = 1, easing = EaseOutQuart };
        }

        private static (Vector3, Vector3) PlaceOf(CharacterUnit unit) =>
            unit == null ? default : (unit.transform.localPosition, unit.transform.localScale);

        /// <summary>Starts an effect that hides the swap on the field.</summary>
        private SpriteEffectController TakePlace()
        {
            front.mapPosition = back.mapPosition;
            front.dir = back.dir;
            var smoke = GameManager.instance.CreateChangeEffect();
            if (smoke == null) return null;
            smoke.PlayEffect("", Arrives);
            var (point, z) = (front.mapPosition, smoke.transform.localPosition.z);
            smoke.transform.localPosition = new(mirrorWorld ? -point.x : point.x, -point.y, z);
            smoke.transform.localScale = new(front.isReverse != mirrorWorld ? -1 : 1, 1, 1);
            return smoke;
        }

        /// <summary>Called once a frame. Returns true at the end.</summary>
        public bool Update()
        {
            if (!changeTime.isEnd) changeTime.time = 1;
            float t = changeTime;
            Slide(front, frontFrom, buddy.frontIconP, frontFromScale, buddy.frontIconS, t);
            Slide(back, backFrom, buddy.backIconP, backFromScale, buddy.backIconS, t);
            if (attrChangeId >= 0) buddy.frame.AttrChangerLerpT(attrChangeId, changeTime);
            if (!changeTime.isEnd || (isArriving && effect != null && effect.isPlay)) return false;
            if (isArriving) Arrive();
            return effect == null;
        }

        private void Arrive()
        {
            isArriving = false;
            front.MountController();
            if (effect == null) return;
            effect.PlayEffect(Arrives, "");
            effect.SetPlayEndDestroy(true);
        }

        private static void Slide(CharacterUnit unit, Vector3 from, Vector3 to, Vector3 fromScale, Vector3 toScale, float t)
        {
            if (unit == null) return;
            unit.transform.localPosition = from + (to - from) * t;
            unit.transform.localScale = fromScale + (toScale - fromScale) * t;
        }
    }
}
