using System.Collections;

namespace GameBattle;

/// <summary>A unit goes to what lies on the field and takes it, and everybody sees what that does. Whoever makes the action says how.</summary>
public sealed class ItemActionInfo : ActionManager.ActionInfo
{
    public Vector2 selectPos;
    public BattleFieldItem item;
    /// <summary>The unit has arrived; the effect's first part is over; all is over.</summary>
    public Action selectCall, labelPointCall, endCall;
    /// <summary>Holds the action up while it answers true.</summary>
    public Func<bool> waitCall;
    public Func<SpriteEffectController> effectCreate;
    /// <summary>Who stays bright meanwhile.</summary>
    public Func<IEnumerable<CharacterUnit>> targetCall;

    private IEnumerator steps;

    public override bool Start()
    {
        if (unit.currentBuddy is { isFront: true } buddy) unit = buddy.front;
        unit.mapPosition = selectPos;
        steps = Run();
        return true;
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
            label = 1; // also if the effect had still to be fetched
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
