/*
 * Writes authored JSON into a temporary folder, mounts it and loads it as a CharFXCollection, to
 * see that names, curves and references to other assets are resolved.
 */
using Brightmere.Engine;

namespace Brightmere.Game.Tests;

public sealed class DataAssetsTests : GameTest
{
    readonly string folder = Directory.CreateTempSubdirectory("assets").FullName;

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    CharFXCollection? Load(string name, string json)
    {
        // The JSON refers to "spark", so an asset of that name must exist before the folder is
        // mounted; an empty node will do.
        File.WriteAllText(Path.Combine(folder, "spark.xml"), "<Node/>");
        File.WriteAllText(Path.Combine(folder, name + ".json"), json);
        Resources.Mount(folder);
        return Resources.Load<CharFXCollection>(name);
    }

    [Fact]
    public void Authored_data_becomes_records_and_a_wrong_name_is_found()
    {
        var all = Load("fighters", """
            { "Idle": { "AnimationName": "idle" }, "FreezeColor": "80C0FF", "JumpAnimCurve": [[0, 0], [0.5, 4], [1, 0]],
              "DmgEffectStuff": [{ "WeaponMatType": "Slash", "Fx": { "ParticleObj": "spark", "Attached": true } }] }
            """)!;
        // At 0.5 the curve meets its middle key, so 4 is exact however it runs between keys.
        Assert.Equal(("idle", 4f, WeaponMaterialType.Slash),
            (all.Idle!.AnimationName, all.JumpAnimCurve.Evaluate(.5f), all.DmgEffectStuff[0].WeaponMatType));
        Assert.Same(Resources.Load<Template>("spark"), all.DmgEffectStuff[0].Fx!.ParticleObj);
        // AngryModeBlink isn't in the JSON, so this is the value that a member left out gets.
        Assert.Equal(0.5f, all.AngryModeBlink);
        // One unknown name, or one reference to a missing asset, makes the whole load null instead
        // of leaving a gap in the record.
        Assert.Null(Load("misspelt", """{ "Idel": { } }"""));
        Assert.Null(Load("lost", """{ "LastDamage": { "Fx": { "ParticleObj": "nowhere" } } }"""));
    }
}
