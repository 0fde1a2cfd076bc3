/// <summary>Shows its object only in the versions for some regions.</summary>
public sealed class ByCountryUI : Component
{
    public enum Country { Japan, NorthAmerica, Eupope, Beta, Max }

    private static readonly int[] CountryRomId =
        [SystemConfig.ROM_ID_JAPAN, SystemConfig.ROM_ID_NORTHAMERICA, SystemConfig.ROM_ID_EUROPE, SystemConfig.ROM_ID_OPEN_BETA];

    /// <summary>Indexed by <see cref="Country"/>.</summary>
    public bool[] countryCode = new bool[(int)Country.Max];
    /// <summary>Closes the gap when the object is hidden.</summary>
    [Optional("nothing: its neighbours stay where they are")] public UIGrid sort;

    protected override void OnEnabled()
    {
        int region = Array.IndexOf(CountryRomId, SystemConfig.getRomId);
        if (countryCode == null || region < 0) return;
        SetActive(countryCode[region]);
        if (!countryCode[region] && sort != null) sort.repositionNow = true;
    }

    public void SetActive(bool active) => sceneObject.SetActive(active);
}
