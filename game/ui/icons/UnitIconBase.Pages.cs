using Net;
using static GameConfig;
using static InfiniteScrollItemBase;
using static TransitMode;

/// <summary>What each page wants to see of a unit, and who can be chosen there.</summary>
public partial class UnitIconBase
{
    private const int MostFood = 10, MostSold = 20, MissionTeam = 5, ArenaTeam = 3, LargeTeam = 6;

    /// <summary>What a page decides before the icon is drawn.</summary>
    private sealed class PageLook
    {
        public string label = "";
        /// <summary>The number under which it was chosen; null for none.</summary>
        public string selector;
        public bool isCollider, isUsing, isFavorite, isFavoriteFriend, isCostOver, isGrey;
        public bool isLuckUp, isAbilityUp, isEvoGlimmax, isEvoRevert;
        /// <summary>An entry of the picture book that is still a riddle.</summary>
        public bool isUnseen;
    }

    private readonly record struct Wish(SortType sortType, bool isChangePosition, bool isSelecter, FriendData friend);

    /// <summary>Their rows set the badges themselves, and then let them take turns.</summary>
    private static readonly HashSet<TransitMode> OwnBadges =
    [
        .. Range(Location_Top, Location_TopReload), .. Range(Location_SubMission_BattleSkip_LocationTop, Location_BattleSkip_ChangePosition),
        Arena_Location, Arena_Location_Top_ChangePosition, .. Range(Tower_BrigadeTeamTop, Tower_ChangeTeamPosition),
        League_BrigadeTeam, League_ChangeTeamPosition, League_BrigadeTeamLocked, League_ChangeTeamPositionLocked,
    ];

    /// <summary>There units change places.</summary>
    private static bool IsChangingPlaces => page is >= Location_Top_ChangePosition and <= Location_Top_ChangePosition_mission_Guest_mode_Setting
        or Location_BattleSkip_ChangePosition or Arena_Location_Top_ChangePosition or Tower_ChangeTeamPosition or League_ChangeTeamPosition or League_ChangeTeamPositionLocked;

    private static IEnumerable<TransitMode> Range(TransitMode first, TransitMode last)
    {
        for (var mode = first; mode <= last; mode++) yield return mode;
    }

    private bool isFavorite => charaData.favorite_flag == 1;
    private bool isInTeam => ed.IsExsistAllTeamMember(charaNo);
    private bool isChosen => ed.IsExistSelectChara(charaData);
    private string chosenNumber => charaNo != 0 ? $"{ed.GetSelectCharaIndex(charaNo) + 1}" : $"{ed.GetSelectMaterialNum(id)}";
    private string chosenPlace => $"{ed.selectCharaList.Find(entry => entry.chara_no == charaNo)?.location_id}";

