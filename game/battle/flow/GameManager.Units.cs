/// <summary>The units on the field. The results are evaluated at each enumeration, so they always show the current state.</summary>
public partial class GameManager
{
    public IEnumerable<CharacterUnit> GetMyUnits() => Now(process => BuddyUnit.GetMountUnits(process.deck, true));

    public IEnumerable<CharacterUnit> GetAllMyUnits() => Now(process => BuddyUnit.GetMountUnits(process.deck, false));

    public IEnumerable<CharacterUnit> GetEmUnits() => Now(process => process.enemies.Where(unit => unit.isAlive));

    public IEnumerable<CharacterUnit> GetAllEmUnits() => Now(process => process.enemies);

    public IEnumerable<CharacterUnit> GetAllUnits() => GetAllMyUnits().Concat(GetAllEmUnits());

    public IEnumerable<CharacterUnit> GetAliveAllUnits() => GetMyUnits().Concat(GetEmUnits());

    public IEnumerable<CharacterUnit> GetFrontUnits() => Now(process => BuddyUnit.GetFrontUnits(process.deck, process.deck2));

    public IEnumerable<CharacterUnit> GetBackUnits() => Now(process => BuddyUnit.GetBackUnits(process.deck, process.deck2));

    /// <summary>All units with a plate, including the partners behind: those of the player, and those of another player.</summary>
    public IEnumerable<CharacterUnit> GetAllMyUnitPlate() => Now(process => BuddyUnit.GetBuddyUnits(process.deck));

    [Offered]
    public IEnumerable<CharacterUnit> GetAllEmUnitPlate() => Now(process => BuddyUnit.GetBuddyUnits(process.deck2));

    private IEnumerable<CharacterUnit> Now(Func<IBattleProcessAccessor, IEnumerable<CharacterUnit>> find)
    {
        if (process == null) yield break;
        foreach (var unit in find(process)) yield return unit;
    }
}
