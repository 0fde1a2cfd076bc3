using System.Collections;

namespace GameBattle;

/// <summary>A unit goes to an item on the field and takes it, and the effect is shown. The creator of the action sets the details.</summary>
public sealed class ItemActionInfo : ActionManager.ActionInfo
{
    public Vector2 selectPos;
    public BattleFieldItem item;
    /// <summary>Called when the unit has arrived, after the first part of the effect, and at the end.</summary>
    public Action selectCall, labelPointCall, endCall;
    /// <summary>Stops the action while it returns true.</summary>
    public Func<bool> waitCall;
    public Func<SpriteEffectController> effectCreate;
    /// <summary>Returns the units that stay bright in the meantime.</summary>
    public Func<IEnumerable<CharacterUnit>> targetCall;

    private IEnumerator steps;

    public override bool Start()
    {
        UnitRefresh();
        unit.mapPosition = selectPos;
        steps = Run();
        return true;
    }

    /// <summary>The partners may have swapped since the action was created.</summary>
    private void UnitRefresh()
    {
        if (unit.currentBuddy is { isFront: true } buddy) unit = buddy.front;
    }

    public override void Update()
    {
        if (!steps.MoveNext()) SetEnd();
    }

    private IEnumerator Run()
    {
        if (unit.viewPosition != selectPos)
            move = new CharacterUnit.MoveUnitData(unit, unit.viewPosition, selectPos, true, static arrived => arrived.AnimIdle());
        while (MoveUpdate()) yield return null;
        if (item != null && item.isUseItem()) item.UseItem();
        selectCall?.Invoke();
        while (waitCall?.Invoke() == true) yield return null;

        var effect = effectCreate?.Invoke();
        if (effect != null)
        {
            var label = 0;
            effect.PlayEffectLabelNext(ref label);
            unit.ParentLinkController(effect);
            _noBlindTargets = targetCall?.Invoke().ToList() ?? [];
            BeginBlindScreen();
            if (!_noBlindTargets.Contains(unit)) unit.BlindRestart();
            while (effect.isPlay) yield return null;
            label = 1; // set again, in case the effect wasn't loaded at the first call
            if (effect.IsLabelData()) effect.PlayEffectLabelNext(ref label);
            effect.SetPlayEndDestroy(true);
        }
        labelPointCall?.Invoke();
        while (effect != null) yield return null;
        EndBlindScreen();
        gm.SafeZoomReset();
        endCall?.Invoke();
    }

    public override void Destroy() => EndBlindScreen();
}
