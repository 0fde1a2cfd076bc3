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
        public SceneObject SystemObject, LanguageObject, storyObject;
        public CommonButtonSetting systemButton, languageButton, storyPlayOnButton, storyPlayOffButton;
        public UISlider BgmSlider, SeSlider, VoiceSlider;
        public InfiniteScrollSelectLanguageList languageList;
    }

    public void OnClickSettingSystemButton() => pageOtherMenuSetting.ShowTab(false);
    public void OnClickSettingLanguageButton() => pageOtherMenuSetting.ShowTab(true);

    public void OnClickSettingStoryPlayOnButton() => pageOtherMenuSetting.SetStoryPlay(true);
    public void OnClickSettingStoryPlayOffButton() => pageOtherMenuSetting.SetStoryPlay(false);

    public void OnValueChangeBgmSlider() => CriAudioManager.instance.SaveVolume(AudioCategory.BGM, dataPageOtherMenuSetting.BgmSlider.value);
    public void OnValueChangeSeSlider() => CriAudioManager.instance.SaveVolume(AudioCategory.SE, dataPageOtherMenuSetting.SeSlider.value);
    public void OnValueChangeVoiceSlider() => CriAudioManager.instance.SaveVolume(AudioCategory.VOICE, dataPageOtherMenuSetting.VoiceSlider.value);

    /// <summary>Nobody sets a volume that he can't hear.</summary>
    public void OnReleaseSeSlider() => Play(AudioManager.SE_Type.SE_SELECT);
    public void OnReleaseVoiceSlider() => am.VoicePlay("voice_ren_atk_1", ed.getVoiceVolume, false);

    /// <summary>Everything can be heard and seen at once, but only its button keeps it.</summary>
    public sealed class PageOtherMenuSetting(CommonPageManager manager, Transform root)
        : DialogPage(manager, root, Common_OtherMenu_Setting, manager.dataPageOtherMenuSetting)
    {
        private readonly DataPageOtherMenuSetting data = manager.dataPageOtherMenuSetting;
        private const float RowHeight = -100;

        private (float bgm, float se, float voice, bool isStoryPlay) before;
        private bool isKept, isLanguageShown;

        private static UserInfo player => ed.userInfo;

        /// <param name="isLanguageLocked">The language must stay as it is.</param>
        /// <param name="hasStory">Asks whether stories are shown.</param>
        public void Open(bool isLanguageLocked, bool hasStory, Action callback)
        {
            before = (player.bgm, player.se, player.voice, player.isStoryPlay);
            isLanguageShown = false;
            data.languageButton.ChangeGrayOutMode(isLanguageLocked);
            data.storyObject.SetActive(hasStory);
            data.SystemObject.transform.localPosition = new Vector3(0, hasStory ? 0 : RowHeight / 2);
            dialog.SetState(ed.GetLanguageData("common_name_35"), "", ed.GetLanguageData("common_name_240"), FreeBackKey(_ =>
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

        public override void Start()
        {
            base.Start();
            isKept = false;
            SetValues();
            ShowTab();
        }

        public override void End()
        {
            base.End();
            if (!isKept)
            {
                (player.bgm, player.se, player.voice, player.isStoryPlay) = before;
                SetValues();
            }
            else player.Save();
        }

        public override void Update()
        {
            base.Update();
            var (chosen, current) = (data.languageList.selectLanguage, (Language)player.language);
            if (!isOn || !isLanguageShown || chosen == current) return;
            data.languageList.selectLanguage = current;
            AskForLanguage(chosen);
        }

        public void ShowTab(bool isLanguage)
        {
            Play(AudioManager.SE_Type.SE_SELECT);
            isLanguageShown = isLanguage;
            ShowTab();
        }

        public void SetStoryPlay(bool isOn)
        {
            Play(AudioManager.SE_Type.SE_SELECT);
            player.isStoryPlay = isOn;
            ShowStoryPlay();
        }

        private void SetValues()
        {
            (data.BgmSlider.value, data.SeSlider.value, data.VoiceSlider.value) = (player.bgm, player.se, player.voice);
            ShowStoryPlay();
        }

        private void ShowTab()
        {
            data.SystemObject.SetActive(!isLanguageShown);
            data.LanguageObject.SetActive(isLanguageShown);
            Choose(data.systemButton, !isLanguageShown);
            Choose(data.languageButton, isLanguageShown);
            if (isLanguageShown) data.languageList.Initialize(ExternalData.rm.getLanguageList, (Language)player.language);
        }

        private void ShowStoryPlay()
        {
            Choose(data.storyPlayOnButton, player.isStoryPlay);
            Choose(data.storyPlayOffButton, !player.isStoryPlay);
        }

        private static void Choose(CommonButtonSetting button, bool isChosen) => button.SetButtonType(isChosen ? ButtonType.orange : ButtonType.blueGray, isChosen);

        /// <summary>The game starts again in the other language; or the list comes back with the old one.</summary>
        private void AskForLanguage(Language language) => cm.OpenCustumDialog(CommonManager.CommonDialogType.SettingChangeLanguage, close =>
        {
            close();
            player.language = (int)language;
            player.Save();
            sm.LoadScene(SceneList.SceneBoot, Boot_Top, false, false, null);
        }, _ => Open(isScroll: false, closesPage: false));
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
