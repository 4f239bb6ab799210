using System.Globalization;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;
using Marivel.Game.Shell;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Gives, takes and skips what players have to earn or wait for. A field that holds no number changes nothing.</summary>
public sealed partial class WispCheatUISection() : CheatsUISection("Game")
{
    private readonly TextField coins = Number("Coins");
    private readonly TextField zirivova = Number("Zirivova");
    private readonly TextField levelId = Number("To level");
    private readonly TextField xpMultiplierId = Tool.Field("Factor", TextKind.Decimal, 120);
    private readonly TextField itemID = Tool.Field("Item id or name", width: 300);
    private readonly TextField quantityText = Number("Quantity");
    private readonly TextField setId = Number("Set id");
    private readonly TextField roomsID = Number("Number");
    private readonly TextField activityID = Tool.Field("Activity id", TextKind.Integer, 188);
    private readonly DropDown weather = new("Weather today") { Skin = Workshop.DropDown, Width = 280 };
    private readonly DropDown step = new("First step") { Skin = Workshop.DropDown, Width = 220, Options = [.. TutorialManager.FirstLaunch.Select(static each => $"{each}")] };
    private List<Weather> weathers = [];

    protected override void OnCreate()
    {
        weathers = [.. Enum.GetValues<Weather>().Where(static each => WeatherDatabase.FindWeatherDataByType(each) is not null)];
        weather.Options = [.. weathers.Select(static each => $"{each}")];
        base.OnCreate();
    }

    protected override Control Build() => new Panel
    {
        Skin = Workshop.Sheet,
        Padding = 16,
        Place = Place.Fill,
        Margin = (0, 88, 0, 88),
        Children =
        {
            new ScrollList
            {
                Children =
                {
                    new Row
                    {
                        Spacing = 24,
                        Items = Align.Start,
                        Children =
                        {
                            Tool.Column(
                                Tool.Group(
                                    "Money",
                                    [coins, Tool.Key("Set coins", SetCoins), zirivova, Tool.Key("Set Zirivova", SetZirivova)],
                                    [Tool.Key("Earn 5 Zirivova elsewhere", static () => Zell.Ads.OnOfferwallCreditReceived(5))]),
                                Tool.Group("Level", [levelId, Tool.Key("Set level", JumpToLevel)], [
                                    xpMultiplierId,
                                    Tool.Key("Set experience factor", SetXPMultiplier),
                                    Tool.Key("Reset factor", ResetXPMultiplier),
                                ]),
                                Tool.Group(
                                    "Furniture and clothes",
                                    [itemID, quantityText, Tool.Key("Add item", AddItemToInventory)],
                                    [setId, Tool.Key("Add whole set", ForceSetUnlock)],
                                    [Tool.Key("Unlock all furniture", UnlockAllItems), Tool.Key("Unlock all clothes", UnlockClothes)])),
                            Tool.Column(
                                Tool.Group("House", [
                                    roomsID,
                                    Tool.Key("Set rooms", BuildRooms),
                                    Tool.Key("Draw treasures", static () => MarivelGameManager.WispTappableManager.TestingRandom()),
                                ], [
                                    activityID,
                                    Tool.Key("Place in room", PlaceActivity),
                                    Tool.Key("Appears now", LetActivityAppear),
                                ],
                                    [Tool.Key("Unlock activity", UnlockActivity), Tool.Key("Lock again", LockActivity), Tool.Key("Lock all again", LockActivities)],
                                    [weather, Tool.Key("Set weather", SetWeather), Tool.Key("Litter", SpawnTrashOnStreet)]),
                                Tool.Group("Day, quests and dates", [
                                    Tool.Key("New day", StartNewDay),
                                    Tool.Key("Go to 23:59:30", GoToMidnight),
                                    Tool.Key("New invitation", SetForcedDate),
                                ],
                                    [Tool.Key("New quests", StartNewQuests), Tool.Key("Complete quests", CompleteQuests), Tool.Key("Go to a date", OpenEventRooms)]),
                                Tool.Group("Tutorial and save", [
                                    Tool.Key("Skip tutorial", SkipTutorial),
                                    step,
                                    Tool.Key("Restart tutorial", RestartTutorial),
                                    Tool.Key("Reset game", MarivelGameManager.ResetGameAndSkipTutorial),
                                ])),
                        },
                    },
                },
            },
        },
    };

    private static TextField Number(string name) => Tool.Field(name, TextKind.Integer, 156);

    /// <summary>False for an empty field; anything else that is no number fails.</summary>
    private static bool TryRead(TextField field, out int number)
    {
        var isFilled = !string.IsNullOrWhiteSpace(field.Text);
        number = isFilled ? int.Parse(field.Text, CultureInfo.InvariantCulture) : 0;
        return isFilled;
    }
}
