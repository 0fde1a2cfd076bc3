namespace Engine;

/// <summary>How the device is held. A machine that can't tell stays upright.</summary>
public static class Gyroscope
{
    /// <summary>Somebody wants to know; the program then keeps <see cref="attitude"/> up to date.</summary>
    public static bool isOn;

    public static Quaternion attitude = Quaternion.identity;
}
