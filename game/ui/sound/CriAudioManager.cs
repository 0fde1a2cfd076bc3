/// <summary>
/// Plays music, sounds, jingles and voices, each with the volume that the player has set. Music changes with a fade, and is quieter during voices and jingles.
/// </summary>
public class CriAudioManager : SingleObject<CriAudioManager>
{
    public enum AudioCategory { BGM, SE, JG, VOICE }

    /// <summary>The duration of fades between pieces of music, in seconds.</summary>
    private const float crossFadeTime = 0.5f;

    /// <summary>The volume of the music during jingles and voices, and the seconds in which it is lowered and raised again.</summary>
    private const float UnderJingle = 0.15f, UnderVoice = 0.6f, LowerTime = 0.12f, ReturnTime = 0.8f;

    /// <summary>Shorter voices don't lower the music. In seconds.</summary>
    private const double ShortVoice = 1.5;

    /// <summary>Part of the names of voices for normal attacks. These are too frequent to lower the music, even if some of them ring for long.</summary>
    private const string AttackVoice = "_atk";

    /// <summary>In seconds. If a sound is repeated within this time, it would only get louder, so it is played once.</summary>
    private const double SameMoment = 0.06;

    /// <summary>The highest number of recordings of a sound. They are played at random, for variety.</summary>
    private const int MostTakes = 3;

    private const string Sounds = "sound/se", Jingle = "JG_";

    private static ExternalData ed => ExternalData.instance;

    private readonly Engine.AudioCategory[] categories = [new(), new(), new(), new()];

    /// <summary>One of them plays while the other fades out.</summary>
    private readonly AudioSource[] music = new AudioSource[2];
    private int current;
    private string musicName = "";
    private float musicVolume = 1, ownVolume = 1;

    /// <summary>For everything except music. A source that has ended is used for the next sound.</summary>
    private readonly List<AudioSource> sources = [];
    /// <summary>The direction of the next sounds: -1 is left, 1 is right.</summary>
    public float side { get; set; }

    private Bundle sounds;
    private uint soundsVersion;

    /// <summary>Clips that were loaded separately.</summary>
    private readonly Dictionary<string, AudioClip> added = new(StringComparer.OrdinalIgnoreCase);

    protected override void OnCreated()
    {
        for (int i = 0; i < music.Length; i++)
        {
            music[i] = sceneObject.Add<AudioSource>();
            (music[i].category, music[i].loop) = (categories[(int)AudioCategory.BGM], true);
        }
    }

    // ---- music --------------------------------------------------------------------------------------------------

    /// <summary>If the music is already playing, only its volume changes. An unknown name has no effect.</summary>
    /// <param name="volume">A factor for the volume that the player has set.</param>
    public void PlayBGM(string cueName, float volume = 1)
    {
        RenewSounds();
        bool wasSilent = musicVolume == 0;
        SetVolume(AudioCategory.BGM, GetCategoryVolume(AudioCategory.BGM));
        if (cueName.Equals(musicName, StringComparison.OrdinalIgnoreCase))
        {
            ownVolume = volume;
            return;
        }
        var clip = LoadMusic(cueName);
        if (clip == null) return;
        if (wasSilent) music[current].Stop(); // otherwise, it would be heard again during its fade
        (current, musicName, ownVolume) = (1 - current, cueName, volume);
        (music[current].clip, music[current].volume) = (clip, 0);
        music[current].Play();
    }

    public void StopBGM() => musicName = "";

    /// <summary>Music is large, so its bundle is closed immediately.</summary>
    private AudioClip LoadMusic(string cueName)
    {
        if (added.TryGetValue(cueName, out var known)) return known;
        var bundle = Open($"sound/bgm/{cueName.ToLowerInvariant()}");
        if (bundle == null) return null;
        var clip = bundle.Load<AudioClip>(cueName);
        bundle.Unload();
        return clip;
    }

    protected override void OnFrame()
    {
        LowerMusic();
        for (int i = 0; i < music.Length; i++)
        {
            var source = music[i];
            if (!source.isPlaying) continue;
            bool isWanted = i == current && musicName != "";
            float step = Time.unscaledDelta / crossFadeTime;
            float wanted = isWanted ? ownVolume : 0;
            source.volume += Math.Clamp(wanted - source.volume, -step, step);
            if (isWanted || source.volume > 0) continue;
            source.Stop();
            source.clip = null;
        }
    }

    private void LowerMusic()
    {
        float room = 1;
        foreach (var source in sources)
        {
            if (!source.isPlaying || source.finalVolume == 0) continue;
            if (IsJingle(source.clip.name)) room = UnderJingle;
            else if (source.category == categories[(int)AudioCategory.VOICE] && source.clip.length > ShortVoice && !source.clip.name.Contains(AttackVoice))
                room = Math.Min(room, UnderVoice);
        }
        var category = categories[(int)AudioCategory.BGM];
        float wanted = Math.Min(musicVolume, GetCategoryVolume(AudioCategory.BGM) * room);
        category.volume += Math.Clamp(wanted - category.volume, -Time.unscaledDelta / LowerTime, Time.unscaledDelta / ReturnTime);
    }

    // ---- sounds, jingles and voices -----------------------------------------------------------------------------

