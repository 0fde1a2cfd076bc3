/// <summary>A clock that continues from the latest time that the server has sent.</summary>
public abstract class GameTime
{
    protected static readonly DateTime UNIX_EPOCH = DateTime.UnixEpoch;

    protected DateTime server_time;

    /// <summary>When the server's time was received, in real seconds since the program started.</summary>
    protected double elapsed_time_point;

    public abstract DateTime GetNow();

    public void SetServerTime(DateTime time)
    {
        server_time = time;
        elapsed_time_point = Time.realNow;
    }

    /// <summary>Whole seconds since 1970, rounded down.</summary>
    public int GetUnixTime(DateTime time) => (int)Math.Floor((time - UNIX_EPOCH).TotalSeconds);
}

public class ServerTime : GameTime
{
    public override DateTime GetNow() => server_time.AddSeconds(Math.Floor(Time.realNow - elapsed_time_point));
}

public class DeviceTime : GameTime
{
    public override DateTime GetNow() => DateTime.Now;
}
