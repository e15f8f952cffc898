public class ListTests : EngineTest
{
    const float Soft = 60;

    /// <summary>A white list in the middle of the screen, twice as high as its window.</summary>
    static ScrollView List()
    {
        var sheet = new SceneObject("Sheet");
        sheet.Add<Canvas>();
        var window = new SceneObject("Window", sheet.Transform);
        window.Area.SetSize(300, 400);
        var content = new SceneObject("Content", window.Transform);
        content.Area.SetSize(300, 800);
        content.Add<Picture>();
        return window.Add<ScrollView>(list => (list.Content, list.SoftEdge) = (content.Area, Soft));
    }

    /// <summary>How white it is so far below the window's upper edge.</summary>
    static float At(float depth)
    {
        var picture = Graphics.Picture();
        var y = (Screen.Height / 2 + 200 - depth) / Screen.Height * picture.Height;
        return picture.Pixels()[(int)y * picture.Width + picture.Width / 2].R / 255f;
    }

    [Theory]
    [InlineData(1, 0.95f, 0.5f)]     // at its beginning: more below only
    [InlineData(0.5f, 0.5f, 0.5f)]
    [InlineData(0, 0.5f, 0.95f)]
    public void AListFadesWhereItGoesOn(float place, float above, float below)
    {
        var list = List();
        Engine.Step();
        list.Place = new(0, place);
        Engine.Step();
        Graphics.Draw();
        Assert.Equal(above, At(Soft / 2), 0.06f);
        Assert.Equal(below, At(400 - Soft / 2), 0.06f);
        Assert.Equal(1, At(200), 0.01f);
        Assert.Equal(0, At(-10), 0.01f);
    }
}
