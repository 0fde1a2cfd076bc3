using Net;
using static NetworkManager.ResponseType;

/// <summary>Who plays: signing in, the name, how far the tutorial is.</summary>
public partial class NetworkManager
{
    /// <summary>The caller also hears when the server has closed, since the title then goes on without it.</summary>
    public void Auth(Action<CommonData> _success) => new Call<ResAuth>(this, new AuthRequestBodyData(), (answer, result) =>
    {
        if (result == Success) SetResAuth(answer);
        if (result is Success or ResourceError or ServerDown) _success(answer);
    })
    {
        reduce = (answer, _) => IsRequestAction(answer, null, _isAuth: true),
    }.Begin();

    public void Regist(string _playerName, Action<CommonData> _success) => Ask(new RegistRequestBodyData { player_name = _playerName }, _success);

    public void Name(string _playerName, Action<CommonData> _success) => Ask(new NameRequestBodyData { player_name = _playerName }, _success);

    public void Notification(List<uint> _notification_id_list, Action<CommonData> _success) =>
        Ask(new NotificationRequestBodyData { notification_id_list = _notification_id_list }, _success);

    /// <summary>Goes on even when there is something new, which the player has been told.</summary>
    public void Tutorial(uint _tutorial_id, Action<CommonData> _success) =>
        Send(new TutorialRequestBodyData { tutorial_id = _tutorial_id }, (answer, result) =>
        {
            if (result is Success or GameDataUpdate or ResourceError) _success(answer);
        });
}
