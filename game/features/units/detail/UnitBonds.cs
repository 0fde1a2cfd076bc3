using Net;
using static GameConfig;

/// <summary>A unit's bonds, with the characters that they need and their effects. Each bond opens a list of the player's matching units.</summary>
public class UnitDetailConnectSkillWindowHeader : LanguageUtil
{
    private const int Width = 700;

    public UnitIconBase unitIcon;
    public UnitDetailConnectSkillAffiliationIcon affiliationIconPrefab;
    public UIGrid grid;
    public InfiniteScrollCommonConnectSkillList list;
    public SceneObject noneText;
    public UnitDetailTabUnitWindowHeader unitsWindow, companyWindow;

    private Action reopen;

    /// <param name="reopen">Shows this window again after a list was closed.</param>
    public void SetHeader(Unit unit, CharaData chara, Action reopen)
    {
        this.reopen = reopen;
        unitIcon.EditUnitData(chara);
        unitIcon.SetBoxCollider(false);
        foreach (uint company in unit.charaTypes)
            if (company != 0) affiliationIconPrefab.Copy(grid.transform).SetAffiliationIcon(company, OpenCompany);
        grid.Reposition();
        uint[] skills = [.. unit.connectSkills.Where(static skill => skill != 0)];
        list.Initialize(skills, OpenSkill);
        noneText.SetActive(skills.Length == 0);
    }

    private void OpenCompany(uint company)
    {
        if (ed.GetUnitTypeDataList(company) != null) Open(companyWindow, 750, "common_name_727").SetCompany(company);
    }

    private void OpenSkill(uint id)
    {
        if (ed.GetConnectSkillData(id) is { } skill) Open(unitsWindow, 880, skill.nameLangId).SetHeader(skill);
    }

    private UnitDetailTabUnitWindowHeader Open(UnitDetailTabUnitWindowHeader window, int height, string title)
    {
        Play(SE_Type.SE_SELECT);
        return CommonManager.instance.OpenNested1Window(window, Width, height, title, reopen);
    }
}

public class UnitDetailConnectSkillAffiliationIcon : LanguageUtil
{
    public UISprite iconSprite;

    private uint company;
    private Action<uint> chosen;

    public void SetAffiliationIcon(uint company, Action<uint> chosen)
    {
        (this.company, this.chosen) = (company, chosen);
        if (ed.GetUnitTypeDataList(company) is { } data) iconSprite.spriteName = data.typeSpriteName;
    }

    public void OnClickAffiliationIcon() => chosen(company);
}

public class InfiniteScrollCommonConnectSkillList : InfiniteScrollCommonListBase<uint, CommonConnectSkillListItem>
{
    private Action<uint> chosen;

    public void Initialize(IReadOnlyList<uint> skills, Action<uint> chosen)
    {
        this.chosen = chosen;
        SetRecords(skills, true);
    }

    protected override void ShowRecord(CommonConnectSkillListItem row, uint skill) => row.SetItem(skill, row.listNo + 1, chosen);
}

public class CommonConnectSkillListItem : InfiniteScrollItemBase
{
    public UILabel connectSkillNo, titleLabel, stateLabel, detailLabel;

    private uint id;
    private Action<uint> chosen;

    public void SetItem(uint id, int number, Action<uint> chosen)
    {
        (this.id, this.chosen) = (id, chosen);
        var skill = ed.GetConnectSkillData(id);
        connectSkillNo.text = $"{number:#,0}";
        titleLabel.text = skill == null ? "" : ed.GetLanguageData(skill.nameLangId);
        stateLabel.text = skill == null ? "" : ed.GetLanguageData(skill.stateExplantionLangId);
        detailLabel.text = ed.GetConnectSkillEffectString(id);
    }

    public void OnClickConnectSkillDetail() => chosen(id);
}

/// <summary>The player's units that match a bond, with a page for each range, attribute or company that it accepts.</summary>
public class UnitDetailTabUnitWindowHeader : LanguageUtil
{
    private const int ByRange = 1, ByAttribute = 2, ByCompany = 3;
    private const int AllBut = 3;

