using Net;
using static NetworkManager;

namespace Tests.Servers;

/// <summary>What the game may ask for, and what the server knows.</summary>
public sealed class AnswerTests : ServedTest
{
    /// <summary>Nothing that runs sends them: no store sells anything, and of the first league only some rankings are asked any more.</summary>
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

    /// <summary>An empty request is refused by every path, but otherwise than where there is none.</summary>
    private bool IsAnswered(Type request)
    {
        string path = (string)request.GetProperty("path").GetValue(Activator.CreateInstance(request));
        return HttpConnect.JsonToObject<CommonData>(Post(path, ""), true).status_code != (int)StatusCode.UnexpectedError;
    }
}
