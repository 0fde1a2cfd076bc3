using System.Collections;

/// <summary>Fetches stories, plays them over whatever scene is there, and takes them away again. Whoever asked hears of the end in any case.</summary>
public partial class StoryManager : SingleObject<StoryManager>
{
    private const float Curtain = 1;

    private StoryDataList playStory, endStory;
    private Action finishCallBack;

    private static CommonManager cm => CommonManager.isInstance ? CommonManager.instance : null;

    private static bool isInBattle => SceneManager.IsExsistNowScene(SceneList.SceneBattle);

    [Offered]
    public bool IsPlayingStory => playStory != null && playStory.IsPlaying;

    public void StartStory(int storyId, Action callback)
    {
        finishCallBack = callback;
        StartStory(storyId);
    }

    /// <summary>Whoever waits for the story before waits for this one.</summary>
    public void StartStory(int storyId) => StartRoutine(StartLoad((uint)storyId));

    private IEnumerator StartLoad(uint storyId)
    {
        bool isShut = cm == null;
        if (cm != null)
        {
            cm.ConnectOpen(null);
            cm.TransitionWipeIn(() => isShut = true, isInBattle ? Curtain : 0);
        }
        while (!isShut) yield return null;
        DestroyStory();
        Transform story = null;
        yield return ABRManager.instance.LoadObfuscatedStoryCoroutine(storyId, loaded => story = loaded, null); // a lost connection doesn't skip it
        if (cm != null) cm.ConnectClose();
        if (story == null || story.Get<StoryDataList>() == null || cm == null || cm.storyPlayerEvent == null)
        {
            Finish();
            yield break;
        }
        playStory = story.sceneObject.Copy(cm.storyPlayerEvent).Get<StoryDataList>();
        playStory.Play(StoryEnd);
        cm.TransitionWipeOut(null, Curtain);
    }

    public void StoryEnd() => cm.TransitionWipeIn(Finish, Curtain);

    private void Finish()
    {
        DestroyStory();
        var told = finishCallBack;
        finishCallBack = null;
        told?.Invoke();
        if (isInBattle && cm != null) cm.TransitionWipeOut(null, Curtain); // others open it with their next scene
    }

    /// <summary>The playing story goes with the next frame.</summary>
    public void DestroyStory()
    {
        if (playStory == null) return;
        playStory.StopNoises();
        (playStory, endStory) = (null, playStory);
    }

    protected override void OnFrame()
    {
        if (endStory == null) return;
        DestroyImmediate(endStory.sceneObject);
        endStory = null;
    }
}
