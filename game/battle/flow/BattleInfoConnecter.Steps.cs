using static GameConfig;

/// <summary>All phones go through a battle step by step: none begins the next one before everybody has ended this one.</summary>
public partial class BattleInfoConnecter
{
    private const int Places = 3, MostAhead = 100;

    private int turn, selectIndex;

    /// <summary>All have come to the field.</summary>
    public bool hasBegun => turn > 0;

    /// <summary>This player's end of the step has been told.</summary>
    private bool nextSend;
    /// <summary>The battle waits until the player knows who has gone.</summary>
    private bool pause;
    private bool isTimeExtend;

    /// <summary>For which places the step is over.</summary>
    private readonly bool[] multiNexts = new bool[Places];
    /// <summary>The others' names, as long as nobody was told that they are gone.</summary>
    private readonly string[] multiUserNames = new string[Places];
    /// <summary>From those who are ahead.</summary>
    private readonly Queue<NextInfo> nextFuture = [];

    private Func<float> getThinkTime;
    private Action<float> setThinkTime;

    /// <summary>The player's first place.</summary>
    public int currentIndex => PlaceOf(userId);

    /// <summary>Who plays a place. Where nobody came, the master does; without others it is this player.</summary>
    private string OwnerOf(int place)
    {
        if (!isShared || mpm.MultiList is not { } ids) return userId;
        if (battleMode == BattleMode.League) return mpm.MultiPlayerList[place]?.UserId; // nobody plays for his opponent, however long he is silent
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

    /// <summary>A place acts. True if it is for this player to say how.</summary>
    public bool SetSelectorIndex(int place)
    {
        selectIndex = place;
        return !isShared || place is >= 0 and < Places && IsOwn(place);
    }

    /// <summary>Who says how the place that has the turn acts.</summary>
    public string selectorName => isShared ? mpm.GetPlayerByUserId(OwnerOf(selectIndex))?.NickName : "";

    /// <summary>Others can only move what is theirs.</summary>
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

    /// <summary>Whose move isn't there, or whose end of the step.</summary>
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

    // ---- time to think -------------------------------------------------------------------------------------------

    public void ThinkCall(Func<float> getter, Action<float> setter) => (getThinkTime, setThinkTime) = (getter, setter);

    /// <param name="reflectCachedReceiveData">The battle has begun, and can take what came before.</param>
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

    /// <summary>The league gives no time back.</summary>
    public void LeagueUpdate(bool reflectCachedReceiveData)
    {
        isTimeExtend = true;
        MultiUpdate(reflectCachedReceiveData);
    }

    // ---- who goes ------------------------------------------------------------------------------------------------

    public void SyncPause() => (isSync, pause) = (false, true);

    public void SyncRestart()
    {
        if (pause) (pause, isSync, nextSend) = (false, true, false);
    }

    /// <summary>After somebody's places have gone to the master: perhaps only his end of the step was missing.</summary>
    public void DisconnectNextCheck()
    {
        for (int place = 0; place < Places; place++)
        {
            if (!multiNexts[place]) continue;
            for (int other = 0; other < Places; other++) multiNexts[other] |= OwnerOf(other) == OwnerOf(place);
        }
        if (IsOver()) ToNext();
    }

    /// <summary>From now on the player is alone.</summary>
    public void ExitMulti()
    {
        if (isShared) (nextSend, battleMode) = (false, BattleMode.Normal);
    }

    /// <summary>Who has gone, with commas; each name is told once.</summary>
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
