using Net;
using static SelectGashaData;

/// <summary>A row in the list of draws: its banner, its units, its end, and the buttons to draw.</summary>
public sealed class GashaListItem : LanguageUtil
{
    private const float ButtonWidth = 360;

    public UILabel timeLabel, tickerLabel, titleLabel;
    public GashaDetailRollListAdviser rollListAdviser;
    public Transform JewelButton;
    public SceneObject GashaNewsButton_, gashaTokkouButton, partition;
    /// <summary>The background for ticket draws, above and below.</summary>
    public UISprite Ticket_UpBlock, Ticket_DownBlock;
    public UIGrid answers;

    public GashaButton drawButton;
    public BannerRareGashaBase bannerTemplate;
    public GashaCharaDetail charaTemplate;

    public GashaOffer offer { get; private set; }

    /// <summary>The position in the list. All rows except the first have a line above them.</summary>
    public int gasha_no
    {
        get;
        set
        {
            field = value;
            partition.SetActive(value > 0);
        }
    }

    private WebviewPageManager web => WebviewPageManager.instance;

    public void Initialize(GashaOffer offer, UIScrollView list)
    {
        this.offer = offer;
        titleLabel.text = offer.name;
        tickerLabel.text = offer.ticker;
        timeLabel.text = TimeUtility.IsStandingEvent(offer.to) ? ""
            : ed.GetLanguageData("system_425", TimeUtility.CalcTimeDifference(offer.to).ToString("yyyy/MM/dd HH:mm"));

        bannerTemplate.Copy(rollListAdviser.contents).Initialize(offer.frontBannerId);
        foreach (var unit in offer.FindUnits()) charaTemplate.Copy(rollListAdviser.contents).Initialize(unit, offer);
        rollListAdviser.scroller = list;
        AddButtons();
        ShowFrame();
        GashaNewsButton_.SetActive(offer.newsId != 0);
        gashaTokkouButton.SetActive(offer.tellsBonus);
        answers.Reposition();
        if (offer.tellsBonus) ed.SetGashaTokkouInfo(offer.id, offer.gashaRareType);
    }

    /// <summary>Ticket draws have a background, and those with an end have another one.</summary>
    private void ShowFrame()
    {
        foreach (var block in new[] { Ticket_UpBlock, Ticket_DownBlock })
        {
            block.sceneObject.SetActive(offer.ticket != null);
            block.spriteName = offer.ticket is { isInfinity: false } ? "gasha_bg_05_adj2" : "gasha_bg_04_adj2";
        }
    }

    // ---- buttons to draw ----------------------------------------------------------------------------------------

    private void AddButtons()
    {
        switch (offer.gashaRareType)
        {
            case GashaType.Friend:
                Add().InitializeFriendGasha(offer, 1);
                Add().InitializeFriendGasha(offer, GashaButton.Many);
                break;
            case GashaType.Ticket: AddTicketButtons(); break;
            case GashaType.Stepup or GashaType.EventOneMulti or GashaType.DailyEventOneMulti: AddPaid(true, true); break;
            case GashaType.DailyFree: AddPaid(offer.rare.continuity_consume_num > 1, true); break;
            case GashaType.Single or GashaType.DailySingle: AddPaid(false, true); break;
            default:
                AddPaid(false, false);
                if (offer.rare.continuity_flag != 0) AddPaid(true, false);
                break;
        }
        for (int i = 0, count = JewelButton.childCount; i < count; i++)
            JewelButton.GetChild(i).localPosition = new Vector3((i - (count - 1) / 2f) * ButtonWidth, 0);
    }

    private GashaButton Add() => drawButton.Copy(JewelButton);

    private void AddPaid(bool isMulti, bool isLimited) => Add().InitializeRareGasha(offer, offer.rare, isMulti, isLimited);

    /// <summary>If there are two kinds of tickets, the more expensive draw comes first. If there is one kind, jewels may be accepted instead.</summary>
    private void AddTicketButtons()
    {
        var sheets = offer.ticket.GetSheets();
        if (sheets.Count > 1)
        {
            Add().InitializeTicketGasha(offer, sheets[1], false);
            Add().InitializeTicketGasha(offer, sheets[0], true);
            return;
        }
        foreach (var sheet in sheets) Add().InitializeTicketGasha(offer, sheet, true);
        if (offer.ticket.IsUseJewelTicketGasha() && ed.GetRareGashaData(offer.ticket.gasha_rare_id) is { gasha_rare_id: not 0 } draw)
            Add().InitializeRareGasha(offer, draw, false, false, offer.id);
    }

    // ---- in the list --------------------------------------------------------------------------------------------

    /// <summary>Only the row in the middle shows its units by itself. The others show their banner.</summary>
    public void SetIndex(int center) => rollListAdviser.SetPlay(center == gasha_no);

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickLeftArrow() => Turn(-1);
    public void OnClickRightArrow() => Turn(1);

    private void Turn(int direction)
    {
        Play(SE_Type.SE_SELECT);
        rollListAdviser.ResetMoveTime();
        rollListAdviser.ImageMove(direction);
    }

    public void OnClickGashaDetail()
    {
        switch (offer.gashaRareType)
        {
            case GashaType.Friend: web.OpenFriendGashaDetailWebview(offer.id); break;
            case GashaType.Ticket: web.OpenTicketGashaDetailWebview(offer.id); break;
            default: web.OpenRareGashaDetailWebview(offer.id); break;
        }
    }

    public void OnClickNewsDisplay()
    {
        if (offer.newsId != 0) web.OpenNewsDetailWebview(offer.newsId);
    }

    public void OnClickGashaTokkouButton() => UIManager.instance.OpenGashaTokkouList(offer.gashaRareType, offer.id);

    /// <summary>Selects a draw for friend points.</summary>
    [Offered]
    public void OnClickFriendGasha()
    {
        ed.selectGashaData = new()
        {
            gasha_type = (int)GashaType.Friend, gasha_id = offer.id, used = offer.friend.once_consume_num, total = (uint)ed.getFriendPoint,
        };
        UIManager.instance.OnClickFriendGasha();
    }
}
