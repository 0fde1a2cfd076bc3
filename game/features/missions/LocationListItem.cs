using Net;
using static ExternalData;

/// <summary>A team: three pairs, each with one in front and one behind. The fifth place is the helper's.</summary>
public class LocationListItem : LanguageUtil
{
    public UILabel deckNo, teamTotalHp, teamTotalCost, teamMaxCost;
    public SceneObject LeftButton, RightButton;
    public List<LocationListItemUnit> itemUnits = [];

    private LocationRollListAdviser carousel;
    private LocationPageManager manager;

    public void SetItem(int deckIndex, LocationRollListAdviser carousel, LocationPageManager manager)
    {
        (this.carousel, this.manager) = (carousel, manager);
        uint number = (uint)deckIndex + 1;
        int count = ed.getMissionTeamCount, cost = ed.GetMissionTeamCost(number);
        bool isWithFriend = (TransitMode)ed.transitParamTo != TransitMode.Location_Top;
        deckNo.text = $"{ed.GetMissionTeamName(number)}/{count}";
        LeftButton.SetActive(count > 1);
        RightButton.SetActive(count > 1);
        var charas = ed.GetTeamCharaDatas(number, isWithFriend);
        for (int i = 0; i < itemUnits.Count; i++) itemUnits[i].SetState(i, charas.ElementAtOrDefault(i));
        teamTotalHp.text = $"{ed.GetMissionTeamHP(number):#,0}";
        teamTotalCost.text = cost > ed.getMaxTeamCost ? $"[ffff00]{cost}" : $"{cost}";
        teamMaxCost.text = $"{ed.getMaxTeamCost}";
    }

    public void OnClickDeckLeftButton() => Turn(-1);
    public void OnClickDeckRightButton() => Turn(1);

    private void Turn(int direction)
    {
        AudioManager.instance.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ed.getSEVolume, false);
        carousel.Turn(direction);
    }
}

/// <summary>A place in a team, with its unit's values or a skill in words.</summary>
public class LocationListItemUnit : LanguageUtil
{
    private static readonly Color AdvanceLabelColor = new(186 / 255f, 90 / 255f, 67 / 255f), RearLabelColor = new(81 / 255f, 103 / 255f, 119 / 255f);

    public UnitIconBase unitIcon;
    public SceneObject ParamterParent, OtherParent;
    public UILabel HpValue, AttackValue, LuckValue, CostValue, ReachValue, JobValue, detailLabel;

    private Unit unit;

    public void SetState(int place, CharaData chara)
    {
        bool isThere = chara is { chara_id: not 0 }, isFront = place % 2 == 0;
        JobValue.text = ed.GetLanguageData(isFront ? "common_name_114" : "common_name_115");
        JobValue.color = isFront ? AdvanceLabelColor : RearLabelColor;
        unitIcon.sceneObject.SetActive(isThere);
        ParamterParent.SetActive(isThere);
        unit = isThere ? unitIcon.EditUnitData(chara) : null;
        if (!isThere) return;
        HpValue.text = $"{unit.GetHpWithPlusAndAbility(chara.chara_level, chara):#,0}";
        AttackValue.text = $"{unit.GetAtkWithPlusAndAbility(chara.chara_level, chara):#,0}";
        LuckValue.text = $"{chara.luck}";
        ReachValue.text = unit.GetRangeTypeName();
        ed.SetUnitCost(CostValue, unit, chara);
    }
}