    public void PlaySE(string cueName, float volume = 1, float pitch = 1, bool loop = false) =>
        Play(AudioCategory.SE, cueName, volume: volume, pitch: pitch, loop: loop);
    public void PlayJG(string cueName) => Play(AudioCategory.JG, cueName);

    /// <param name="callback">Called once, when the voice has ended or if there is none.</param>
    public void PlayVOICE(string cueName, Action callback) => Play(AudioCategory.VOICE, cueName, callback);

    public void StopSE() => Stop(AudioCategory.SE);
    public void StopVOICE() => Stop(AudioCategory.VOICE);

    /// <summary>The names of all sounds except music. Different recordings of a sound are listed once.</summary>
    public IEnumerable<string> cueNames => OpenSounds() ? sounds.assetNames.Select(static name => name.Split('~')[0]).Distinct().Order() : [];

    public bool isCueName(string cueName) => added.ContainsKey(cueName) || (OpenSounds() && sounds.Has<AudioClip>(cueName));

    /// <summary>Adds a clip that was loaded separately. If there already is one with this name, it is kept.</summary>
    public void Add(AudioClip clip) => added.TryAdd(clip.name, clip);

    /// <param name="isForced">Whether the music stops without a fade.</param>
    public void StopAll(bool isForced)
    {
        StopBGM();
        if (isForced) Array.ForEach(music, static source => source.Stop());
        StopSE();
        StopVOICE();
    }

    /// <summary>Stops a sound on all sources.</summary>
    public void Stop(string cueName)
    {
        foreach (var source in sources)
            if (Plays(source, cueName)) source.Stop();
    }

    /// <summary>Other recordings of the sound count as well.</summary>
    private static bool Plays(AudioSource source, string cueName) => source.isPlaying
        && source.clip.name.StartsWith(cueName, StringComparison.OrdinalIgnoreCase);

    private static bool IsJingle(string cueName) => cueName.StartsWith(Jingle, StringComparison.OrdinalIgnoreCase);

    private void Play(AudioCategory category, string cueName, Action callback = null, float volume = 1, float pitch = 1, bool loop = false)
    {
        if (!isCueName(cueName))
        {
            callback?.Invoke();
            return;
        }
        SetVolume(category, GetCategoryVolume(category));
        if (callback == null && sources.Exists(source => Plays(source, cueName) && source.time < SameMoment)) return;
        if (IsJingle(cueName)) Stop(Jingle); // two jingles at once would sound wrong
        var source = sources.Find(static source => !source.isPlaying);
        if (source == null) sources.Add(source = sceneObject.Add<AudioSource>());
        (source.clip, source.category, source.pan) = (LoadSound(cueName), categories[(int)category], side);
        (source.volume, source.pitch, source.loop) = (volume, pitch, loop);
        source.Play(callback);
    }

    private AudioClip LoadSound(string cueName)
    {
        if (added.TryGetValue(cueName, out var known)) return known;
        var take = sounds.Load<AudioClip>($"{cueName}~{Dice.Range(1, MostTakes + 1)}");
        return take != null ? take : sounds.Load<AudioClip>(cueName);
    }

    private void Stop(AudioCategory category)
    {
        foreach (var source in sources)
            if (source.category == categories[(int)category]) source.Stop();
    }

    private bool OpenSounds()
    {
        if (sounds == null) sounds = Open(Sounds);
        return sounds != null;
    }

    /// <summary>A newer bundle may have been downloaded since the last one was opened.</summary>
    private void RenewSounds()
    {
        uint version = ABRManager.IsCached(Sounds) ? ABRManager.GetAssetBundleCRC(Sounds) : 0;
        if (version == soundsVersion) return;
        if (sounds != null) sounds.Unload();
        (sounds, soundsVersion) = (null, version);
    }

    /// <summary>Downloaded bundles are newer than those that come with the program.</summary>
    private static Bundle Open(string path)
    {
        var bundle = AssetBundleCaching.DirectLoadFromCache(path);
        return bundle != null ? bundle : Bundle.OpenPacked(path);
    }

    // ---- volumes ------------------------------------------------------------------------------------------------

    public static float GetCategoryVolume(AudioCategory category) => category switch
    {
        AudioCategory.BGM => ed.getBgmVolume,
        AudioCategory.SE or AudioCategory.JG => ed.getSEVolume,
        AudioCategory.VOICE => ed.getVoiceVolume,
        _ => 1,
    };

    /// <summary>Valid until the next sound of the category, or the next request for music.</summary>
    public void SetVolume(AudioCategory category, float volume)
    {
        if (category == AudioCategory.BGM) musicVolume = volume; // it changes gradually
        else categories[(int)category].volume = volume;
    }

    /// <summary>Stores the player's setting, from 0 to 1, and applies it at once.</summary>
    public void SaveVolume(AudioCategory category, float wish)
    {
        switch (category)
        {
            case AudioCategory.BGM: ed.setBgmVolume = wish; break;
            case AudioCategory.SE or AudioCategory.JG: ed.setSEVolume = wish; break;
            case AudioCategory.VOICE: ed.setVoiceVolume = wish; break;
        }
        SetVolume(category, GetCategoryVolume(category));
    }
}
