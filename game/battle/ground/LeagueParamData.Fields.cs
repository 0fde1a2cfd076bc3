public partial class LeagueParamData
{
    /// <summary>Returns the effects of the item fields without duplicates.</summary>
    public IEnumerable<int> GetGimmickIds() => itemFields.SelectMany(field => field.waves)
        .Select(wave => GameUtility.GetGimmickEffectId(wave.map.folderId, wave.map.effectId)).Distinct();
}
