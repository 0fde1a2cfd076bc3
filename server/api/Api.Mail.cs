using Net;
using static NetworkManager;

namespace Server;

/// <summary>Messages between players.</summary>
internal sealed partial class Api
{
    private const int LongestLetter = 200, LongestSecret = 32;

    private void AddMail()
    {
        Tell<MailRequestBodyData, ResMail>(static (_, visit) => new ResMail { mail_hash = visit.player.MailHash, mail_new_count = visit.player.NewLetters });
        Change<MailListRequestBodyData, ResMailList>((_, visit) =>
        {
            var (letters, senders) = (visit.player.letters, new OrderedDictionary<string, PlayerData>());
            foreach (var sender in Describe(letters.Values.Select(static letter => letter.partner_player_id).Distinct(), visit.player))
                senders[$"{sender.player_id}"] = sender;
            // Returns copies, so that the player sees once which messages are new.
            var shown = new OrderedDictionary<string, MailData>(letters.Reverse()
                .Select(static letter => KeyValuePair.Create(letter.Key, Json.Read<MailData>(Json.Write(letter.Value)))));
            foreach (var letter in letters.Values) letter.new_flag = 0;
            foreach (var letter in shown.Values)
                letter.room_closed = letter.mission_id != 0 && !roomsIn(letter.cluster_name, letter.room_id).Any(room => MultiplayManager.IsMeant(letter, room));
            return new ResMailList { mail_count = (uint)letters.Count, u_mail = shown, player_list = senders, mail_hash = visit.player.MailHash };
        });
        Change<MailDeleteRequestBodyData, ResMailDelete>(static (request, visit) =>
        {
            foreach (ulong number in request.delete_mail_no_list ?? [])
                if (visit.player.letters.GetValueOrDefault($"{number}") is { protect_flag: 0 }) visit.player.letters.Remove($"{number}");
            return new ResMailDelete { mail_hash = visit.player.MailHash, mail_new_count = visit.player.NewLetters };
        });
        Change<ProtectRequestBodyData, ResProtect>(static (request, visit) =>
        {
            if (visit.player.letters.GetValueOrDefault($"{request.mail_no}") is not { } letter) return Refuse<ResProtect>(StatusCode.Conflict);
            letter.protect_flag = (byte)(request.protect_type == 1 ? 1 : 0);
            return new ResProtect { mail_hash = visit.player.MailHash, mail_new_count = visit.player.NewLetters };
        });
        Change<SendRequestBodyData, CommonData>(SendLetter);
    }

    private CommonData SendLetter(SendRequestBodyData request, Visit visit)
    {
        string message = request.message?.Trim() ?? "";
        if (!visit.player.friends.Contains(request.partner_player_id)) return Refuse<CommonData>(StatusCode.NoDataPlayerId);
        bool isTooLong = message.Length > LongestLetter || request.room_id?.Length > RoomHall.LongestName
            || request.room_pass?.Length > LongestSecret || request.cluster_name?.Length > LongestSecret;
        if (isTooLong) return Refuse<CommonData>(StatusCode.BadRequest);
        if (tables.IsForbidden(message)) return Refuse<CommonData>(StatusCode.ContainedNgwordMail);
        if (store.Find(request.partner_player_id) is not { } partner) return new CommonData(); // the computer's players never answer
        Post(partner, new()
        {
            partner_player_id = visit.player.id, message = message,
            mission_id = request.mission_id, room_id = request.room_id ?? "", room_pass = request.room_pass ?? "", cluster_name = request.cluster_name ?? "",
        }, visit);
        return new CommonData();
    }

    private void Post(Player partner, MailData letter, Visit visit)
    {
        var letters = partner.letters;
        (letter.mail_no, letter.in_date, letter.new_flag) = (++partner.lastLetter, Clock.Now, 1);
        letters[$"{letter.mail_no}"] = letter;
        // Deletes the oldest messages that aren't protected.
        while (letters.Count > tables.Parameters.maxMailSolt
            && letters.FirstOrDefault(static letter => letter.Value.protect_flag == 0).Key is { } oldest) letters.Remove(oldest);
        visit.others.Add(partner);
    }

    /// <summary>
    /// Tells a friend at once that the friend's unit has helped. There is only one such message from each player, so a new one replaces the last.
    /// </summary>
    private void ThankFriend(Player friend, Visit visit)
    {
        string thanks = $"{tables.Parameters.mailMessageList.IndexOf("mail_thanks")}";
        foreach (var (number, letter) in friend.letters.ToList())
            if (letter.partner_player_id == visit.player.id && letter.message == thanks && letter.protect_flag == 0) friend.letters.Remove(number);
        Post(friend, new() { partner_player_id = visit.player.id, message = thanks }, visit);
    }
}
