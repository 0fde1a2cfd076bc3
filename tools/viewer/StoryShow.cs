namespace Viewer;

/// <summary>Plays a story from the beginning, as a mission does.</summary>
internal sealed class StoryShow(string number)
{
    private const string Mark = "story:";

    /// <summary>Null if the command line doesn't ask for a story.</summary>
    public static StoryShow Find(Options options) => options.Name.StartsWith(Mark) ? new StoryShow(options.Name[Mark.Length..]) : null;

    public bool Show(Transform canvas)
    {
        string name = $"story/mission_story_{number}";
        var template = Bundle.Open(Path.Combine(Folders.content, BundleInfo.FileOf(name + ".prefab")))?.Load<SceneObject>(name);
        if (template is null)
        {
            Console.Error.WriteLine($"there is no story {number}");
            return false;
        }
        template.Copy(canvas).Get<StoryDataList>().Play(static () => { });
        return true;
    }
}
