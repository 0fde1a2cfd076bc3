/// <summary>Where the player is at home: the leader's card, the ways to play, banners and news.</summary>
public partial class HomeManager : ManagerPageBase;
