using System.Collections;

/// <summary>Fetches stories, plays them over whatever scene is there, and takes them away again. Whoever asked hears of the end in any case.</summary>
public partial class StoryManager : SingleObject<StoryManager>
{
    private const float Curtain = 1;

    private StoryDataList playStory;
    private Action finishCallBack;

    private static CommonManager cm => CommonManager.isInstance ? CommonManager.instance : null;

    private static bool isInBattle => SceneManager.IsExsistNowScene(SceneList.SceneBattle);

    public bool IsPlayingStory => playStory != null && playStory.IsPlaying;

    public void StartStory(int storyId, Action callback)
    {
        finishCallBack = callback;
        StartRoutine(StartLoad((uint)storyId));
    }

    private IEnumerator StartLoad(uint storyId)
    {
        bool isShut = cm == null;
        if (cm != null) cm.TransitionWipeIn(() => isShut = true, isInBattle ? Curtain : 0);
        while (!isShut) yield return null;
        Transform story = null;
        yield return ABRManager.instance.LoadObfuscatedStoryCoroutine(storyId, loaded => story = loaded, null); // a lost connection doesn't skip it
        if (story == null || story.Get<StoryDataList>() == null || cm == null || cm.storyPlayerEvent == null)
        {
            Finish();
            yield break;
        }
        playStory = story.sceneObject.Copy(cm.storyPlayerEvent).Get<StoryDataList>();
        playStory.Play(StoryEnd);
        cm.TransitionWipeOut(null, Curtain);
    }

    private void StoryEnd() => cm.TransitionWipeIn(Finish, Curtain);

    private void Finish()
    {
        if (playStory != null) Destroy(playStory.sceneObject);
        playStory = null;
        var told = finishCallBack;
        finishCallBack = null;
        told?.Invoke();
        if (isInBattle && cm != null) cm.TransitionWipeOut(null, Curtain); // others open it with their next scene
    }
}
