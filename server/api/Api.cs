using System.Collections;
using System.Reflection;
using System.Security.Cryptography;
using static NetworkManager;

namespace Server;

/// <summary>
/// Answers the client's calls, one after another. Its files hold a feature each, with a line for each path. What a call changes is kept
/// before the answer leaves, and a call that comes again is answered again.
/// </summary>
internal sealed partial class Api
{
    /// <summary>Who asks, and where the server can be reached.</summary>
    private sealed record Visit(CommonRequestBodyData request, string address)
    {
        /// <summary>Null before he has a name.</summary>
        public Player player;
    }

    private sealed record Call(Type request, Func<CommonRequestBodyData, Visit, CommonData> answer, bool needsSession);

    private readonly PlayerStore store;
    private readonly Tables tables;
    private readonly Lock gate = new();
    private readonly Dictionary<string, Call> paths = [];
    /// <summary>Who has signed in. Whoever isn't here signs in again without noticing.</summary>
    private readonly Dictionary<string, ulong> sessions = [];
    private readonly HashSet<string> unknown = [];

    public Api(PlayerStore store, Tables tables, bool hasEditors)
    {
        (this.store, this.tables) = (store, tables);
        AddAccounts();
        AddPresents();
        AddMissions();
    }

    private void On<TRequest, TAnswer>(Func<TRequest, Visit, TAnswer> answer, bool needsSession = true)
        where TRequest : RequestBody<TAnswer>, new() where TAnswer : CommonData, new() =>
        paths[new TRequest().path] = new Call(typeof(TRequest), (request, visit) => answer((TRequest)request, visit), needsSession);

    /// <summary>Takes an enciphered request and gives an enciphered answer.</summary>
    public string Answer(string path, string text, string address)
    {
        lock (gate)
        {
            try { return HttpConnect.GetEncryptValue(Reply(path, HttpConnect.Decipher(text), address)); }
            catch (Exception failure) when (failure is CryptographicException or FormatException or System.Text.Json.JsonException)
            {
                return Refuse(StatusCode.BadRequest);
            }
            catch (Exception failure)
            {
                Log.Error($"{path} has failed", failure);
                return Refuse(StatusCode.InternalServerError);
            }
        }

        string Refuse(StatusCode code) => HttpConnect.GetEncryptValue(Json.Write(Complete(new CommonData { status_code = (int)code }, null)));
    }

    private string Reply(string path, string body, string address)
    {
        if (!paths.TryGetValue(path, out var known))
        {
            if (unknown.Add(path)) Log.Info($"Nothing answers {path} yet");
            return Json.Write(Complete(Refuse<CommonData>(StatusCode.UnexpectedError), null));
        }
        var request = (CommonRequestBodyData)Json.Read(body, known.request);
        var visit = new Visit(request, address);
        if (known.needsSession)
        {
            if (!sessions.TryGetValue(request.ssid ?? "", out ulong id) || (visit.player = store.Find(id)) == null)
                return Json.Write(Complete(Refuse<CommonData>(StatusCode.Unauthorized), null));
        }
        else visit.player = store.FindByDevice(request.uuid ?? "");

        string device = request.uuid ?? "";
        if (store.FindAnswer(device, path, request.request_id) is { } before) return before;
        visit.player?.Recover(tables);
        var answer = known.answer(request, visit);
        if (answer.status_code == 0) answer.status_code = (int)StatusCode.OK;
        string text = Json.Write(Complete(answer, visit.player));
        // Only a success is remembered: after a refusal the client asks for something else under the same number.
        if (answer.status_code == (int)StatusCode.OK) store.Save(visit.player, device, path, request.request_id, text);
        return text;
    }

    private static T Refuse<T>(StatusCode code) where T : CommonData, new() => new() { status_code = (int)code };

    // ---- what every answer has ----------------------------------------------------------------------------------

    private CommonData Complete(CommonData answer, Player player)
    {
        answer.date = Clock.Now;
        answer.main_revision = answer.assetbundle_revision = tables.Revision;
        answer.player_id = player?.id ?? 0;
        FillGaps(answer);
        return answer;
    }

    /// <summary>The client reads maps and lists without asking whether they are there.</summary>
    private static void FillGaps(object record)
    {
        foreach (var field in record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            var type = field.FieldType;
            object value = field.GetValue(record);
            if (value is ServerRecord inner) FillGaps(inner);
            if (value != null || type.IsValueType) continue;
            if (type == typeof(string)) field.SetValue(record, "");
            else if (type.IsArray) field.SetValue(record, Array.CreateInstance(type.GetElementType(), 0));
            else if (type.IsAssignableTo(typeof(IEnumerable))) field.SetValue(record, Activator.CreateInstance(type));
        }
    }
}
