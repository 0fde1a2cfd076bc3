using System.Net;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Server;

/// <summary>The game's own server. It starts inside the program, or runs by itself; it only listens to this machine.</summary>
public sealed class LocalServer : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMilliseconds(RoomHall.Patience);

    /// <summary>Bytes. No call and no message of the game comes near to it.</summary>
    private const int LongestRequest = 1 << 20, LongestMessage = 1 << 16, QuickestTalk = 1 << 18;

    private readonly WebApplication site;

    /// <summary>Ends in a slash.</summary>
    public string address { get; }

    internal PlayerStore store { get; }

    /// <summary>Where its players meet.</summary>
    internal RoomHall hall { get; }

    private LocalServer(WebApplication site, PlayerStore store, RoomHall hall)
    {
        (this.site, this.store, this.hall) = (site, store, hall);
        address = AddressOf(site);
    }

    /// <param name="folder">Where players are kept.</param>
    /// <param name="port">0 takes a free one.</param>
    /// <param name="hasEditors">Answers those who change players for tests.</param>
    /// <param name="hasLessons">New players begin with the first battle; else they know the game already.</param>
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
            Log.WarnOnce("Somebody is refused who calls the server by another name than localhost, or from a web page. Friends come through a tunnel.");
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
            finally { visitor.Leave(); } // also if he says what the server can't bear
        });
        Pages.Map(site, api, pictures, tables);
        site.StartAsync().GetAwaiter().GetResult();
        return new LocalServer(site, store, hall);
    }

    /// <summary>
    /// A page that is open in the player's browser can call this machine too. Its browser tells where it comes from, or has found the server under
    /// a name of the page's own.
    /// </summary>
    private static bool IsFromGame(HttpRequest request) => request.Headers.Origin.Count == 0 && request.Host.Host is "localhost" or "127.0.0.1";

    internal static WebApplication Build(int port)
    {
        var builder = WebApplication.CreateEmptyBuilder(new()); // others read settings from the folder where the player is, and watch all below it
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

    /// <summary>The program around the server decides when it ends. The usual lifetime would keep Ctrl+C and the system's request from it.</summary>
    private sealed class Guest : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellation) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellation) => Task.CompletedTask;
    }
}
