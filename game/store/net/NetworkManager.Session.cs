using System.Collections;
using static NetworkManager.ResponseType;

/// <summary>
/// Renews expired sessions. All refused requests wait for a single sign-in and are then sent again in the new session, so the player only notices a longer
/// wait.
/// </summary>
public partial class NetworkManager
{
    /// <summary>How often a request may be refused before the player is asked to retry.</summary>
    private const int MaxSignIns = 3;

    private readonly List<ICall> refused = [];

    private void SignInFor(ICall call, string ssid)
    {
        if (refused.Count == 0 && ssid != ed.getSSId)
        {
            call.RetryConnect(); // another request has renewed the session meanwhile
            return;
        }
        refused.Add(call);
        if (refused.Count == 1) ReAuth();
    }

    /// <summary>Renews the session for a service other than the game's server that has refused it.</summary>
    public void SignInAgain(Action done) => SignInFor(new Refused(done), ed.getSSId);

    /// <summary>Silent, since a player who reconnects to a room has no time to read an error message and press retry.</summary>
    private sealed record Refused(Action done) : ICall
    {
        public bool isSilent => true;
        public void RetryConnect() => done();
    }

    private void ReAuth()
    {
        bool isQuiet = refused.TrueForAll(static call => call.isSilent); // the sign would close a question that the player is reading
        new Call<ResAuth>(this, new AuthRequestBodyData(), (answer, result) =>
        {
            if (result == Success) SetResAuth(answer);
            var calls = refused.ToArray();
            refused.Clear();
            if (result is Success or ResourceError) Array.ForEach(calls, call => call.RetryConnect());
        })
        {
            // A sign-in can't wait for another sign-in. Its callers will be refused again, which counts as another attempt.
            reduce = (answer, _) =>
            {
                if (IsOtherPlayer(answer)) answer.status_code = (int)StatusCode.Conflict;
                return IsRequestOK(answer, null, true) is var result && result == ResponseType.Auth ? ResourceError : result;
            },
            isSilent = isQuiet,
            lost = isQuiet ? _ => StartRoutine(TryAgain()) : null,
        }.Begin();
    }

    /// <summary>
    /// Whether this installation has another player now, for instance because a second window has used a transfer code. The refused requests would then change
    /// the wrong player.
    /// </summary>
    private static bool IsOtherPlayer(ResAuth answer) =>
        answer.status_code == (int)StatusCode.OK && ed.getPlayerId != 0 && answer.player_id != ed.getPlayerId;

    private IEnumerator TryAgain()
    {
        int own = run;
        yield return new WaitSeconds(1);
        if (run == own) ReAuth();
    }

    public void SetResAuth(ResAuth authData)
    {
        ed.userInfo.SetAuthData(authData);
        Services.crashReports.SetUser($"{authData.player_id}");
        (box_count, box_hash) = (authData.box_count, authData.box_hash);
        (friend_new_count, friend_accept_count) = (authData.friend_new_count, authData.friend_accept_count);
        (news_flag, event_news_flag) = (authData.news_flag, authData.event_news_flag);
    }
}
