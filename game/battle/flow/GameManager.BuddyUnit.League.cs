public partial class GameManager
{
    /// <summary>The displays of a place in a league battle, where each unit has its own HP and items change a side's strength.</summary>
    public partial class BuddyUnit
    {
        private static readonly Vector3 cItemBuffIconOffset = new(0, 4);

        /// <summary>Whether the place is above the field, as those of the opponent are.</summary>
        public bool isUpperPlate;
        /// <summary>How many seconds count as a turn, for effects with a duration in seconds.</summary>
        public float turnRate = 1;

        private HpBar hpBar1, hpBar2;
        private BattleBuffIcon atkIcon, spdIcon;

        /// <param name="alertHp">HP numbers below this value blink.</param>
        public void ChangeLeagueLayout(int alertHp)
        {
            hpBar1 = CreateBar(frame.GetHpBarTransform(), isFront, alertHp);
            hpBar2 = CreateBar(frame.GetHpBarTransform(isPlayer), isBack, alertHp);
            var templates = instance.container.leagueTemplateContainer;
            atkIcon = CreateBuffIcon(templates.atkIcon, frame.GetAtkIconTransform);
            spdIcon = CreateBuffIcon(templates.spdIcon, frame.GetSpdIconTransform);
        }

        private HpBar CreateBar(Transform place, bool isShown, int alertHp)
        {
            var bar = instance.CreateHpBar(instance.container.hpBarPlateTemplate, place);
            if (bar == null) return null;
            bar.sceneObject.SetActive(true);
            bar.ChangeLayout_League(isPlayer);
            bar.SetActiveGauge(isShown);
            bar.SetAlertHP(alertHp);
            return bar;
        }

        private BattleBuffIcon CreateBuffIcon(BattleBuffIcon template, Transform place)
        {
            if (template == null) return null;
            var icon = template.Copy(place);
            icon.transform.localPosition = isUpperPlate ? cItemBuffIconOffset : Vector3.zero;
            icon.Init();
            icon.sceneObject.SetLayer(instance.viewLayer);
            icon.sceneObject.SetActive(true);
            icon.active = false;
            return icon;
        }

        /// <summary>Called every frame.</summary>
        public void LeagueUpdate()
        {
            UpdateProgressHP(hpBar1, front, isFront);
            UpdateProgressHP(hpBar2, back, isBack);
            if (isFront)
            {
                Show(atkIcon, front.hide.itemAtkUp);
                Show(spdIcon, front.hide.itemSpdUp);
                front.LeagueUpdateGauge(turnRate);
            }
            if (isBack) back.LeagueUpdateGauge(turnRate);
        }

        private static void UpdateProgressHP(HpBar bar, CharacterUnit unit, bool isShown)
        {
            if (bar == null || unit == null) return;
            bar.SetActiveGauge(isShown);
            if (isShown && !bar.Shows(unit.hp, unit.maxHp)) bar.SetProgress(unit.hp, unit.maxHp);
        }

        private void Show(BattleBuffIcon icon, BattleItemLeagueData.ItemValue change)
        {
            if (icon == null) return;
            if (front.isAlive) icon.rank = change.level;
            icon.count = front.isAlive ? change.turn : 0;
        }
    }
}
