using System.Collections;

/// <summary>A page of advice while the game loads. It is followed by the agreements or the title.</summary>
public partial class NotesPageManager : ManagerPageBase
{
    public Transform rootPageTop;
    public DataNotesPageTop dataNotesPageTop = new();

    private PageTop pageTop;
    private float wait;

    [Serializable]
    public class DataNotesPageTop
    {
        /// <summary>In seconds: the time after which the next page opens by itself, and the time before which taps are ignored.</summary>
        public float moveTime, moveLockTime;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneNotes);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(pageTop = new PageTop(this, rootPageTop));
        OpenScene(TransitMode.Notes_Top);
    }

    public void OnClickMoveNextScene()
    {
        if (pageTop?.MoveNextScene() == true) Play(SE_Type.SE_SELECT);
    }
}
