using Net;
using static NetworkManager;

namespace Server;

/// <summary>What players get on a new day.</summary>
internal sealed partial class Api
{
    /// <summary>Puts the rewards for the day's first visit into the gift box, and pays for the times when others took the player's unit along.</summary>
    private ResDate BeginDay(DateRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        var (today, session) = (Clock.Now.Date, sessions[request.ssid].name);
        player.country = CountryOf(request);
        (player.knownNews, player.knownEvents) = (NewsNow, EventsNow); // the sign-in has already announced them
        ForgetSharedBattle(visit);
        // The client may repeat this request before it shows anything, so the second answer has to be the same.
        if (player.lastLogin != today || player.welcome.session != session) player.welcome = new Welcome { session = session };
        var (welcome, isNew, letter, feasts) = (player.welcome, !player.HasComeOn(today), NextLetter(player), FeastsFor(player));
        var cameLast = player.lastLogin;
        if (isNew && player.lastLogin != default)
        {
            WelcomeBack(request, visit, (today - player.lastLogin).Days);
            LendToFriends(player);
        }
        player.ComeOn(today);
        if (isNew)
        {
            PayOldAchievements(player, cameLast);
            // Products that are sold once a day are available again. The counts stay in the record as 0, because the client only updates counts that it
            // receives.
            foreach (var sale in player.record.u_product_sale.Values) sale.get_count = 0;
            Count(visit, Deed.Day);
            DrawLots(player);
            EndOldRound(player); // puts the arena's prize into the box, like the league's
            foreach (var feast in feasts) player.Give(feast.item_package, FeastOf(feast));
            if (letter != null && Pay(letter.item_package, "login_letter", letter.login_count)) player.loginLetters++;
            uint inRow = DayInRow(player);
            welcome.hasRowBonus = Pay(OpenLoginRow().Find(day => day.login_count == inRow)?.item_package, "login_row", player.loginContinuity);
            welcome.hasTotalBonus = Pay(OpenLoginDays().Find(day => day.login_count == player.loginTotal)?.item_package, "login_total", player.loginTotal);
        }
        welcome.helpedFriends += player.helpedFriends;
        welcome.helpedOthers += player.helpedOthers;
        welcome.helpPoints += player.helpPoints;
        if (player.helpPoints > 0)
            new Gains(player, tables).Add([new BoxData { type = (uint)GameConfig.PresentItemType.FriendPoint, num = player.helpPoints }]);
        player.helpedFriends = player.helpedOthers = player.helpPoints = 0;
        return new ResDate
        {
            u_status = player.status, u_product_sale = player.record.u_product_sale, purchase_price = player.record.purchase_price,
            login_total_count = player.loginTotal, login_total_flag = (byte)(welcome.hasTotalBonus ? 1 : 0),
            login_continuity_count = DayInRow(player), login_continuity_flag = (byte)(welcome.hasRowBonus ? 1 : 0),
            support_passive_friend_count = welcome.helpedFriends, support_passive_guest_count = welcome.helpedOthers,
            support_passive_friend_point = welcome.helpPoints,
            loginbonus_comeback_info = welcome.comeback,
        };

        bool Pay(string? items, string note, uint day)
        {
            return items != null && player.Give(items, new(note, day)).Count > 0;
        }
    }

    /// <summary>Returns the open festivals that the player hasn't visited yet. Empty before the player's second day.</summary>
    private List<LoginBonusTotalData> FeastsFor(Player player) => tables.LoginFeasts.FindAll(feast => feast.op_date <= Clock.Now && player.loginTotal > 0
        && !player.loginDays.Keys.Append(player.lastLogin).Any(day => feast.op_date <= day && day <= feast.ed_date));

    private static Note FeastOf(LoginBonusTotalData feast) => new($"login_feast_{feast.loginbonus_total_id}");

