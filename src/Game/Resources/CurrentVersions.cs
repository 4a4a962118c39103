namespace Brightmere.Game;

/// <summary>The content with which the game was built, for a device that has no patch.</summary>
public static class CurrentContentPackVersion
{
    public const int ContentPackVersion = 564;
}

/// <summary>The build's name.</summary>
public static class CurrentBundleVersion
{
    public const string BundleVersion = "1.1.2.1011", SvnRevision = "r0";
}

/// <summary>The build's number.</summary>
public static class CurrentVersionCode
{
    public const int VersionCode = 112;
}
