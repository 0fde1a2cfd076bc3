using static CommonButtonSetting;
using static Engine.UILabel;
using static TransitMode;
using AudioCategory = CriAudioManager.AudioCategory;

/// <summary>The settings: volumes, switches and the language.</summary>
public partial class CommonPageManager
{
    public Transform rootPageOtherMenuSetting;
    public DataPageOtherMenuSetting dataPageOtherMenuSetting = new();

    public PageOtherMenuSetting pageOtherMenuSetting { get; private set; }

    [Serializable]
    public sealed class DataPageOtherMenuSetting : CommonDialogSetting
    {
        private const int Row = 102, Tabs = 106, RowsInLayout = 3;
        private static readonly Vector3 FirstChoice = new(0, -36);

        public SceneObject SystemObject, LanguageObject, pushObject, storyObject, pvpNoticeObject, modeChangeObject;
        public CommonButtonSetting systemButton, languageButton, pushOnButton, pushOffButton, storyPlayOnButton, storyPlayOffButton,
            pvpNoticeOnButton, pvpNoticeOffButton;
        public Transform pageContents;
        public UISlider BgmSlider, SeSlider, VoiceSlider;
        public InfiniteScrollSelectLanguageList languageList;

        /// <summary>The switches from top to bottom. They are found by their objects' names in settings.layout, so a new one only needs a row here.</summary>
        internal Switch[] switches => field ??=
        [
            new(Find("pushObject"), static () => ed.userInfo.isPush, static isOn => ed.userInfo.isPush = isOn),
            new(Find("storyObject"), static () => ed.userInfo.isStoryPlay, static isOn => ed.userInfo.isStoryPlay = isOn),
            new(Find("pvpNoticeObject"), static () => ed.userInfo.isLocalPush, static isOn =>
                LocalNotificationManager.instance.SetEnable(LocalNotificationManager.NotificationCategory.PvPEnagyMax, isOn)),
        ];

        private SceneObject Find(string name) => SystemObject.FindBelow(name);

        /// <summary>Adjusts the window's height to its contents, which are anchored to the upper edge.</summary>
        public override void UpdateUI()
        {
            base.UpdateUI();
            modeChangeObject.SetActive(ExternalData.rm.getLanguageList.Count > 1 && !SystemConfig.isJapanRom);
            int shown = 0, tabs = modeChangeObject.isActiveSelf ? 0 : Tabs;
            foreach (var choice in switches.Where(static choice => choice.row.isActiveSelf))
                choice.row.transform.localPosition = FirstChoice - new Vector3(0, Row * shown++);
            windowBg.height = originalBg.height = originalHeight - Row * (RowsInLayout - shown) - tabs;
            pageContents.localPosition = new Vector3(0, tabs - (originalHeight - windowBg.height) / 2);
        }
    }

    /// <summary>A setting with one button for on and one for off, and with access to the stored value.</summary>
    internal sealed record Switch(SceneObject row, Func<bool> isOn, Action<bool> turn)
    {
        public readonly CommonButtonSetting on = row.FindBelow("on").Get<CommonButtonSetting>(), off = row.FindBelow("off").Get<CommonButtonSetting>();
    }

    public enum SettingMode { System, Language, Voice }

    /// <summary>Opens the window again, with the previous values.</summary>
    public void returnSettingDialog() => pageOtherMenuSetting.Return();

    public void OnClickSettingSystemButton() => pageOtherMenuSetting.ShowTab(SettingMode.System);
    public void OnClickSettingLanguageButton() => pageOtherMenuSetting.ShowTab(SettingMode.Language);

    public void OnValueChangeBgmSlider() => CriAudioManager.instance.SaveVolume(AudioCategory.BGM, dataPageOtherMenuSetting.BgmSlider.value);
    public void OnValueChangeSeSlider() => CriAudioManager.instance.SaveVolume(AudioCategory.SE, dataPageOtherMenuSetting.SeSlider.value);
    public void OnValueChangeVoiceSlider() => CriAudioManager.instance.SaveVolume(AudioCategory.VOICE, dataPageOtherMenuSetting.VoiceSlider.value);

    /// <summary>Plays a sound, so that the player can hear the new volume.</summary>
    public void OnReleaseSeSlider() => Play(SE_Type.SE_SELECT);
    public void OnReleaseVoiceSlider() => PlayVoice("voice_ren_atk_1");

    /// <summary>Changes take effect immediately, but are only saved by the window's button or by a change of the language.</summary>
    public sealed class PageOtherMenuSetting : DialogPage
    {
        private readonly DataPageOtherMenuSetting data;

        private (float bgm, float se, float voice, bool[] choices) before, wanted;
        private SettingMode settingMode;
        private bool isOkClick;

        private static UserInfo player => ed.userInfo;

