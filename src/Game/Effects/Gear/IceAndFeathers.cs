namespace Orvane;

/// <summary>Stars of ice around the frost mace, and feathers that leave the stinger bow.</summary>
static class IceAndFeathers
{
    public static void Wear(Outfit outfit) { }
}
