namespace Marivel.Core;

/// <summary>Where an asset is loaded from and where it is authored.</summary>
public readonly record struct ResourcesAssetPath(string FolderPathInResources, string AssetName, string Extension = ".asset")
{
    public string FolderFullPath => ResourcesFolderPath.Root + FolderPathInResources;

    public string AssetPathInResources => $"{FolderPathInResources}/{AssetName}";

    public string AssetFullPath => $"{FolderFullPath}/{AssetName}{Extension}";
}

/// <summary>Where a folder of assets is loaded from and where it is authored.</summary>
public record ResourcesFolderPath(string PathInResources)
{
    internal const string Root = "Assets/Resources/";

    public string FolderName => Path.GetDirectoryName(PathInResources) ?? "";

    public string FullPath => Root + PathInResources;
}

/// <summary>A folder whose path holds numbered placeholders.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed record ResourcesFolderPathFormat(string PathInResourcesFormat, params object[] Args)
    : ResourcesFolderPath(string.Format(DateText.Culture, PathInResourcesFormat, Args));
