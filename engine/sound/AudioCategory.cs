namespace Engine;

/// <summary>A group of sounds with a common volume, such as music or voices.</summary>
public sealed class AudioCategory
{
    public float volume { get; set; } = 1;

    /// <summary>Whether all sounds of the category are paused.</summary>
    public bool isPaused { get; set; }
}
