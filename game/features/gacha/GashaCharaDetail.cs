using Net;
using static GameConfig;
using static SelectGashaData;

/// <summary>A unit that can be drawn: its card in front of its background, and its values at the highest level.</summary>
public sealed class GashaCharaDetail : GashaSlide
{
    public UnitCardBase unitCardBase;
    public UITexture backdrop;
    public UILabel charaName, charaName2, fieldInfo, hp, attack, range;
    public UISprite attribute1, attribute2;
    public List<UISprite> rares;
    /// <summary>Only shown for units that fight.</summary>
    public SceneObject battleValues;
    /// <summary>Shown if the unit currently has a bonus in some stage.</summary>
    public SceneObject tokkouText;
    /// <summary>Shown if copies of the unit can break its level limit.</summary>
    public SceneObject is_exlimitTexture;

    public GashaCharaDetailSkillInfo skill;

    private Unit unit;
    private GashaOffer offer;

    public void Initialize(Unit unit, GashaOffer offer)
    {
        (this.unit, this.offer) = (unit, offer);
        charaName.text = ed.GetLanguageData(unit.langId);
        charaName2.text = ed.GetLanguageData(unit.langId2);
        uint level = unit.GetMaxLevel();
        hp.text = $"{unit.GetHp(level):N0}";
        attack.text = $"{unit.GetAtk(level):N0}";
        range.text = ed.GetCircleData(unit.circleNormalId) is { id: not 0 } reach ? ed.GetLanguageData(reach.langId) : "";
        fieldInfo.text = ed.GetFieldSkillInfoText(unit.fieldSkillId);
        battleValues.SetActive(unit.CanBattle);
        skill.sceneObject.SetActive(unit.CanBattle);
        skill.Initialize(unit);
        Show(attribute1, unit.attr);
        Show(attribute2, unit.attr2);
        ShowStars();
        is_exlimitTexture.SetActive(ed.IsExLimitTarget(unit));
        tokkouText.SetActive(offer.tellsBonus && ed.GetLatestValidTokkouCharaIds().Contains(unit.id));
    }

    protected override void OnStart()
    {
        if (unit == null) return;
        // This component's own routines would end when a question hides the page.
        ABRManager.instance.StartRoutine(ABRManager.instance.LoadUnitCardTextureCoroutine(unit.cardImageId, picture =>
        {
            if (unitCardBase == null) return;
            unitCardBase.Initialize(picture);
            unitCardBase.ReflectTrimming(ExternalData.rm.GetCardTrimming((int)unit.id, TrimmingCardType.Gasha));
        }));
        ABRManager.instance.StartRoutine(ABRManager.instance.LoadUnitGashaBgTextureCoroutine(unit.gashaBgImageId_2 != 0 ? (int)unit.gashaBgImageId_2 : unit.gashaBgImageId, picture =>
        {
            if (backdrop != null) backdrop.mainTexture = picture;
        }));
    }

    private static void Show(UISprite icon, int attribute)
    {
        icon.sceneObject.SetActive(attribute > 0);
        if (attribute > 0) icon.spriteName = mainAttrIconLargeNameList[attribute];
    }

    private void ShowStars()
    {
        int most = ed.GetMaxEvoRareValue(unit.id);
        for (int i = 0; i < rares.Count; i++)
        {
            rares[i].enabled = i < most;
            rares[i].spriteName = i < unit.rare ? UIManager.GetRareStarSpriteName(unit.type2) : RareIconNameDisable;
        }
    }

    /// <summary>Shows the unit as the player would get it. The back button returns to this draw.</summary>
    public void OnClickDetailButton()
    {
        ed.SetSelectCharaData(new CharaData(unit));
        GashaPageManager.ComeBackTo(offer.gashaRareType, (int)offer.id);
        SceneManager.instance.Go(TransitMode.UnitDetail_Status_Gasha_Top);
    }
}
