/*
 * Gives monsters and traps their turns as the server's clock moves on. LetMonstersAct picks those
 * whose ActsAt has come; each then fights a foe, marches to its Goal or strolls, in that order of
 * preference. Steps go through Move, which changes the position and tells the players on the map,
 * and the acting method then sets ActsAt for the next turn. Advance calls this while it holds
 * Gate.
 */
namespace Orvane.Practice;

// Monsters stroll about where they were born. One that was hit goes after whoever did it, but not far.
partial class PracticeServer
{
    /// <summary>
    /// ROOM and CHASE count from the birthplace, SIGHT from where the monster stands.
    /// </summary>
    const int ROOM = 3, CHASE = 9, SIGHT = 4;
    const double STEP_SECONDS = 0.7, MARCH_SECONDS = 1.2, BLOW_SECONDS = 1.8, SHORTEST_REST = 3, LONGEST_REST = 9;

    internal Random Dice { get; } = new(1);

    /// <summary>Whether something works that does so in so many cases of a hundred.</summary>
    internal bool Happens(int percent) => Troubles.Luck ?? Dice.Next(100) < percent;

    void LetMonstersAct()
    {
        foreach (var monster in World.Creatures)
        {
            // Guests leaves out the companion, so creatures on a map where it is alone do not act.
            if (!monster.IsMonster && !monster.IsTrap || !monster.IsThere || monster.IsHarmless || monster.ActsAt > Now || !Guests.Any(player => player.Hero?.Map == monster.Map))
                continue;
            // The first turn only draws a waiting time, so that they do not all start at once.
            if (monster.ActsAt == 0)
                Rest(monster);
            else if ((FoeOf(monster) ?? (monster.Foe = Prey(monster))) is { Hero: { } hero } foe)
                Attack(monster, foe, hero);
            else if (monster.Goal is { } goal)
                March(monster, goal.X, goal.Y);
            else if (!monster.IsTrap)
                Stroll(monster);
        }
    }

    /// <summary>Fierce ones need not be hit first.</summary>
    GameSession? Prey(Creature monster) => !monster.IsFierce && !monster.IsTrap ? null
        : Players.FirstOrDefault(player => player.Hero is { Health: > 0 } hero && hero.Map == monster.Map && Away(hero.X - monster.X, hero.Y - monster.Y) <= (monster.IsTrap ? 1 : SIGHT));

    void Rest(Creature monster) => monster.ActsAt = Now + SHORTEST_REST + Dice.NextDouble() * (LONGEST_REST - SHORTEST_REST);

    static GameSession? FoeOf(Creature monster)
    {
        // The limit lies between birthplace and hero, wherever the monster is: born at x 10, it
        // follows to x 19 and gives up at 20. A Goal lifts the limit.
        if (monster.Foe?.Hero is not { Health: > 0 } hero || hero.Map != monster.Map || monster.Goal is null && Away(hero.X - monster.HomeX, hero.Y - monster.HomeY) > CHASE)
            monster.Foe = null;
        return monster.Foe;
    }

    void Attack(Creature monster, GameSession foe, Character hero)
    {
        int x = hero.X - monster.X, y = hero.Y - monster.Y;
        if (Away(x, y) > 1)
        {
            if (monster.IsTrap)
            {
                // A trap cannot follow. ActsAt stays as it is, so it looks for prey again at the
                // next Advance.
                monster.Foe = null;
                return;
            }
            Move(monster, Math.Sign(x), Math.Sign(y));
            monster.ActsAt = Now + STEP_SECONDS;
            return;
        }
        monster.Direction = World.StepNumber(x, y) ?? monster.Direction;
        foe.SufferFrom(monster);
        monster.ActsAt = Now + BLOW_SECONDS;
    }

    void March(Creature monster, int x, int y)
    {
        Move(monster, Math.Sign(x - monster.X), Math.Sign(y - monster.Y));
        monster.ActsAt = Now + MARCH_SECONDS;
    }

    void Stroll(Creature monster)
    {
        var (x, y) = World.Step(Dice.Next(8));
        // Born at x 10 and now at 13, a step to 14 would end 4 away, so it goes to 12 instead.
        // This also leads it back after a chase.
        if (Away(monster.X + x - monster.HomeX, monster.Y + y - monster.HomeY) > ROOM)
            (x, y) = (Math.Sign(monster.HomeX - monster.X), Math.Sign(monster.HomeY - monster.Y));
        Move(monster, x, y);
        Rest(monster);
    }

    void Move(Creature monster, int x, int y)
    {
        int fromX = monster.X, fromY = monster.Y;
        // On blocked ground nothing changes and nobody is told, but the callers still use up the
        // turn.
        if (!World.Grounds.IsFree(monster.Map, fromX + x, fromY + y))
            return;
        (monster.X, monster.Y) = (fromX + x, fromY + y);
        monster.Direction = World.StepNumber(x, y) ?? monster.Direction;
        Tell(monster.Map, player => player.Walks(monster.Id, fromX, fromY, monster.X, monster.Y, monster.Direction));
    }

    /// <summary>The nearest monster or trap to each player strikes, uses a skill or dies.</summary>
    void Order(string deed)
    {
        foreach (var player in Guests.ToArray())
        {
            if (player.Hero is not { } hero)
                continue;
            var nearest = World.Creatures.Where(one => (one.IsMonster || one.IsTrap) && one.IsThere && one.Map == hero.Map).MinBy(one => Away(one.X - hero.X, one.Y - hero.Y));
            if (nearest is not null)
                player.Meet(nearest, deed);
        }
    }

    /// <summary>
    /// A diagonal step counts as one: (3, -2) is 3 away.
    /// </summary>
    static int Away(int x, int y) => Math.Max(Math.Abs(x), Math.Abs(y));
}
