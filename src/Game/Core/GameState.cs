namespace Orvane;

/// <summary>Where the player is between the start and the world. Each state but the first has a scene.</summary>
enum GameState { Startup, Login, CharSelect, Loading, InGame }
