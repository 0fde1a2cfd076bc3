using static TutorialDataAsset;

namespace Content;

/// <summary>Packs the lessons of new players: what the guide says on each screen, and where the finger points.</summary>
public sealed class LessonStep : IPackStep
{
    private const string Source = "content/tables/lessons.txt";

    /// <summary>The distance from which the finger moves to its target.</summary>
    private const float Approach = 70;

    /// <summary>Beyond these limits the finger would start outside the screen.</summary>
    private const float RightEnd = 250, LowEnd = -550;

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        if (sources.Exists(Source)) yield return new PackJob("lessons", [Source, .. TableKind.Code], output => Pack(sources, output));
    }

    private static void Pack(SourceTree sources, PackOutput output)
    {
        var source = Node.Parse(Source, sources.ReadText(Source));
        foreach (var (stage, lesson) in source.ByWord())
        {
            var events = new List<TutorialData> { new TutorialData { category = (ushort)Categorys.StartEvent,
                reelButtonId = (ushort)lesson.Number("reel", 0) }.From(lesson) };
            events.AddRange(lesson.Children.Select(Read));
            events.Add(new TutorialData { category = (ushort)Categorys.EndEvent }.From(lesson));
            string name = $"tutorial_{stage}.bytes";
            output.AddTable($"tutorialdata/{name}", name, events);
        }
        TableChecks.CheckSettings(source, output);
    }

    private static TutorialData Read(Node line)
    {
        var step = new TutorialData().From(line);
        if (line.Text("says", "") is { Length: > 0 } words)
            (step.navigateLangId, step.navigateImage, step.naviNameLangId) = (words, "img_tchr_001", "ch_name_0004");
        if (line.Has("stands")) step.naviEntry = (ushort)line.Choice<TutorialNaviEntry>("stands");
        switch (line.Word)
        {
            case "listen": step.category = (ushort)Categorys.TouchEvent; break;
            case "wait": step.category = (ushort)Categorys.Wait; break;
            case "press": Point(step, line); break;
            default: throw line.Error($"{line.Word} is none of listen, press, wait");
        }
        return step;
    }

    private static void Point(TutorialData step, Node line)
    {
        float[] place = line.Numbers("at"), size = line.Numbers("size");
        step.category = (ushort)Categorys.FocusEvent;
        step.navigateMemo = line.Values.Single();
        (step.isMask, step.isFocus, step.isCursor) = (true, true, true);
        (step.focusPosX, step.focusPosY, step.focusWidth, step.focusHeight) = (place[0], place[1], size[0], size[1]);
        // The finger comes from the side with enough room.
        float aside = place[0] > RightEnd ? -Approach : Approach, up = place[1] < LowEnd ? Approach : -Approach;
        step.cursorPos = (ushort)(aside < 0 ? TutorialCursorPos.BottomLeft : up > 0 ? TutorialCursorPos.TopRight : TutorialCursorPos.BottomRight);
        float middle = place[0] + line.Number("hand", 0);
        (step.cursorFromX, step.cursorFromY) = (middle + aside, place[1] + up);
        (step.cursorToX, step.cursorToY) = (middle + aside / 2, place[1] + up / 2);
        if (!line.Has("stands")) step.naviEntry = (ushort)(place[1] > 0 ? TutorialNaviEntry.Bottom : TutorialNaviEntry.Top);
    }
}
