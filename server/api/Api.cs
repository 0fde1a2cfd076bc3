using System.Collections;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using static NetworkManager;

namespace Server;

/// <summary>
/// Answers the client's requests, one after another. Each feature has its own file, with a line for each path. Changes are saved before the answer is sent, and
/// a repeated request gets the saved answer.
/// </summary>
internal sealed partial class Api
{
    /// <summary>The request, and the address at which the server can be reached.</summary>
    private sealed record Visit(CommonRequestBodyData request, string address)
    {
        /// <summary>The player who sent the request. Null before the registration.</summary>
        public Player? known;
        /// <summary>The player, for all requests that need a session.</summary>
        public Player player => known ?? throw new InvalidOperationException("no player is signed in");
        /// <summary>Other players whom the request has changed.</summary>
        public readonly List<Player> others = [];
        /// <summary>Tasks that the request has completed.</summary>
        public readonly List<uint> achieved = [];

        public void Change(Player other)
        {
            if (!others.Contains(other)) others.Add(other);
        }
    }

    /// <summary>The name can be stored, since it gives no access.</summary>
    private sealed record Session(ulong player, Guid name);

    private sealed record Call(Type request, Func<CommonRequestBodyData, Visit, CommonData> answer, bool isChange, bool needsSession);

    private readonly PlayerStore store;
    private readonly Tables tables;
    private readonly Pictures pictures;
    private readonly Lock gate = new();
    private readonly Dictionary<string, Call> paths = [];
    /// <summary>The players who have signed in. Clients with an unknown session sign in again without the player noticing.</summary>
    private readonly Dictionary<string, Session> sessions = [];
    private readonly HashSet<string> unknown = [];

    /// <summary>Decides what is drawn, found and met. Tests can set one with predictable results.</summary>
    public Random dice { get; init; } = Random.Shared;

    private readonly bool hasEditors;

    /// <param name="hasEditors">Lets callers change players freely, and register any number of them.</param>
    public Api(PlayerStore store, Tables tables, Pictures pictures, bool hasEditors, bool hasLessons = false)
    {
        (this.store, this.tables, this.pictures, this.hasEditors, this.hasLessons) = (store, tables, pictures, hasEditors, hasLessons);
        AddAccounts();
        AddLessons();
        AddPresents();
        AddAchievements();
        AddTeams();
        AddUnits();
        AddMissions();
        AddRooms();
        AddFriends();
        AddMail();
        AddShops();
        AddDraws();
        AddArena();
        AddTower();
        AddLeague();
        if (hasEditors) AddEditors();
    }

    /// <summary>Adds a path that changes nothing.</summary>
    private void Tell<TRequest, TAnswer>(Func<TRequest, Visit, TAnswer> answer, bool needsSession = true)
        where TRequest : RequestBody<TAnswer>, new() where TAnswer : CommonData, new() => Add(new TRequest(), answer, false, needsSession);

    /// <summary>Adds a path that changes players.</summary>
    private void Change<TRequest, TAnswer>(Func<TRequest, Visit, TAnswer> answer, bool needsSession = true)
        where TRequest : RequestBody<TAnswer>, new() where TAnswer : CommonData, new() => Add(new TRequest(), answer, true, needsSession);

    private void Add<TRequest, TAnswer>(TRequest request, Func<TRequest, Visit, TAnswer> answer, bool isChange, bool needsSession)
        where TRequest : RequestBody<TAnswer> where TAnswer : CommonData, new() =>
        paths.Add(request.path, new Call(typeof(TRequest), (request, visit) => answer((TRequest)request, visit), isChange, needsSession));

    /// <summary>Takes an encrypted request and returns an encrypted answer. Other requests only wait while this one is processed.</summary>
    public string Answer(string path, string text, string address)
    {
        string answer;
        try
        {
            if (!paths.TryGetValue(path, out var call)) answer = RefuseUnknown(path);
            else
            {
                var request = (CommonRequestBodyData)Json.Read(HttpConnect.Decipher(text), call.request);
                if (request == null || HasGaps(request)) throw new FormatException("a list in the request contains null");
                lock (gate) answer = Reply(path, call, request, address);
            }
        }
        catch (Exception failure) when (failure is CryptographicException or FormatException or System.Text.Json.JsonException) { answer = Refuse(StatusCode.BadRequest); }
        return HttpConnect.GetEncryptValue(answer);
    }

    private string RefuseUnknown(string path)
    {
        const int MostRemembered = 100, LongestShown = 100;
        string shown = string.Concat(path.Take(LongestShown).Where(static sign => !char.IsControl(sign)));
        bool isNew;
        lock (gate) isNew = unknown.Count < MostRemembered && unknown.Add(shown);
        if (isNew) Log.Info($"There is no request {shown}");
        return Refuse(StatusCode.UnexpectedError);
    }

    private string Refuse(StatusCode code) => Write(new CommonData { status_code = (int)code }, null);

