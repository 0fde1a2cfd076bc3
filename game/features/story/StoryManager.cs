/// <summary>Plays stories. Has none to tell until it is built, and is at their end at once.</summary>
public partial class StoryManager : SingleObject<StoryManager>
{
    public bool IsPlayingStory => false;

    public void StartStory(int storyId, Action callback) => callback?.Invoke();
}
