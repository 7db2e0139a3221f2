namespace Orvane.Practice;

partial class GameSession
{
    void EnterGate(Character hero, byte[] message)
    {
        if (Gates.Destination(message.U16LE(4)) is { } place)
            MoveTo(place.Map, place.X, place.Y);
    }

    void Warp(Character hero, byte[] message)
    {
        int number = message.U16LE(8);
        var warp = WarpTable.All.FirstOrDefault(one => one.Number == number);
        // Some classes travel earlier, except to where only the best may go.
        int level = warp.Level != 400 && hero.Class / 4 is 3 or 4 or 6 ? warp.Level * 2 / 3 : warp.Level;
        if (warp.Number != number || hero.Health <= 0 || hero.Level < level || hero.Money < warp.Price || IsRefused())
        {
            SayAsServer("No puedes viajar a ese lugar.");
            return;
        }
        hero.Money -= warp.Price;
        SendMoney(hero);
        if (warp.Map == EventMatch.FORTRESS)
            server.Begin(new Fortress(server, warp.X, warp.Y, warp.Level), this);
        else
            MoveTo(warp.Map, warp.X, warp.Y);
    }

    /// <summary>Somewhere else on the same map, at once.</summary>
    void StandAt(int x, int y)
    {
        if (Hero is not { } hero)
            return;
        (hero.X, hero.Y) = (x, y);
        Tell(_ => Packet.Short(7, 0x15).Bytes16BE(3, id).Byte(5, x).Byte(6, y), toSelf: true);
    }

    /// <summary>The client has loaded the map to which it was sent.</summary>
    void SeeMap(Character hero, byte[] message) => ShowSurroundings(hero);

    /// <summary>The client answers when it has the new map, and then sees who is there.</summary>
    internal void MoveTo(int map, int x, int y)
    {
        if (Hero is not { } hero)
            return;
        EndTrade(CANCELLED);
        EmptyMixBox(hero);
        if (map != hero.Map)
        {
            EndDuel();
            blows.Clear();
        }
        (window, visited) = (NONE, null);
        server.Tell(hero.Map, _ => Leaves(id), except: this);
        (hero.Map, hero.X, hero.Y) = (map, x, y);
        Send(extended
            ? Packet.Short(10, 0x1C).Byte(3, 0x0F).Byte(4, 1).Bytes16BE(5, map).Byte(7, x).Byte(8, y)
            : Packet.Short(7, 0x1C).Byte(3, 1).Byte(4, map).Byte(5, x).Byte(6, y));
    }
}
