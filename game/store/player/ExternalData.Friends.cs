using Net;
using static ResourceManager;

/// <summary>Friends, their mails, and presents.</summary>
public partial class ExternalData
{
    public const uint FriendPointMaxCap = 20000;

    /// <summary>The player that the friend search looks for, and whom it found.</summary>
    public ulong searchId;
    public FriendData searchFriend;
    public FriendData selectFriendData { get; set; }
    public ulong selectPlayerId { get; set; }
    public string mailText = "";
    public List<MultiStampData> multiStampDataList = [];
    /// <summary>The presents in the box, and the one that is received.</summary>
    public List<BoxData> getPresentList = [];
    public BoxData getPresentBoxData;

    public void SetMultiStampData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadMultiStampData, SetMultiStampDataList, finished);

    public void SetMultiStampDataList(List<MultiStampData> stamps) => multiStampDataList = stamps;

    /// <summary>Takes presents out of the box.</summary>
    public void RemovePresent(ulong[] numbers)
    {
        foreach (ulong number in numbers ?? []) userInfo.boxListData?.u_box?.Remove($"{number}");
    }
}
