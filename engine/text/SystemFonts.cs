namespace Engine;

/// <summary>Where systems keep fonts that know many scripts, for characters that the program's own fonts lack.</summary>
internal static class SystemFonts
{
    public static IEnumerable<string> Files =>
        OperatingSystem.IsWindows() ? InFolder(Environment.GetFolderPath(Environment.SpecialFolder.Fonts), "meiryo.ttc", "YuGothM.ttc",
            "msgothic.ttc", "malgun.ttf", "msyh.ttc", "segoeui.ttf", "seguisym.ttf")
        : OperatingSystem.IsMacOS() ? InFolder("/System/Library/Fonts", "ヒラギノ角ゴシック W4.ttc", "AppleSDGothicNeo.ttc", "PingFang.ttc",
            "Hiragino Sans GB.ttc", "Supplemental/Arial Unicode.ttf")
        : InFolder("/usr/share/fonts",
            "truetype/wqy/wqy-microhei.ttc", "wenquanyi/wqy-microhei/wqy-microhei.ttc", "wqy-microhei/wqy-microhei.ttc",
            "opentype/noto/NotoSansCJK-Regular.ttc", "noto-cjk/NotoSansCJK-Regular.ttc", "google-noto-sans-cjk-fonts/NotoSansCJK-Regular.ttc",
            "truetype/droid/DroidSansFallbackFull.ttf", "truetype/nanum/NanumGothic.ttf",
            "truetype/dejavu/DejaVuSans.ttf", "TTF/DejaVuSans.ttf", "dejavu-sans-fonts/DejaVuSans.ttf");

    private static IEnumerable<string> InFolder(string folder, params string[] names) => names.Select(name => Path.Combine(folder, name));
}
