public partial class Unit
{
    /// <summary>Returns a copy with its own abilities, companies and bonds. The level ranges are shared.</summary>
    public Unit Clone()
    {
        var clone = (Unit)MemberwiseClone();
        clone.abilityID = Sized(abilityID, 10);
        clone.charaTypes = Sized(charaTypes, 5);
        clone.connectSkills = [.. connectSkills];
        (clone.leagueUnit, clone.leagueData) = (null, null);
        return clone;
    }

    /// <summary>Returns an initialized copy that shares nothing that can change.</summary>
    public Unit CloneInitialize()
    {
        var clone = Clone();
        clone.paramDatas = paramDatas.Select(range => range.Clone()).ToList();
        clone.Initialize();
        return clone;
    }

    public void Initialize()
    {
        foreach (var range in paramDatas) range.Initialize();
    }

    private static uint[] Sized(uint[] ids, int size)
    {
        var sized = new uint[size];
        Array.Copy(ids, sized, Math.Min(ids.Length, size));
        return sized;
    }
}
