/// <summary>Opens a board by its number.</summary>
[Offered]
public sealed class PanelMissionChangeButton : Component
{
    public UILabel buttonLabel;

    private Action<int> callBack;
    private int listNumber;

    public void SetParam(Action<int> callBack, int listNumber)
    {
        (this.callBack, this.listNumber) = (callBack, listNumber);
        buttonLabel.text = $"{listNumber:#,0}";
    }

    public void OnClickPanelMissionChangeButton()
    {
        Play(SE_Type.SE_SELECT);
        callBack(listNumber);
    }
}
