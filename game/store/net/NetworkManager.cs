/// <summary>Speaks with the game's server, and keeps what its answers hold for the whole run.</summary>
public partial class NetworkManager : SingleObject<NetworkManager>;
