using static BattleItemLeagueData;

public partial class CharacterUnit
{
    private ExImpact _exImpact;

    /// <summary>The effect of the league's random item on the unit. It is determined at once, then shown, and then applied.</summary>
    public class ExImpact
    {
        private readonly CharacterUnit owner;
        private readonly RandomExType type;
        private readonly int damage;
        /// <summary>Whether it has been shown.</summary>
        private bool simulate;

        public ExImpact(CharacterUnit owner, GameManager.RandomExItem item, ExTypeParam param)
        {
            (this.owner, type) = (owner, item.type);
            switch (type)
            {
                case RandomExType.Damage: damage = param.damage.Value; break;
                case RandomExType.Attract:
                    owner.push = item.user.mapPosition - owner.mapPosition;
                    owner.gm.AddPushUnit(owner);
                    owner.gm.PushCharacterUpdate();
                    break;
                case RandomExType.AtkUp:
                    (owner.hide.exAtkUp, owner.hide.exAtkUpCount) = (param.atkUpRate, param.atkUpCount);
                    break;
            }
        }

        public void Simulate()
        {
            if (simulate) return;
            simulate = true;
            switch (type)
            {
                case RandomExType.BuddyChange: owner.gm.ForcedChangeBuddy(owner.currentBuddy); break;
                case RandomExType.Damage: TellDamage(); break;
                case RandomExType.Attract: owner.UpdatePushPoint(); break;
                case RandomExType.AtkUp: owner.SetStatusUpEffect(); break;
                case RandomExType.PointChange:
                    owner.viewPosition = owner.mapPosition;
                    (owner.pushDispT, owner.isBlowTag) = (0, false);
                    break;
            }
        }

        public void Commit()
        {
            if (type == RandomExType.BuddyChange && !simulate) owner.gm.ForcedChangeBuddy(owner.currentBuddy);
            if (type != RandomExType.Damage) return;
            if (!simulate)
            {
                simulate = true;
                TellDamage();
                owner.HitMotion(SpriteUserSettingManager.HitType.Hit, "", true);
            }
            owner.CalcDamage(damage, 0);
        }

        private void TellDamage()
        {
            if (damage != 0) owner.damageEmit?.Invoke(new(damage));
        }
    }

    public void SetExImpact(GameManager.RandomExItem item, ExTypeParam param) => _exImpact = new(this, item, param);

    public void ExImpactSimulate() => _exImpact?.Simulate();

    public void ExImpactCommit()
    {
        _exImpact?.Commit();
        _exImpact = null;
    }
}
