/// <summary>An element of a story that can have sounds.</summary>
public interface IStoryElement
{
    StoryDataAudio audio { get; }
}
