/// <summary>What stands in a story and may be heard.</summary>
public interface IStoryElement
{
    StoryDataAudio audio { get; }
}
