using Marivel.Look.People;

namespace Marivel.Game.Dates;

/// <summary>A retired pirate or a famous mushroom. She is in disguise, so nobody may tap her.</summary>
internal sealed class LadyWithHat() : StageEffect("CornerCafe")
{
    public override void Play(EventRoomDisplay stage)
    {
        if (stage.Pieces.FirstOrDefault(static piece => piece.ItemData.DataName == "bakery-sofa")?.Owner is not Furnishing sofa)
            return;
        var lady = new Person { Build = Build.Woman, Features = new() { Lashes = true, Iris = "#7B5236" } }
            .Wear("SkinColor_Fair", "HairColor_Brown", "HairStyle_002", "Shirt_268", "Pants_284", "hat_001");
        new Figure(lady, "LadyWithHat") { Pose = RestPoses.Sip }.Sit(sofa.Seats[^1]);
    }
}