    /// <summary>Announces the festivals at the sign-in, like letters.</summary>
    private IEnumerable<PresentInfoData> TellFeasts(AuthRequestBodyData request, Visit visit) => FeastsFor(visit.player).Select(feast => new PresentInfoData
    {
        message_title = tables.Text(request.language ?? "", $"{FeastOf(feast)}"),
        event_info = new(ItemPackageData.ReadAll(feast.item_package).SelectMany(BoxData.GetConvertItemPackageDataToBoxData)
            .Select(static (item, place) => KeyValuePair.Create($"{place + 1}", Gains.LineOf(item, (uint)place + 1)))),
    });

    /// <summary>Gives gifts to a player who was away for a long time.</summary>
    private void WelcomeBack(DateRequestBodyData request, Visit visit, int daysAway)
    {
        var player = visit.player;
        if (tables.LoginComebacks.FindLast(step => step.login_count < daysAway) is not { } bonus) return;
        player.welcome.comeback = new()
        {
            img_url = pictures.Locate(visit.address, request.language ?? "", "comeback_banner").address,
            event_info = player.Give(bonus.item_package, new("common_name_551")),
        };
    }

    /// <summary>Whether the player has come back within the last week after a long absence.</summary>
    private bool IsBackAgain(Player player)
    {
        const int Welcomed = 7;
        var (today, away) = (Clock.Now.Date, tables.LoginComebacks.Min(static step => step.login_count));
        var days = player.loginDays.Keys.Append(today).Where(day => day <= today).Distinct().Order().ToList();
        return days.Zip(days.Skip(1)).Any(pair => (today - pair.Second).Days < Welcomed && (pair.Second - pair.First).Days > away);
    }

    /// <summary>Draws the prizes for the lottery tickets of the days before. They go into the gift box, and home announces them.</summary>
    private void DrawLots(Player player)
    {
        foreach (var ticket in player.record.u_lottery.Values)
        {
            if (ticket.count == 0 || tables.Prizes(ticket.lottery_id) is not { } prizes) continue;
            var wins = Of(player.record.u_lottery_win, ticket.lottery_id);
            for (; ticket.count > 0; ticket.count--)
            {
                long chance = dice.NextInt64(prizes.Sum(static prize => prize.gnum));
                var prize = prizes.First(prize => (chance -= prize.gnum) < 0);
                var win = Of(wins, prize.lotteryRank);
                (win.lottery_id, win.reward_id, win.num) = (ticket.lottery_id, prize.lotteryRank, (ushort)(win.num + 1));
                player.Give(prize, new("lottery_gift"));
            }
        }
    }

    private List<LoginBonusContinuityData> OpenLoginRow() => tables.LoginRows.FindAll(static day => day.op_date <= Clock.Now && Clock.Now <= day.ed_date);

    private List<LoginBonusTotalData> OpenLoginDays() => tables.LoginDays.FindAll(static day => day.op_date <= Clock.Now && Clock.Now <= day.ed_date);

    /// <summary>Returns the day's number in the row of bonuses, which starts again after its last day.</summary>
    private uint DayInRow(Player player)
    {
        uint last = OpenLoginRow().Select(static day => (uint)day.login_count).DefaultIfEmpty().Max();
        return last == 0 || player.loginContinuity == 0 ? player.loginContinuity : (player.loginContinuity - 1) % last + 1;
    }

    /// <summary>Counts some of the computer's players among the friends as having taken the player's unit along, too.</summary>
    private void LendToFriends(Player player)
    {
        uint takers = (uint)player.friends.Count(friend => IsKnownToAll(friend) && dice.Next(2) == 0);
        player.helpedFriends += takers;
        player.helpPoints += takers * FromFriend;
    }

    /// <summary>Notes the friend points for a player whose unit has helped. They are paid on that player's next visit.</summary>
    private void ThankHelper(OpenBattle battle, Visit visit)
    {
        if (battle.friendPoints == 0 || store.Find(battle.helper) is not { } helper) return;
        helper.helpPoints += battle.friendPoints;
        if (helper.friends.Contains(visit.player.id))
        {
            helper.helpedFriends++;
            ThankFriend(helper, visit);
        }
        else
        {
            helper.helpedOthers++;
            visit.others.Add(helper);
        }
    }
}
