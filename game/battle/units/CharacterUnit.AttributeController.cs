using BattleCompute;

public partial class CharacterUnit
{
    /// <summary>Shows a changed attribute on all displays of the unit.</summary>
    public partial class AttributeController(CharacterUnit owner)
    {
        private const float ChangeTime = 0.3f;

        private readonly CharacterUnit owner = owner;
        private int lastAttribute = -1;
        private HpBar hpBar;
        private BattleVSGaugeModule bvgm;
        private UnitBattleGuageFrame uvgf;

        public void Set(HpBar bar)
        {
            if (bar != null) hpBar = bar;
        }

        public void Set(BattleVSGaugeModule gauge)
        {
            if (gauge != null) bvgm = gauge;
        }

        public void Set(UnitBattleGuageFrame frame)
        {
            if (frame != null) uvgf = frame;
        }

        /// <summary>Returns true once after each change.</summary>
        public bool ChangeCheck()
        {
            var attribute = owner.attribute;
            if (attribute == lastAttribute) return false;
            lastAttribute = attribute;
            if (hpBar != null) hpBar.SetAttributeName(attribute);
            if (bvgm != null) bvgm.SetAttribute(attribute);
            if (uvgf != null) uvgf.AttrChange(ChangeTime);
            return true;
        }

        /// <param name="t">The brightness of the blinking icon.</param>
        public void Update(float t)
        {
            var enable = owner.buff.GetBuff(BuffType.ChangeAttribute).isActive;
            if (hpBar != null) hpBar.SetEffect(enable, t);
            if (bvgm != null) bvgm.SetEffect(enable, t);
            if (uvgf == null || owner.currentBuddy is not { } buddy) return;
            if (buddy.front == owner) uvgf.SetFrontEffect(enable, t);
            else uvgf.SetBackEffect(enable, t);
        }
    }
}
