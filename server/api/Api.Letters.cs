using Net;
using static NetworkManager;

namespace Server;

/// <summary>The letters of a new player's first days: a sheet that shows all of them, and one letter for each day on which the player comes.</summary>
internal sealed partial class Api
{
    private const ushort Sheet = 1;

    /// <summary>The number of days for which the letters can be received.</summary>
    private const int LetterDays = 14;

    /// <summary>Counted from the player's second day, since the clock may have been wrong on the first.</summary>
    private static DateTime EndOfLetters(Player player) =>
        player.loginDays.Keys.Order().Skip(1).FirstOrDefault(Clock.Now.Date).AddDays(LetterDays + 1).AddSeconds(-1);

    /// <summary>Returns the letter for today's first visit. Null on the player's first day, and if today's letter has already been received.</summary>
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

    /// <summary>Announces the letter at the sign-in. The request for the new day, which follows, delivers it.</summary>
    private PresentInfoData[] TellLetter(AuthRequestBodyData request, Visit visit) => NextLetter(visit.player) is not { } letter ? []
        : [new() { present_id = Sheet, login_count = letter.login_count,
            img_url = pictures.Locate(visit.address, request.language ?? "", $"login_sheet_{Sheet}").address }];
}
