/// <summary>A unit's details over the battle, which continues below them.</summary>
public partial class BattlePageManager
{
    public BattleCharaDetail battleCharaDetail;

    /// <summary>Does nothing if the unit is already shown.</summary>
    public void OpenCharaDetail(Net.CharaData data, CharacterUnit unit, Skill skill, Skill secret, Skill limited)
    {
        if (ed.isBattleCharaDetail && battleCharaDetail.openUnit == unit) return;
        battleCharaDetail.SetCharaData(data, unit, skill, secret, limited);
        if (!ed.isBattleCharaDetail) sm.Go(TransitMode.Battle_CharaDetail);
    }

    /// <summary>Called every frame while the details are open.</summary>
    public void UpdateCharaDetail() => battleCharaDetail.BattleUpdate();

    public void CloseCharaDetail() => sm.Go(TransitMode.Battle_Main);

    public void OnClickCloseCharaDetail() => CloseCharaDetail();
}
