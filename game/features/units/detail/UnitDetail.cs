using System.Collections;
using Net;
using static GameConfig;
using static TransitMode;

/// <summary>A unit's card, and below it the unit's values, its effects on others, or its skills. They are shown for missions or for the league.</summary>
public partial class UnitDetail : LanguageUtil
{
    public UnitCardBase cardTemplate;
    public Transform unitCardParent;
    public SceneObject favoriteButton;
    public UISprite favorite;
    public AbilityIconManager abilityIconMgr;
    /// <summary>Notes about changes that the unit is ready for. Unused ones are hidden.</summary>
    public List<TextureString> exAwakeInfos = [];
    public UISprite UnitDetaillBg;
    public UIButton ConnectSkillButton, MissionStatus, ChangeDetailButton;
    /// <summary>The labels of the switch between missions and league. The current one is highlighted.</summary>
    public UILabel missionWord, leagueWord, ChangeDetailButtonLabel;
    public UISprite ChangeDetailButtonIcon;
    /// <summary>Explains what a material is used for.</summary>
    public UILabel plusSpLabel;

    private UnitCardBase unitCardBase;
    private CharaData charaData;
    private Unit unitData;
    private int loads;

    /// <param name="loaded">Called when the card is loaded, or if there is none.</param>
    public void Initialize(CharaData charaData, bool isTabReset, Action loaded)
    {
        this.charaData = charaData;
        unitData = ed.GetUnit(charaData.chara_id, ed.paramMode);
        if (isTabReset) infoPanel.target = 0;
        plusSpLabel.text = unitData.CanBattle || unitData.detailTextLangId is "" or "_" ? "" : ExplainMaterial();
        StartRoutine(LoadUnitCardResources(loaded));
        OnChangeUnitDetailParam(isTabReset);
    }

    /// <summary>Returns the material's description with the first value that it raises.</summary>
    private string ExplainMaterial()
    {
        uint value = ((uint[])[unitData.dropPlus_sp, unitData.dropPlus_a, unitData.dropPlus_s]).FirstOrDefault(static value => value != 0);
        if (value == 0 && unitData.type3 == (int)CharaType.LuckUp) value = ed.playerParamInfo.m_luckUpItem.GetLuckUpItemValue(unitData.id);
        string text = ed.GetLanguageData(unitData.detailTextLangId);
        return value == 0 ? text : text.Fill(value);
    }

    private IEnumerator LoadUnitCardResources(Action loaded)
    {
        int load = ++loads;
        Texture picture = null;
        if (charaData.chara_id != 0) yield return ABRManager.instance.LoadUnitCardTextureCoroutine(unitData.cardImageId, found => picture = found);
        if (load == loads)
        {
            if (unitCardBase == null) unitCardBase = cardTemplate.Copy(unitCardParent);
            unitCardBase.sceneObject.SetActive(picture != null);
            EffectResourceManager.FreeInstanceEffect(); // effects of previous cards
            if (picture != null) unitCardBase.Initialize(picture, unitData);
        }
        loaded?.Invoke();
    }

    public void DeleteUnitDetailCard()
    {
        loads++;
        if (unitCardBase != null) Destroy(unitCardBase.sceneObject);
        unitCardBase = null;
    }

    /// <param name="isAlone">Whether the card is shown without the unit's values.</param>
    public void SetChangeViewCharaData(bool isAlone) => (unitCardParent.localPosition, unitCardParent.localScale) =
        isAlone ? (UNIT_DETAIL_PICKP_POSITION, UNIT_DETAIL_PICKP_SCALE) : (UNIT_DETAIL_POSITION, UNIT_DETAIL_SCALE with { z = 1 });

