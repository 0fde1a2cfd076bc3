using static GameConfig;
using static TransitMode;

/// <summary>The menu: the goals of the mission, and the buttons to continue or leave.</summary>
public partial class BattlePageManager
{
    [Serializable]
    public class DataPageBattleMenu
    {
        public UILabel title, MissionNameLabel, MissionPurposeLabel;
        public CommonMissionSpacialRewardItems missionSpacialRewardItems;
        /// <summary>The mission's rule, if there is one.</summary>
        public TextureString rule;
        public SceneObject giveUpButtonSetting, retreatButtonSetting;
        public SceneObject turnSolo, turnMulti;
        public UILabel turnSoloLabel, turnMultiLabel;
        /// <summary>Disabled while the menu is open.</summary>
        public BoxCollider autoButtonCollider, speedButtonCollider;

        public void SetMenuSetting(StageCategory category)
        {
            retreatButtonSetting.SetActive(category == StageCategory.SRoad);
            giveUpButtonSetting.SetActive(category != StageCategory.SRoad);
        }
    }

    /// <summary>An entry that can be disabled.</summary>
    [Offered, Serializable]
    public class MenuButton
    {
        private static readonly Color cShadowColor_Enable = new(70 / 255f, 58 / 255f, 41 / 255f), cShadowColor_Disable = new(70 / 255f, 70 / 255f, 70 / 255f),
            LightGray = new(0.8f, 0.8f, 0.8f);

        public BoxCollider collider;
        public UISprite sprite;
        public UILabel label;

        public void SetUseActive(bool enable)
        {
            collider.enabled = enable;
            sprite.spriteName = enable ? "00_button_c" : "00_button_c_off";
            (label.color, label.effectColor) = enable ? (Color.white, cShadowColor_Enable) : (LightGray, cShadowColor_Disable);
        }
    }

    public DataPageBattleMenu dataPageBattleMenu = new();

    public void EnableMenuButton(bool isEnabled) => optionMenuObject.Get<UIButton>().isEnabled = isEnabled;

    /// <summary>Opens the menu, or closes it.</summary>
    public void OnClickMenuOpen()
    {
        if (lesson.isTutorial)
        {
            AskToSkipLesson();
            return;
        }
        if (!(battle.SetGamePause(true) || isHostDeciding) || transitMode is not (Battle_Main or Battle_Menu)) return;
        Play(SE_Type.SE_SELECT);
        if (transitMode == Battle_Menu) sm.GoBack();
        else sm.Go(Battle_Menu);
    }

    public override void OnClickBackButton()
    {
        Play(SE_Type.SE_CANCEL_AUDIO);
        battle.SetGamePause(false);
        sm.Go(Battle_Main);
    }

    /// <summary>In the battle itself, the key opens the menu if the battle can be paused now. The arena has no menu, and shows a message instead.</summary>
    public override bool TakesBackKey()
    {
        if (transitMode != Battle_Main) return false;
        if (ed.battleMode != BattleMode.PvP) return battle == null || !(battle.IsSetGamePause || isHostDeciding);
        if (battle != null) battle.container.helpMessage.ViewMessage(BattleHelpMessage.MessageType.NoWayOut);
        return true;
    }

    public void OnClickAuto() => battle.ChangeAuto();

    public void OnClickSpeed()
    {
        Play(SE_Type.SE_SELECT);
        battle.ChangeSpeed();
    }

    public void OnClickOptionButton() => pageOtherMenuSetting.Open(true, () =>
    {
        if (transitMode == Battle_OtherMenu_Setting) sm.Go(Battle_Menu); // with others, the battle continues below the settings
    });

    private sealed class PageBattleMenu(BattlePageManager manager, Transform root) : PageWindow(manager, root)
    {
        private const int LABEL_TURN_MAX = 999;

        private readonly DataPageBattleMenu data = manager.dataPageBattleMenu;
        private UILabel turnLabel;

        public override bool isOnTransitMode(TransitMode mode) => mode == Battle_Menu;

        public override void Start()
        {
            base.Start();
            var chosen = ed.userInfo.selectMissionData;
            bool isMatch = ed.battleMode is BattleMode.PvP or BattleMode.League;
            var mission = isMatch ? null : ed.GetMissionInfo((uint)chosen.mission_id); // the last mission is still selected
            data.title.text = ed.GetLanguageData(battle.process is { isNetwork: true } ? "battle_goes_on" : "battle_paused");
            data.SetMenuSetting(isMatch ? StageCategory.Arena : (StageCategory)chosen.category);
            if (isMatch) NameMatch();
            else Name(chosen, mission);
            data.missionSpacialRewardItems.Initialize((uint)chosen.mission_id, mission);
            if (ed.battleMode == BattleMode.Tower) data.missionSpacialRewardItems.heading.SetActive(false); // the mission's purpose already says it
            data.missionSpacialRewardItems.heading.Get<UILabel>().text = ed.GetLanguageData(isGuest ? "battle_goals_host" : "battle_goals");
            ShowRule(mission);
            InitActiveTurnRoot();
            if (ed.battleMode == BattleMode.League) manager.ShineAfter(tweens[0]);
        }

        public override void Update()
        {
            base.Update();
            if (isOn) SetTurnLabel();
        }

        public override void End()
        {
            base.End();
            SetButtons(true);
        }

        private void NameMatch()
        {
            data.MissionNameLabel.text = ed.GetLanguageData(ed.battleMode == BattleMode.PvP ? "common_name_55" : "common_name_633");
            data.MissionPurposeLabel.text = ed.GetLanguageData("clear_all");
        }

        private void Name(SelectMissionData chosen, MissionInfo mission)
        {
            bool isTower = (StageCategory)chosen.category == StageCategory.SRoad;
            if (isTower) chosen.name = ed.GetLanguageData("common_name_561");
            string number = MissionSubject.NumberOf(StageKind.Of(chosen.category), chosen.stage_public_id, mission?.publicID ?? chosen.mission_public_id);
            data.MissionNameLabel.text = isTower ? chosen.name : $"{number}\n{chosen.name}";
            string purpose = isTower ? "system_765" : mission?.clearConditionsId;
            data.MissionPurposeLabel.text = string.IsNullOrEmpty(purpose) ? "" : ed.GetLanguageData(purpose);
        }

        private void ShowRule(MissionInfo mission)
        {
            string rule = mission == null ? null : MissionEnum.GetMissionRuleSpriteName(mission).FirstOrDefault();
            data.rule.sceneObject.SetActive(rule != null);
            if (rule != null) data.rule.SetTexture(rule);
        }

        // ---- turns ----------------------------------------------------------------------------------------------

        private void InitActiveTurnRoot()
        {
            bool isMulti = ed.battleMode == BattleMode.Multi, isSolo = ed.battleMode is BattleMode.Normal or BattleMode.Tower;
            data.turnSolo.SetActive(isSolo);
            data.turnMulti.SetActive(isMulti);
            turnLabel = isSolo ? data.turnSoloLabel : isMulti ? data.turnMultiLabel : null;
            if (isSolo) SetButtons(false);
            SetTurnLabel();
        }

        private void SetTurnLabel()
        {
            if (turnLabel != null) turnLabel.text = ed.GetLanguageData("system_1220", Math.Min(battle.getMissionTurn + 1, LABEL_TURN_MAX));
        }

        private void SetButtons(bool isEnabled) => (data.autoButtonCollider.enabled, data.speedButtonCollider.enabled) = (isEnabled, isEnabled);
    }
}
