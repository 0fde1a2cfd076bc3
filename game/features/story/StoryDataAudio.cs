/// <summary>The sounds of an element of a story. Each is played once.</summary>
[Serializable]
public sealed class StoryDataAudio
{
    public List<StoryAudioParam> storyAudioParam = [];

    public void AddAudioData(int time, string audioName, float volume, bool isLoop, bool isSe) =>
        storyAudioParam.Add(new() { time = time, audioName = audioName, volume = volume, isLoop = isLoop, isSe = isSe });

    public void Play(StoryDataList story)
    {
        if (story == null || storyAudioParam.Count == 0) return;
        int frame = (int)MathF.Round(story.currentTime);
        foreach (var sound in storyAudioParam)
        {
            if (sound.isPlay || sound.time > frame) continue;
            sound.isPlay = true;
            if (sound.isSe) AudioManager.Play(sound.audioName, sound.volume, loop: sound.isLoop);
            else PlayMusic(sound.audioName, sound.volume);
        }
    }

    /// <summary>Stops looping sounds. The music continues for the next scene.</summary>
    public void StopNoises()
    {
        foreach (var sound in storyAudioParam)
            if (sound is { isSe: true, isLoop: true }) AudioManager.instance.SEStop(sound.audioName);
    }

    public void SetPlayed(bool isPlay)
    {
        foreach (var sound in storyAudioParam) sound.isPlay = isPlay;
    }
}