    private void Decide(PageLook look, Unit unit, Wish wish)
    {
        look.label = GetSortLabelNameFromType(wish.sortType, unit);
        switch (page)
        {
            // ---- lists from which units are chosen
            case Common_MixRareConfirm or Mix_RareConfirm:
                look.isCollider = false;
                if (!wish.isSelecter) break;
                if (isInTeam || isFavorite) (look.isUsing, look.isFavorite, look.isGrey) = (isInTeam, isFavorite, true);
                else Collect(look, MostSold);
                break;
            case Title_UnitAlbum_Top or Unit_Album_Top:
                Rest();
                look.isUnseen = !ed.IsAlbumChara(id);
                look.isGrey = !ed.IsGetAlbumChara(id);
                if (wish.sortType is SortType.Attribute or SortType.Rare or SortType.SubAttribute) look.label = GetSortLabelNameFromType(SortType.CharNo, unit);
                break;
            case Unit_Top or Unit_Material:
                Rest();
                look.isFavorite = isFavorite;
                break;
            case >= Unit_LocationSelectOne and <= Unit_LocationSelectOne_Mission_Guest_mode or Unit_LocationSelectOne_BattleSkip:
                ChooseOne(look, unit, ed.IsExsistCurrentTeamMember(charaNo));
                if (!look.isGrey && ed.IsLocationChangeCostOver(unit.GetCostWithAbility(charaData))) Refuse(look, isCostOver: true);
                break;
            case >= Unit_LocationAddMulti and <= Unit_LocationAddMulti_Mission_Guest_mode or Unit_LocationAddMulti_BattleSkip:
                ChooseTeam(look, unit, wish, MissionTeam, ed.IsLocationChangeCostOverMulti(unit.GetCostWithAbility(charaData)));
                break;
            case Unit_PvPSelectOne: ChooseOne(look, unit, ed.IsExsistCurrentPvPTeamMember(charaNo)); break;
            case Unit_PvPAddMulti: ChooseTeam(look, unit, wish, ArenaTeam, false); break;
            case Unit_LeagueSelectOne or Unit_LeagueConfirmSelectOne: ChooseOne(look, unit, ed.IsExsistCurrentLeagueTeamMember(charaNo)); break;
            case Unit_LeagueAddMulti or Unit_LeagueConfirmAddMulti: ChooseTeam(look, unit, wish, LargeTeam, false); break;
            case Unit_TowerSelectOne or Unit_TowerConfirmSelectOne:
                ChooseOne(look, unit, ed.GetTowerTeamContainsCharacter(charaNo) > 0);
                isSelectable = unit.CanBattle; // he may change teams
                break;
            case Unit_TowerAddMulti or Unit_TowerConfirmAddMulti:
                int team = ed.GetTowerTeamContainsCharacter(charaNo);
                ChooseTeam(look, unit, wish, LargeTeam, false);
                if (wish.isSelecter && team > 0 && team != ed.currentTowerTeamNo) look.isUsing = look.isGrey = true;
                break;
            case Unit_HelperSelect or Unit_HelperSelect_Location:
                LookAt();
                look.isFavorite = isFavorite;
                if (charaNo == ed.helperCharaNo) Refuse(look, isUsing: true);
                break;

            // ---- growth
            case Unit_MixSelect:
                (look.isFavorite, look.isUsing) = (isFavorite, isInTeam);
                if (unit.isMixLimitStatus(charaData) || !unit.IsBattleUnit()) Refuse(look, look.isUsing);
                break;
            case Unit_MixAddMulti: ChooseFood(look, unit, wish); break;
            case Unit_EvolveSelect:
                (look.isFavorite, look.isUsing) = (isFavorite, isInTeam);
                (look.isEvoGlimmax, look.isEvoRevert) = (unit.IsEvo2MixEnabled(), unit.IsDegMixEnabled());
                if (!unit.IsEvoMixEnabled() && !look.isEvoGlimmax && !look.isEvoRevert) Refuse(look, look.isUsing);
                break;
            case Unit_ExceedLimitSelect:
                (look.isFavorite, look.isUsing) = (isFavorite, isInTeam);
                if (!unit.IsExLimitEnabled(charaData.exlimit_count)) Refuse(look, look.isUsing);
                break;
            case Unit_SellAddMulti:
                if (!wish.isSelecter) break;
                bool isNeeded = isInTeam || charaNo != 0 && charaNo == ed.helperCharaNo;
                look.isFavorite = isFavorite;
                if (isNeeded || isFavorite) Refuse(look, isNeeded);
                else Collect(look, MostSold);
                break;
            case Mix_Top or Mix_FavoriteConfirm:
                LookAt();
                isLongPress &= charaNo != 0;
                look.isFavorite = look.isGrey = isFavorite;
                look.isCollider = charaNo != 0;
                if (page == Mix_FavoriteConfirm) look.label = "";
                else Raise(look, unit);
                break;

            // ---- teams
            case >= Location_Top and <= Location_Top_mission_Guest_mode_standby or >= Location_SubMission_BattleSkip_LocationTop and <= Location_BattleSkip_LocationTop
                or Friend_MultiTop or Friend_MultiTop_mode:
                LookAt();
                (isFriend, isSelectable) = (!wish.isChangePosition, wish.isChangePosition);
                break;
            case Tower_BrigadeTeamTop or Tower_AutoBrigadeConfirm or League_BrigadeTeam or League_BrigadeTeamLocked:
                LookAt();
                isSelectable = wish.isChangePosition;
                break;
            case Arena_Location_Top_ChangePosition: isLongPress = false; break;
            case var _ when IsChangingPlaces:
                isLongPress = false;
                look.isCollider = wish.isChangePosition;
                look.isGrey = !wish.isChangePosition;
                break;
            case >= Location_SubMission and <= Location_SubMission_Mission_Guest_mode: isFriend = !wish.isChangePosition; break;
            case Unit_PvPNoSelectOne or >= Arena_Confirm and <= Arena_ConfirmRecoverArenaPointJewelError or Battle_Main or Battle_CharaDetail: break;

            // ---- other players
            case Friend_Top or Friend_Top_Support or Friend_Top_FriendInviteMailList or Friend_Top_MailBox or >= Friend_SortPanel and <= Friend_Top_Invite_TypeFilter:
                Rest();
                isLongPress = look.isCollider = page == Friend_Top_MailBox && id != 0; // elsewhere the whole row is touched
                look.isFavoriteFriend = wish.friend?.favorite_flag == 1;
                break;
            case Arena_Location or Friend_Top_Request or Friend_Top_Accept or League_RecordMatching or League_FriendBattleRecordMatching
                or >= League_RankingTitleTotal and <= League_RankingWorldRecordMy or >= League_TeamDetailFriendList and <= League_TeamDetailRankingWorldRecordMy
                or League_TeamDetailFriendBattle or League_MyPastRecord or League_GeneralPastRecord:
                LookAt();
                break;
            case >= Arena_RewardRanking and <= Arena_OpponentTeamConfirm:
                Rest();
                isSelectable = false;
                break;

            // ---- what was won or bought
            case Arena_RewardFloor or >= Tower_Top and <= Tower_RewardFirstClear: look.label = ""; break;
            case BattleResult_FirstMeeting: Rest(); break;
            case >= Friend_Detail and <= Friend_FriendConfirm or BattleResult_GetCharaExp or BattleResult_Friend_RequestConfirm or BattleResult_TowerGetCharaExp
                or >= League_TeamDetailRankingTitleTotal and <= League_TeamDetailRankingWorldTotal or League_FriendRequestConfirm or League_TeamDetailPastRankingWorldTotal
                or League_TeamDetailMyPastRankingTotal or >= LeagueResult_Reward and <= LeagueResult_TutorialBattle or League_MatchingFriendBattle:
                look.label = GetSortLabelNameFromType(SortType.Level, unit);
                look.isCollider = false;
                break;
            case GashaResult_Result or Arena_ResultPrepare or BattleResult_MainReward or BattleResult_GuestReward or Evolve_Top or ExceedLimit_Top or GlimmaxEvolve_Top
                or RevertEvolve_Top or Shop_JewellPurchase or Shop_JewellPaymentBonus or Battle_Shop_JewellPurchase or Battle_Shop_JewellPaymentBonus or League_Matching:
                Rest();
                look.label = "";
                break;
            case >= Shop_TavolenTop and <= Shop_LimitedCoinTen:
                look.isCollider = true;
                look.label = "";
                break;
            default:
                Rest();
                look.isCollider = false;
                look.label = "";
                break;
        }
    }

