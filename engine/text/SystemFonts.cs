namespace Engine;

/// <summary>Where systems keep fonts for Latin, Japanese, Chinese and Korean: the nicest first.</summary>
internal static class SystemFonts
{
    /// <summary>The languages write some characters differently, and each font draws them in one way.</summary>
    public static IEnumerable<(string path, int index)> FindFor(string language) =>
        OperatingSystem.IsWindows() ? InFolder(Environment.GetFolderPath(Environment.SpecialFolder.Fonts), "meiryo.ttc", "YuGothM.ttc", "msgothic.ttc", "malgun.ttf", "msyh.ttc", "segoeui.ttf", "seguisym.ttf")
        : OperatingSystem.IsMacOS() ? InFolder("/System/Library/Fonts", "ヒラギノ角ゴシック W4.ttc", "AppleSDGothicNeo.ttc", "PingFang.ttc", "Hiragino Sans GB.ttc", "Supplemental/Arial Unicode.ttf")
        : InFolder("/usr/share/fonts",
            language switch { "ja" => "opentype/mplus/Mplus1-Medium.otf", "ko" => "truetype/nanum/NanumBarunGothic.ttf", _ => "" },
            "truetype/wqy/wqy-microhei.ttc", "wenquanyi/wqy-microhei/wqy-microhei.ttc", "wqy-microhei/wqy-microhei.ttc",
            "opentype/noto/NotoSansCJK-Regular.ttc", "noto-cjk/NotoSansCJK-Regular.ttc", "google-noto-sans-cjk-fonts/NotoSansCJK-Regular.ttc",
            "truetype/droid/DroidSansFallbackFull.ttf", "truetype/nanum/NanumGothic.ttf",
            "truetype/dejavu/DejaVuSans.ttf", "TTF/DejaVuSans.ttf", "dejavu-sans-fonts/DejaVuSans.ttf");

    private static IEnumerable<(string path, int index)> InFolder(string folder, params string[] names) => names.Select(name => (Path.Combine(folder, name), 0));
}
