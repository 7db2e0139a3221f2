namespace Orvane;

// Ways over the tiles. A path lists its tiles without the one where it begins.
partial class MapAttributes
{
    const int STRAIGHT = 10, DIAGONAL = 14, LONGEST_STRAIGHT_PATH = 14;

    // One search at a time; a stamp in place of clearing 65,536 cells for each.
    static readonly int[] cost = new int[MapLoader.CELLS], cameFrom = new int[MapLoader.CELLS], stamp = new int[MapLoader.CELLS];
    static readonly PriorityQueue<int, (int Estimate, int Id)> open = new();
    static int search;

    /// <summary>
    /// The hero's way, around others where possible; in towns a crowd does not stop it.
    /// Leads as near as it can when the target cannot be reached.
    /// </summary>
    public static List<(int X, int Y)> FindPath(int sx, int sy, int tx, int ty, int maxExpanded)
    {
        var path = FindPathCore(sx, sy, tx, ty, maxExpanded, avoidChars: true);
        bool arrives = path.Count > 0 && path[^1] == (tx, ty);
        bool crowdMayYield = Occupied.Count > 0 && (IsSafeZone(sx, sy) || IsSafeZone(tx, ty)) && !IsOccupied(tx, ty);
        return arrives || !crowdMayYield ? path : FindPathCore(sx, sy, tx, ty, maxExpanded, avoidChars: false);
    }

    public static List<(int X, int Y)> FindPathCore(int sx, int sy, int tx, int ty, int maxExpanded, bool avoidChars)
    {
        if ((sx, sy) == (tx, ty) || !IsInside(sx, sy))
            return [];

        search++;
        open.Clear();
        int start = sx + SIZE * sy, target = tx + SIZE * ty, best = start, bestRest = Rest(start);
        cost[start] = 0;
        cameFrom[start] = -1;
        stamp[start] = search;
        open.Enqueue(start, (bestRest, start));
        for (int expanded = 0; expanded < maxExpanded && open.TryDequeue(out int node, out var priority);)
        {
            // An entry that a shorter way has replaced.
            if (priority.Estimate != cost[node] + Rest(node))
                continue;
            expanded++;
            if (node == target)
            {
                best = target;
                break;
            }
            if (Rest(node) < bestRest)
                (best, bestRest) = (node, Rest(node));
            for (int direction = 0; direction < 8; direction++)
                Visit(node, direction);
        }

        List<(int, int)> path = [];
        for (int node = best; node != start; node = cameFrom[node])
            path.Add((node % SIZE, node / SIZE));
        path.Reverse();
        return path;

        int Rest(int node)
        {
            int dx = Math.Abs(node % SIZE - tx), dy = Math.Abs(node / SIZE - ty);
            return STRAIGHT * Math.Max(dx, dy) + (DIAGONAL - STRAIGHT) * Math.Min(dx, dy);
        }

        void Visit(int from, int direction)
        {
            var (dx, dy) = RynSpace.Step(direction);
            int x = from % SIZE + dx, y = from / SIZE + dy, node = x + SIZE * y;
            if (!IsWalkable(x, y) || avoidChars && Occupied.Contains(node))
                return;
            bool isDiagonal = dx != 0 && dy != 0;

            // Nobody squeezes between two blocked corners.
            if (isDiagonal && !(IsWalkable(x - dx, y) && IsWalkable(x, y - dy)))
                return;
            int length = cost[from] + (isDiagonal ? DIAGONAL : STRAIGHT);
            if (stamp[node] == search && cost[node] <= length)
                return;
            stamp[node] = search;
            cost[node] = length;
            cameFrom[node] = from;
            open.Enqueue(node, (length + Rest(node), node));
        }
    }

    /// <summary>Up to 14 steps straight towards a target; with walls it slides along them or stops.</summary>
    public static List<(int X, int Y)> StraightPath(int sx, int sy, int tx, int ty, bool checkWalls)
    {
        List<(int, int)> path = [];
        for (int x = sx, y = sy; (x, y) != (tx, ty) && path.Count < LONGEST_STRAIGHT_PATH; path.Add((x, y)))
        {
            int dx = Math.Sign(tx - x), dy = Math.Sign(ty - y);
            if (!checkWalls || IsWalkable(x + dx, y + dy))
                (x, y) = (x + dx, y + dy);
            else if (dx == 0 || dy == 0)
                break;
            else if (IsWalkable(x + dx, y))
                x += dx;
            else if (IsWalkable(x, y + dy))
                y += dy;
            else
                break;
        }
        return path;
    }
}
