using Microsoft.EntityFrameworkCore.Migrations;

#nullable disable

namespace Marivel.Server.Storage.Migrations.Postgres
{
    /// <inheritdoc />
    public partial class HomesAnew : Migration
    {
        /// <inheritdoc />
        protected override void Up(MigrationBuilder migrationBuilder)
        {
            migrationBuilder.AddColumn<int>(
                name: "LastRevision",
                table: "AspNetUsers",
                type: "integer",
                nullable: false,
                defaultValue: 0);
        }

        /// <inheritdoc />
        protected override void Down(MigrationBuilder migrationBuilder)
        {
            migrationBuilder.DropColumn(
                name: "LastRevision",
                table: "AspNetUsers");
        }
    }
}
