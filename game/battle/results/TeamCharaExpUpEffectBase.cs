using Net;

/// <summary>A team, and the experience that each unit has gained. Partners behind and the helper are in the lower row.</summary>
public sealed class TeamCharaExpUpEffectBase : LanguageUtil
{
    public ResultTowerUnitIconItem unitItemPrefab;
    [Optional] public UILabel teamNameLabel;
    public float cellWidth = 140, cellHeight = 248, unitScale = 1;
    /// <summary>Whether all units are in one row.</summary>
    public bool isRow;

    private readonly List<ResultTowerUnitIconItem> unitItems = [];

    /// <summary>Units that the player no longer has leave an empty place.</summary>
    public void Initialize(IEnumerable<CharaData> before, IEnumerable<CharaData> after)
    {
        foreach (var old in unitItems) Destroy(old.sceneObject);
        unitItems.Clear();
        foreach (var chara in before)
        {
            var old = chara is { chara_no: not 0 } && ed.IsExsistCharaData(chara.chara_no) ? chara : new CharaData();
            var item = unitItemPrefab.Copy(transform);
            unitItems.Add(item);
            item.transform.localScale = new Vector3(unitScale, unitScale, 1);
            item.SetItem(old, old.chara_no == 0 ? old : after.LastOrDefault(now => now?.chara_no == old.chara_no) ?? old);
        }
        int columns = isRow ? unitItems.Count : (unitItems.Count + 1) / 2;
        for (int i = 0; i < unitItems.Count; i++)
        {
            var (column, row) = isRow ? (i, 0) : (i / 2, i == ExternalData.FriendPlace ? 1 : i % 2);
            unitItems[i].transform.localPosition = new Vector3((column - (columns - 1) / 2f) * cellWidth, -row * cellHeight);
        }
    }

    public void ShowName(int team) => teamNameLabel.text = $"{ed.GetLanguageData("comnon_name_477")} {team:#,0}";

    /// <summary>Returns false if no unit has gained experience.</summary>
    public bool StartEffects() => unitItems.Count(static item => item.StartExpUpEffect()) > 0;

    public void SkipEffects() => unitItems.ForEach(static item => item.SkipExpUpEffect());

    public bool IsEffectEnd => !unitItems.Exists(static item => item.isRunningEffect);
}
