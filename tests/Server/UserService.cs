using System.Text.Json.Nodes;

namespace Marivel.Tests.Server;

/// <summary>What a game asks about homes. The server knows each question by its name.</summary>
internal static class UserService
{
    public const string Read = "CurrentUser", Look = "CurrentRevision", Update = "UpdateUser", Delete = "ScheduleUserDelete";

    extension(TestServer server)
    {
        public async Task<JsonNode> Ask(Player player, string operationName, object? variables = null)
        {
            var answer = await server.Post("/graphql", new { operationName, variables }, player.Token);
            return answer.Says?["data"] ?? throw new InvalidOperationException($"{answer}");
        }

        public async Task<JsonNode?> CreateHome(Player player) =>
            (await server.Ask(player, "CreateUser", new { payload = new { name = "Ada", player.Email, deviceId = "a device" } }))["createUser"];

        public async Task<int> SendHome(Player player, string raw, int onto) => (await server.TrySendHome(player, raw, onto)).Says!["data"]!["updateUser"]!.GetValue<int>();

        public Task<Answer> TrySendHome(Player player, string raw, int onto) => server.Post(
            "/graphql",
            new { operationName = Update, variables = new { revision = onto, payload = new { name = "Ada", email = player.Email, deviceId = "a device", avatar = "{}", raw } } },
            player.Token);
    }
}
