/// <summary>Shows the units that are selected so far, below the list.</summary>
public abstract class UnitChoicePanel : LanguageUtil
{
    public UIButton clearButton;

    public virtual void SetState() => clearButton.isEnabled = ed.selectCharaList.Count > 0;

    public void OnClickClear() => UIManager.instance.OnClickAddMultiUnitsClear();
}

/// <summary>The members of a team, and their total values.</summary>
public sealed class UnitAddMulti : UnitChoicePanel
{
    /// <summary>The number of units that fit side by side at full size.</summary>
    private const int Wide = 5;

    public Transform units;
    public List<UnitIconBase> iconBaseList = [];
    /// <summary>Hidden for arena teams.</summary>
    public UISprite hp;
    public UILabel TotalHPLabel, TotalCostMax;
    /// <summary>Only shown for mission teams.</summary>
    public UILabel cost;

    public override void SetState()
    {
        base.SetState();
        var page = (TransitMode)ed.transitParamTo;
        bool isArena = page == TransitMode.Unit_PvPAddMulti;
        int sum = 0, count = UIManager.PlacesToFill(page);
        for (int i = 0; i < iconBaseList.Count; i++)
        {
            var place = iconBaseList[i].transform.parent;
            place.sceneObject.SetActive(i < count);
            if (i < count) place.localPosition = new((isArena ? GameConfig.LocationPvPPosition : GameConfig.LocationPosition)[i], 0);
            var chara = ed.selectCharaList.Find(entry => entry.location_id == i + 1) is { } entry ? ed.GetPlayerCharaData(entry.chara_no) : null;
            if (chara == null) iconBaseList[i].SetEject(false);
            else iconBaseList[i].EditUnitData(chara);
            sum += ed.HpOf(chara);
        }
        units.localScale = Vector3.one * Math.Min(1, (float)Wide / Math.Max(1, count));
        hp.enabled = !isArena;
        TotalHPLabel.text = isArena ? "" : $"{sum:#,0}";
        bool isMission = PageBook.Of(page).units == UnitUse.MissionTeam;
        cost.enabled = isMission;
        TotalCostMax.text = isMission ? $"{ed.getSelectCharaCost:#,0}/{ed.getMaxTeamCost:#,0}" : "";
    }

    public void OnClickAddMultiCommit()
    {
        Play(SE_Type.SE_SELECT);
        UIManager.instance.OnClickAddMultiCommit();
    }
}
