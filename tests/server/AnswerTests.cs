using Net;
using static NetworkManager;

namespace Tests.Servers;

/// <summary>Compares the requests of the game with those that the server answers.</summary>
public sealed class AnswerTests : ServedTest
{
    /// <summary>Requests that the game never sends: no store sells anything, and only some rankings of the first league are still requested.</summary>
    private static readonly Type[] NeverSent =
    [
        typeof(IosCheckRequestBodyData), typeof(IosVerifyRequestBodyData), typeof(TeamLeagueRequestBodyData), typeof(RtPvPCheckTitleRewardRequestBodyData),
        typeof(RtPvPLogCurrentBodyData), typeof(RtPvPPracticeLogCurrentBodyData), typeof(RtPvPPracticeResultRequestBodyData),
        typeof(RtPvPPracticeStartGuestRequestBodyData), typeof(RtPvPPracticeStartHostRequestBodyData), typeof(RtPvPResultRequestBodyData),
        typeof(RtPvPRRankingTotalBodyData), typeof(RtPvPStartGuestRequestBodyData), typeof(RtPvPStartHostRequestBodyData),
        typeof(RtPvPTRankingAroundBodyData), typeof(RtPvPTRankingTotalBodyData),
    ];

    [Fact]
    public void EveryRequestOfTheGameHasAnAnswer()
    {
        var requests = typeof(NetworkManager).GetNestedTypes().Where(static type => !type.IsAbstract && type.GetProperty("path") != null);
        Assert.Empty(requests.Where(request => IsAnswered(request) == NeverSent.Contains(request)).Select(static request => request.Name));
    }

    /// <summary>Whether the server knows the path of a request. An empty request is always refused, but with another status if the path is unknown.</summary>
    private bool IsAnswered(Type request)
    {
        string path = (string)request.GetProperty("path").GetValue(Activator.CreateInstance(request));
        return HttpConnect.JsonToObject<CommonData>(Post(path, ""), true).status_code != (int)StatusCode.UnexpectedError;
    }
}
