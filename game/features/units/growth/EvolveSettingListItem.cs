using static ExternalData.CharaEvolveState;
using static GameConfig;
using static UnitDetailInfo.UnitDetailType;

/// <summary>One way to change: who the unit is, who it will be, and what that takes.</summary>
public sealed class EvolveSettingListItem : LanguageUtil
{
    public UILabel title;
    public UnitDetailInfo beforeUnitDetail, afterUnitDetail;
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
        string name = isLimit ? "common_name_539" : "common_name_369";
        title.text = ed.GetLanguageData(isLimit ? name : type == EvolveType.Evolve ? "common_name_13" : "common_name_752");
        beforeUnitDetail.Initialize(chara, Normal, linked: afterUnitDetail);
        afterUnitDetail.Initialize(ed.GetCharaDataAfterChange(type), isLimit ? ExLimitAfter : type == EvolveType.Evolve ? EvoAfter : GlimmaxEvoAfter);
        evolveMaterialBoard.Initialize(isLimit ? master.GetExLimitRecipe(chara) : ed.GetEvolveRecipeIds(master, type),
            isLimit ? ed.getExceedLimitCost : ed.getEvolveCost(type));
        var state = ed.GetCharaEvolveMaterialState(type);
        CbsEvolveStartButton.isEnabled = state == Ready;
        startLabel.text = ed.GetLanguageData(state switch { NotEnoughLevel => "comnon_name_493", NotEnoughMaterial => "comnon_name_495",
            NotEnoughMoney => "comnon_name_494", _ => name });
    }

    public void OnClickStart() => SceneManager.instance.GetPageManager<EvolvePageManager>().OnClickEvolveButton(this);
}

/// <summary>What a change takes: materials, of which the missing ones are grey, and coins.</summary>
public sealed class EvolveMaterialBoard : LanguageUtil
{
    private const int MostShown = 999;

    public List<UnitIconBase> unitIconBases = [];
    public List<UILabel> UnitNumList = [];
    public UILabel PriceLabel;

    public void Initialize(uint[] recipe, uint cost)
    {
        var held = recipe.Where(static id => id != 0).Distinct()
            .ToDictionary(static id => id, static id => ed.GetUnitQuantity(id, false) - (id == ed.selectCharaData.chara_id ? 1 : 0));
        for (int i = 0; i < unitIconBases.Count; i++)
        {
            uint id = recipe.ElementAtOrDefault(i);
            UnitNumList[i].text = id == 0 ? ""
                : string.Format(ed.GetLanguageData("common_name_437"), held[id] > MostShown ? $"{MostShown}+" : $"{Math.Max(0, held[id])}");
            UnitNumList[i].transform.parent.sceneObject.SetActive(id != 0);
            if (id == 0)
            {
                unitIconBases[i].SetEject(false);
                continue;
            }
            // One that is asked for twice is there only as often as the player has it.
            bool isThere = held[id]-- > 0;
            unitIconBases[i].EditUnitDataEvolveTop(ed.GetUnit(id, BattleMode.Normal));
            unitIconBases[i].SetDisableColor(!isThere);
            UnitNumList[i].color = isThere ? Color.white : MixMaterialBoard.NotMoneyLabelColor;
        }
        PriceLabel.text = $"{cost:#,0}";
        PriceLabel.color = ed.getPlayerCoin < cost ? MixMaterialBoard.NotMoneyLabelColor : Color.white;
    }
}
