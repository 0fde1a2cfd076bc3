/// <summary>Who is on the field. Each question looks anew, so that whoever asks sees the battle as it is.</summary>
public partial class GameManager
{
    public IEnumerable<CharacterUnit> GetMyUnits => BuddyUnit.GetMountUnits(process?.deck, true);
    public IEnumerable<CharacterUnit> GetAllMyUnits => BuddyUnit.GetMountUnits(process?.deck, false);
    public IEnumerable<CharacterUnit> GetEmUnits => GetAllEmUnits.Where(unit => unit.isAlive);
    public IEnumerable<CharacterUnit> GetAllEmUnits => process?.enemies ?? [];
    public IEnumerable<CharacterUnit> GetAllUnits => GetAllMyUnits.Concat(GetAllEmUnits);
    public IEnumerable<CharacterUnit> GetAliveAllUnits => GetMyUnits.Concat(GetEmUnits);
    public IEnumerable<CharacterUnit> GetFrontUnits => BuddyUnit.GetFrontUnits(process?.deck, process?.deck2);
    public IEnumerable<CharacterUnit> GetBackUnits => BuddyUnit.GetBackUnits(process?.deck, process?.deck2);
    /// <summary>All plates, also of those behind.</summary>
    public IEnumerable<CharacterUnit> GetAllMyUnitPlate => BuddyUnit.GetBuddyUnits(process?.deck);
    public IEnumerable<CharacterUnit> GetAllEmUnitPlate => BuddyUnit.GetBuddyUnits(process?.deck2);
}
