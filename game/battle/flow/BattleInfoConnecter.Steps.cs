using static GameConfig;

/// <summary>Keeps the players in step: none starts the next step before all have finished the current one.</summary>
public partial class BattleInfoConnecter
{
    private const int Places = 3, MostAhead = 100;

    private int turn, selectIndex;

    /// <summary>Whether all players have reached the field.</summary>
    public bool hasBegun => turn > 0;

    /// <summary>Whether this player has already reported the end of the step.</summary>
    private bool nextSend;
    /// <summary>Whether the battle waits until the player has read who left.</summary>
    private bool pause;
    private bool isTimeExtend;

    /// <summary>For each place, whether its player has finished the step.</summary>
    private readonly bool[] multiNexts = new bool[Places];
    /// <summary>The names of the other players. A name is cleared once a message has said that its player left.</summary>
    private readonly string[] multiUserNames = new string[Places];
    /// <summary>Notices from players who are already ahead of this one.</summary>
    private readonly Queue<NextInfo> nextFuture = [];

    private Func<float> getThinkTime;
    private Action<float> setThinkTime;

    /// <summary>The first place that belongs to this player.</summary>
    public int currentIndex => PlaceOf(userId);

    /// <summary>
    /// Returns the id of the user who controls a place. Places without a player belong to the host. In solo battles, all places belong to this player.
    /// </summary>
    private string OwnerOf(int place)
    {
        if (!isShared || mpm.MultiList is not { } ids) return userId;
        if (battleMode == BattleMode.League) return mpm.MultiPlayerList[place]?.UserId; // an opponent who doesn't respond is never replaced
        string id = ids.ElementAtOrDefault(place);
        return id == MultiplayClient.Nobody ? mpm.MasterPlayer?.UserId ?? id : id;
    }

    private bool IsOwn(int place) => OwnerOf(place) == userId;

    private int PlaceOf(string id)
    {
        for (int place = 0; place < Places; place++)
        {
            if (OwnerOf(place) == id) return place;
        }
        return -1;
    }

    private int PlacesOf(string id) => isShared ? Enumerable.Range(0, Places).Where(place => OwnerOf(place) == id).Sum(static place => 1 << place) : ~0;

    /// <summary>Sets the place that acts. Returns true if this player controls it.</summary>
    public bool SetSelectorIndex(int place)
    {
        selectIndex = place;
        return !isShared || place is >= 0 and < Places && IsOwn(place);
    }

    /// <summary>The name of the player who controls the acting place.</summary>
    public string selectorName => isShared ? mpm.GetPlayerByUserId(OwnerOf(selectIndex))?.NickName : "";

    /// <summary>Whether the move comes from the player who controls the acting place.</summary>
    public bool IsFromActor(ConnectInfo move) => float.IsFinite(move.px) && float.IsFinite(move.py) && (move.places & 1 << selectIndex) != 0;

    private void ReceiveNext(NextInfo notice)
    {
        if (notice.turn > turn && nextFuture.Count(known => known.userId == notice.userId) < MostAhead) nextFuture.Enqueue(notice);
        if (notice.turn != turn) return;
        for (int place = 0; place < Places; place++) multiNexts[place] |= !isShared || OwnerOf(place) == notice.userId;
        if (IsOver()) ToNext();
    }

    private bool IsOver()
    {
        for (int place = 0; place < Places; place++)
        {
            if (!multiNexts[place] && !(OwnerOf(place) is null or "" or MultiplayClient.Nobody)) return false;
        }
        return true;
    }

    /// <summary>Returns the numbers of the players whose move or end of the step is still missing.</summary>
    public IEnumerable<int> FindAwaited(bool isForMove) => Enumerable.Range(0, Places).Where(place => isForMove ? place == selectIndex : !multiNexts[place])
        .Select(place => mpm.GetPlayerByUserId(OwnerOf(place))).OfType<MultiplayPlayer>().Select(static player => player.number);

    private void ToNext()
    {
        if (nextCall == null) return;
        Array.Clear(multiNexts);
        nextSend = false;
        turn++;
        nextCall();
        for (int waiting = nextFuture.Count; waiting > 0; waiting--)
        {
            if (nextFuture.TryDequeue(out var notice)) ReceiveNext(notice);
        }
    }

    // ---- thinking time -------------------------------------------------------------------------------------------

    public void ThinkCall(Func<float> getter, Action<float> setter) => (getThinkTime, setThinkTime) = (getter, setter);

    /// <param name="reflectCachedReceiveData">Whether the battle has begun and can process what arrived earlier.</param>
    public void MultiUpdate(bool reflectCachedReceiveData)
    {
        if (mpm.suspendTime is > 0 and < MultiplayClient.MISSING_INTERVAL and var slept && getThinkTime != null)
        {
            float left = getThinkTime() - slept / 1000f;
            if (left <= 0 && !isTimeExtend)
            {
                isTimeExtend = true;
                left += MultiplayManager.SUSPEND_EXTEND_TIME;
            }
            setThinkTime(left);
            mpm.ClearSuspendTime();
        }
        if (reflectCachedReceiveData) mpm.PopCachedReceiveInfo();
    }

    /// <summary>The league grants no extra time after the program was suspended.</summary>
    public void LeagueUpdate(bool reflectCachedReceiveData)
    {
        isTimeExtend = true;
        MultiUpdate(reflectCachedReceiveData);
    }

    // ---- players who leave ---------------------------------------------------------------------------------------

    public void SyncPause() => (isSync, pause) = (false, true);

    public void SyncRestart()
    {
        if (pause) (pause, isSync, nextSend) = (false, true, false);
    }

    /// <summary>Called after the host has taken over a player's places. The step may have been waiting only for that player.</summary>
    public void DisconnectNextCheck()
    {
        for (int place = 0; place < Places; place++)
        {
            if (!multiNexts[place]) continue;
            for (int other = 0; other < Places; other++) multiNexts[other] |= OwnerOf(other) == OwnerOf(place);
        }
        if (IsOver()) ToNext();
    }

    /// <summary>Continues the battle without other players.</summary>
    public void ExitMulti()
    {
        if (isShared) (nextSend, battleMode) = (false, BattleMode.Normal);
    }

    /// <summary>Returns the names of the players who left, separated by commas. Each name is returned only once.</summary>
    [Offered]
    public string DisconnectUserNames()
    {
        List<string> gone = [];
        for (int place = 0; place < Places; place++)
        {
            if (multiUserNames[place] is not { Length: > 0 } name || mpm.MultiPlayerList[place] is not { } player || player.UserId == OwnerOf(place)) continue;
            gone.Add(name);
            multiUserNames[place] = "";
        }
        return string.Join(", ", gone);
    }
}
