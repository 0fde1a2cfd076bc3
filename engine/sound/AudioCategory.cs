namespace Engine;

/// <summary>Sounds that the player turns up and down together, such as music or voices.</summary>
public sealed class AudioCategory
{
    public float volume { get; set; } = 1;

    /// <summary>Holds all its sounds where they are.</summary>
    public bool isPaused { get; set; }
}
