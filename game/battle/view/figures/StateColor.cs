namespace GameBattle;

/// <summary>How a figure is marked.</summary>
[Flags]
public enum StateColor
{
    None = 0, PauseLock = 1, Target = 2, Select = 4, Translucent = 8, StartUp = 16, Shadow = 32, Blow = 64, Blind = 128,
}
