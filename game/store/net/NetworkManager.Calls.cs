using System.Collections;
using Net;
using static NetworkManager.ResponseType;

/// <summary>How every call is made.</summary>
public partial class NetworkManager
{
    /// <summary>
    /// Asks the server. What a success brings is stored first, then the caller hears of it. He also hears of a refusal that only he can
    /// explain. Everything else is shown by the overlay, whose button asks again or begins anew.
    /// </summary>
    /// <param name="store">What is special about the answer: the frame takes over what every answer may carry.</param>
    /// <param name="reckon">Comes before that, for what is reckoned with the old values.</param>
    private void Ask<T>(RequestBody<T> request, Action<CommonData> _success, Action<T> store = null, Action<T> reckon = null)
        where T : CommonData, new() =>
        Send(request, (answer, result) =>
        {
            if (result == Success && !Keep(answer, store, reckon)) return;
            if (result is Success or ResourceError) _success?.Invoke(answer);
        });

    /// <summary>Asks for something that may be a step of the tutorial: the server hears of the step before the caller goes on.</summary>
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

    /// <summary>For callers who hear of other outcomes too.</summary>
    private void Send<T>(RequestBody<T> request, Action<T, ResponseType> answered) where T : CommonData, new() =>
        new Call<T>(this, request, answered).Begin();

    /// <summary>
    /// False when the answer can't be taken over: what is known here and what the server knows differ from then on, so that the game begins
    /// anew in the caller's place.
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
            Log.Error($"{typeof(T).Name} can't be taken over", error);
            TellOfNewData();
            return overlay == null;
        }
        return true;
    }

    /// <summary>Calls under way that the player waits for, and those that were lost: one page is there for all of them.</summary>
    private int shownCalls;
    private readonly List<(Action again, DialogData why)> lostCalls = [];
    private int run;

    /// <summary>The game begins anew. What was asked before leads nowhere any more.</summary>
    public void ForgetCalls()
    {
        run++;
        shownCalls = 0;
        lostCalls.Clear();
        refused.Clear();
    }

    /// <summary>Why calls are lost, if the server can say it. Null for a lost connection.</summary>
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

    private void ConnectClose()
    {
        if (shownCalls == 0 && lostCalls.Count == 0 && !Scenes.IsLoaded(nameof(SceneList.SceneBoot))) overlay?.ConnectClose();
    }

    private const int MostMisunderstandings = 3, MostAbsences = 30;

    private interface ICall
    {
        void Resend();
    }

    /// <summary>
    /// One call until its answer. It keeps its own request, so that a lost connection or a session that ended repeats this one and no
    /// other, under the number by which the server knows it again.
    /// </summary>
    private sealed class Call<T>(NetworkManager nm, RequestBody<T> request, Action<T, ResponseType> answered) : ICall
        where T : CommonData, new()
    {
        private HttpConnect.PostParam sent;
        private readonly int run = nm.run;
        private int refusals, misunderstandings, absences;

        /// <summary>Reads the answer's status; the action asks again.</summary>
        public Func<T, Action, ResponseType> reduce = (answer, askAgain) => nm.IsRequestOK(answer, askAgain, false);

        /// <summary>Hears of a lost connection in the place of that page.</summary>
        public Action<string> lost;

        public bool isSilent;

        /// <summary>The caller goes on at the server of those who examine the game.</summary>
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

        public void Resend()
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
                // A server within the program has the player's own disk.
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

        /// <summary>A server that has begun anew knows the others in the player's room only when they are back. Their places are kept meanwhile.</summary>
        private IEnumerator AwaitCompanions(T refusal)
        {
            yield return new WaitSeconds(1);
            if (hasCompanions) Begin();
            else if (run == nm.run) Take(refusal);
        }

        private void Take(T answer)
        {
            if (!isSilent) nm.ConnectClose(); // else the sign is there for something else
            nm.KeepBox(answer);
            // What the server never understands would be asked for ever.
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

        /// <summary>Nobody has told the player what went wrong, so the caller must.</summary>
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
