using Net;
using static GameConfig;
using static InfiniteScrollItemBase;
using static UnitUse;

/// <summary>What each page wants to see of a unit, and who can be chosen there.</summary>
public partial class UnitIconBase
{
    private const int MostFood = 10, MostSold = 20, MissionPlaces = 5, ArenaPlaces = 3, MostPlaces = 6;

    /// <summary>What a page decides before the icon is drawn.</summary>
    private sealed class PageLook
    {
        public string label = "";
        /// <summary>The number under which it was chosen; null for none.</summary>
        public string selector;
        public bool isCollider, isUsing, isFavorite, isFavoriteFriend, isCostOver, isGrey;
        public bool isLuckUp, isAbilityUp, isEvoGlimmax, isEvoRevert, isNotEvolve, isNotExLimit;
        /// <summary>Without the signs of how far it has grown.</summary>
        public bool isPlain;
        /// <summary>An entry of the picture book that is still a riddle.</summary>
        public bool isUnseen;
    }

    private readonly record struct Wish(SortType sortType, bool isChangePosition, bool isSelecter, FriendData friend);

    private static PageKind page => PageBook.Of((TransitMode)ed.transitParamTo);

    /// <summary>The player carries units from place to place.</summary>
    public static bool IsChangingPlaces => page.units is Carried or CarriedInArena;

    private bool isFavorite => charaData.favorite_flag == 1;
    private bool isInTeam => ed.IsExsistAllTeamMember(charaNo);
    private bool isChosen => ed.IsExistSelectChara(charaData);
    private string chosenNumber => charaNo != 0 ? $"{ed.GetSelectCharaIndex(charaNo) + 1}" : $"{ed.GetSelectMaterialNum(id)}";
    private string chosenPlace => $"{ed.selectCharaList.Find(entry => entry.chara_no == charaNo)?.location_id}";

    /// <summary>In questions about the next step, and only after training, a portrait says whether the selected unit is ready for it.</summary>
    private static readonly Dictionary<SortType, EvolveType> NextSteps = new()
    {
        [SortType.NextStepDialog_Evolve] = EvolveType.Evolve, [SortType.NextStepDialog_ExLimit] = EvolveType.Exlimit,
        [SortType.NextStepDialog_Evolve_Glimmax] = EvolveType.Glimmax, [SortType.NextStepDialog_Evolve_Deg] = EvolveType.Revert,
    };

    public static bool IsNextStepDialogSortType(SortType type) => type is >= SortType.NextStepDialog and <= SortType.NextStepDialog_Evolve_Deg;

    private void DecideNextStep(PageLook look, Unit unit, SortType sortType)
    {
        look.label = GetSortLabelNameFromType(sortType, unit);
        look.isGrey = page.units is Learner or ChosenFood && NextSteps.TryGetValue(sortType, out var step) && ed.GetCharaEvolveMaterialState(step) != ExternalData.CharaEvolveState.Ready;
        look.isNotExLimit = look.isGrey && sortType == SortType.NextStepDialog_ExLimit;
        look.isNotEvolve = look.isGrey && !look.isNotExLimit;
    }

