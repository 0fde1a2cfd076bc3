public partial class GameManager
{
    private static partial void TellStory(int story, Action ended) => StoryManager.instance.StartStory(story, ended);
}
