using System.Text.Json.Nodes;

namespace Marivel.Tests.Server;

/// <summary>What a game asks about homes.</summary>
internal static class UserService
{
    public const string Update = "mutation UpdateUser($payload: UserData!, $revision: Int!) { updateUser(payload: $payload, revision: $revision) }";

    extension(TestServer server)
    {
        public async Task<JsonNode> Ask(Player player, string query, object? variables = null)
        {
            var answer = await server.Post("/graphql", new { query, variables }, player.Token);
            return answer.Says?["data"] ?? throw new InvalidOperationException($"{answer}");
        }

        public async Task<JsonNode?> CreateHome(Player player) =>
            (await server.Ask(player, "mutation CreateUser($payload: NewUser!) { createUser(payload: $payload) }", new { payload = new { name = "Ada", player.Email, deviceId = "a device" } }))["createUser"];

        public async Task<int> SendHome(Player player, string raw, int onto) => (await server.TrySendHome(player, raw, onto)).Says!["data"]!["updateUser"]!.GetValue<int>();

        public Task<Answer> TrySendHome(Player player, string raw, int onto) => server.Post(
            "/graphql",
            new { query = Update, variables = new { revision = onto, payload = new { name = "Ada", email = player.Email, deviceId = "a device", avatar = "{}", raw } } },
            player.Token);
    }
}
