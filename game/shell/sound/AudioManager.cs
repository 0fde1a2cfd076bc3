/// <summary>Plays music, sounds and voices by their names.</summary>
public partial class AudioManager : SingleObject<AudioManager>
{
    public static AudioManager Create() => instance;

    /// <summary>The same music goes on without a break.</summary>
    public void BGMPlay(string name, float volume, bool loop) { }
    public void BGMStop() { }

    public void SEPlay(string name, float volume, bool loop) => SEPlay(name, volume, 1, loop);
    public void SEPlay(string name, float volume, float pitch, bool loop) { }
    public void SEStop(string name) { }

    public void SE_UI_play(SE_Type kind, float volume, bool loop)
    {
        if ((uint)kind < Cues.Length) SEPlay(Cues[(int)kind], volume, loop);
    }

    public void VoicePlay(string name, float volume, bool loop) { }

    /// <summary>Tells when the voice has ended, also if there is none.</summary>
    public void VoicePlay(string name, float volume, Action callback) => callback?.Invoke();
}