    /// <summary>Whether a list or map has rows that are null. The methods for the requests don't check that themselves.</summary>
    private static bool HasGaps(object record) => record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
        .Any(field => field.GetValue(record) is IEnumerable rows and not string && HasGaps(rows));

    private static bool HasGaps(IEnumerable rows)
    {
        if (rows is ulong[] or uint[]) return false;
        foreach (object row in rows is IDictionary map ? map.Values : rows)
            if (row == null || row is IEnumerable inner and not string && HasGaps(inner)) return true;
        return false;
    }

    /// <summary>Reads something about the player who has signed in with a session. Null if the session is unknown.</summary>
    public T? Read<T>(string session, Func<Player, T> read) where T : class
    {
        lock (gate)
        {
            store.Refresh();
            return sessions.TryGetValue(session, out var known) && store.Find(known.player) is { } player ? read(player) : null;
        }
    }

    private string Reply(string path, Call call, CommonRequestBodyData request, string address)
    {
        try
        {
            using var change = call.isChange ? store.Begin() : null;
            store.Refresh();
            var visit = new Visit(request, address);
            if (!call.needsSession) visit.known = store.FindByDevice(request.uuid ?? "");
            else if (!sessions.TryGetValue(request.ssid ?? "", out var session) || (visit.known = store.Find(session.player)) == null)
                return Refuse(StatusCode.Unauthorized);

            string asker = call.needsSession ? $"{visit.player.id}" : request.uuid ?? "", asked = call.isChange ? $"{path} {Digest(request)}" : path;
            if (call.isChange && store.FindAnswer(asker, asked, request.request_id) is { } before) return before;
            if (visit.known is { } player)
            {
                player.lastSeen = Clock.Now;
                player.language = LanguageStringParams.language.Contains(request.language) ? request.language : "";
                player.Recover(tables);
            }
            var answer = call.answer(request, visit);
            if (answer.status_code == 0) answer.status_code = (int)StatusCode.OK;
            string text = Write(answer, visit);
            if (change == null) return text;
            // Only successful answers are saved. After a refusal, the client may send another request with the same number.
            if (answer.status_code != (int)StatusCode.OK)
            {
                store.Forget();
                return text;
            }
            store.Save(visit.known == null ? visit.others : [.. visit.others, visit.known], asker, asked, request.request_id, text);
            change.Commit();
            return text;
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            store.Forget(failure);
            Log.WarnOnce($"{path} can't be saved: {failure.Message}");
            return Write(new CommonData { status_code = (int)StatusCode.ServiceUnavailable, error_message = CommonData.NothingKept,
                dialog_message = new() { body = tables.Text(request.language, "server_full") } }, null);
        }
        catch (Exception failure)
        {
            store.Forget(); // discards what the request has already changed
            Log.Error($"{path} has failed", failure);
            return Refuse(StatusCode.InternalServerError);
        }
    }

    /// <summary>
    /// Distinguishes requests with the same number, which two running games of one player may send. The common fields are left out, since they may differ when
    /// a request is repeated.
    /// </summary>
    private static string Digest(CommonRequestBodyData request)
    {
        var wanted = request.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Where(static field => field.DeclaringType != typeof(CommonRequestBodyData)).Select(field => field.GetValue(request));
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Json.Write(wanted))));
    }

    private static T Refuse<T>(StatusCode code) where T : CommonData, new() => new() { status_code = (int)code };

    // ---- the common parts of all answers ------------------------------------------------------------------------

    private string Write(CommonData answer, Visit? visit)
    {
        answer.date = Clock.Now;
        answer.main_revision = answer.assetbundle_revision = tables.Revision;
        answer.player_id = visit?.known?.id ?? 0;
        answer.achievement_id_list = visit?.achieved ?? [];
        if (visit?.known is { } player)
        {
            CountBadges(answer, player);
            (answer.box_hash, answer.box_count) = (player.BoxHash, (uint)player.presents.Count);
        }
        FillGaps(answer);
        return Json.Write(answer);
    }

    /// <summary>Replaces null with empty values, because the client reads maps and lists without checking them.</summary>
    private static void FillGaps(object record)
    {
        foreach (var field in record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            var type = field.FieldType;
            object? value = field.GetValue(record);
            if (value is ServerRecord inner) FillGaps(inner);
            if (value != null || type.IsValueType) continue;
            if (type == typeof(string)) field.SetValue(record, "");
            else if (type.GetElementType() is { } element) field.SetValue(record, Array.CreateInstance(element, 0));
            else if (type.IsAssignableTo(typeof(IEnumerable))) field.SetValue(record, Activator.CreateInstance(type));
        }
    }

    /// <summary>Returns a new key for a session, a battle or an installation. It is unique and can't be guessed.</summary>
    private static string NewKey() => Convert.ToHexString(RandomNumberGenerator.GetBytes(16));
}
