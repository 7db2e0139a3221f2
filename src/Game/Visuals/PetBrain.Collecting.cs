/*
 * Moves a collecting pet through a cycle of states: Stand, Move to the money, Get it, Return, and
 * Stand again. Collect runs the cycle and the steering, and leaves the Get state to Fetch, which
 * sends the pick-up request. Begin stamps rootTime on entering a state, and the time limits are
 * measured from it.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Collectors run to money on the ground, circle it, and come back.
partial class PetBrain
{
    const float SearchLength = 300, CircleRadius = 50, LOST = 900;

    enum St { Stand, Move, Get, Return }

    St st;
    GroundItem? root;
    double rootTime, sendTime;
    bool sent;

    void Collect(ref Vector3 p, Vector3 owner)
    {
        p.Y = owner.Y + Lift;
        if (st == St.Stand && !root.Alive() && FindMoney(owner) is { } money)
        {
            (root, sent) = (money, false);
            Begin(St.Move);
        }
        // A pet left too far behind jumps back to its owner and forgets its money, whatever its
        // state.
        if (FlatDistance(p, owner) > LOST)
        {
            (st, root) = (St.Stand, null);
            var near = Circle(owner, 4);
            (p.X, p.Z) = (near.X, near.Z);
        }

        if (st == St.Get)
        {
            Fetch(p);
            return;
        }
        if (st == St.Move && !root.Alive())
        {
            Begin(St.Return);
            return;
        }
        bool isIdle = st == St.Stand, circles = !isIdle || Mode == Kind.Collecter;
        var target = st == St.Move ? Circle(root!.Owner.Position, 2) : circles ? Circle(owner, 4) : owner;
        angle = TurnTo(angle, AngleTo(p, target), isIdle ? 8 : 20);
        float distance = FlatDistance(p, target), stop = st == St.Move ? 20 : circles ? 10 : 100;
        Advance(ref p, speed);
        // Speed falls with the logarithm of the distance, about 11.5 at 100 when not idle, and
        // takes effect at the next Advance. Zero means arrived, which the state changes below rely
        // on.
        speed = distance <= stop ? 0 : (isIdle ? 2.3f : 2.5f) * MathF.Log(MathF.Max(distance, 1.0001f));
        Anim?.SpeedScale = Mode == Kind.Unicorn && isIdle ? speed == 0 ? 0.35f : 1.2f : 1;

        double since = Clock.Game - rootTime;
        if (st == St.Move && (speed == 0 || since > 100))
        {
            Begin(St.Get);
            sendTime = Clock.Game;
        }
        else if (st == St.Return && (speed == 0 || since > 3))
        {
            // Begin isn't needed, as Stand has no time limit.
            st = St.Stand;
        }
    }

    /// <summary>Asks for the money after a second, and gives up after three.</summary>
    void Fetch(Vector3 p)
    {
        if (!root.Alive() || Clock.Game - rootTime > 3)
        {
            root = null;
            Begin(St.Return);
            return;
        }
        angle = TurnTo(angle, AngleTo(p, root.Owner.Position), 10);
        Anim?.SpeedScale = 1;
        // Only the owner's own client asks, once per chosen item; without a network manager, sent
        // stays false and the next call tries again.
        if (sent || !LocalOwner || Clock.Game - sendTime <= 1 || NetworkManager.Instance is not { } net)
            return;
        sent = true;
        net.Send(GroundItems.PickUp(root));
    }

    void Begin(St next) => (st, rootTime) = (next, Clock.Game);

    static GroundItem? FindMoney(Vector3 owner)
    {
        foreach (var item in GroundItems.All)
        {
            // Distance counts from the owner, not the pet, and the first match wins, not the
            // nearest.
            if (item.Alive() && item.IsZen && FlatDistance(item.Owner.Position, owner) < SearchLength)
                return item;
        }
        return null;
    }

    /// <summary>A point that runs around the middle in so many seconds.</summary>
    static Vector3 Circle(Vector3 middle, double seconds)
    {
        // With 4 seconds a lap and the clock at 5, a quarter is done, so the point lies 50 along
        // X.
        var (sin, cos) = Math.SinCos(Clock.Game % seconds / seconds * Math.Tau);
        return middle + new Vector3((float)sin, 0, (float)cos) * CircleRadius;
    }
}
