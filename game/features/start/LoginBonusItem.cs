using System.Collections;
using Net;

/// <summary>The gift of a day. Past days are already stamped; today's stamp is animated.</summary>
public class LoginBonusItem : LanguageUtil
{
    private const float animationSpeed = 0.3f;

    [Optional] public PresentIconBase presentIconBase;
    [Optional] public UnitIconBase unitIconBase;
    public SceneObject get, noGet;
    public UISprite stamp;
    /// <summary>Highlights the current day after it was stamped.</summary>
    public SceneObject light;
    public UILabel dayLabel;
    [Optional] public UILabel numLabel;

    public bool isToday { get; private set; }

    public virtual void Initialize(bool isToday, bool isGet, string dayString, string itemPackage)
    {
        var item = ItemPackageData.ReadAll(itemPackage).FirstOrDefault();
        bool isUnit = item is { type: (int)GameConfig.PresentItemType.Charactor };
        unitIconBase.sceneObject.SetActive(isUnit);
        presentIconBase.sceneObject.SetActive(item != null && !isUnit);
        if (item != null && BoxData.GetConvertItemPackageDataToBoxData(item).FirstOrDefault() is { } present)
        {
            if (isUnit) unitIconBase.EditUnitData(new CharaData(present));
            else presentIconBase.EditItemDataExceptNum(present);
            numLabel.text = $"x{present.num:#,0}";
        }
        ShowDay(isToday, isGet, dayString);
    }

    protected void ShowDay(bool isToday, bool isGet, string dayString)
    {
        this.isToday = isToday;
        get.SetActive(isToday || isGet);
        noGet.SetActive(!isToday && !isGet);
        stamp.sceneObject.SetActive(isGet && !isToday);
        dayLabel.text = dayString;
    }

    public IEnumerator StampAnimation()
    {
        yield return new WaitSeconds(animationSpeed);
        StartStampAnimation();
        yield return new WaitSeconds(3 * animationSpeed);
        light.SetActive(true);
    }

    private void StartStampAnimation()
    {
        stamp.sceneObject.SetActive(true);
        var tween = stamp.sceneObject.GetOrAdd<TweenScale>();
        (tween.from, tween.to, tween.duration) = (Vector3.one * 3, Vector3.one, 0.15f);
        tween.onFinished.Add(() => Play(SE_Type.SE_LOGIN_MARK), isOnce: true);
        tween.ResetToBeginning();
        tween.PlayForward();
    }
}
