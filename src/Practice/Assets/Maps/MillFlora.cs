using System.Text;

namespace Orvane.Practice;

/// <summary>Full plants for the wood of the mill, and the list that says which of the map's objects they replace.</summary>
static class MillFlora
{
    const string FOLDER = "Flora/n3_noria";

    /// <summary>Trees stand for trees; what is low comes in groups, so high in units. Lights and pillars stay as they are.</summary>
    const string LIST = """
        {
          "models": {
            "Oak1": { "kind": "tree", "wind": 1 }, "Birch1": { "kind": "tree", "wind": 1.2 }, "Oak2": { "kind": "tree", "wind": 0.8 },
            "Rock1": { "kind": "rock" }, "Bush1": { "wind": 0.8 }, "Fern1": { "wind": 1 },
            "Grass1": { "wind": 1 }, "Grass2": { "wind": 1 }, "Grass4": { "wind": 1 }, "TriGrass": { "wind": 1 }
          },
          "types": {
            "0": { "models": ["Oak1"] }, "2": { "models": ["Birch1"] }, "3": { "models": ["Oak2", "Oak1"] },
            "4": { "models": ["Fern1"], "count": [3, 5], "height": 55 },
            "5": { "models": ["Grass1", "Grass2"], "count": [6, 10], "height": 45 },
            "11": { "models": ["Grass2", "Fern1"], "count": [3, 5], "height": 35 },
            "12": { "models": ["Grass4", "Fern1"], "count": [3, 5], "height": 35 },
            "13": { "models": ["Fern1"], "count": [3, 5], "height": 35 },
            "14": { "models": ["Grass1", "Grass4"], "count": [3, 5], "height": 35 },
            "15": { "models": ["Bush1"], "count": [3, 5], "height": 35 },
            "16": { "models": ["TriGrass", "Grass4"], "count": [3, 5], "height": 35 },
            "21": { "models": ["Rock1"] }, "22": { "models": ["Rock1"] },
            "26": { "models": ["Grass2", "TriGrass"], "count": [5, 8], "height": 45 },
            "1": { "keep": true }, "9": { "keep": true }, "34": { "keep": true }, "35": { "keep": true }
          }
        }
        """;

    public static void Make(AssetFolder assets)
    {
        assets.Write($"{FOLDER}/n3_catalog.json", Encoding.UTF8.GetBytes(LIST));
        foreach (var (name, model) in Scenery.FullPlants())
            assets.Write($"{FOLDER}/{name}.smd", ModelFile.Model(model));
    }
}