    private void Decide(PageLook look, Unit unit, Wish wish)
    {
        look.label = GetSortLabelNameFromType(wish.sortType, unit);
        switch (page.units)
        {
            // ---- lists from which units are chosen
            case Valuables:
                look.isCollider = false;
                if (!wish.isSelecter) break;
                if (isInTeam || isFavorite) (look.isUsing, look.isFavorite, look.isGrey) = (isInTeam, isFavorite, true);
                else Collect(look, MostSold);
                break;
            case Album:
                Rest();
                look.isUnseen = !ed.IsAlbumChara(id);
                look.isGrey = !ed.IsGetAlbumChara(id);
                if (wish.sortType is SortType.Attribute or SortType.Rare or SortType.SubAttribute) look.label = GetSortLabelNameFromType(SortType.CharNo, unit);
                break;
            case Owned:
                Rest();
                look.isFavorite = isFavorite;
                break;
            case MissionPlace:
                ChooseOne(look, unit, ed.IsExsistCurrentTeamMember(charaNo));
                if (!look.isGrey && ed.IsLocationChangeCostOver(unit.GetCostWithAbility(charaData))) Refuse(look, isCostOver: true);
                break;
            case MissionTeam:
                ChooseTeam(look, unit, wish, MissionPlaces, ed.IsLocationChangeCostOverMulti(unit.GetCostWithAbility(charaData)));
                break;
            case ArenaPlace: ChooseOne(look, unit, ed.IsExsistCurrentPvPTeamMember(charaNo)); break;
            case ArenaTeam: ChooseTeam(look, unit, wish, ArenaPlaces, false); break;
            case LeaguePlace: ChooseOne(look, unit, ed.IsExsistCurrentLeagueTeamMember(charaNo)); break;
            case LeagueTeam: ChooseTeam(look, unit, wish, MostPlaces, false); break;
            case TowerPlace:
                ChooseOne(look, unit, ed.GetTowerTeamContainsCharacter(charaNo) > 0);
                isSelectable = unit.CanBattle; // he may change teams
                break;
            case TowerTeam:
                int team = ed.GetTowerTeamContainsCharacter(charaNo);
                ChooseTeam(look, unit, wish, MostPlaces, false);
                if (wish.isSelecter && team > 0 && team != ed.currentTowerTeamNo) look.isUsing = look.isGrey = true;
                break;
            case Helper:
                LookAt();
                look.isFavorite = isFavorite;
                if (charaNo == ed.helperCharaNo) Refuse(look, isUsing: true);
                break;

            // ---- growth
            case Learner:
                (look.isFavorite, look.isUsing) = (isFavorite, isInTeam);
                if (unit.isMixLimitStatus(charaData) || !unit.IsBattleUnit()) Refuse(look, look.isUsing);
                break;
            case Food: ChooseFood(look, unit, wish); break;
            case Evolving:
                (look.isFavorite, look.isUsing) = (isFavorite, isInTeam);
                (look.isEvoGlimmax, look.isEvoRevert) = (unit.IsEvo2MixEnabled(), unit.IsDegMixEnabled());
                if (!unit.IsEvoMixEnabled() && !look.isEvoGlimmax && !look.isEvoRevert) Refuse(look, look.isUsing);
                break;
            case LimitBreaking:
                (look.isFavorite, look.isUsing) = (isFavorite, isInTeam);
                if (!unit.IsExLimitEnabled(charaData.exlimit_count)) Refuse(look, look.isUsing);
                break;
            case Leaving:
                if (!wish.isSelecter) break;
                bool isNeeded = isInTeam || charaNo != 0 && charaNo == ed.helperCharaNo;
                look.isFavorite = isFavorite;
                if (isNeeded || isFavorite) Refuse(look, isNeeded);
                else Collect(look, MostSold);
                break;
            case ChosenFood or FavoriteFood:
                LookAt();
                isLongPress &= charaNo != 0;
                look.isFavorite = look.isGrey = isFavorite;
                look.isCollider = charaNo != 0;
                if (page.units == FavoriteFood) look.label = "";
                else Raise(look, unit);
                break;

            // ---- teams
            case Team:
                LookAt();
                (isFriend, isSelectable) = (!wish.isChangePosition, wish.isChangePosition);
                break;
            case OwnTeam:
                LookAt();
                isSelectable = wish.isChangePosition;
                break;
            case CarriedInArena: isLongPress = false; break;
            case Carried:
                isLongPress = false;
                look.isCollider = wish.isChangePosition;
                look.isGrey = !wish.isChangePosition;
                break;
            case Goals: isFriend = !wish.isChangePosition; break;
            case Plain: break;

            // ---- other players
            case Friends or Letters:
                Rest();
                look.isCollider = id != 0 && !ed.isNowTutorialPlay; // a lesson wants the row
                isFriend = isLongPress = page.units == Letters && id != 0;
                look.isFavoriteFriend = wish.friend?.favorite_flag == 1;
                break;
            case Others or Rivals:
                LookAt();
                break;
            case Opponents:
                Rest();
                isSelectable = false;
                break;

            // ---- what was won or bought
            case Rewards: look.label = ""; break;
            case Met: Rest(); break;
            case Levels:
                look.label = GetSortLabelNameFromType(SortType.Level, unit);
                look.isCollider = false;
                break;
            case Pictures or Materials or Gifts:
                Rest();
                look.label = "";
                look.isAbilityUp = useAbilityUp;
                break;
            case Goods:
                look.isCollider = true;
                look.label = "";
                break;
            default:
                Rest();
                look.isCollider = false;
                look.isPlain = true;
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
        bool isOpen = page.emptyPlaces == EmptyPlaces.Open;
        isChangePosition = isOpen;
        nothingUnitObject.SetActive(page.emptyPlaces != EmptyPlaces.Hidden);
        SetBoxCollider(isOpen);
    }

    private bool CheckNewIcon() => page.units is Owned or MissionPlace or MissionTeam or Learner or Evolving or LimitBreaking or Leaving
        && (charaNo != 0 ? ed.IsNewChara(charaNo) : ed.userInfo.IsNewCharaMaterial(id));

    private void SetTokkouNoticeIcon(bool isMaterial, bool isCPU, FriendData friend) => SetTokkouIcon(page.bonus switch
    {
        BonusUnits.OfRoom => friend != null && ed.IsTokkouChara(id, (StageCategory)friend.stageType, friend.stageId),
        BonusUnits.Here => !isCPU && ed.IsTokkouChara(id, page.bonus),
        _ => !isMaterial && ed.IsTokkouChara(id, page.bonus),
    });
}
