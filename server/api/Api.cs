using System.Collections;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using static NetworkManager;

namespace Server;

/// <summary>
/// Answers the client's calls, one after another. Its files hold a feature each, with a line for each path. What a call changes is kept
/// before the answer leaves, and a change that is asked for again is answered again.
/// </summary>
internal sealed partial class Api
{
    /// <summary>Who asks, and where the server can be reached.</summary>
    private sealed record Visit(CommonRequestBodyData request, string address)
    {
        /// <summary>Null before he has a name.</summary>
        public Player? known;
        /// <summary>The same for all calls that need a session.</summary>
        public Player player => known ?? throw new InvalidOperationException("nobody has a name yet");
        /// <summary>Others whom the call has changed.</summary>
        public readonly List<Player> others = [];
        /// <summary>Achievements that the call has completed.</summary>
        public readonly List<uint> achieved = [];

        public void Change(Player other)
        {
            if (!others.Contains(other)) others.Add(other);
        }
    }

    /// <summary>The name can be kept: it opens nothing.</summary>
    private sealed record Session(ulong player, Guid name);

    private sealed record Call(Type request, Func<CommonRequestBodyData, Visit, CommonData> answer, bool isChange, bool needsSession);

    private readonly PlayerStore store;
    private readonly Tables tables;
    private readonly Pictures pictures;
    private readonly Lock gate = new();
    private readonly Dictionary<string, Call> paths = [];
    /// <summary>Who has signed in. Whoever isn't here signs in again without noticing.</summary>
    private readonly Dictionary<string, Session> sessions = [];
    private readonly HashSet<string> unknown = [];

    /// <summary>They decide what is drawn, found and met. A test can bring some that always fall alike.</summary>
    public Random dice { get; init; } = Random.Shared;

    private readonly bool hasEditors;

    /// <param name="hasEditors">Lets callers change players as they like, and make any number of them.</param>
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

    /// <summary>A path that only tells something.</summary>
    private void Tell<TRequest, TAnswer>(Func<TRequest, Visit, TAnswer> answer, bool needsSession = true)
        where TRequest : RequestBody<TAnswer>, new() where TAnswer : CommonData, new() => Add(new TRequest(), answer, false, needsSession);

    /// <summary>A path that changes the player.</summary>
    private void Change<TRequest, TAnswer>(Func<TRequest, Visit, TAnswer> answer, bool needsSession = true)
        where TRequest : RequestBody<TAnswer>, new() where TAnswer : CommonData, new() => Add(new TRequest(), answer, true, needsSession);

    private void Add<TRequest, TAnswer>(TRequest request, Func<TRequest, Visit, TAnswer> answer, bool isChange, bool needsSession)
        where TRequest : RequestBody<TAnswer> where TAnswer : CommonData, new() =>
        paths.Add(request.path, new Call(typeof(TRequest), (request, visit) => answer((TRequest)request, visit), isChange, needsSession));

    /// <summary>Takes an enciphered request and gives an enciphered answer. Others wait only while the call itself is answered.</summary>
    public string Answer(string path, string text, string address)
    {
        string answer;
        try
        {
            if (!paths.TryGetValue(path, out var call)) answer = RefuseUnknown(path);
            else
            {
                var request = (CommonRequestBodyData)Json.Read(HttpConnect.Decipher(text), call.request);
                if (request == null || HasGaps(request)) throw new FormatException("a request with gaps");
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
        if (isNew) Log.Info($"Nothing answers {shown} yet");
        return Refuse(StatusCode.UnexpectedError);
    }

    private string Refuse(StatusCode code) => Write(new CommonData { status_code = (int)code }, null);

    /// <summary>Maps and lists are read without asking whether their rows are there.</summary>
    private static bool HasGaps(object record) => record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
        .Any(field => field.GetValue(record) is IEnumerable rows and not string && HasGaps(rows));

    private static bool HasGaps(IEnumerable rows)
    {
        if (rows is ulong[] or uint[]) return false;
        foreach (object row in rows is IDictionary map ? map.Values : rows)
            if (row == null || row is IEnumerable inner and not string && HasGaps(inner)) return true;
        return false;
    }

    /// <summary>What is known of the player who has signed in with a session; null for a stranger.</summary>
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
            // Only a success is remembered: after a refusal the client may ask for something else under the same number.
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
            Log.WarnOnce($"{path} can't be kept: {failure.Message}");
            return Write(new CommonData { status_code = (int)StatusCode.ServiceUnavailable, error_message = CommonData.NothingKept,
                dialog_message = new() { body = tables.Text(request.language, "server_full") } }, null);
        }
        catch (Exception failure)
        {
            store.Forget(); // whatever the call has changed already
            Log.Error($"{path} has failed", failure);
            return Refuse(StatusCode.InternalServerError);
        }
    }

    /// <summary>
    /// Two games of one player may give their requests the same number: what they want tells them apart. The envelope may have changed when somebody
    /// asks again.
    /// </summary>
    private static string Digest(CommonRequestBodyData request)
    {
        var wanted = request.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Where(static field => field.DeclaringType != typeof(CommonRequestBodyData)).Select(field => field.GetValue(request));
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Json.Write(wanted))));
    }

    private static T Refuse<T>(StatusCode code) where T : CommonData, new() => new() { status_code = (int)code };

    // ---- what every answer has ----------------------------------------------------------------------------------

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

    /// <summary>The client reads maps and lists without asking whether they are there.</summary>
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

    /// <summary>Names a session, a battle or an installation that nobody has, and can't be guessed.</summary>
    private static string NewKey() => Convert.ToHexString(RandomNumberGenerator.GetBytes(16));
}
