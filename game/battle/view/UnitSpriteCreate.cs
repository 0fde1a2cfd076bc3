/// <summary>Gathers what a unit's figure is made of, and puts it together. Makes plain figures until it is built.</summary>
public partial class UnitSpriteCreate : SingleObject<UnitSpriteCreate>
{
    public void AddLoadList(OrderInfo order) { }

    public void AddLoadGimmickList(OrderInfo order) { }

    public SpriteUnitController CreateUnit(OrderInfo order) => new SceneObject("unit").Add<SpriteUnitController>();

    /// <summary>Asks for the effects of a technique's motion.</summary>
    public void AddLoadEx(SpriteUnitController.AnimRef motion) { }

    public void Refresh() { }
}
