using Net;
using static NetworkManager.ResponseType;

/// <summary>The account: signing in, the player's record and name, and the progress of the tutorial.</summary>
public partial class NetworkManager
{
    [Offered]
    public ResMail mailData { get; set; }
    public ResDetail detailData { get; set; }

    /// <summary>Signs in. The callback is also called if the server is closed for good, since the title then continues without it.</summary>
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

    /// <summary>Loads the player's complete record.</summary>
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

    /// <summary>Loads the login of the day, with its bonuses.</summary>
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

    /// <summary>An answer without rewards to receive has no counts, so the badges stay as they are.</summary>
    public void SetResDate(ResDate dateData)
    {
        if (dateData.achievement_badge_count != 0) achievement_badge_count = dateData.achievement_badge_count;
        if (dateData.panel_badge_count != 0) panel_badge_count = dateData.panel_badge_count;
    }

    public void SetResMail(ResMail resData) => KeepMail(resData.mail_new_count, resData.mail_hash);

    private void KeepMail(ushort unread, string hash) => (mail_new_count, mail_hash) = (unread, hash);

    /// <summary>Loads the album for the title, before the player has signed in. Errors are ignored there.</summary>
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

    /// <summary>Makes sure that the record has lists for units and the album.</summary>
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

    /// <summary>The first lottery ticket that the player has, or an empty one.</summary>
    public static LotteryData getLotteryTicketCount => PlayerData?.u_lottery?.Values.FirstOrDefault(ticket => ticket.count != 0) ?? new();

    // ---- tutorial -----------------------------------------------------------------------------------------------

    /// <summary>Reports a step of the tutorial. The callback is also called if the game has new data, since the player has already been told.</summary>
    public void Tutorial(uint _tutorial_id, Action<CommonData> _success) =>
        Send(new TutorialRequestBodyData { tutorial_id = _tutorial_id }, (answer, result) =>
        {
            if (result is Success or GameDataUpdate or ResourceError) _success(answer);
        });

    /// <summary>Reports that the first battle is over, and removes the units that were lent for it.</summary>
    public void FirstPlay(Action<CommonData> _success) => Ask(new FirstPlayRequestBodyData(), _success, _ =>
    {
        BattleInterruptedData.Destroy();
        ed.SetInAppFirstBattleClear();
        TakeBackLentUnits();
    });

    private static partial void TakeBackLentUnits();

    // ---- transfer to another device -----------------------------------------------------------------------------

    public void Publish(Action<CommonData> _success) =>
        Ask(new PublishRequestBodyData(), _success, answer => ed.userInfo.SetPublishData(answer));

    /// <summary>Takes over an account from another device. If its country is unknown, the caller gets a refusal.</summary>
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