    /// <summary>Updates everything that differs between missions and the league.</summary>
    public void OnChangeUnitDetailParam(bool isTabReset)
    {
        if (charaData is not { chara_id: not 0 }) return;
        unitData = ed.GetUnit(charaData.chara_id, ed.paramMode);
        bool isLeague = ed.paramMode == BattleMode.League;
        statusInfo.Initialize(charaData, unitData, isLeague);
        passiveInfo.Initialize(unitData.fieldSkillId, unitData.buddySkillId);
        abilityIconMgr.SetMember(unitData, charaData.ability_count);
        favoriteButton.SetActive((TransitMode)ed.transitParamTo is UnitDetail_Status or UnitDetail_StatusPageJump or Title_UnitAlbum_Detail_Status && ed.IsExsistCharaData(charaData.chara_no));
        SetCharaFavorite(charaData.favorite_flag == 1);
        ShowNotes();
        SetScrollDetailSkillAdviser();
        bool couldBattle = isCanBattle;
        isCanBattle = unitData.CanBattle;
        SetTabActive(isTabReset || !couldBattle && isCanBattle || !isCanBattle ? Tab.Status : shown);
        ChangeUnitDetailUIEnabled(isLeague);
        ChangeDetailButton.isEnabled = ConnectSkillButton.isEnabled = MissionStatus.isEnabled = isCanBattle;
    }

    private void ChangeUnitDetailUIEnabled(bool isLeague)
    {
        UnitDetaillBg.color = isLeague ? LEAGUE_UNIT_DETAIL_BG_COLOR : Color.white;
        var word = isLeague ? leagueWord : missionWord;
        ChangeDetailButtonIcon.transform.localPosition = word.transform.localPosition;
        ChangeDetailButtonLabel.text = word.text;
    }

    /// <summary>Shows an ability as learned or not yet learned, while the result of a training is animated.</summary>
    public void SetAbilityLearned(int ability, bool isLearned)
    {
        if (ability < abilityIconMgr.AbilityCount) abilityIconMgr.m_AbilityIcons[ability].SetLearn(isLearned);
        ed.SetUnitCost(statusInfo.cost, unitData, (uint)(isLearned ? ability + 1 : ability));
    }

    public void SetCharaFavorite(bool isFavorite) => favorite.spriteName = ed.GetFavoriteIconName(isFavorite);

    private void ShowNotes()
    {
        List<(string texture, string text)> notes = [];
        if (unitData.IsExLimitEnabled(charaData)) notes.Add(("charadetail_limit_break_txt", "ticker_67"));
        if (unitData.IsEvo2MixEnabled()) notes.Add(("charadetail_glimmax_awaken_txt", "unit_glimmax"));
        if (unitData.IsDegMixEnabled()) notes.Add(("charadetail_reversion_txt", "unit_reversion"));
        for (int i = 0; i < exAwakeInfos.Count; i++)
        {
            exAwakeInfos[i].sceneObject.SetActive(i < notes.Count);
            if (i >= notes.Count) continue;
            exAwakeInfos[i].SetTexture(notes[i].texture);
            exAwakeInfos[i].Get<PopupMsgButton>().contentText = ed.GetLanguageData(notes[i].text);
        }
    }

    // ---- windows ------------------------------------------------------------------------------------------------

    public UnitDetailMissionStatus missionStatusWindow;
    public UnitDetailLeagueStatus leagueStatusWindow;
    public UnitDetailConnectSkillWindowHeader connectSkillWindow;

    public void OnClickMissionStatusButton()
    {
        if (ed.isTutorialOpen || !CommonManager.isInstance) return;
        Play(SE_Type.SE_TAB_CHOICE);
        if (ed.paramMode == BattleMode.League) OpenLeagueStatusWindow();
        else OpenMissionStatusWindow();
    }

    private void OpenMissionStatusWindow() => CommonManager.instance.OpenNested1Window(missionStatusWindow, 700, 520, "").Initialize(charaData);
    private void OpenLeagueStatusWindow() => CommonManager.instance.OpenNested1Window(leagueStatusWindow, 700, 520, "").Initialize(charaData);

    public void OnClickConnectSkillButton()
    {
        if (ed.isTutorialOpen || !CommonManager.isInstance) return;
        Play(SE_Type.SE_TAB_CHOICE);
        OpenUnitConnectSkillDetail();
    }

    private void OpenUnitConnectSkillDetail() =>
        CommonManager.instance.OpenNested1Window(connectSkillWindow, 700, 750, "system_850").SetHeader(unitData, charaData, OpenUnitConnectSkillDetail);
}
