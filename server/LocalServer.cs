using System.Net;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Server;

/// <summary>The game's own server. It runs inside the game or as a separate program, and accepts connections from this machine only.</summary>
public sealed class LocalServer : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMilliseconds(RoomHall.Patience);

    /// <summary>In bytes, and for the last one in bytes per second. No request and no message of the game comes close to these limits.</summary>
    private const int LongestRequest = 1 << 20, LongestMessage = 1 << 16, QuickestTalk = 1 << 18;

    private readonly WebApplication site;

    /// <summary>Ends with a slash.</summary>
    public string address { get; }

    internal PlayerStore store { get; }

    /// <summary>The rooms in which players meet.</summary>
    internal RoomHall hall { get; }

    private LocalServer(WebApplication site, PlayerStore store, RoomHall hall)
    {
        (this.site, this.store, this.hall) = (site, store, hall);
        address = AddressOf(site);
    }

    /// <param name="folder">The folder in which players are stored.</param>
    /// <param name="port">0 takes any free port.</param>
    /// <param name="hasEditors">Whether requests that change players for tests are answered.</param>
    /// <param name="hasLessons">Whether new players start with the first battle and the lessons. If not, they count as having finished both.</param>
    public static LocalServer Start(string folder, int port = 0, bool hasEditors = false, bool hasLessons = false)
    {
        var reading = Task.Run(static () => Tables.Of(Folders.content));
        var site = Build(port);
        var store = new PlayerStore(folder);
        var pictures = new Pictures(Folders.content);
        var tables = reading.GetAwaiter().GetResult();
        var api = new Api(store, tables, pictures, hasEditors, hasLessons);
        site.Use(async (call, next) =>
        {
            if (IsFromGame(call.Request))
            {
                await next(call);
                return;
            }
            Log.WarnOnce("A request was refused because it used another host name than localhost, or came from a web page. Friends can connect through a tunnel.");
            call.Response.StatusCode = StatusCodes.Status403Forbidden;
        });
        site.MapPost("/{**path}", async (HttpRequest request, string? path) =>
        {
            using var body = new StreamReader(request.Body);
            string text = await body.ReadToEndAsync();
            return Results.Text(api.Answer(path ?? "", text, $"{request.Scheme}://{request.Host}/"));
        });
        site.UseWebSockets(new WebSocketOptions { KeepAliveInterval = Patience / 2, KeepAliveTimeout = Patience });
        var hall = new RoomHall(session => api.Read(session, static player => new RoomHall.Guest($"{player.id}", player.record.player_name)),
            static leave => Task.Delay(Patience).ContinueWith(_ => leave()), () => store.key);
        (api.companionsOf, api.isInRoom, api.roomsIn) = (hall.CompanionsOf, hall.HasInRoom, hall.RoomsIn);
        site.Map($"/{SocketRoomService.Path}", async (HttpContext call) =>
        {
            if (!call.WebSockets.IsWebSocketRequest) return;
            using var socket = await call.WebSockets.AcceptWebSocketAsync();
            var pipe = new RoomPipe(socket, LongestMessage, QuickestTalk);
            var visitor = new RoomHall.Visitor(hall, pipe.Send);
            try { await pipe.Run(visitor.Hear); }
            finally { visitor.Leave(); } // even if the player's message makes the server throw
        });
        Pages.Map(site, api, pictures, tables);
        site.StartAsync().GetAwaiter().GetResult();
        return new LocalServer(site, store, hall);
    }

    /// <summary>
    /// Rejects web pages that are open in the player's browser, since they can send requests to this machine, too. Their requests have an Origin header, or a
    /// host name of the page's own.
    /// </summary>
    private static bool IsFromGame(HttpRequest request) => request.Headers.Origin.Count == 0 && request.Host.Host is "localhost" or "127.0.0.1";

    internal static WebApplication Build(int port)
    {
        // Other builders read settings from the working directory, and watch all files below it.
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.Services.AddRoutingCore();
        builder.Services.AddSingleton<IHostLifetime, Guest>();
        builder.WebHost.UseKestrelCore().ConfigureKestrel(options =>
        {
            options.Listen(IPAddress.Loopback, port);
            options.AddServerHeader = false;
            options.Limits.MaxRequestBodySize = LongestRequest;
        });
        return builder.Build();
    }

    internal static string AddressOf(WebApplication site) => $"{site.Urls.First()}/";

    public void Dispose()
    {
        site.StopAsync(new CancellationTokenSource(1000).Token).Wait();
        ((IDisposable)site).Dispose();
        store.Dispose();
    }

    /// <summary>
    /// Lets the surrounding program decide when the server ends. The default lifetime would intercept Ctrl+C and the system's termination signal.
    /// </summary>
    private sealed class Guest : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellation) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellation) => Task.CompletedTask;
    }
}
