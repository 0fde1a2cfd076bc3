/// <summary>The curtain. It moves at once until it is built.</summary>
public partial class BattleWipe : Component
{
    public Action wipeInEndCallBack, wipeOutEndCallBack;

    /// <summary>Shut, and open.</summary>
    public bool isWipeInEnd { get; private set; }
    public bool isWipeOutEnd => !isWipeInEnd;

    public bool WipeIn(float time) => Move(true, ref wipeInEndCallBack);

    public bool WipeOut(float time) => Move(false, ref wipeOutEndCallBack);

    private bool Move(bool shut, ref Action endCall)
    {
        if (isWipeInEnd == shut) return false;
        isWipeInEnd = shut;
        var call = endCall;
        endCall = null;
        call?.Invoke();
        return true;
    }
}
