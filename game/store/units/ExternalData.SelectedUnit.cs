using Net;
using static GameConfig;

/// <summary>The unit that the unit pages show.</summary>
public partial class ExternalData
{
    private CharaData _selectCharaData, _beforeAwakeCharaData;

    /// <summary>The unit whose details were opened by a long press. It takes precedence over the selected one.</summary>
    public CharaData longPressCharaDataDetail { get; private set; }

    /// <summary>The actions of the two buttons on the detail page.</summary>
    public Action charaDetailNextCallback, charaDetailNextUnderCallback;

    public CharaData selectCharaData => _selectCharaData ??= new();

    public void SetSelectCharaData(CharaData chara, bool isExpress = false) => (_selectCharaData, selectCharaExpress) = (chara, isExpress);

    public void SetSelectCharaData(FriendData friend) => SetSelectCharaData(new CharaData(friend));

    /// <summary>Selects a unit from the unit table, with its initial values.</summary>
    public void SetSelectCharaData(uint chara_id, bool isExpress = false) => SetSelectCharaData(new CharaData(GetMaster(chara_id)), isExpress);

    public void SetSelectCharaData(ulong chara_no) => SetSelectOtherCharaData(GetPlayerCharaData(chara_no));

    public void SetSelectOtherCharaData(CharaData chara) => SetSelectCharaData(chara ?? new());

    public void ClearSelectCharaData() => SetSelectCharaData(new CharaData());

    public bool IsSelectCharaExpress() => selectCharaExpress;

    public void SetSelectCharaTexture(Texture card) => selectCharaTexture = card;

    public void SetLongPressCharaDataDetail(CharaData chara) => longPressCharaDataDetail = chara;

    public void ClearLongPressCharaDataDetail() => longPressCharaDataDetail = null;

    public bool IsLongPressCharaDataDetail() => longPressCharaDataDetail != null;

    public CharaData getDatailCharaData => longPressCharaDataDetail ?? selectCharaData;

    public Unit getDetailUnitData => GetUnit(getDatailCharaData.chara_id, paramMode);

    // ---- before and after a change ------------------------------------------------------------------------------

    public CharaData beforeAwakeCharaData => _beforeAwakeCharaData ??= new();

    public void SetAfterAwakeCharaData(CharaData chara)
    {
        _beforeAwakeCharaData = _selectCharaData;
        SetSelectCharaData(chara);
    }

    public void SetAfterExLimitCharaData(CharaData chara) => SetAfterAwakeCharaData(chara);

    public void SetAfterAwakeCharaData(uint chara_id) => SetAfterAwakeCharaData(new CharaData(GetMaster(chara_id)));

    public void SetAfterAwakeCharaData(ulong chara_no) => SetAfterAwakeCharaData(GetPlayerCharaData(chara_no) ?? new());

    /// <summary>Selects the next form of a material.</summary>
    public void SetAfterAwakeMaterialCharaData(CharaData chara) => SetAfterAwakeCharaData(new CharaData(GetMaterialNextCharaId(chara.chara_id)));

    public uint GetMaterialNextCharaId(uint chara_id) => chara_id == 0 ? 0 : GetMaster(chara_id).evoId;
}

[Offered]
public partial class ExternalData
{
    public void ClearAfterAwakeCharaData() => _beforeAwakeCharaData = null;

    /// <summary>The picture of the selected unit's card.</summary>
    public Texture selectCharaTexture { get; private set; }

    public void SetSelectCharaData(
        ulong chara_no, uint chara_id, uint chara_exp, uint chara_level, uint skill_level, uint ability_count, uint luck,
        uint plus_s, uint plus_a, uint plus_d, uint growth_count, byte favorite_flag) => SetSelectCharaData(new CharaData
        {
            chara_no = chara_no, chara_id = chara_id, chara_exp = chara_exp, chara_level = chara_level, skill_level = skill_level,
            ability_count = ability_count, luck = luck, plus_s = plus_s, plus_a = plus_a, plus_d = plus_d,
            growth_count = growth_count, favorite_flag = favorite_flag,
        });

    public bool validbeforeAwakeCharaData => _beforeAwakeCharaData is { chara_no: not 0, chara_id: not 0 };

    public void RestoreAfterAwakeCharaData()
    {
        SetSelectCharaData(_beforeAwakeCharaData);
        ClearAfterAwakeCharaData();
    }
}
