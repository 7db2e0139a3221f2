/*
 * Gathers the tables in one AssetFolder: the first five come back as finished bytes and are stored
 * here, while the last three calls receive the folder itself.
 */
namespace Orvane.Practice;

/// <summary>The binary data tables of the folder "Local".</summary>
static class SampleTables
{
    public static void Make(AssetFolder assets, int seed)
    {
        // The second group names no flags, so its flag bytes stay zero.
        assets.Write("Local/ServerList.bmd", ServerNames.Write(new(0, "Aurora", 1, 2, 3), new(1, "Brisa")));
        assets.Write("Local/Gate.bmd", GateFile.Write(Gates.All));
        assets.Write("Local/Eng/item_eng.bmd", ItemTable.Write());
        assets.Write("Local/Eng/skill_eng.bmd", SkillTable.Write());
        assets.Write("Local/Eng/MoveReq_eng.bmd", WarpTable.Write());
        MasterTable.Make(assets);
        CashShopFiles.Make(assets);
        TalkTables.Make(assets);
    }
}
