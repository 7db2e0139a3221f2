/*
 * Carries out errands to ground items and NPCs. PickUp, PickUpFromButton and Talk just note a
 * target; OnUpdate then reaches UpdatePickup or UpdateTalk through FollowTargets, frame after
 * frame, until the hero is near enough to send the request. FollowTargets puts a foe before an NPC
 * and an NPC before an item, so starting an errand clears the targets that would outrank it. Once
 * a request is sent its target is forgotten, without waiting for an answer.
 */
using Orvane.Engine;

namespace Orvane;

// Picking things up and talking to NPCs: both begin with walking there.
partial class PlayerController
{
    const double HAND_PATIENCE = 8, HAND_SKIP = 30;

    GroundItem? pickTarget;
    GameEntity? talkTarget;
    /// <summary>
    /// The start value of -10 keeps the one-second gap in UpdatePickup from holding back a first
    /// request at game time 0.
    /// </summary>
    double pickSentAt = -10, pickStartedAt;
    bool pickFromButton;

    public bool HasPickTarget => pickTarget.Alive();
    public bool HasButtonPick => HasPickTarget && pickFromButton;

    public void PickUp(GroundItem? item)
    {
        if (IsDead || !item.Alive())
            return;
        attackTarget = talkTarget = null;
        pickTarget = item;
        pickFromButton = false;
    }

    /// <summary>The hand button gives up after a while.</summary>
    public void PickUpFromButton(GroundItem? item)
    {
        PickUp(item);
        if (!HasPickTarget)
            return;
        pickFromButton = true;
        pickStartedAt = Clock.Game;
    }

    public void ClearPickup()
    {
        pickTarget = null;
        pickFromButton = false;
    }

    /// <summary>
    /// An item chosen through PickUp alone stays the target; it has no time limit either.
    /// </summary>
    public void CancelButtonPickup()
    {
        if (pickFromButton)
            ClearPickup();
    }

    public void Talk(GameEntity? npc)
    {
        if (IsDead || !npc.Alive())
            return;
        // What is just leaving a mix box is out of it when the hero arrives.
        if (!BagItems.IsMovingItem && Dealings.WhyBusy is { Length: > 0 } reason)
        {
            Status.Show(reason);
            return;
        }
        attackTarget = null;
        if (Dealings.IsAwaiting(npc.TypeNumber))
            return;
        Dealings.TurnAway();
        talkTarget = npc;
    }

    void UpdatePickup()
    {
        var item = pickTarget!;
        if (pickFromButton && Clock.Game - pickStartedAt > HAND_PATIENCE)
        {
            Log.Info($"[Inv] Mano: no se llego a {item.Label} (id {item.ServerId}) en 8 s; se omite.");
            ManualPickup.Skip(item, HAND_SKIP);
            ClearPickup();
            return;
        }
        // Distance takes the larger of the two axis differences, so a diagonal neighbour is near
        // enough: from (10,10) to (11,11) is 1.
        if (Distance((TileX, TileY), (item.TileX, item.TileY)) > 1)
        {
            // A new way is sought once the last one is used up, which spares a search and a walk
            // packet in each frame.
            if (path.Count == 0)
                Approach(item.TileX, item.TileY);
            return;
        }
        // The target is kept here, so the request goes out in a later frame, when a second has
        // passed since the last one.
        if (Clock.Game - pickSentAt < 1)
            return;
        pickSentAt = Clock.Game;
        Send(GroundItems.PickUp(item));
        Log.Info($"[Inv] Recoger {item.Label} (id {item.ServerId}){(pickFromButton ? " [mano]" : "")}.");
        ManualPickup.OnRequested(item);
        ClearPickup();
    }

    void UpdateTalk()
    {
        const int GATEKEEPER = 408, WEREWOLF = 407;
        var npc = talkTarget!;
        if (Distance((TileX, TileY), (npc.TileX, npc.TileY)) > 2)
        {
            if (path.Count == 0)
                Approach(npc.TileX, npc.TileY);
            return;
        }
        // The stick leads on meanwhile, and would begin its step again in each frame.
        if (!StickHeld)
            path.Clear();
        // Waits with the target kept: the talk goes on by itself in the first frame in which
        // neither holds.
        if (BagItems.IsMovingItem || Dealings.IsAwaited)
            return;
        // A trade may have begun on the way.
        if (Dealings.WhyBusy is { Length: > 0 } reason)
        {
            Status.Show(reason);
            talkTarget = null;
            return;
        }
        Face(npc.Owner.Position);
        Dealings.OnTalk(npc.TypeNumber);
        Send(Request.Marked(0x30).Id(npc.ServerId));
        Log.Info($"[NPC] Hablando con {npc.DisplayName} (id {npc.ServerId}).");
        if (npc.TypeNumber == GATEKEEPER)
            EventPeople.OpenGatekeeper();
        else if (npc.TypeNumber == WEREWOLF)
            EventPeople.OpenWerewolf();
        talkTarget = null;
    }
}
