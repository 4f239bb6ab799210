namespace Marivel.Server;

/// <summary>Some of what the server answers. Whatever implements this is found; no list names it.</summary>
internal interface IPaths
{
    void Map(IEndpointRouteBuilder routes);
}
