using Net;

/// <summary>Draws units. The pages read the results from the last draw in <see cref="ExternalData"/>.</summary>
public partial class NetworkManager
{
    public void FreeGasha(ushort _gasha_free_id, uint _gasha_rare_id, Action<CommonData> _success) =>
        Act(new FreeRequestBodyData { gasha_free_id = _gasha_free_id, gasha_rare_id = _gasha_rare_id }, _success, reckon: SetFree);

    public void EventGasha(uint _gasha_rare_id, uint _gasha_count, uint _consume_stone, Action<CommonData> _success) =>
        Act(new EventRequestBodyData
        {
            gasha_rare_id = _gasha_rare_id, gasha_count = _gasha_count, consume_stone = PriceOf(_gasha_rare_id, _consume_stone),
        }, _success, reckon: SetEvent);

    public void RareGasha(uint _gasha_rare_id, uint _gasha_count, uint _consume_stone, Action<CommonData> _success) =>
        Act(new RareRequestBodyData
        {
            gasha_rare_id = _gasha_rare_id, gasha_count = _gasha_count, consume_stone = PriceOf(_gasha_rare_id, _consume_stone),
        }, _success, reckon: SetRare);

    public void StepUpGasha(ushort _gasha_stepup_id, uint _gasha_rare_id, uint _gasha_count, uint _consume_stone,
        Action<CommonData> _success) =>
        Act(new StepupRequestBodyData
        {
            gasha_stepup_id = _gasha_stepup_id, gasha_rare_id = _gasha_rare_id, gasha_count = _gasha_count,
            consume_stone = PriceOf(_gasha_rare_id, _consume_stone),
        }, _success, reckon: SetStepUp);

    public void TutorialGasha(uint _gasha_tutorial_id, uint _gasha_count, uint _consume_stone, Action<CommonData> _success) =>
        Act(new TutorialGashaRequestBodyData
        {
            gasha_rare_id = _gasha_tutorial_id, gasha_count = _gasha_count, consume_stone = _consume_stone,
        }, _success, reckon: SetTutorial);

    public void FriendGasha(uint _gasha_friend_id, uint _gasha_count, uint _consume_friend_point, Action<CommonData> _success) =>
        Ask(new FriendRequestBodyData
        {
            gasha_friend_id = _gasha_friend_id, gasha_count = _gasha_count, consume_friend_point = _consume_friend_point,
        }, _success, reckon: KeepDrawn);

    public void TicketGasha(ushort _gasha_g_ticket_id, uint _g_ticket_id, ushort _consume_g_ticket_num, Action<CommonData> _success) =>
        Ask(new TicketRequestBodyData
        {
            gasha_g_ticket_id = _gasha_g_ticket_id, g_ticket_id = _g_ticket_id, consume_g_ticket_num = _consume_g_ticket_num,
        }, _success, reckon: KeepDrawn);

    /// <summary>Returns the price of a draw, or 0 if the first draw is free.</summary>
    private static uint PriceOf(uint id, uint price) =>
        ed.GetRareGashaData(id).isFirstFree ? 0 : price;

    public void SetFree(ResFree resData) => KeepCounted(resData);
    public void SetEvent(ResEvent resData) => KeepCounted(resData);
    public void SetRare(ResRare resData) => KeepCounted(resData);
    public void SetStepUp(ResStepUp resData) => KeepCounted(resData);
    public void SetTutorial(ResTutorialGasha resData) => KeepCounted(resData);

    private void KeepCounted(ResCountedGasha answer)
    {
        ed.gacha_addtion_event_info = answer.gacha_addtion_event_info;
        KeepDrawn(answer);
    }

    private static void KeepDrawn(ResGasha answer) => ed.SetCharaDropResultDatas(answer.gacha_event_info, true);
}
