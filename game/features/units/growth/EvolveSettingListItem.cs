using static ExternalData.CharaEvolveState;
using static GameConfig;
using static UnitDetailInfo.UnitDetailType;

/// <summary>A possible change: the unit before and after it, and what it costs.</summary>
public sealed class EvolveSettingListItem : LanguageUtil
{
    public UILabel title, note;
    /// <summary>Says that the new form can develop further.</summary>
    public SceneObject further;
    public UnitDetailInfo beforeUnitDetailObject, afterUnitDetailObject;
    public EvolveMaterialBoard evolveMaterialBoard;
    public UIButton CbsEvolveStartButton;
    public UILabel startLabel;

    public EvolveType evolveType { get; private set; }

    public void SetDataEvolveSetting(EvolveType type)
    {
        evolveType = type;
        bool isLimit = type == EvolveType.Exlimit;
        var chara = ed.selectCharaData;
        var master = ed.GetUnit(chara.chara_id, BattleMode.Normal);
        var (heading, told, name) = type switch
        {
            EvolveType.Exlimit => ("common_name_539", "ticker_67", "common_name_539"),
            EvolveType.Evolve => ("common_name_13", master.CanBattle ? "ticker_100" : "evolve_spirits", "common_name_369"),
            EvolveType.Revert => ("evolve_back_title", "evolve_back_note", "evolve_back_go"),
            _ => ("common_name_752", "evolve_glimmax_note", "common_name_369"),
        };
        (title.text, note.text) = (ed.GetLanguageData(heading), ed.GetLanguageData(told));
        further.SetActive(type != EvolveType.Revert && master.CanBattle);
        beforeUnitDetailObject.Initialize(chara, Normal, linked: afterUnitDetailObject);
        afterUnitDetailObject.Initialize(ed.GetCharaDataAfterChange(type), isLimit ? ExLimitAfter : type == EvolveType.Evolve ? EvoAfter : GlimmaxEvoAfter);
        if (type == EvolveType.Revert) afterUnitDetailObject.MarkLosses(chara);
        evolveMaterialBoard.Initialize(isLimit ? master.GetExLimitRecipe(chara) : ed.GetEvolveRecipeIds(master, type),
            isLimit ? ed.getExceedLimitCost : ed.getEvolveCost(type));
        var state = ed.GetCharaEvolveMaterialState(type);
        CbsEvolveStartButton.OfferCoins(state == NotEnoughMoney);
        CbsEvolveStartButton.isEnabled = state == Ready;
        startLabel.text = ed.GetLanguageData(ExternalData.GetMissingText(state) ?? name);
    }

    public void OnClickStart() => SceneManager.instance.GetPageManager<EvolvePageManager>().OnClickEvolveButton(this);
}

/// <summary>What a change costs: materials and coins. Missing materials are grey.</summary>
public sealed class EvolveMaterialBoard : LanguageUtil
{
    private const int MostShown = 999;

    public List<UnitIconBase> unitIconBases = [];
    public List<UILabel> UnitNumList = [];
    public UILabel PriceLabel;

    public void Initialize(uint[] recipe, uint cost)
    {
        var held = recipe.Where(static id => id != 0).Distinct()
            .ToDictionary(static id => id, static id => Math.Max(0, ed.GetUnitQuantity(id, false) - (id == ed.selectCharaData.chara_id ? 1 : 0)));
        for (int i = 0; i < unitIconBases.Count; i++)
        {
            uint id = recipe.ElementAtOrDefault(i);
            UnitNumList[i].transform.parent.sceneObject.SetActive(id != 0);
            if (id == 0)
            {
                unitIconBases[i].SetEject(false);
                continue;
            }
            UnitNumList[i].text = ed.GetLanguageData("common_name_437", held[id] > MostShown ? $"{MostShown}+" : $"{held[id]}");
            bool isThere = held[id] > 0;
            if (isThere) held[id]--; // a material that is needed twice only counts as often as the player has it
            unitIconBases[i].EditUnitDataEvolveTop(ed.GetUnit(id, BattleMode.Normal));
            unitIconBases[i].SetDisableColor(!isThere);
            UnitNumList[i].color = isThere ? Color.white : MixMaterialBoard.NotMoneyLabelColor;
        }
        PriceLabel.text = $"{cost:#,0}";
        PriceLabel.color = ed.getPlayerCoin < cost ? MixMaterialBoard.NotMoneyLabelColor : Color.white;
    }
}