        private (float bgm, float se, float voice, bool[] choices) values =>
            (player.bgm, player.se, player.voice, [.. data.switches.Select(static choice => choice.isOn())]);

        public PageOtherMenuSetting(CommonPageManager manager, Transform root)
            : base(manager, root, Common_OtherMenu_Setting, manager.dataPageOtherMenuSetting)
        {
            data = manager.dataPageOtherMenuSetting;
            foreach (var choice in data.switches)
            {
                choice.on.Get<UIButton>().onClick.Set(() => Choose(choice, true));
                choice.off.Get<UIButton>().onClick.Set(() => Choose(choice, false));
            }
        }

        /// <param name="isLanguageLocked">Whether the language can't be changed.</param>
        /// <param name="isPushEnable">Whether the switches for push messages and stories are shown.</param>
        public void Open(bool isLanguageLocked, bool isPushEnable, Action callback)
        {
            before = values;
            settingMode = SettingMode.System;
            SetWindowMode(isLanguageLocked, isPushEnable);
            dialog.SetState("", "", ed.GetLanguageData("common_name_240"), FreeBackKey(_ =>
            {
                isOkClick = true;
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

        private void SetWindowMode(bool isLanguageLocked, bool isPushEnable)
        {
            data.languageButton.SetOpen(!isLanguageLocked, ed.GetLanguageData("setting_language_locked"), Return);
            data.pushObject.SetActive(isPushEnable && Services.push.isThere);
            data.storyObject.SetActive(isPushEnable);
            data.pvpNoticeObject.SetActive(ed.transitParamScene != nameof(SceneList.SceneBattle));
        }

        /// <summary>Opens the window again after a question or notice, with the values that were set before.</summary>
        public void Return()
        {
            SetValues(wanted);
            Open(isScroll: false, closesPage: false);
        }

        public override void Start()
        {
            base.Start();
            isOkClick = false;
            SetValues(values);
            SetSettingWindow();
        }

        public override void End()
        {
            base.End();
            wanted = values;
            if (isOkClick) Keep();
            else SetValues(before);
        }

        private void Keep()
        {
            PushNotificationManager.SetPushNotification(player.isPush);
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
            SetSettingWindow();
        }

        private void Choose(Switch choice, bool isOn)
        {
            choice.turn(isOn);
            ShowChoices();
        }

        private void SetValues((float bgm, float se, float voice, bool[] choices) wanted)
        {
            (player.bgm, player.se, player.voice) = (wanted.bgm, wanted.se, wanted.voice);
            (data.BgmSlider.value, data.SeSlider.value, data.VoiceSlider.value) = (player.bgm, player.se, player.voice);
            foreach (var (choice, isOn) in data.switches.Zip(wanted.choices)) choice.turn(isOn);
            ShowChoices();
        }

        private void SetSettingWindow()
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
            foreach (var choice in data.switches)
            {
                Paint(choice.on, choice.isOn());
                Paint(choice.off, !choice.isOn());
            }
        }

        private static void Paint(CommonButtonSetting button, bool isChosen) =>
            button.SetButtonType(isChosen ? ButtonType.orange : ButtonType.blueGray, isChosen);

        /// <summary>Asks whether to restart the game in the other language. If so, the other changes are saved, too. If not, the window opens again.</summary>
        private void AskForLanguage(Language language)
        {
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
    /// <summary>Opens the settings.</summary>
    /// <param name="isLanguage">Whether the language can't be changed.</param>
    /// <param name="isPushEnable">Whether the switches for push messages and stories are shown.</param>
    /// <param name="callback">Called when the window closes.</param>
    public void OpenMenuSettingDialog(bool isLanguage, bool isPushEnable, Action callback) =>
        pageManager.pageOtherMenuSetting.Open(isLanguage, isPushEnable, callback);
}

[Offered]
public partial class CommonPageManager
{
    public void OnClickSettingVoiceButton() => pageOtherMenuSetting.ShowTab(SettingMode.Voice);
    public void OnClickSettingPushOnButton() => Click(dataPageOtherMenuSetting.pushOnButton);
    public void OnClickSettingPushOffButton() => Click(dataPageOtherMenuSetting.pushOffButton);
    public void OnClickSettingStoryPlayOnButton() => Click(dataPageOtherMenuSetting.storyPlayOnButton);
    public void OnClickSettingStoryPlayOffButton() => Click(dataPageOtherMenuSetting.storyPlayOffButton);
    public void OnClickSettingPVPNoticeOnButton() => Click(dataPageOtherMenuSetting.pvpNoticeOnButton);
    public void OnClickSettingPVPNoticeOffButton() => Click(dataPageOtherMenuSetting.pvpNoticeOffButton);

    private static void Click(CommonButtonSetting button) => button.Get<UIButton>().OnClick();
}
