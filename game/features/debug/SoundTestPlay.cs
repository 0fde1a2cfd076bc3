/// <summary>Lists all music and sounds in a menu of the developers' desk. A tap plays them.</summary>
public static class SoundTestPlay
{
    private const string MusicFolder = "sound/bgm/";

    public static void Show(DebugMenuList menuList)
    {
        var player = CriAudioManager.instance;
        menuList.Show([
            new("停止", () => player.StopAll(isForced: false)),
            .. (NetworkManager.instance.asset_bundle_list ?? []).Select(static bundle => bundle.asset_path).Where(static path => path.StartsWith(MusicFolder))
                .Select(Path.GetFileName).Select(name => new DebugRow(name, () => player.PlayBGM(name), static () => "BGM")),
            .. player.cueNames.Select(name => name.StartsWith("voice", StringComparison.OrdinalIgnoreCase)
                ? new DebugRow(name, () => player.PlayVOICE(name, null), static () => "VOICE")
                : name.StartsWith("JG", StringComparison.OrdinalIgnoreCase) ? new(name, () => player.PlayJG(name), static () => "JG")
                    : new(name, () => player.PlaySE(name), static () => "SE")),
        ]);
    }
}
