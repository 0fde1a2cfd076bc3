using static TransitMode;

/// <summary>All menus of the desk. An editor adds its lines here, and what they do in a file of its own.</summary>
public partial class DebugAPIPageManager
{
    private Dictionary<TransitMode, Func<IEnumerable<DebugRow>>> MakeMenus() => new()
    {
        [Debug_APITop] = static () =>
        [
            To(Debug_FriendAPI), To(Debug_PlayerAPI), To(Debug_CharaAPI), To(Debug_MissionAPI), To(Debug_PvPAPI), To(Debug_RTPvP2API),
            To(Debug_SystemAPI), To(Debug_GashaAPI), To(Debug_BannerAPI),
        ],
        [Debug_FriendAPI] = FriendRows,
        [Debug_PlayerAPI] = PlayerRows,
        [Debug_ModItemSelect] = ItemRows,
        [Debug_ListExtendSelect] = ListRows,
        [Debug_TutorialInput] = LessonRows,
        [Debug_CharaAPI] = UnitRows,
        [Debug_AddChara] = AddCharaRows,
        [Debug_AddExLimitChara] = AddCharaRows,
        [Debug_ModChara] = ModCharaRows,
        [Debug_ModBook] = BookRows,
        [Debug_MissionAPI] = MissionRows,
        [Debug_ModMissionSelect] = MissionSetRows,
        [Debug_ModMissionIndividual] = StageCheckRows,
        [Debug_MissionSupport] = SupportRows,
        [Debug_DemoCategorySelect] = StoryCategoryRows,
        [Debug_StoryDemoStageSelect] = StoryStageRows,
        [Debug_StoryDemoMissionSelect] = StoryMissionRows,
        [Debug_StoryDemoStorySelect] = StoryRows,
        [Debug_PvPAPI] = ArenaRows,
        [Debug_RTPvP2API] = LeagueRows,
        [Debug_RTPvP2RankTitleWinInputWindow] = LeagueRecordRows,
        [Debug_RTPvP2SpecialRule] = RuleRows,
        [Debug_SystemAPI] = SystemRows,
        [Debug_GashaAPI] = DrawRows,
        [Debug_BannerAPI] = static () => [To(Debug_CheckBannerURL)],
        [Debug_CheckBannerURL] = BannerRows,
        [Debug_CheckConnectSkill] = ConnectRows,
        [Debug_DialogWindow] = DialogRows,
        [Debug_FrameDialogSelect] = FrameRows,
        [Debug_BeginnerAchievementUpdate] = () => TaskRows(ed.achievementsCategoryDataListOnlyTutorial, Debug_BeginnerAchievementUpdate),
        [Debug_BeginnerPanelMissionUpdate] = () => TaskRows(ed.achievementsCategoryDataListOnlyBeginnerPanel, Debug_BeginnerPanelMissionUpdate),
        [Debug_UserInfoDataViewer] = RecordRows,
        [Debug_DescriptionCount] = static () => CountRows(ed.userInfo.playDescriptionCounterList, Descriptions),
        [Debug_DescriptionNewsCount] = static () => CountRows(ed.userInfo.playNewsCounterList, ed.userInfo.playNewsCounterList.Keys.Select(static key => (key, $"ID{key}"))),
        [Debug_DescriptionDateLast] = DateRows,
        [Debug_NewChara] = NewUnitRows,
        [Debug_NewFriend] = NewFriendRows,

        [Debug_StaminaInput] = Form(OnClickStaminaInputOK, ("スタミナ", static () => ed.getStamina)),
        [Debug_PlayerRankInput] = Form(OnClickModPlayerRankInputOk, ("忍ランク", static () => ed.getPlayerRank)),
        [Debug_AddExpInput] = Form(OnClickAddPlayerExpInputOk, ("追加経験値", static () => 0)),
        [Debug_ModItemInput] = Form(OnClickModItemInputOK, ("所持数", CountOfItem)),
        [Debug_ModLoginInput] = Form(OnClickModLoginCountInputOk, ("合計", static () => ed.getPlayerTotalLogin), ("連続", static () => ed.getPlayerContinuityLogin)),
        [Debug_PvPEnergyInput] = Form(OnClickPvPEnergyInputOk, ("ザルモア行動力", static () => ed.getPvPStamina)),
        [Debug_ModPvPPointInput] = Form(OnClickPvPPointInputOk, ("ザルモアポイント", static () => ed.getPlayerPvPPoint)),
        [Debug_ModPvPWinLoseInput] = Form(OnClickPvPWinLoseInputOk, ("勝", static () => ed.getPvPWinCount), ("敗", static () => ed.getPvPLoseCount)),
        [Debug_ModStepGashaWindow] = Form(OnClickModStepGashaButton, ("ステップガシャ回数", static () => 0)),
        [Debug_ModFreeGashaWindow] = Form(OnClickModFreeGashaButton, ("忍宝石0個ガシャ回数", static () => 0)),
    };
}
