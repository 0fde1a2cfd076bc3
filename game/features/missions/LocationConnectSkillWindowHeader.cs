using Net;

/// <summary>The members of a team. Below them, the bonds of the selected member are listed, each with all characters that fit.</summary>
public class LocationConnectSkillWindowHeader : LanguageUtil
{
    private const int Pairs = 3, Ways = 4;

    public LocationConnectSkillIcon locationConnectSkillIcon;
    public UIGrid grid;
    public InfiniteScrollCommonTeamConnectSkillList infiniteScrollCommonTeamConnectSkillList;
    public SceneObject noneText;

    private readonly List<LocationConnectSkillIcon> icons = [];
    private List<CharaData> charas;
    private bool isFront;

    /// <param name="charas">By place, with empty data for empty places. Three entries are the front row of a team without a second row.</param>
    public void SetHeader(List<CharaData> charas)
    {
        isFront = charas.Count == Pairs;
        this.charas = isFront ? [.. charas.SelectMany(static chara => new[] { chara, new CharaData() })] : charas;
        for (int place = 0; place < this.charas.Count; place += isFront ? 2 : 1)
        {
            icons.Add(locationConnectSkillIcon.Copy(grid.transform));
            icons[^1].Initialize(place, this.charas[place], SelectIcon);
        }
        grid.Reposition();
        SelectIcon(0);
    }

    private void SelectIcon(int selected)
    {
        foreach (var icon in icons) icon.SelectUnit(icon.place == selected);
        UpdateScrollList(selected);
    }

    private void UpdateScrollList(int selected)
    {
        var skills = ed.GetUnit(charas[selected].chara_id, GameConfig.BattleMode.Normal).connectSkills.Where(static skill => skill != 0);
        var rows = skills.SelectMany((skill, index) => Enumerable.Range(0, isFront ? 1 : Ways)
            .Select(way => new CommonTeamConnectSkillListItemData(index + 1, skill, Combine(selected, way), charas))).ToList();
        infiniteScrollCommonTeamConnectSkillList.Initialize(rows);
        noneText.SetActive(rows.Count == 0);
    }

    /// <summary>Returns the member's place and one place from each other pair, starting with those in front.</summary>
    public static int[] Combine(int place, int way)
    {
        int[] others = [.. Enumerable.Range(0, Pairs).Where(pair => pair != place / 2)];
        return [place, others[0] * 2 + way / 2, others[1] * 2 + way % 2];
    }
}

/// <summary>A bond of a unit with its number, and three places of a team.</summary>
public record CommonTeamConnectSkillListItemData(int connectSkillNo, uint connectSkillId, int[] unitIndices, List<CharaData> charas)
{
    public bool isAwake { get; } = ExternalData.instance.ConnectSkillMatch(connectSkillId,
        [.. unitIndices[1..].Select(place => charas[place]).Where(static chara => chara.chara_id != 0)]).Length > 0;
}

public class InfiniteScrollCommonTeamConnectSkillList
    : InfiniteScrollCommonListBase<CommonTeamConnectSkillListItemData, InfiniteScrollCommonTeamConnectSkillListItem>
{
    public void Initialize(List<CommonTeamConnectSkillListItemData> skills) => SetRecords(skills, true);

    protected override void ShowRecord(InfiniteScrollCommonTeamConnectSkillListItem row, CommonTeamConnectSkillListItemData skill) =>
        row.SetItem(skill);
}

/// <summary>A bond in the list, dark while it isn't active.</summary>
public class InfiniteScrollCommonTeamConnectSkillListItem : InfiniteScrollItemBase
{
    public List<LocationConnectSkillIcon> icons = [];
    public UILabel connectSkillNo, titleLabel, detailLabel;
    public SceneObject maskSprite;

    public void SetItem(CommonTeamConnectSkillListItemData row)
    {
        for (int i = 0; i < icons.Count; i++) icons[i].Initialize(row.unitIndices[i], row.charas[row.unitIndices[i]], null);
        maskSprite.SetActive(!row.isAwake);
        foreach (var icon in icons[1..]) icon.isEnabled = row.isAwake;
        connectSkillNo.text = $"{row.connectSkillNo:#,0}";
        var skill = ed.GetConnectSkillData(row.connectSkillId);
        titleLabel.text = skill == null ? "" : ed.GetLanguageData(skill.nameLangId);
        detailLabel.text = skill == null ? "" : $"{ed.GetConnectSkillEffectString(row.connectSkillId)}\n{ed.GetLanguageData(skill.stateExplantionLangId)}";
    }
}

/// <summary>A member with a mark that shows its place.</summary>
public class LocationConnectSkillIcon : LanguageUtil
{
    private const float Column = 16, InFront = 5.1f, Behind = -3.8f;
    private static readonly Color[] locationIconColors = [new(1, 36 / 255f, 72 / 255f), new(55 / 255f, 163 / 255f, 1), new(129 / 255f, 1, 28 / 255f)];

    public UnitIconBase unitIcon;
    public UISprite locationIconSprite;
    public SceneObject selectCursorSprite;

    public int place { get; private set; }

    private Action<int> chosen;

    /// <summary>If false, the unit is grey, since the bond isn't active.</summary>
    public bool isEnabled { set => unitIcon.blackBg.sceneObject.SetActive(!value); }

    [Offered]
    public void Grayout(bool isGrey) => isEnabled = !isGrey;

    /// <param name="chosen">Called when the player taps the icon. Null if it can't be tapped.</param>
    public void Initialize(int place, CharaData chara, Action<int> chosen)
    {
        (this.place, this.chosen) = (place, chosen);
        if (chara.chara_id != 0) unitIcon.EditUnitData(chara);
        else unitIcon.SetEject(false);
        unitIcon.SetBoxCollider(false);
        Get<BoxCollider>().enabled = chosen != null;
        locationIconSprite.transform.localPosition = new Vector3((place / 2 - 1) * Column, place % 2 == 0 ? InFront : Behind);
        locationIconSprite.color = locationIconColors[place / 2];
        SelectUnit(false);
    }

    public void SelectUnit(bool isSelected) => selectCursorSprite.SetActive(isSelected);

    public void OnClickIcon() => chosen(place);
}
