namespace Tests.Core;

public sealed class DebugLogTests : WorldTest
{
    [Fact]
    public void LongTextsAreSplitAndTheLastLinesAreSaved()
    {
        foreach (var (length, pieces) in new[] { (0, new[] { 0 }), (10922, [10922]), (10923, [10922, 1]), (21844, [10922, 10922]) })
        {
            List<int> written = [];
            DebugLog.LogSpliter(new string('a', length), piece => written.Add(piece.Length - "DebugLog:".Length));
            Assert.Equal(pieces, written);
        }

        for (int i = 0; i <= DebugLog.max; i++) DebugLog.LogInternal(i, DebugLog.LogType.Normal);
        Assert.Equal((DebugLog.max, "1", "1000"), (DebugLog.texts.Count, DebugLog.texts[0], DebugLog.texts[^1]));
        DebugLog.Save();
        DebugLog.LogInternal("later", DebugLog.LogType.Normal);
        DebugLog.Load();
        Assert.Equal("1000", DebugLog.texts[^1]);
        Preferences.Set("DebugLog", "{");
        DebugLog.Load();
        Assert.Empty(DebugLog.texts);
    }
}
