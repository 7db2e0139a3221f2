namespace Orvane;

/// <summary>Turns speech into text. Any call may throw.</summary>
interface ISpeech
{
    /// <summary>The player lets the game hear him.</summary>
    bool IsAllowed { get; }
    void AskPermission();

    bool IsAvailable();
    void Start();
    /// <summary>Listening ends; the whole text or an error follows.</summary>
    void Stop();
    void Cancel();
    /// <summary>2 when the whole text is there, 3 after an error, anything else while it works.</summary>
    int State();
    /// <summary>What it has understood so far.</summary>
    string? Partial();
    int Error();
    /// <summary>The whole text. After an error it makes room for the next one.</summary>
    string? Take();
}

/// <summary>Desktops have none.</summary>
sealed class NoSpeech : ISpeech
{
    public bool IsAllowed => true;
    public void AskPermission() { }
    public bool IsAvailable() => false;
    public void Start() { }
    public void Stop() { }
    public void Cancel() { }
    public int State() => 3;
    public string? Partial() => null;
    public int Error() => 0;
    public string? Take() => null;
}
