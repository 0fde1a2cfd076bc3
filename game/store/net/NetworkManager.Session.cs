using System.Collections;
using static NetworkManager.ResponseType;

/// <summary>
/// A session ends without notice. Then all calls that were refused wait for one sign-in, and each is sent again in the new session, so
/// that nobody sees more than a longer wait.
/// </summary>
public partial class NetworkManager
{
    /// <summary>How often a call may be refused before the player is asked.</summary>
    private const int MaxSignIns = 3;

    private readonly List<ICall> refused = [];

    private void SignInFor(ICall call, string ssid)
    {
        if (refused.Count == 0 && ssid != ed.getSSId)
        {
            call.Resend(); // another call has brought the new session meanwhile
            return;
        }
        refused.Add(call);
        if (refused.Count == 1) ReAuth();
    }

    /// <summary>For those who prove themselves with the session elsewhere, and were refused there.</summary>
    public void SignInAgain(Action done) => SignInFor(new Refused(done), ed.getSSId);

    private sealed record Refused(Action done) : ICall
    {
        public void Resend() => done();
    }

    private void ReAuth()
    {
        // Whoever is on his way back to the others has no time to read that he has no connection, and to ask again.
        bool isQuiet = refused.TrueForAll(static call => call is Refused);
        new Call<ResAuth>(this, new AuthRequestBodyData(), (answer, result) =>
        {
            if (result == Success) SetResAuth(answer);
            var calls = refused.ToArray();
            refused.Clear();
            if (result is Success or ResourceError) Array.ForEach(calls, call => call.Resend());
        })
        {
            // A sign-in can't wait for another one: whoever needs it is refused again and counts.
            reduce = (answer, _) => IsRequestOK(answer, null, true) is var result && result == ResponseType.Auth ? ResourceError : result,
            isSilent = isQuiet,
            lost = isQuiet ? _ => StartRoutine(TryAgain()) : null,
        }.Begin();
    }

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
