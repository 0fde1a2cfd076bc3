public partial class LeagueParamData
{
    /// <summary>The effects of the item fields, each once.</summary>
    public IEnumerable<int> GetGimmickIds() => itemFields.SelectMany(field => field.waves)
        .Select(wave => GameUtility.GetGimmickEffectId(wave.map.folderId, wave.map.effectId)).Distinct();
}
