/// <summary>Plays music, sounds, jingles and voices, each with the volume that the player has set. Music changes with a fade.</summary>
public class CriAudioManager : SingleObject<CriAudioManager>
{
    public enum AudioCategory { BGM, SE, JG, VOICE }

    /// <summary>Seconds in which music comes and goes.</summary>
    private const float crossFadeTime = 0.5f;

    private static ExternalData ed => ExternalData.instance;

    private readonly Engine.AudioCategory[] categories = [new(), new(), new(), new()];

    /// <summary>One of the two plays while the other fades.</summary>
    private readonly AudioSource[] music = new AudioSource[2];
    private int current;
    private string musicName = "";

    /// <summary>For everything else. One that has ended plays the next sound.</summary>
    private readonly List<AudioSource> sources = [];
    private Bundle sounds;

    protected override void OnCreated()
    {
        for (int i = 0; i < music.Length; i++)
        {
            music[i] = sceneObject.Add<AudioSource>();
            (music[i].category, music[i].loop) = (categories[(int)AudioCategory.BGM], true);
        }
    }

    // ---- music --------------------------------------------------------------------------------------------------

    /// <summary>Music that plays already goes on. An unknown name changes nothing.</summary>
    public void PlayBGM(string cueName)
    {
        SetVolume(AudioCategory.BGM, GetCategoryVolume(AudioCategory.BGM));
        if (cueName.Equals(musicName, StringComparison.OrdinalIgnoreCase)) return;
        var clip = LoadMusic(cueName);
        if (clip == null) return;
        (current, musicName) = (1 - current, cueName);
        (music[current].clip, music[current].volume) = (clip, 0);
        music[current].Play();
    }

    public void StopBGM() => musicName = "";

    /// <summary>A piece is large, so its bundle is closed at once.</summary>
    private static AudioClip LoadMusic(string cueName)
    {
        var bundle = Bundle.OpenPacked($"sound/bgm/{cueName.ToLowerInvariant()}");
        if (bundle == null) return null;
        var clip = bundle.Load<AudioClip>(cueName);
        bundle.Unload();
        return clip;
    }

    protected override void OnFrame()
    {
        for (int i = 0; i < music.Length; i++)
        {
            var source = music[i];
            if (!source.isPlaying) continue;
            bool isWanted = i == current && musicName != "";
            float step = Time.unscaledDelta / crossFadeTime;
            source.volume = Math.Clamp(source.volume + (isWanted ? step : -step), 0, 1);
            if (isWanted || source.volume > 0) continue;
            source.Stop();
            source.clip = null;
        }
    }

    // ---- everything else ----------------------------------------------------------------------------------------

    public void PlaySE(string cueName, float pitch = 1) => Play(AudioCategory.SE, cueName, pitch: pitch);
    public void PlayJG(string cueName) => Play(AudioCategory.JG, cueName);

    /// <param name="callback">Called once, when the voice has ended or if there is none.</param>
    public void PlayVOICE(string cueName, Action callback) => Play(AudioCategory.VOICE, cueName, callback);

    public void StopSE() => Stop(AudioCategory.SE);
    public void StopVOICE() => Stop(AudioCategory.VOICE);

    public bool isCueName(string cueName) => OpenSounds() && sounds.Has<AudioClip>(cueName);

    /// <param name="isForced">The music stops without a fade.</param>
    public void StopAll(bool isForced)
    {
        StopBGM();
        if (isForced) Array.ForEach(music, static source => source.Stop());
        StopSE();
        StopVOICE();
    }

    /// <summary>Ends a sound wherever it plays.</summary>
    public void Stop(string cueName)
    {
        foreach (var source in sources)
            if (source.isPlaying && source.clip.name.Equals(cueName, StringComparison.OrdinalIgnoreCase)) source.Stop();
    }

    private void Play(AudioCategory category, string cueName, Action callback = null, float pitch = 1)
    {
        if (!isCueName(cueName))
        {
            callback?.Invoke();
            return;
        }
        SetVolume(category, GetCategoryVolume(category));
        var source = sources.Find(static source => !source.isPlaying);
        if (source == null) sources.Add(source = sceneObject.Add<AudioSource>());
        (source.clip, source.category, source.pitch) = (sounds.Load<AudioClip>(cueName), categories[(int)category], pitch);
        source.Play(callback);
    }

    private void Stop(AudioCategory category)
    {
        foreach (var source in sources)
            if (source.category == categories[(int)category]) source.Stop();
    }

    private bool OpenSounds()
    {
        if (sounds == null) sounds = Bundle.OpenPacked("sound/se");
        return sounds != null;
    }

    // ---- volumes ------------------------------------------------------------------------------------------------

    public static float GetCategoryVolume(AudioCategory category) => category switch
    {
        AudioCategory.BGM => ed.getBgmVolume,
        AudioCategory.SE or AudioCategory.JG => ed.getSEVolume,
        AudioCategory.VOICE => ed.getVoiceVolume,
        _ => 1,
    };

    /// <summary>Holds until the next sound of the category, or the next request for music.</summary>
    public void SetVolume(AudioCategory category, float volume) => categories[(int)category].volume = volume;
}
