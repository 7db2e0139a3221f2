namespace Orvane;

partial class MixRecipes
{
    /// <summary>How much of an ingredient is in the box.</summary>
    public enum SourceState { No, Partially, Yes }

    public readonly record struct SourceLine(string Text, SourceState State);

    /// <summary>What the box will make, or comes closest to.</summary>
    public sealed class Result
    {
        public bool Empty { get; set; } = true;
        public BmdRecipe? Recipe { get; set; }
        /// <summary>The closest recipe; its ingredients are listed.</summary>
        public BmdRecipe? Similar { get; set; }
        public string NameLine1 { get; set; } = "";
        public string TypeLabel { get; set; } = "Regular Combination";

        // By the explained recipe.
        public int BmdRate { get; set; }
        public long BmdZen { get; set; }

        /// <summary>The server's own rule, and why it refuses.</summary>
        public SrvRecipe? Server { get; set; }
        public string ServerError { get; set; } = "";

        // To be shown.
        public int Rate { get; set; }
        public int Plus { get; set; }
        public long Zen { get; set; }
        public bool RateFromServer { get; set; }
        public bool VipApplied { get; set; }
        public bool CharmApplied { get; set; }
        public int LuckJewels { get; set; }
        public List<SourceLine> Sources { get; } = [];
        public List<string> Desc { get; } = [];

        public bool Ready => Recipe is not null || Server is not null;
        public float LuckBonus => LuckJewels * JewelOfLuckBonus;
        public string DisplayName => Recipe is null && Server is not null ? Server.Name : NameLine1;
    }

    /// <summary>What the rate of a recipe is computed from: values in zen of all items of a kind.</summary>
    public sealed class RateCalc(BmdRecipe recipe)
    {
        public BmdRecipe Recipe { get; } = recipe;
        public float Item { get; set; }
        public float Wing { get; set; }
        public float Exc { get; set; }
        public float Equip { get; set; }
        public float Set { get; set; }
        public float NonJewel { get; set; }
        /// <summary>The level of the first source.</summary>
        public int Level1 { get; set; }
        public bool Luck { get; set; }
        public float LuckBonus => Luck ? 25 : 0;
    }
}