    // ---- what several pages want --------------------------------------------------------------------------------

    private void Rest() => isLongPress = isChangePosition = false;

    /// <summary>Whoever holds it sees the unit's details.</summary>
    private void LookAt() => (isChangePosition, isLongPress) = (false, id != 0);

    private void Refuse(PageLook look, bool isUsing = false, bool isCostOver = false)
    {
        isSelectable = false;
        (look.isGrey, look.isUsing, look.isCostOver) = (true, isUsing, isCostOver);
    }

    /// <summary>For one place of a team.</summary>
    private void ChooseOne(PageLook look, Unit unit, bool isThere)
    {
        look.isFavorite = isFavorite;
        if (!unit.CanBattle || isThere) Refuse(look, unit.CanBattle);
    }

    /// <summary>For all places of a team.</summary>
    private void ChooseTeam(PageLook look, Unit unit, Wish wish, int most, bool isCostOver)
    {
        if (!wish.isSelecter)
        {
            look.label = "";
            return;
        }
        look.isFavorite = isFavorite;
        if (!unit.CanBattle) Refuse(look);
        else if (isChosen) look.selector = chosenPlace;
        else if (isCostOver) Refuse(look, isCostOver: true);
        else if (ed.GetActiveCharaCount() >= most) Refuse(look);
    }

    private void Collect(PageLook look, int most)
    {
        if (isChosen) look.selector = chosenNumber;
        else if (ed.GetSelectCharaCount() >= most) Refuse(look);
    }

    /// <summary>Who is fed to the selected unit. Those who are needed elsewhere stay.</summary>
    private void ChooseFood(PageLook look, Unit unit, Wish wish)
    {
        if (!wish.isSelecter) return;
        bool isNeeded = isInTeam || charaNo != 0 && charaNo == ed.helperCharaNo, isBase = charaNo != 0 && charaNo == ed.selectCharaData.chara_no;
        look.isFavorite = isFavorite;
        if (isNeeded || isFavorite || isBase || !IsFood(unit)) Refuse(look, isNeeded);
        if (!isBase) Raise(look, unit);
        if (isChosen)
        {
            look.selector = chosenNumber;
            isSelectable |= isFavorite; // so that it can be taken out again
        }
        else if (ed.GetSelectCharaCount() >= MostFood) Refuse(look, isNeeded);
    }

