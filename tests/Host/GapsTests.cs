namespace Marivel.Tests.Host;

public sealed class GapsTests
{
    [Fact]
    public void Pictures_of_all_sizes_lie_side_by_side_and_fill_a_page_also_after_many_have_left()
    {
        var page = SKRectI.Create(4, 4, 2044, 2044);
        var chance = new Random(7);
        var gaps = new Gaps(page);
        var taken = new List<SKRectI>();
        for (var round = 0; round < 5; round++)
        {
            taken.RemoveAll(_ => chance.Next(2) == 0);
            gaps.Reset(taken);
            for (var misses = 0; misses < 20;)
            {
                if (gaps.Take(chance.Next(20, 400), chance.Next(20, 400)) is { } place)
                    taken.Add(place);
                else
                    misses++;
            }
            Assert.All(taken, place => Assert.True(page.Contains(place) && taken.Count(place.IntersectsWith) == 1));
            Assert.InRange(taken.Sum(static place => (double)place.Width * place.Height) / (page.Width * page.Height), 0.75, 1);
        }
    }
}
