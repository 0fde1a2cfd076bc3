using Net;
using static NetworkManager.ResponseType;

/// <summary>Who plays: signing in, the player's record, his name, and how far the tutorial is.</summary>
public partial class NetworkManager
{
    [Offered]
    public ResMail mailData { get; set; }
    public ResDetail detailData { get; set; }

    /// <summary>The caller also hears when the server has closed, since the title then goes on without it.</summary>
    public void Auth(Action<CommonData> _success) => new Call<ResAuth>(this, new AuthRequestBodyData(), (answer, result) =>
    {
        if (result == Success) SetResAuth(answer);
        if (result is Success or ResourceError or ServerDown) _success(answer);
    })
    {
        reduce = (answer, _) => IsRequestAction(answer, null, _isAuth: true),
    }.Begin();

    public void Regist(string _playerName, Action<CommonData> _success) =>
        Ask(new RegistRequestBodyData { player_name = _playerName }, _success);

    public void Name(string _playerName, Action<CommonData> _success) =>
        Ask(new NameRequestBodyData { player_name = _playerName }, _success);

    public void NgWord(string _word, Action<CommonData> _success) => Ask(new NgWordRequestBodyData { word = _word }, _success);

    /// <summary>The whole record of the player.</summary>
    public void Player(Action<CommonData> _success) => Ask(new PlayerRequestBodyData(), _success, answer =>
    {
        ed.userInfo.SetPlayerData(answer);
        SetResPlayer(answer);
        purchase_price = answer.purchase_price;
        ed.SetMissionClearData(answer.u_mission, answer.u_mission_sub);
        ed.SetStartAchievementRank();
        ed.SetLeaguePlayerData(answer.u_rtpvp2);
        ed.LoadCurrentTutorialList();
        ed.userInfo.Save();
    });

    /// <summary>The day's login.</summary>
    public void Date(Action<CommonData> _success) => Ask(new DateRequestBodyData(), _success, answer =>
    {
        ed.userInfo.SetPlayerData(answer);
        if (ed.userInfo.playerData != null)
        {
            ed.userInfo.SetPlayerStatusData(answer.u_status);
            ed.AddProductSaleCount(answer.u_product_sale);
        }
        purchase_price = answer.purchase_price;
        SetResDate(answer);
    });

    public void Mail(Action<CommonData> _success) => Ask(new MailRequestBodyData(), _success, answer =>
    {
        mailData = answer;
        SetResMail(answer);
    });

    public void SetResPlayer(ResPlayer resData)
    {
        (achievement_badge_count, panel_badge_count) = (resData.achievement_badge_count, resData.panel_badge_count);
    }

    /// <summary>A day without rewards to fetch says nothing about the badges.</summary>
    public void SetResDate(ResDate dateData)
    {
        if (dateData.achievement_badge_count != 0) achievement_badge_count = dateData.achievement_badge_count;
        if (dateData.panel_badge_count != 0) panel_badge_count = dateData.panel_badge_count;
    }

    public void SetResMail(ResMail resData) => KeepMail(resData.mail_new_count, resData.mail_hash);

    private void KeepMail(ushort unread, string hash) => (mail_new_count, mail_hash) = (unread, hash);

    /// <summary>The title shows units from the book before anybody has signed in, and does without when it can't.</summary>
    public void CharaBook(Action<CommonData> _success)
    {
        InitPlayerData();
        new Call<ResCharaBook>(this, new CharaBookRequestBodyData(), (answer, result) =>
        {
            if (result == Success)
            {
                PlayerData.tutorial_id = (int)GameConfig.TutorialProgress.Gasha;
                foreach (var (key, entry) in answer.u_chara_book ?? new()) PlayerData.u_chara_book.TryAdd(key, entry);
            }
            if (result is Success or ResourceError) _success(answer);
            if (result is NetworkError or ServerDown) _success(null);
        })
        {
            reduce = (answer, askAgain) => IsCharaBookRequestOk(answer, askAgain, false),
            lost = ed.IsLocalPlayMode ? _ => _success(null) : null,
        }.Begin();
    }

    /// <summary>Makes room for units and their book.</summary>
    public void InitPlayerData()
    {
        var player = ed.userInfo.playerData ??= new();
        player.u_chara ??= new();
        player.u_chara_book ??= new();
    }

    public void Detail(ulong _playerId, Action<CommonData> _success) => Detail([_playerId], _success);

    public void Detail(ulong[] _playerIdList, Action<CommonData> _success) =>
        Ask(new DetailRequestBodyData { player_id_list = _playerIdList }, _success, answer => detailData = answer);

    public void Notification(List<uint> _notification_id_list, Action<CommonData> _success) =>
        Ask(new NotificationRequestBodyData { notification_id_list = _notification_id_list }, _success);

    public void LotteryWinConfirm(uint _lottery_id, Action<CommonData> _success) =>
        Ask(new LotteryWinConfirmRequestBodyData { lottery_id = _lottery_id }, _success);

    /// <summary>The first ticket of a lottery that the player has, or an empty one.</summary>
    public static LotteryData getLotteryTicketCount => PlayerData?.u_lottery?.Values.FirstOrDefault(ticket => ticket.count != 0) ?? new();

    // ---- the beginning ------------------------------------------------------------------------------------------

    /// <summary>Goes on even when there is something new, which the player has been told.</summary>
    public void Tutorial(uint _tutorial_id, Action<CommonData> _success) =>
        Send(new TutorialRequestBodyData { tutorial_id = _tutorial_id }, (answer, result) =>
        {
            if (result is Success or GameDataUpdate or ResourceError) _success(answer);
        });

    /// <summary>The first battle is over; the units that were lent for it go back.</summary>
    public void FirstPlay(Action<CommonData> _success) => Ask(new FirstPlayRequestBodyData(), _success, _ =>
    {
        BattleInterruptedData.Destroy();
        ed.SetInAppFirstBattleClear();
        TakeBackLentUnits();
    });

    private static partial void TakeBackLentUnits();

    // ---- another device -----------------------------------------------------------------------------------------

    public void Publish(Action<CommonData> _success) =>
        Ask(new PublishRequestBodyData(), _success, answer => ed.userInfo.SetPublishData(answer));

    /// <summary>Takes over an account from another device. An unknown country reaches the caller as a refusal.</summary>
    public void Input(ulong _public_id, string _transfer_code, Action<CommonData> _success) =>
        Ask(new InputRequestBodyData { public_id = _public_id, transfer_code = _transfer_code }, _success, answer =>
        {
            if (!SetResInput(answer)) answer.status_code = (int)StatusCode.BadRequest;
        });

    private static bool SetResInput(ResInput answer)
    {
        if (string.IsNullOrEmpty(answer.country) || ExternalData.rm.GetCountryData(answer.country) == null) return false;
        ed.userInfo.country_code = answer.country;
        ed.userInfo.Reset();
        ed.SetInAppFirstBattleClear();
        return true;
    }
}
