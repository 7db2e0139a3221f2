namespace Orvane.Engine;

/// <summary>Wants to know when a scene object moves. It must only take a note: the move may still be under way.</summary>
interface IMoveListener
{
    void OwnerMoved();
}
