using Marivel.Look.Drawing;
using Marivel.Look.Interface;
using Marivel.Look.Pets;

namespace Marivel.Studio.Samples;

/// <summary>What is seen while the game loads.</summary>
public static class Splash
{
    private const float Blur = 5;
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>The furnished house, out of focus and with light behind the title.</summary>
    public static SKImage House(float scale) => Paper.Draw((int)(Board.Width * scale), (int)(Board.Height * scale), canvas =>
    {
        canvas.Scale(scale);
        using var house = Places.House();
        using var filter = SKImageFilter.CreateBlur(Blur, Blur, SKShaderTileMode.Clamp);
        using (var soft = new SKPaint { ImageFilter = filter })
        {
            canvas.SaveLayer(soft);
            var area = Board.Screen.Grown(Blur * 3);
            canvas.DrawImage(house, Board.Screen.AspectFit(area.Size), area, Smooth);
            canvas.Restore();
        }
        canvas.Glow(960, 340, 900, Palette.Cream.Fade(0.8f));
    });

    public static Painting Logo() => Picture(1480, 760, static canvas =>
    {
        canvas.Translate(740, 400);
        canvas.Scale(1.16f);
        Stand(canvas, Cat.Kind, "Marmalade", "Sit", Look.Interface.Logo.Draw(canvas, Data.Lettering));
    });

    public static Painting Dog() => Picture(176, 168, static canvas => Stand(canvas, Look.Pets.Dog.Kind, "Patch", "Stand", SKRect.Create(176, 168)));

    private static Painting Picture(int width, int height, Action<SKCanvas> draw) => new(Paper.Draw(width, height, draw), default, SKRect.Create(width, height));

    /// <summary>Draws a pet as large as fits into the area, on its lower edge. Its shadow may reach beyond.</summary>
    private static void Stand(SKCanvas canvas, Species kind, string coat, string posture, SKRect area)
    {
        const float large = 3.5f;
        using var pet = Paper.Trimmed(1600, Board.Border, near =>
        {
            near.Scale(large);
            Actors.Pet(kind, Array.FindIndex(kind.Coats, each => each.Name == coat), posture)(near);
        });
        var (width, height) = (pet.Width - 2 * Board.Border, pet.Height - 2 * Board.Border);
        var scale = Math.Min(area.Width / width, area.Height / height);
        using var place = canvas.At(area.MidX, area.Bottom - height * scale, 0, scale, scale);
        canvas.DrawImage(pet, -pet.Width / 2f, -Board.Border, Smooth);
    }
}
