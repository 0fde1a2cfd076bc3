using Net;

/// <summary>
/// The list of units that the player selects on a screen. A unit that can fight has its own entry, with its number. Materials of the same kind share an entry,
/// with a count.
/// </summary>
public partial class ExternalData
{
    public List<SelectUICharaData> selectCharaList = [];

    private List<SelectUICharaData> _selectMixMaterialCharaList = [];

    public void AddSelectCharaData(uint chara_id, uint chara_type, ulong chara_no, int location_id)
    {
        if (GetMaster(chara_id).CanBattle)
        {
            if (IsExsistCharaData(chara_no) && selectCharaList.Exists(entry => entry.chara_no == chara_no)) return;
        }
        else if (selectCharaList.Find(entry => entry.chara_id == chara_id) is { } known)
        {
            known.num++;
            return;
        }
        selectCharaList.Add(new(chara_id, chara_type, 1, chara_no, location_id));
    }

    /// <summary>Removes an entry, regardless of its count.</summary>
    public void RemoveSelectChara(uint chara_id, ulong chara_no)
    {
        int index = FindSelected(chara_no);
        if (index < 0) index = selectCharaList.FindIndex(entry => entry.chara_id == chara_id);
        if (index >= 0) selectCharaList.RemoveAt(index);
    }

    public void RemoveSelectChara(CharaData chara) => RemoveSelectChara(chara.chara_id, chara.chara_no);

    /// <summary>Materials have no number of their own.</summary>
    private int FindSelected(ulong chara_no) => chara_no == 0 ? -1 : selectCharaList.FindIndex(entry => entry.chara_no == chara_no);

    public bool IsExistSelectChara(uint chara_id, ulong chara_no) =>
        GetMaster(chara_id).CanBattle ? selectCharaList.Exists(entry => entry.chara_no == chara_no)
            : selectCharaList.Exists(entry => entry.chara_id == chara_id);

    public bool IsExistSelectChara(CharaData chara) => IsExistSelectChara(chara.chara_id, chara.chara_no);

    public bool IsExistSelectChara(ulong chara_no) => GetPlayerCharaData(chara_no) is { } chara && IsExistSelectChara(chara);

    public void ClearAllSelectCharaData() => selectCharaList.Clear();

    // ---- the selected units -------------------------------------------------------------------------------------

    public uint GetSelectCharaCount() => (uint)selectCharaList.Sum(entry => entry.num);

    public int GetActiveCharaCount() => selectCharaList.Count(entry => entry.chara_no != 0);

    /// <summary>Returns the number of entries if the unit isn't selected, so that it comes last.</summary>
    public int GetSelectCharaIndex(ulong chara_no)
    {
        int index = selectCharaList.FindIndex(entry => entry?.chara_no == chara_no);
        return index < 0 ? selectCharaList.Count : index;
    }

    public uint GetSelectMaterialNum(ulong chara_id) => selectCharaList.Find(entry => entry.chara_id == chara_id)?.num ?? 0;

    public List<ulong> selectCharaNoList => selectCharaList.Where(entry => entry.chara_no != 0).Select(entry => entry.chara_no).ToList();

    /// <summary>Only the materials, by their ids.</summary>
    public OrderedDictionary<string, CharaMaterialData> selectMaterialNoList => ResourceManager.Index(
        selectCharaList.Where(entry => entry.chara_id != 0 && entry.chara_no == 0),
        entry => $"{entry.chara_id}", entry => new CharaMaterialData(entry.chara_id, entry.num));

    /// <summary>Both units and materials.</summary>
    public List<CharaMaterialData> selectMaterialCharaList => selectCharaList.Where(entry => entry.chara_id != 0)
        .Select(entry => new CharaMaterialData(entry.chara_id, entry.num) { chara_no = entry.chara_no }).ToList();

    public int getSelectCharaCost => SelectedOwn.Sum(chara => GetMaster(chara.chara_id).GetCostWithAbility(chara));

    public List<CharaMaterialData> GetSelectRareMaterials(int rarity) =>
        selectMaterialCharaList.FindAll(material => GetMaster(material.chara_id).rare >= rarity);

    public List<ulong> GetSelectFavoriteCharas() => SelectedOwn.Where(chara => chara.favorite_flag != 0).Select(chara => chara.chara_no).ToList();

    public bool hasSelectedTowerMember => SelectedOwn.Any(chara => GetTowerTeamContainsCharacter(chara.chara_no) > 0);

    /// <summary>Whether the first entry is an empty place.</summary>
    public bool IsSelectCharaEmpty() => selectCharaList.Count > 0 && selectCharaList[0].chara_no == 0;

    public bool isMaterialButton => unitListCategory == UnitListCategory.Material;

    /// <summary>Whether the unit can be trained with everything that is selected.</summary>
    public bool CheckMixBaseCharaSelectCharaListReset()
    {
        var master = _selectCharaData == null ? DummyUnit : GetMaster(_selectCharaData.chara_id);
        return master.id == 0 || selectCharaList.TrueForAll(entry => entry == null || GetMaster(entry.chara_id) is var food && (food.id == 0 || master.CanLearnFrom(food)));
    }

    // ---- the units used for training, which are shown afterwards ------------------------------------------------

    public void SetSelectMixMaterialCharaList() => _selectMixMaterialCharaList = [.. selectCharaList];

    /// <summary>Reading the list clears it.</summary>
    public List<SelectUICharaData> selectMixMaterialCharaList
    {
        get
        {
            var eaten = _selectMixMaterialCharaList;
            _selectMixMaterialCharaList = [];
            return eaten;
        }
    }

    private IEnumerable<CharaData> SelectedOwn => selectCharaList.Select(entry => GetPlayerCharaData(entry.chara_no)).Where(chara => chara != null);
}

[Offered]
public partial class ExternalData
{
    /// <summary>Removes one unit or material from an entry.</summary>
    public void SubSelectCharaData(uint chara_id, ulong chara_no)
    {
        int index = FindSelected(chara_no);
        if (index < 0)
        {
            index = selectCharaList.FindIndex(entry => entry.chara_id == chara_id);
            if (index < 0 || --selectCharaList[index].num > 0) return;
        }
        selectCharaList.RemoveAt(index);
    }

    public void SubSelectCharaData(CharaData chara) => SubSelectCharaData(chara.chara_id, chara.chara_no);

    public List<ulong> GetSelectRareCharas(int rarity) =>
        SelectedOwn.Where(chara => GetMaster(chara.chara_id).rare >= rarity).Select(chara => chara.chara_no).ToList();

    public bool IsExsistMixChara() => IsExistSelectChara(selectCharaData) && selectCharaNoList.TrueForAll(IsExistSelectChara);

    public bool IsExsistEvolveChara() => IsExistSelectChara(selectCharaData) && selectCharaNoList.TrueForAll(IsExsistCharaData);

    public bool IsExsistSameNo() => selectCharaNoList.Exists(IsExistSelectChara);
}