    private static readonly uint[] allRangeIds = [1, 2, 3, 8];

    public UILabel stateLabel, tabLabel;
    public PageDots dots;
    public SceneObject leftArrow, rightArrow, noneText;
    public InfiniteScrollCommonUnitList infiniteScrollCommonUnitList;

    private int stateType, tabIndex;
    private uint[] stateParams = [];
    private bool isCompany;

    public void SetHeader(ConnectSkill skill)
    {
        uint[] named = [.. skill.stateParam.Where(static value => value != 0).Select(static value => (uint)value)];
        Show(ed.GetLanguageData(skill.stateExplantionLangId), skill.stateType, skill.limited == AllBut ? [.. AllOf(skill.stateType).Except(named)] : named);
    }

    /// <summary>Shows the player's units of a company, in the album's order.</summary>
    public void SetCompany(uint company)
    {
        isCompany = true;
        Show("", ByCompany, [company]);
    }

    private static IEnumerable<uint> AllOf(int stateType) => stateType switch
    {
        ByRange => allRangeIds,
        ByAttribute => Enumerable.Range(1, ed.stateTypeAttributeLanguageId.Length - 1).Select(static value => (uint)value),
        ByCompany => ed.GetUnitTypeIdList(),
        _ => [],
    };

    private void Show(string state, int stateType, uint[] stateParams)
    {
        (this.stateType, this.stateParams, tabIndex) = (stateType, stateParams, 0);
        stateLabel.text = state;
        dots.CreatePageSymbol(stateParams.Length);
        leftArrow.SetActive(stateParams.Length > 1);
        rightArrow.SetActive(stateParams.Length > 1);
        ShowTab();
    }

    private void ShowTab()
    {
        uint value = stateParams.ElementAtOrDefault(tabIndex);
        dots.SetIndexSymbolSprite(tabIndex);
        tabLabel.text = NameOf(value);
        var units = ed.userCharas.Values.Where(chara => ed.GetUnit(chara.chara_id, BattleMode.Normal) is { cost: > 0 } unit && Fits(unit, value)).ToList();
        infiniteScrollCommonUnitList.Initialize(isCompany ? [.. units.OrderBy(static chara => ed.GetUnit(chara.chara_id, BattleMode.Normal).albumId)] : units);
        noneText.SetActive(units.Count == 0);
    }

    private string NameOf(uint value) => stateType switch
    {
        ByRange => ed.GetLanguageData(ed.stateTypeRangeLanguegeIds[value]),
        ByAttribute => ed.GetLanguageData(ed.stateTypeAttributeLanguageId[value]),
        ByCompany when ed.GetUnitTypeDataList(value) is { } company => ed.GetLanguageData(company.typeNameLangID),
        _ => "",
    };

    private bool Fits(Unit unit, uint value) => stateType switch
    {
        ByRange => unit.circleNormalId == value,
        ByAttribute => unit.attr == value,
        ByCompany => unit.charaTypes.Contains(value),
        _ => false,
    };

    public void OnClickTabLeftButton() => Turn(-1);

    public void OnClickTabRightButton() => Turn(1);

    private void Turn(int step)
    {
        Play(SE_Type.SE_SELECT);
        tabIndex = (tabIndex + step + stateParams.Length) % stateParams.Length;
        ShowTab();
    }
}

/// <summary>A list of units with their names. They can't be selected.</summary>
public class InfiniteScrollCommonUnitList : InfiniteScrollCommonListBase<CharaData, CommonUnitListItem>
{
    public void Initialize(List<CharaData> charas) => SetRecords(charas, true);

    protected override void ShowRecord(CommonUnitListItem row, CharaData chara) => row.SetItem(chara);
}

public sealed class CommonUnitListItem : InfiniteScrollItemBase
{
    public UnitIconBase unitIcon;
    public UILabel detailLabel;

    public void SetItem(CharaData chara)
    {
        var unit = unitIcon.EditUnitData(chara);
        unitIcon.SetBoxCollider(false);
        detailLabel.text = $"{ed.GetLanguageData(unit.langId)}\n{ed.GetLanguageData(unit.langId2)}";
    }
}
