namespace Engine;

/// <summary>The orientation of the device. Without a sensor it is always upright.</summary>
public static class Gyroscope
{
    /// <summary>Set if the game needs the orientation: only then the program updates <see cref="attitude"/>.</summary>
    public static bool isOn;

    public static Quaternion attitude = Quaternion.identity;
}
