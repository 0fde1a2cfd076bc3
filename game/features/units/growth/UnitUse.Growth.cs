using static GameConfig;
using static TransitMode;

/// <summary>Units that can be trained, used up or sold.</summary>
public sealed partial class UnitUse
{
    private const int MostFood = 10;

    public static readonly UnitUse
        Learner = new()
        {
            showsNew = true, tellsNextStep = true,
            decide = static look =>
            {
                (look.isFavorite, look.isUsing) = (look.isLoved, look.isInTeam);
                if (!look.unit.isMixLimitStatus(look.chara) && look.unit.IsBattleUnit()) return;
                look.missing = "unit_learnt_all";
                look.Refuse(look.isUsing);
            },
            choose = static icon =>
            {
                if (ed.IsExistSelectChara(icon)) ed.RemoveSelectChara(icon);
                UIManager.Work(icon, Mix_Top);
            },
        },
        Food = new() { decide = ChooseFood, choose = static icon => UIManager.Collect(icon, MostFood) },
        ChosenFood = new()
        {
            tellsNextStep = true,
            decide = static look =>
            {
                ShowFood(look);
                Raise(look);
            },
            choose = static _ =>
            {
                if (SceneManager.instance.GetSceneCache(nameof(SceneList.SceneMix)) is MixPageManager mix && mix != null) mix.OnClickSelectMaterialCharas();
            },
        },
        FavoriteFood = new()
        {
            decide = static look =>
            {
                ShowFood(look);
                look.label = "";
            },
        },
        Evolving = new()
        {
            showsNew = true, choose = static icon => UIManager.Work(icon, Evolve_Top),
            decide = static look =>
            {
                (look.isFavorite, look.isUsing) = (look.isLoved, look.isInTeam);
                (look.isEvoGlimmax, look.isEvoRevert) = (look.unit.IsEvo2MixEnabled(), look.unit.IsDegMixEnabled());
                if (look.unit.IsEvoMixEnabled() || look.isEvoGlimmax || look.isEvoRevert) return;
                look.missing = "unit_last_form";
                look.Refuse(look.isUsing);
            },
        },
        LimitBreaking = new()
        {
            showsNew = true, choose = static icon => UIManager.Work(icon, ExceedLimit_Top),
            decide = static look =>
            {
                (look.isFavorite, look.isUsing) = (look.isLoved, look.isInTeam);
                look.isNotExLimit = !look.unit.IsExLimitEnabled(look.chara.exlimit_count);
                if (look.isNotExLimit) look.Refuse(look.isUsing);
            },
        },
        // the materials of a change; a tap shows where they can be found
        Materials = new() { decide = ShowPicture, choose = static icon => UIManager.ShowSources(icon.id) },
        Leaving = new()
        {
            showsNew = true, choose = static icon => UIManager.Collect(icon, MostSold),
            decide = static look =>
            {
                if (!look.isSelecter) return;
                look.isFavorite = look.isLoved;
                if (look.isNeeded || look.isLoved) look.Refuse(look.isNeeded);
                else look.Collect(MostSold);
                look.isUsing |= look.isInTower;
            },
        };

    private static void ShowFood(UnitLook look)
    {
        look.LookAt();
        look.isLongPress &= look.charaNo != 0;
        look.isFavorite = look.isGrey = look.isLoved;
        look.isCollider = look.charaNo != 0;
    }

    /// <summary>Selects units to train the current one. Units that are needed elsewhere are locked.</summary>
    private static void ChooseFood(UnitLook look)
    {
        if (!look.isSelecter) return;
        bool isNeeded = look.isNeeded, isBase = look.charaNo != 0 && look.charaNo == ed.selectCharaData.chara_no;
        look.isFavorite = look.isLoved;
        if (isNeeded || look.isLoved || isBase || !ed.GetUnit(ed.selectCharaData.chara_id, BattleMode.Normal).CanLearnFrom(look.unit)) look.Refuse(isNeeded);
        if (!isBase) Raise(look);
        if (look.isChosen)
        {
            look.selector = look.chosenNumber;
            look.isSelectable |= look.isLoved; // so that it can be deselected
        }
        else if (ed.GetSelectCharaCount() >= MostFood) look.Refuse(isNeeded);
        look.isUsing |= look.isInTower;
    }

    /// <summary>Marks what the current unit would gain besides experience.</summary>
    private static void Raise(UnitLook look)
    {
        var (chara, unit) = (ed.selectCharaData, look.unit);
        var eater = ed.GetUnit(chara.chara_id, BattleMode.Normal);
        look.isAbilityUp = !eater.isAbilityLevelMax(chara.ability_count)
            && (ed.GetEvolutionAbilityTree(eater).Contains(look.chara.chara_id) || unit.IsAbilityUpUnit(eater.albumId));
        look.isLuckUp = !ed.IsLuckMax(chara.chara_no) && (unit.sameId == eater.sameId && unit.langId2 == eater.langId2 || unit.type3 == (int)CharaType.LuckUp);
    }
}
