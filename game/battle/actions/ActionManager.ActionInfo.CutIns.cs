using static CharacterBase;

public partial class ActionManager
{
    /// <summary>Announces techniques with their name and a picture of the unit.</summary>
    public partial class ActionInfo
    {
        protected void StartCutIn()
        {
            switch (unit.attackType)
            {
                case UseAttackType.Limited: subCutinLimited(unit.limitedCriIcon); break;
                case UseAttackType.Secret: subCutin(unit.criIcon); break;
                case UseAttackType.Skill when unit.IsRareCutInIcon(): unit.SetRareCutInEffect(ShowCutIn(gm.CreateRareCutInEffect)); break;
                case UseAttackType.Skill when unit.IsCutInIcon(): unit.SetCutInEffect(ShowCutIn(gm.CreateCutInEffect)); break;
                case UseAttackType.Skill when !unit.isBossParts: ShowCutIn(gm.CreateNoIconCutInEffect); break;
            }
        }

        protected void StartSevenCutIn() => subCutinLimited("");

        /// <summary>Plays one of the movies for the unit's last resort. Its motion decides when.</summary>
        protected void MovieCutInIndex(int index)
        {
            string[] names = MovieCutIn.SplitNames(unit.limitedCriIcon);
            if (index < names.Length) MovieCutin(names[index]);
        }

        private void subCutin(string movie)
        {
            if (MovieCutin(movie)) return;
            if (unit.IsCutInIcon())
            {
                var effect = ShowCutIn(gm.CreateSecretNormalCutInEffect);
                unit.SetCutInEffect(effect);
                unit.SetRareCutInEffect(effect);
            }
            else if (unit.IsRareCutInIcon()) unit.SetRareCutInEffect(ShowCutIn(gm.CreateRareCutInEffect));
        }

        private void subCutinLimited(string movie)
        {
            if (MovieCutin(movie) || !unit.IsLimitedCutInIcon()) return;
            if (_manager.limitedCutInEffect == null) _manager.limitedCutInEffect = gm.CreateLimitedCutInEffect();
            unit.SeLimitedtCutInEffect(PlayOnce(_manager.limitedCutInEffect));
        }

        /// <summary>Returns false if there is no such movie.</summary>
        private bool MovieCutin(string movie)
        {
            if (MovieCutIn.Find(movie) is not { } file) return false;
            if (_manager.secretCutInEffect is { isOver: false } running) running.Play(file);
            else if (gm.CreateSecretCutInEffect() is var frame && frame != null) _manager.secretCutInEffect = new(frame, file);
            return true;
        }

        private SpriteEffectController ShowCutIn(Func<SpriteEffectController> create)
        {
            if (_manager.cutInEffect == null) _manager.cutInEffect = create();
            return PlayOnce(_manager.cutInEffect);
        }

        /// <param name="text">If empty, the name of the unit's technique is shown.</param>
        protected void StartSkillLabel(string text)
        {
            if (text == "")
            {
                text = unit.attackType switch
                {
                    UseAttackType.Limited => unit.limitedText,
                    UseAttackType.Secret => unit.secretText,
                    UseAttackType.Skill => unit.skillText,
                    _ => "",
                };
            }
            var template = gm.container == null ? null : gm.container.cutinLabelTemplate;
            if (text == "" || template == null) return;
            if (_manager.cutInLabel == null)
            {
                _manager.cutInLabel = template.Copy(gm.container.panelHudRoot);
                var surroundings = UnitUiMoveEffectControl.instance;
                if (surroundings != null) surroundings.SetCutinLabel(_manager.cutInLabel.transform);
            }
            _manager.cutInLabel.SetText(text);
        }
    }
}
