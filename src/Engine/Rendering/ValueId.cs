namespace Orvane.Engine;

/// <summary>The name of a shader value as a small number. Hot code keeps one in a static field; elsewhere a text will do.</summary>
public readonly record struct ValueId
{
    static readonly Dictionary<string, int> numbers = [];
    static readonly List<string> names = [];
    static readonly Lock guard = new();

    public int Number { get; }

    public ValueId(string name)
    {
        lock (guard)
        {
            if (!numbers.TryGetValue(name, out int number))
            {
                number = names.Count;
                numbers.Add(name, number);
                names.Add(name);
            }
            Number = number;
        }
    }

    public string Name
    {
        get
        {
            lock (guard)
                return names[Number];
        }
    }

    public static implicit operator ValueId(string name) => new(name);
}
