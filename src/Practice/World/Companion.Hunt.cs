/*
 * Moves the companion: Duel closes in on a rival and strikes, Hunt follows a friend and hits
 * monsters close by. Both wait for strikesAt and push it on, so an action in one delays the other.
 * Hunt leaves her to Duel while there is a rival, and its wasAlong tells Duel whether she walks
 * home afterwards.
 */
namespace Orvane.Practice;

// The companion in a duel, and as one half of a hunting party. She does not drink: somebody else heals her.
partial class Companion
{
    const int ASIDE = 2, NEAR = 3, FAR = 12, REACH = 5;

    /// <summary>
    /// Read from the sample and not from Hero, whose place changes as she walks.
    /// </summary>
    static Character Home => Samples.Companion().Characters[0];

    internal bool IsHunting { get; set; }

    bool wasAlong, hasFought;

    void Duel()
    {
        if (server.Now < strikesAt)
            return;
        if (Session.Rival is not { Hero: { } rival } opponent)
        {
            // In a party she stays, since Hunt leads her from there.
            if (hasFought && !wasAlong)
                Walk(Home.X, Home.Y);
            hasFought = false;
            return;
        }
        hasFought = true;
        strikesAt = server.Now + BLOW_SECONDS;
        int x = rival.X - Hero.X, y = rival.Y - Hero.Y, away = Away(x, y);
        if (away > 1)
            WalkTowards(rival.X, rival.Y, away - 1);
        else
            Say(Packet.Short(7, 0x11).Bytes16BE(3, opponent.Id).Byte(5, 120).Byte(6, World.StepNumber(x, y) ?? Hero.Direction).Bytes);
    }

    void Hunt()
    {
        // She hunts with whoever is in her party, and goes home when that ends.
        bool isAlong = Friend?.Hero is { Party: { } party } && party == Hero.Party;
        // Must come before wasAlong is renewed: only the change from along to alone sends her
        // home, and just once.
        if (wasAlong && !isAlong && !IsHunting)
            GoHome();
        wasAlong = isAlong;
        // Whoever duels stays close to the other one.
        if (!isAlong && !IsHunting || Session.Rival is not null || Hero.Health <= 0 || Friend?.Hero is not { Health: > 0 } friend)
            return;
        // Stands before the wait for strikesAt, so she makes room even between two blows.
        if (friend.Map == Hero.Map && Away(friend.X - Hero.X, friend.Y - Hero.Y) < ASIDE)
            StepAside(friend);
        if (server.Now < strikesAt)
            return;
        strikesAt = server.Now + BLOW_SECONDS;
        int away = Away(friend.X - Hero.X, friend.Y - Hero.Y);
        // Up to 3 cells away she fights, up to 12 she walks until 2 are left, and beyond that or
        // on another map she uses Come.
        if (friend.Map != Hero.Map || away > FAR)
            Come();
        else if (away > NEAR)
            WalkTowards(friend.X, friend.Y, away - ASIDE);
        else if (server.World.Creatures.Where(one => one is { IsMonster: true, IsThere: true } && one.Map == Hero.Map).MinBy(AwayFrom) is { } prey && AwayFrom(prey) <= REACH)
            Aim(skill: 4, prey.Id);
    }

    /// <summary>Who clicks beside himself means the ground or a monster, not her.</summary>
    void StepAside(Character friend)
    {
        // The ring of cells exactly 2 away from the friend, without those that are not free.
        var places =
            from x in Enumerable.Range(-ASIDE, 2 * ASIDE + 1)
            from y in Enumerable.Range(-ASIDE, 2 * ASIDE + 1)
            where Away(x, y) == ASIDE && server.World.Grounds.IsFree(friend.Map, friend.X + x, friend.Y + y)
            select (X: friend.X + x, Y: friend.Y + y);
        // The cast to a nullable makes an empty ring give null; a plain tuple would give (0, 0)
        // and send her there.
        if (places.OrderBy(place => Away(place.X - Hero.X, place.Y - Hero.Y)).Cast<(int X, int Y)?>().FirstOrDefault() is { } place)
            Walk(place.X, place.Y);
    }

    void GoHome()
    {
        Session.MoveTo(Home.Map, Home.X, Home.Y);
        Say(0xC1, 0x04, 0xF3, 0x12);
    }

    int AwayFrom(Creature creature) => Away(creature.X - Hero.X, creature.Y - Hero.Y);

    /// <summary>
    /// A diagonal step counts as one, so this is also the number of steps on open ground: 3 across
    /// and 1 down are 3.
    /// </summary>
    static int Away(int x, int y) => Math.Max(Math.Abs(x), Math.Abs(y));

    /// <summary>
    /// Two steps share a byte, the first in the high half, so 3 steps take 2 bytes behind the 6 of
    /// the head. The count has only four bits in byte 5; Hunt asks for 10 at most.
    /// </summary>
    void WalkTowards(int x, int y, int steps)
    {
        var walk = Packet.Short(6 + (steps + 1) / 2, 0xD4).Byte(3, Hero.X).Byte(4, Hero.Y);
        int atX = Hero.X, atY = Hero.Y, bits = 0, direction = Hero.Direction;
        for (int i = 0; i < steps; i++)
        {
            int stepX = Math.Sign(x - atX), stepY = Math.Sign(y - atY);
            // Without a number for the step, the last direction stays.
            direction = World.StepNumber(stepX, stepY) ?? direction;
            (atX, atY) = (atX + stepX, atY + stepY);
            bits = i % 2 == 0 ? direction << 4 : bits | direction;
            walk.Byte(6 + i / 2, bits);
        }
        Say(walk.Byte(5, direction << 4 | steps).Bytes);
    }
}
