using System.Collections;
using Net;
using static NetworkManager.ResponseType;

/// <summary>Sends requests, repeats them and handles their errors.</summary>
public partial class NetworkManager
{
    private static ResPlayer PlayerData => ed.userInfo.playerData;

    /// <summary>
    /// Sends a request and stores the answer before the callback is called. The callback is also called for refusals that only the caller can explain. All
    /// other errors are shown by the overlay, whose button repeats the request or restarts the game.
    /// </summary>
    /// <param name="store">Stores what is special about this answer. The fields that any answer may have are stored already.</param>
    /// <param name="reckon">Called before anything is stored, for calculations that need the old values.</param>
    private void Ask<T>(RequestBody<T> request, Action<CommonData> _success, Action<T> store = null, Action<T> reckon = null)
        where T : CommonData, new() =>
        Send(request, (answer, result) =>
        {
            if (result == Success && !Keep(answer, store, reckon)) return;
            if (result is Success or ResourceError) _success?.Invoke(answer);
        });

    /// <summary>Sends a request that may complete a step of the tutorial. The step is reported to the server before the callback is called.</summary>
    private void Act<T>(RequestBody<T> request, Action<CommonData> _success, Action<T> store = null, Action<T> reckon = null)
        where T : CommonData, new() =>
        Send(request, (answer, result) =>
        {
            if (result == Success)
            {
                if (!Keep(answer, store, reckon)) return;
                ed.SetPlayAction(() => _success(answer));
            }
            else if (result == ResourceError) _success(answer);
        });

    /// <summary>Sends a request whose caller also handles other results.</summary>
    private void Send<T>(RequestBody<T> request, Action<T, ResponseType> answered) where T : CommonData, new() =>
        new Call<T>(this, request, answered).Begin();

    /// <summary>
    /// Stores the answer. Returns false if that fails: the client's data then differs from the server's, so the game restarts and the caller must not continue.
    /// </summary>
    private static bool Keep<T>(T answer, Action<T> store, Action<T> reckon = null)
    {
        try
        {
            var before = PlayerData?.u_status;
            reckon?.Invoke(answer);
            if (answer is ResChanges changed) ed.SavePlayerData(changed.item_save_info);
            if (answer is ITellsRecord told) KeepRecord(told);
            store?.Invoke(answer);
            if (PlayerData?.u_status is not { } status || status == before) return true;
            ed.userInfo.BeginRecovery();
            overlay?.ShowBelongings();
        }
        catch (Exception error)
        {
            Log.Error($"{typeof(T).Name} can't be stored", error);
            TellOfNewData();
            return overlay == null;
        }
        return true;
    }

    private void KeepBox(CommonData answer)
    {
        if (!string.IsNullOrEmpty(answer.box_hash)) (box_hash, box_count) = (answer.box_hash, answer.box_count);
    }

    /// <summary>
    /// Copies the answer's fields to those of the same name in the player's record. Entries of lists replace those with the same key. Fields that are null
    /// change nothing.
    /// </summary>
    private static void KeepRecord(ITellsRecord answer)
    {
        foreach (var told in answer.GetType().GetFields().Where(static field => field.Name.StartsWith("u_")))
        {
            if (told.GetValue(answer) is not { } value || typeof(ResPlayer).GetField(told.Name) is not { } known || known.FieldType != told.FieldType) continue;
            if (value is not IDictionary entries) known.SetValue(PlayerData, value);
            else if (known.GetValue(PlayerData) is not IDictionary record) known.SetValue(PlayerData, value);
            else foreach (DictionaryEntry entry in entries) record[entry.Key] = entry.Value;
        }
    }

    /// <summary>Adds entries, which replace those with the same key.</summary>
    internal static void Merge<T>(OrderedDictionary<string, T> known, OrderedDictionary<string, T> changed)
    {
        if (changed == null) return;
        foreach (var (key, value) in changed) known[key] = value;
    }

    /// <summary>The number of running requests that the player waits for, and the lost requests. A single error page serves all of them.</summary>
    private int shownCalls;
    private readonly List<(Action again, DialogData why)> lostCalls = [];
    private int run;

    /// <summary>Forgets all requests when the game restarts. Answers that are still due are ignored.</summary>
    public void ForgetCalls()
    {
        run++;
        shownCalls = 0;
        lostCalls.Clear();
        refused.Clear();
    }

    /// <summary>The server's explanation for lost requests. Null if the connection was lost.</summary>
    public DialogData lossText => lostCalls.Find(static call => call.why != null).why;

    private void OfferRetry(Action again, DialogData why = null)
    {
        lostCalls.Add((again, why));
        overlay.OpenNetwokError(() =>
        {
            var calls = lostCalls.ToArray();
            lostCalls.Clear();
            Array.ForEach(calls, static call => call.again());
        });
    }

    /// <summary>Closes the sign for running requests, unless one is still running or lost.</summary>
    public void ConnectClose()
    {
        if (shownCalls == 0 && lostCalls.Count == 0 && !Scenes.IsLoaded(nameof(SceneList.SceneBoot))) overlay?.ConnectClose();
    }

    private const int MostMisunderstandings = 3, MostAbsences = 30;

    private interface ICall
    {
        /// <summary>Whether the player doesn't know about the request, and therefore sees no sign while it is running.</summary>
        bool isSilent { get; }

        void RetryConnect();
    }

