using System.Collections;

/// <summary>Loads stories, plays them over the current scene, and removes them. The caller's callback is called in any case.</summary>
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

    /// <summary>Keeps the callback of the previous story for this one.</summary>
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
        yield return ABRManager.instance.LoadObfuscatedStoryCoroutine(storyId, loaded => story = loaded, null); // the player is asked to retry if loading fails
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
        if (isInBattle && cm != null) cm.TransitionWipeOut(null, Curtain); // in other scenes, the next scene removes the wipe
    }

    /// <summary>The current story is removed in the next frame.</summary>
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
