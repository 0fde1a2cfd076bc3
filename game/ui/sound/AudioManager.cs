using AudioCategory = CriAudioManager.AudioCategory;

/// <summary>Plays music, sounds and voices by their names, which may have a folder and an extension. The player's settings say how loud.</summary>
public partial class AudioManager : SingleObject<AudioManager>
{
    private static CriAudioManager player => CriAudioManager.instance;

    public static AudioManager Create() => instance;

    /// <summary>The same music goes on without a break.</summary>
    public void BGMPlay(string name, float volume, bool loop) => BGMClipPlay(name, volume, loop);
    public void BGMClipPlay(string name, float volume, bool loop) => player.PlayBGM(NameOf(name));
    public void BGMStop() => player.StopBGM();

    /// <summary>Clips that came by themselves can be played by their names, like all others.</summary>
    [Awaiting("clips in bundles of their own")]
    public void AddBGM(AudioClip clip) => player.Add(clip);
    [Awaiting("clips in bundles of their own")]
    public void AddSE(AudioClip clip) => player.Add(clip);

    public void SEPlay(string name, float volume, bool loop) => SEPlay(name, volume, 1, loop);
    public void SEPlay(string name, float volume, float pitch, bool loop) => player.PlaySE(NameOf(name));
    public void SEStop(string name) => player.Stop(NameOf(name));

    public void SE_UI_play(SE_Type kind, float volume, bool loop)
    {
        if (CueOf(kind) is { } cue) SEPlay(cue, volume, loop);
    }

    public void SEHit(float volume) => SEPlay("SE_27_hit_dageki_1", volume, false);
    public void SECutIn(float volume) => SEPlay("SE_12_cutin_sys", volume, false);
    public void SELockOn(float volume) => SEPlay("SE_8_lockin", volume, false);
    public void SELevelUp(float volume) => SEPlay(AUDIO_LEVEL_UP, volume, false);
    public void SEMissionClear(float volume) => SEPlay(AUDIO_MISSION_CLEAR, volume, false);
    public void SEMissionFail(float volume) => SEPlay(AUDIO_MISSION_FAIL, volume, false);
    public void SECommunication(float volume) => SEPlay(AUDIO_MULTI_STAMP_POP, volume, false);

    public void VoicePlay(string name, float volume, bool loop) => VoicePlay(name, volume, null);

    /// <summary>Tells when the voice has ended, also if there is none.</summary>
    public void VoicePlay(string name, float volume, Action callback) => player.PlayVOICE(NameOf(name), callback);

    public float getVolume(AudioCategory category) => CriAudioManager.GetCategoryVolume(category);

    public void SetPause(AudioCategory category, bool isOn) => player.SetVolume(category, isOn ? 0 : getVolume(category));

    private static string NameOf(string name) => Path.GetFileNameWithoutExtension(name ?? "");
}
