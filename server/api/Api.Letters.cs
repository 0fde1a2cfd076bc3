using Net;
using static NetworkManager;

namespace Server;

/// <summary>The letters of a new player's first days: a sheet on which he sees them all, and one for each day on which he comes.</summary>
internal sealed partial class Api
{
    private const ushort Sheet = 1;

    /// <summary>So many days the sheet waits for him.</summary>
    private const int LetterDays = 14;

    /// <summary>They count from his second day: on the first one the clock may have been wrong.</summary>
    private static DateTime EndOfLetters(Player player) =>
        player.loginDays.Keys.Order().Skip(1).FirstOrDefault(Clock.Now.Date).AddDays(LetterDays + 1).AddSeconds(-1);

    /// <summary>The one that today's first visit brings; null on the day on which he came, and when he has had today's.</summary>
    private PresentLoginCountDetailData? NextLetter(Player player) =>
        player.loginTotal > 0 && !player.HasComeOn(Clock.Now.Date) && Clock.Now <= EndOfLetters(player)
            ? tables.LoginLetters.Find(letter => letter.login_count == player.loginLetters + 1) : null;

    private void OfferLetters(ResStartUp start, string language, Player player)
    {
        start.m_present_login_count[$"{Sheet}"] = new PresentLoginCountData
        {
            present_id = Sheet, default_message = tables.Text(language, "login_letter_other"), op_date = player.registered, ed_date = EndOfLetters(player),
            pos_x_message = 40, pos_y_message = 330, pos_x_date = 654, pos_y_date = 836,
        };
        start.m_present_login_count_detail[$"{Sheet}"] = new(tables.LoginLetters.Select(letter => KeyValuePair.Create($"{letter.login_count}", new PresentLoginCountDetailData
        {
            login_count = letter.login_count, item_package = letter.item_package,
            custom_message = letter.custom_message == "" ? "" : tables.Text(language, letter.custom_message),
        })));
    }

    /// <summary>Told at the sign-in; the day's call, which follows it, pays.</summary>
    private PresentInfoData[] TellLetter(AuthRequestBodyData request, Visit visit) => NextLetter(visit.player) is not { } letter ? []
        : [new() { present_id = Sheet, login_count = letter.login_count,
            img_url = pictures.Locate(visit.address, request.language ?? "", $"login_sheet_{Sheet}").address }];
}