    private static bool IsFood(Unit unit)
    {
        var eater = ed.GetUnit(ed.selectCharaData.chara_id, BattleMode.Normal);
        var kind = (CharaType)unit.type3;
        if (!eater.IsSpecialMixEnabled()) return kind != CharaType.GrowthCharaType;
        return kind switch
        {
            CharaType.Plus or CharaType.AbilityUp or CharaType.LuckUp => true,
            CharaType.GrowthCharaType => eater.growthCharaType == unit.type3,
            _ => eater.sameId == unit.sameId,
        };
    }

    /// <summary>What the selected unit would gain besides experience.</summary>
    private void Raise(PageLook look, Unit unit)
    {
        var chara = ed.selectCharaData;
        var eater = ed.GetUnit(chara.chara_id, BattleMode.Normal);
        look.isAbilityUp = !eater.isAbilityLevelMax(chara.ability_count) && (ed.GetEvolutionAbilityTree(eater).Contains(id) || unit.IsAbilityUpUnit(eater.albumId));
        look.isLuckUp = !ed.IsLuckMax(chara.chara_no) && (unit.sameId == eater.sameId && unit.langId2 == eater.langId2 || unit.type3 == (int)CharaType.LuckUp);
    }

    // ---- empty places, new units and bonus units ----------------------------------------------------------------

    private void ArrangeEmptyPlace()
    {
        bool isTeam = OwnBadges.Contains(page) || page is Arena_OpponentTeamConfirm or Tower_SelectTeam or Tower_AutoBrigadeConfirm or League_RecordSeason
            or >= League_TeamDetailFriendList and <= League_TeamDetailRankingWorldRecordMy or League_TeamDetailFriendBattle
            or >= League_BrigadeTeamLocked and <= League_TeamDetailMyPastRankingTotal;
        bool isShown = isTeam || page is >= Location_SubMission and <= Location_SubMission_Mission_Guest_mode or Friend_MultiTop or Friend_MultiTop_mode
            or BattleResult_GetCharaExp or BattleResult_TowerGetCharaExp or Tower_ConfirmTeam or Tower_StaminaRecovery or Tower_StaminaRecoveryJewelError;
        isChangePosition = isTeam;
        nothingUnitObject.SetActive(isShown);
        SetBoxCollider(isTeam);
    }

    private bool CheckNewIcon() => page is Unit_Top or >= Unit_LocationSelectOne and <= Unit_MixSelect or >= Unit_EvolveSelect and <= Unit_SellAddMulti or Unit_Material
        or Unit_LocationSelectOne_BattleSkip or Unit_LocationAddMulti_BattleSkip && (charaNo != 0 ? ed.IsNewChara(charaNo) : ed.userInfo.IsNewCharaMaterial(id));

    private void SetTokkouNoticeIcon(bool isMaterial, bool isCPU, FriendData friend) => SetTokkouIcon(page switch
    {
        Friend_MultiTop or Friend_MultiTop_mode => friend != null && ed.IsTokkouChara(id, (StageCategory)friend.stageType, friend.stageId),
        Unit_PvPSelectOne or Unit_PvPAddMulti or Arena_Confirm => !isCPU && ed.IsTokkouChara(id, true),
        >= Unit_LocationSelectOne_Mission_Solo and <= Unit_LocationSelectOne_Mission_Guest_mode or >= Unit_LocationAddMulti_Mission_Solo and <= Unit_LocationAddMulti_Mission_Guest_mode
            or Unit_TowerSelectOne or Unit_TowerAddMulti or Unit_LeagueSelectOne or Unit_LeagueAddMulti or Unit_LocationSelectOne_BattleSkip or Unit_LocationAddMulti_BattleSkip
            or Tower_ConfirmTeam => ed.IsTokkouChara(id, true),
        Unit_Top or Unit_LocationSelectOne or Unit_LocationAddMulti or Unit_MixSelect or Unit_MixAddMulti or >= Unit_EvolveSelect and <= Unit_SellAddMulti or Unit_Material
            or Mix_Top => !isMaterial && ed.IsTokkouChara(id, false),
        _ => false,
    });
}
