/// <summary>The voice that calls the game's name at the title.</summary>
public partial class ExternalData
{
    private const string DefaultTitleCall = "voice_ui_titlecall_01";

    /// <summary>Returns one of the voices for the player's region, or an empty string if there is none.</summary>
    public string GetTitleCallData()
    {
        var sounds = CriAudioManager.instance;
        var calls = titleCallDataList.FindAll(call => call.regionId == userInfo.region_code && call.fileName != "" && sounds.isCueName(call.fileName));
        if (calls.Count > 0) return calls[Random.Shared.Next(calls.Count)].fileName;
        return sounds.isCueName(DefaultTitleCall) ? DefaultTitleCall : "";
    }
}
