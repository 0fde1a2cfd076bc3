public partial class ResourceManager
{
    public GashaTicketList gashaTicketList = new();
    public GemLimitedList gemLimitedList = new();
}
