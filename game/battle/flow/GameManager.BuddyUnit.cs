using BattleCompute;

public partial class GameManager
{
    /// <summary>A place in a team: the unit that fights, and its partner behind it.</summary>
    public partial class BuddyUnit
    {
        public CharacterUnit front, back;
        /// <summary>The units at the start of the battle.</summary>
        public CharacterUnit startFront, startBack;
        /// <summary>Whether the two units have swapped places.</summary>
        public bool change;
        /// <summary>Whether the place belongs to this player.</summary>
        public bool isPlayer = true;
        public UnitBattleGuageFrame frame;
        /// <summary>The positions and scales of the two units on the plate.</summary>
        public Vector3 frontIconP, backIconP, frontIconS, backIconS;

        /// <summary>Whether there is a unit whose plate isn't covered.</summary>
        public bool isFront => front != null && !front.IsPlateCover;
        public bool isBack => back != null && !back.IsPlateCover;

        /// <summary>Whether the units can't swap places.</summary>
        public bool isChangeBind => IsChangeBind(front) || (isBack && IsChangeBind(back));

        private static bool IsChangeBind(CharacterUnit unit) => unit.buff.GetBuff(BuffType.ChangeBind).isActive;

        [Offered]
        public static implicit operator CharacterUnit(BuddyUnit buddy) => buddy?.front;

        private IEnumerable<CharacterUnit> Both => back == null ? [front] : [front, back];

        /// <summary>Stores the positions and scales of the two units on the plate.</summary>
        public void Setup()
        {
            (frontIconP, frontIconS) = (front.transform.localPosition, front.transform.localScale);
            if (back != null) (backIconP, backIconS) = (back.transform.localPosition, back.transform.localScale);
        }

        /// <summary>Sets the functions that add a unit's HP to a counter and return the counter.</summary>
        public void SetHp(Func<int, Counter> hp, Func<int, Counter> maxHp)
        {
            SetFrontHp(hp, maxHp);
            SetBackHP(hp, maxHp);
        }

        public void SetFrontHp(Func<int, Counter> hp, Func<int, Counter> maxHp)
        {
            front.SetHPInt(hp);
            front.SetMaxHPInt(maxHp);
        }

        public void SetBackHP(Func<int, Counter> hp, Func<int, Counter> maxHp)
        {
            if (back == null) return;
            back.SetHPInt(hp);
            back.SetMaxHPInt(maxHp);
        }

        public void SetSimulateHP(Action<CharacterUnit, int> simulate)
        {
            foreach (var unit in Both) unit.simulate = simulate;
        }

        public void SetNumber(int number)
        {
            foreach (var unit in Both) unit.SetNumber(number);
        }

        public void SetExAI(bool isStrong)
        {
            foreach (var unit in Both) unit.SetExAI(isStrong);
        }
    }

    private const float BehindScale = 0.64f;

    /// <summary>Creates a place with its plate and its units.</summary>
    public BuddyUnit CreateBuddyUnit<T>(Transform parent, bool hasBack) where T : CharacterUnit, new()
    {
        var frame = container.unitBattleGaugeFrameTemplate.Copy(parent);
        frame.transform.localPosition = Vector3.zero;
        frame.transform.localScale = Vector3.one;
        frame.SetCloudParent(parent);
        var buddy = new BuddyUnit { frame = frame };
        buddy.front = buddy.startFront = Make(parent, 1);
        if (hasBack) buddy.back = buddy.startBack = Make(frame.underFrame, BehindScale);
        else frame.HideUnderFrame();
        buddy.Setup();
        return buddy;

        T Make(Transform place, float scale)
        {
            var gauge = container.unitBattleGuageTemplate.Copy(frame.transform);
            GameUtility.SetTransFakeIdentity(gauge.transform, place);
            gauge.transform.localScale = Vector3.one * scale;
            var unit = gauge.sceneObject.Add<T>();
            unit.SetBattleGauge(buddy, gauge, frame);
            return unit;
        }
    }
}
