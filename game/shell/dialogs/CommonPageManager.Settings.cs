using static CommonButtonSetting;
using static Engine.UILabel;
using static TransitMode;
using AudioCategory = CriAudioManager.AudioCategory;

/// <summary>Volumes and the like, and the language.</summary>
public partial class CommonPageManager
{
    public Transform rootPageOtherMenuSetting;
    public DataPageOtherMenuSetting dataPageOtherMenuSetting = new();

    public PageOtherMenuSetting pageOtherMenuSetting { get; private set; }

    [Serializable]
    public sealed class DataPageOtherMenuSetting : CommonDialogSetting
    {
        private const int Row = 102, Tabs = 106;
        private static readonly Vector3 FirstChoice = new(0, -36);

        public SceneObject SystemObject, LanguageObject, pushObject, storyObject, pvpNoticeObject, modeChangeObject;
        public CommonButtonSetting systemButton, languageButton, pushOnButton, pushOffButton, storyPlayOnButton, storyPlayOffButton,
            pvpNoticeOnButton, pvpNoticeOffButton;
        public Transform pageContents;
        public UISlider BgmSlider, SeSlider, VoiceSlider;
        public InfiniteScrollSelectLanguageList languageList;

        /// <summary>The window is as high as what it shows, which hangs on its upper edge.</summary>
        public override void UpdateUI()
        {
            base.UpdateUI();
            modeChangeObject.SetActive(ExternalData.rm.getLanguageList.Count > 1 && !SystemConfig.isJapanRom);
            SceneObject[] choices = [pushObject, storyObject, pvpNoticeObject];
            int shown = 0, tabs = modeChangeObject.isActiveSelf ? 0 : Tabs;
            foreach (var choice in choices.Where(static choice => choice.isActiveSelf))
                choice.transform.localPosition = FirstChoice - new Vector3(0, Row * shown++);
            windowBg.height = originalBg.height = originalHeight - Row * (choices.Length - shown) - tabs;
            pageContents.localPosition = new Vector3(0, tabs - (originalHeight - windowBg.height) / 2);
        }
    }

    public enum SettingMode { System, Language, Voice }

    /// <summary>The window comes back as it was.</summary>
    public void returnSettingDialog() => pageOtherMenuSetting.Return();

    public void OnClickSettingSystemButton() => pageOtherMenuSetting.ShowTab(SettingMode.System);
    public void OnClickSettingLanguageButton() => pageOtherMenuSetting.ShowTab(SettingMode.Language);
    [Offered]
    public void OnClickSettingVoiceButton() => pageOtherMenuSetting.ShowTab(SettingMode.Voice);

    public void OnClickSettingPushOnButton() => pageOtherMenuSetting.Choose(static () => ed.userInfo.isPush = true);
    public void OnClickSettingPushOffButton() => pageOtherMenuSetting.Choose(static () => ed.userInfo.isPush = false);
    public void OnClickSettingStoryPlayOnButton() => pageOtherMenuSetting.Choose(static () => ed.userInfo.isStoryPlay = true);
    public void OnClickSettingStoryPlayOffButton() => pageOtherMenuSetting.Choose(static () => ed.userInfo.isStoryPlay = false);
    public void OnClickSettingPVPNoticeOnButton() => pageOtherMenuSetting.Choose(static () => SetPvPNotice(true));
    public void OnClickSettingPVPNoticeOffButton() => pageOtherMenuSetting.Choose(static () => SetPvPNotice(false));

    private static void SetPvPNotice(bool isOn) => LocalNotificationManager.instance.SetEnable(LocalNotificationManager.NotificationCategory.PvPEnagyMax, isOn);

    public void OnValueChangeBgmSlider() => CriAudioManager.instance.SaveVolume(AudioCategory.BGM, dataPageOtherMenuSetting.BgmSlider.value);
    public void OnValueChangeSeSlider() => CriAudioManager.instance.SaveVolume(AudioCategory.SE, dataPageOtherMenuSetting.SeSlider.value);
    public void OnValueChangeVoiceSlider() => CriAudioManager.instance.SaveVolume(AudioCategory.VOICE, dataPageOtherMenuSetting.VoiceSlider.value);

    /// <summary>Nobody sets a volume that he can't hear.</summary>
    public void OnReleaseSeSlider() => Play(SE_Type.SE_SELECT);
    public void OnReleaseVoiceSlider() => PlayVoice("voice_ren_atk_1");

