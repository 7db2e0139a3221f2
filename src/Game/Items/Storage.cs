namespace Orvane;

/// <summary>Where an item lies, as item moves name it. What is below 0 belongs to others. The mix window's box has a number of its own kind of mix.</summary>
enum Storage { Bag = 0, Trade = 1, Vault = 2, OwnShop = 4, Shop = -1, OtherShop = -2, TheirTrade = -3, Chat = -9 }
