using AudioCategory = CriAudioManager.AudioCategory;

/// <summary>
/// Plays music, sounds and voices by their names, which may include a folder and an extension. The volume depends on the player's settings. The usual call is
/// <c>Play(SE_Type.SE_SELECT)</c>.
/// </summary>
public partial class AudioManager : SingleObject<AudioManager>
{
    private static CriAudioManager player => CriAudioManager.instance;

    /// <summary>The number of sounds that were requested.</summary>
    private static int asked;

    public static AudioManager Create() => instance;

    protected override void OnCreated() => UIButton.clicked = Click;

    private static void Click(UIButton button)
    {
        int before = asked;
        button.Run();
        if (asked != before || button.sound == ButtonSound.None) return;
        Play(button.sound switch
        {
            ButtonSound.Cancel => SE_Type.SE_CANCEL_AUDIO,
            ButtonSound.Fix => SE_Type.SE_MODE_CHANGE_AUDIO,
            _ => SE_Type.SE_SELECT,
        });
    }

    public static void Play(SE_Type sound)
    {
        if (CueOf(sound) is { } cue) Play(cue);
    }

    /// <param name="volume">A factor for the volume that the player has set.</param>
    /// <param name="pitch">1.2 is 20 percent higher, and the sound is shorter by the same factor.</param>
    /// <param name="loop">Whether the sound repeats until it is stopped.</param>
    public static void Play(string name, float volume = 1, float pitch = 1, bool loop = false)
    {
        asked++;
        player.PlaySE(NameOf(name), volume, pitch, loop);
    }

    /// <summary>If the same music is already playing, it continues without interruption.</summary>
    /// <param name="volume">A factor for the volume that the player has set.</param>
    public static void PlayMusic(string name, float volume = 1) => player.PlayBGM(NameOf(name), volume);

    /// <param name="ended">Called when the voice has ended, or if there is none.</param>
    public static void PlayVoice(string name, Action ended = null) => player.PlayVOICE(NameOf(name), ended);

    public void BGMStop() => player.StopBGM();
    public void SEStop(string name) => player.Stop(NameOf(name));

    public float getVolume(AudioCategory category) => CriAudioManager.GetCategoryVolume(category);

    public void SetPause(AudioCategory category, bool isOn) => player.SetVolume(category, isOn ? 0 : getVolume(category));

    private static string NameOf(string name) => Path.GetFileNameWithoutExtension(name ?? "");
}

[Offered]
public partial class AudioManager
{
    /// <summary>Clips that were loaded separately can be played by their names, like all others.</summary>
    public void AddBGM(AudioClip clip) => player.Add(clip);

    public void AddSE(AudioClip clip) => player.Add(clip);
    public void BGMPlay(string name, float volume, bool loop) => PlayMusic(name);
    public void BGMClipPlay(string name, float volume, bool loop) => PlayMusic(name);

    public void SEPlay(string name, float volume, bool loop) => Play(name, loop: loop);
    public void SEPlay(string name, float volume, float pitch, bool loop) => Play(name, pitch: pitch, loop: loop);
    public void SE_UI_play(SE_Type kind, float volume, bool loop) => Play(kind);

    public void VoicePlay(string name, float volume, bool loop) => PlayVoice(name);
    public void VoicePlay(string name, float volume, Action callback) => PlayVoice(name, callback);

    public void SEHit(float volume) => Play(AUDIO_HIT);
    public void SECutIn(float volume) => Play(SE_Type.SE_TURN_CHANGE_AUDIO);
    public void SELockOn(float volume) => Play(SE_Type.SE_LOCKON_AUDIO);
    public void SELevelUp(float volume) => Play(AUDIO_LEVEL_UP);
    public void SEMissionClear(float volume) => Play(AUDIO_MISSION_CLEAR);
    public void SEMissionFail(float volume) => Play(AUDIO_MISSION_FAIL);
    public void SECommunication(float volume) => Play(AUDIO_MULTI_STAMP_POP);
}
