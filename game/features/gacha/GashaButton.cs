using Net;
using static SelectGashaData;

/// <summary>A button to draw a number of units for a price. It contains the data of the draw, and passes it to the page that asks for confirmation.</summary>
public sealed class GashaButton : LanguageUtil
{
    public const uint Many = 10;

    private static readonly Color Ink = new(0.165f, 0.125f, 0.11f);

    public SceneObject ten, free, jewelSprits, bonusSprites, limitGashaBg, stepBg;
    /// <summary>The kind of ticket, shown instead of the number of units.</summary>
    public TextureString ticketBasicTex;
    public UILabel one, useJewel, bonusLabel, limitGashaCount, stepgashaLabel;
    /// <summary>The icon of the currency.</summary>
    public UISprite icon;
    /// <summary>Animates the price if the draw is free.</summary>
    public TweenScale useJewelTweens;

    private SelectGashaData playGashaData;

    /// <summary>Shows a draw for jewels.</summary>
    /// <param name="isLimited">Whether it can only be drawn a limited number of times.</param>
    public void InitializeRareGasha(GashaOffer offer, GashaRareData draw, bool isMulti, bool isLimited, uint ticketGashaId = 0)
    {
        uint price = offer.free != null ? 0u : draw.PriceOf(isMulti);
        Show(new SelectGashaData
        {
            gasha_type = draw.gasha_rare_type, gasha_id = draw.gasha_rare_id,
            gasha_stepup_id = offer.step?.gasha_stepup_id ?? 0, gasha_free_id = offer.free?.gasha_free_id ?? 0,
            play_count = isMulti ? draw.continuity_count : 1u, body = draw.confirm_message, used = price, total = ed.getPlayerJewel,
            bonus_flag = draw.bonus_flag, bonus_count = draw.bonus_count, ticket_gasha_id = ticketGashaId,
        }, $"{price:#,0}");
        if (price == 0) ShowFree();
        if (draw.isFirstFree)
        {
            bonusSprites.SetActive(true);
            bonusLabel.text = $"{ed.GetLanguageData("letters_free")}: {draw.first_free_count:#,0}";
        }
        if (isLimited) SetLimitGashaCount(draw);
        if (offer.step is { } step) ShowStep(ed.GetGashaUserStepupData(step.gasha_stepup_id), step.gasha_rare_ids.Length);
        if (offer.free is { } free) ShowStep(ed.GetFreeGashaUserRotationNum(free.gasha_free_id), free.rotation_num);
    }

    /// <summary>Makes the button of a free draw green, and animates its price.</summary>
    private void ShowFree()
    {
        free.SetActive(true);
        one.color = Color.white;
        useJewelTweens.PlayForward();
    }

    /// <summary>Shows a draw for friend points.</summary>
    public void InitializeFriendGasha(GashaOffer offer, uint count)
    {
        var draw = new SelectGashaData
        {
            gasha_type = (int)GashaType.Friend, gasha_id = offer.id, body = offer.friend.confirm_message,
            used = offer.friend.once_consume_num, total = (uint)ed.getFriendPoint,
        };
        draw.SetFriendGashaData(count);
        Show(draw, $"{draw.used:#,0}", "friendpoint_icon");
    }

    /// <summary>Shows a draw for tickets. Their number is highlighted if there are too few.</summary>
    public void InitializeTicketGasha(GashaOffer offer, GashaTicketSheet sheet, bool isGold)
    {
        uint held = ed.GetGashaTicketPossess(sheet.type_g_ticket_id), price = sheet.type_once_consume_num;
        Show(new SelectGashaData
        {
            gasha_type = (int)GashaType.Ticket, gasha_id = offer.id, body = offer.ticket.confirm_message, used = price, total = held,
            g_ticket_id = sheet.type_g_ticket_id, is_gold = isGold,
        }, $"{(held < price ? GameConfig.LimitTint : "")}{held:#,0}[-]/{price:#,0}",
        ed.GetGashaTicketSmallIconName(sheet.type_g_ticket_id));
        string caption = ed.GetGashaStrTextureName(sheet.type_g_ticket_id);
        if (caption == "_") return;
        one.sceneObject.SetActive(false);
        ticketBasicTex.sceneObject.SetActive(true);
        ticketBasicTex.SetTexture(caption);
    }

    private void Show(SelectGashaData draw, string price, string payment = null)
    {
        playGashaData = draw;
        one.text = ed.GetLanguageData("letters_open", draw.play_count);
        one.color = draw.play_count < Many ? Ink : Color.white;
        ten.SetActive(draw.play_count >= Many);
        useJewel.text = price;
        if (payment != null) icon.spriteName = payment;
        bonusSprites.SetActive(false);
        limitGashaBg.SetActive(false);
        stepBg.SetActive(false);
    }

    private void SetLimitGashaCount(GashaRareData draw)
    {
        int? rest = (GashaType)draw.gasha_rare_type switch
        {
            GashaType.EventOneMulti or GashaType.Single => ed.isPlayRareLimitGashaCount(draw),
            GashaType.DailySingle or GashaType.DailyEventOneMulti => ed.isPlayRareDayliyGashaCount(draw),
            GashaType.DailyFree => 1,
            _ => null,
        };
        limitGashaBg.SetActive(rest > 0);
        limitGashaCount.text = ed.GetLanguageData("system_629", rest);
    }

    private void ShowStep(int done, int steps)
    {
        steps = Math.Max(steps, 1);
        stepBg.SetActive(true);
        stepgashaLabel.text = $"{done % steps + 1:#,0}/{steps:#,0}";
    }

    /// <summary>Does nothing if the draw has ended in the meantime.</summary>
    public void OnClickSelectGasha()
    {
        if (playGashaData == null) return;
        Play(SE_Type.SE_SELECT);
        uint id = playGashaData.gasha_id;
        bool isThere = (GashaType)playGashaData.gasha_type switch
        {
            GashaType.Friend => ed.IsFriendGashaData(id),
            GashaType.Ticket => ed.IsTicketGashaData(id),
            _ => ed.IsRareGashaData(id),
        };
        if (!isThere) return;
        ed.selectGashaData = playGashaData;
        GashaPageManager.OpenConfirm((GashaType)playGashaData.gasha_type);
    }
}