    /// <summary>Everything can be heard and seen at once, but only its button keeps it, or the start in another language.</summary>
    public sealed class PageOtherMenuSetting(CommonPageManager manager, Transform root)
        : DialogPage(manager, root, Common_OtherMenu_Setting, manager.dataPageOtherMenuSetting)
    {
        private readonly DataPageOtherMenuSetting data = manager.dataPageOtherMenuSetting;

        private (float bgm, float se, float voice, bool isPush, bool isStoryPlay, bool isLocalPush) before;
        private SettingMode settingMode;
        private bool isKept;

        private static UserInfo player => ed.userInfo;

        private static (float bgm, float se, float voice, bool isPush, bool isStoryPlay, bool isLocalPush) values
        {
            get => (player.bgm, player.se, player.voice, player.isPush, player.isStoryPlay, player.isLocalPush);
            set => (player.bgm, player.se, player.voice, player.isPush, player.isStoryPlay, player.isLocalPush) = value;
        }

        /// <param name="isLanguageLocked">The language must stay as it is.</param>
        /// <param name="isPushEnable">Asks for more than volumes.</param>
        public void Open(bool isLanguageLocked, bool isPushEnable, Action callback)
        {
            before = values;
            settingMode = SettingMode.System;
            data.languageButton.isEnabled = !isLanguageLocked;
            data.pushObject.SetActive(isPushEnable && Services.push.isThere);
            data.storyObject.SetActive(isPushEnable);
            data.pvpNoticeObject.SetActive(ed.transitParamScene != nameof(SceneList.SceneBattle));
            dialog.SetState("", "", ed.GetLanguageData("common_name_240"), FreeBackKey(_ =>
            {
                isKept = true;
                Leave();
            }), false);
            dialog.noCallback = FreeBackKey(_ => Leave());
            Open(isScroll: false, closesPage: false);

            void Leave()
            {
                callback?.Invoke();
                cm.CloseDialog();
            }
        }

        public void Return() => Open(isScroll: false, closesPage: false);

        public override void Start()
        {
            base.Start();
            isKept = false;
            SetValues(values);
            ShowTab();
        }

        public override void End()
        {
            base.End();
            if (isKept) Keep();
            else SetValues(before);
        }

        private void Keep()
        {
            if (player.isPush != before.isPush) PushNotificationManager.SetPushNotification(player.isPush);
            player.Save();
        }

        public override void Update()
        {
            base.Update();
            var (chosen, current) = (data.languageList.selectLanguage, (Language)player.language);
            if (!isOn || settingMode != SettingMode.Language || chosen == current) return;
            data.languageList.selectLanguage = current;
            AskForLanguage(chosen);
        }

        public void ShowTab(SettingMode mode)
        {
            Play(SE_Type.SE_SELECT);
            settingMode = mode;
            ShowTab();
        }

        public void Choose(Action choice)
        {
            Play(SE_Type.SE_SELECT);
            choice();
            ShowChoices();
        }

        private void SetValues((float, float, float, bool, bool, bool) wanted)
        {
            values = wanted;
            (data.BgmSlider.value, data.SeSlider.value, data.VoiceSlider.value) = (player.bgm, player.se, player.voice);
            ShowChoices();
        }

        private void ShowTab()
        {
            bool isLanguage = settingMode == SettingMode.Language, isSystem = settingMode == SettingMode.System;
            data.SystemObject.SetActive(isSystem);
            data.LanguageObject.SetActive(isLanguage);
            Paint(data.systemButton, isSystem);
            Paint(data.languageButton, isLanguage);
            if (isLanguage) data.languageList.Initialize(ExternalData.rm.getLanguageList, (Language)player.language);
        }

        private void ShowChoices()
        {
            Show(data.pushOnButton, data.pushOffButton, player.isPush);
            Show(data.storyPlayOnButton, data.storyPlayOffButton, player.isStoryPlay);
            Show(data.pvpNoticeOnButton, data.pvpNoticeOffButton, player.isLocalPush);

            static void Show(CommonButtonSetting on, CommonButtonSetting off, bool isOn)
            {
                Paint(on, isOn);
                Paint(off, !isOn);
            }
        }

        private static void Paint(CommonButtonSetting button, bool isChosen) =>
            button.SetButtonType(isChosen ? ButtonType.orange : ButtonType.blueGray, isChosen);

        /// <summary>The game starts again in the other language, with all that was set before; or the list comes back with the old one.</summary>
        private void AskForLanguage(Language language)
        {
            var wanted = values; // the question takes them back
            cm.OpenCustumDialog(CommonManager.CommonDialogType.SettingChangeLanguage, close =>
            {
                close();
                SetValues(wanted);
                player.language = (int)language;
                Keep();
                sm.Go(Boot_Top);
            }, _ => manager.returnSettingDialog());
        }
    }
}

public partial class CommonManager
{
    /// <summary>The window in which the player sets volumes and the like.</summary>
    /// <param name="isLanguage">The language must stay as it is.</param>
    /// <param name="isPushEnable">Asks for more than volumes.</param>
    /// <param name="callback">Called when it closes.</param>
    public void OpenMenuSettingDialog(bool isLanguage, bool isPushEnable, Action callback) =>
        pageManager.pageOtherMenuSetting.Open(isLanguage, isPushEnable, callback);
}