    /// <summary>
    /// A request that waits for its answer. After a lost connection or an expired session, only this request is repeated, with the same number by which the
    /// server recognizes it.
    /// </summary>
    private sealed class Call<T>(NetworkManager nm, RequestBody<T> request, Action<T, ResponseType> answered) : ICall
        where T : CommonData, new()
    {
        private HttpConnect.PostParam sent;
        private readonly int run = nm.run;
        private int refusals, misunderstandings, absences;

        /// <summary>Converts the answer's status to a result. The action repeats the request.</summary>
        public Func<T, Action, ResponseType> reduce = (answer, askAgain) => nm.IsRequestOK(answer, askAgain, false);

        /// <summary>Called when the connection is lost, instead of showing the error page.</summary>
        public Action<string> lost;

        public bool isSilent { get; init; }

        /// <summary>Whether the caller handles <see cref="ResponseType.Judge"/> itself, to continue on the server for app reviewers.</summary>
        public bool hearsJudge;

        public void Begin()
        {
            if (run != nm.run) return;
            refusals = 0;
            request.SetCommonRequestBodyData(nm);
            sent = new(nm.kvqURL + request.path, GetCommonRequestHeader(request), request, Hear, Miss);
            Show();
            hc.POST(sent);
        }

        public void RetryConnect()
        {
            Show();
            hc.Retry(sent, ed.getSSId);
        }

        private void Show()
        {
            if (isSilent) return;
            nm.shownCalls++;
            overlay?.ConnectOpen();
        }

        private void Arrive()
        {
            if (!isSilent) nm.shownCalls--;
        }

        private void Hear(string text)
        {
            if (run != nm.run) return;
            Arrive();
            var answer = HttpConnect.JsonToObject<T>(text, HttpConnect.USE_ENCRYPT_PARAM);
            if (answer == null)
            {
                Lose("status code error");
                return;
            }
            if (answer is { status_code: (int)StatusCode.ServiceUnavailable, error_message: CommonData.NothingKept, dialog_message: { } why })
            {
                // A server within the program stores its players on the player's own disk, so the message names that folder.
                if (isServerWithin) why.body = ed.GetLanguageData("boot_folder", Folders.players);
                if (lost == null && overlay != null)
                {
                    nm.OfferRetry(Begin, why);
                    return;
                }
            }
            nm.resData = answer;
            if (answer.status_code == (int)StatusCode.ConflictGuest && hasCompanions && absences++ < MostAbsences) nm.StartRoutine(AwaitCompanions(answer));
            else Take(answer);
        }

        private static bool hasCompanions => MultiplayManager.instance.PlayerCountInRoom > 1;

        /// <summary>
        /// After its own restart, the server recognizes the room's other players only when they have reconnected. Their places are kept meanwhile, so the
        /// request is repeated.
        /// </summary>
        private IEnumerator AwaitCompanions(T refusal)
        {
            yield return new WaitSeconds(1);
            if (hasCompanions) Begin();
            else if (run == nm.run) Take(refusal);
        }

        private void Take(T answer)
        {
            if (!isSilent) nm.ConnectClose(); // a silent request didn't open the indicator
            nm.KeepBox(answer);
            // A request that the server can't understand would otherwise be repeated forever.
            bool isHopeless = answer.status_code == (int)StatusCode.BadRequest && ++misunderstandings >= MostMisunderstandings;
            var result = reduce(answer, isHopeless ? null : Begin);
            if (result != ResponseType.Auth) answered(answer, IsUntold(result) && !(hearsJudge && result == ResponseType.Judge) ? ResourceError : result);
            else if (++refusals <= MaxSignIns) nm.SignInFor(this, request.ssid);
            else Lose("no session");
        }

        private void Miss(string error)
        {
            if (run != nm.run) return;
            Arrive();
            Lose(error);
        }

        private void Lose(string error)
        {
            if (lost != null) lost(error);
            else if (overlay != null) nm.OfferRetry(Begin);
            else answered(new T { reason_phrase = error }, ResourceError);
        }

        /// <summary>Whether the player has seen no notice about this result, so that the caller has to handle it.</summary>
        private static bool IsUntold(ResponseType result) =>
            result is IsNotEnough or ResponseType.Judge || overlay == null && result is NetworkError or GameDataUpdate or Maintenance or VersionUp;
    }
}

[Offered]
public partial class NetworkManager
{
    public void SetJewelShop(ResJewelShop resData) => KeepBox(resData);
    public void SetJewelShopLimited(ResJewelShopLimited resData) => KeepBox(resData);
    public void SetResAndroidVerify(ResAndroidVerify resData) => KeepBox(resData);
    public void SetResIosVerify(ResIosVerify resData) => KeepBox(resData);
    public void SetResResultSRoad(ResResultSRoad resData) => KeepBox(resData);
    public void SetResBoxList(ResBoxList resData) => KeepBox(resData);
    public void SetResResultSolo(ResResultSolo resData) => KeepBox(resData);
    public void SetResSkip(ResSkip resData) => KeepBox(resData);
    public void SetResDebugAddBox(ResDebugAddBox resData) => KeepBox(resData);
    public void SetEvent(ResRtPvPCheckTitleReward resData) => KeepBox(resData);
    public void SetEvent(ResRtPvP2CheckTitleReward resData) => KeepBox(resData);
    public void SetResResultMultiHost(ResResultMultiHost resData) => KeepBox(resData);
    public void SetResResultMultiGuest(ResResultMultiGuest resData) => KeepBox(resData);
    public void SetResPvPResult(ResPvPResult resData) => KeepBox(resData);
}
