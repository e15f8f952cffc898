namespace SnowTown.Characters.Looks;

// What is painted on her face and her hair. Make-up stays until she is made up anew or the game ends.
public sealed partial class RoleAppearance
{
    const int RosySkin = 2, FirstDeepSkin = 6;   // blush and lips look different on them

    const string HairLayer = "_LayerTex1";

    Material? _face, _lashes, _hair;   // the last two only when they have been painted
    Texture? _cheeks;           // as nature made them

    /// <summary>Without any make-up.</summary>
    void WashFace() => Paint("texture/face/skin", "texture/face/clear");

    /// <summary>For somebody who stands in for another one: the same make-up.</summary>
    public void PaintLike(RoleAppearance other)
    {
        foreach (var layer in new[] { "_MainTex", "_LayerTex1", "_LayerTex2" })
            _face!.Set(layer, other._face!.GetTexture(layer)!);
        _cheeks = other._cheeks;
        if (other._lashes == null)
            return;
        (_lashes ??= new(Shader.Find("Figure")!)).Set("_MainTex", other._lashes.GetTexture("_MainTex")!);
        Refresh();
    }

    /// <summary>A clean face whose pictures are as large as brushes need them, and lashes that can be painted, too.</summary>
    public void PrepareForMakeup()
    {
        _lashes ??= new(Shader.Find("Figure")!);
        Paint("texture/makeup/skin", "texture/makeup/eyes");
        Refresh();
    }

    void Paint(string skin, string eyes)
    {
        _face ??= new(Shader.Find("Figure")!);
        _face.Set("_MainTex", Resources.Get<Texture>(skin));
        _face.Set("_LayerTex1", _cheeks = NaturalCheeks);
        _face.Set("_LayerTex2", Resources.Get<Texture>(eyes));
        _lashes?.Set("_MainTex", Resources.Get<Texture>("texture/makeup/lashes"));
    }

    Texture? NaturalCheeks => Resources.Get<Texture>(
        $"texture/face/{(HasFreckles ? "freckles" : "blush")}" + this[ShapingCategory.Skin] switch
        {
            RosySkin => "_rosy",
            >= FirstDeepSkin => "_deep",
            _ => "",
        });

    /// <summary>They go with her skin, also where somebody has painted beside them.</summary>
    void ColorCheeks()
    {
        var before = _cheeks;
        if (_face?.GetTexture("_LayerTex1") is not { } worn || before == null || NaturalCheeks is not { } now || now == before)
            return;
        _cheeks = now;
        if (worn == before)
        {
            _face.Set("_LayerTex1", now);
            return;
        }
        var painted = worn.Pixels();
        var old = before.Pixels();
        var fresh = now.Pixels();
        for (var i = 0; i < painted.Length; i++)
            if (painted[i] == old[i])
                painted[i] = fresh[i];
        worn.Upload();
    }

    /// <summary>
    /// Can be painted on, on a picture that lies round her head. What is painted shows on all hair that she wears.
    /// </summary>
    public Material PaintedHair
    {
        get
        {
            if (_hair != null)
                return _hair;
            _hair = new(Shader.Find("Figure")!);
            _hair.Set(HairLayer, new Texture(512, 256) { Repeat = true });
            Refresh();
            return _hair;
        }
    }

    /// <summary>That picture; null takes all paint off. One of another size can't be hers and counts as none.</summary>
    public Texture? HairPicture
    {
        get => _hair?.GetTexture(HairLayer);
        set
        {
            if (value == null && _hair == null)
                return;
            var picture = PaintedHair.GetTexture(HairLayer)!;
            if (value != null && value.Pixels().Length == picture.Pixels().Length)
                value.Pixels().CopyTo(picture.Pixels());
            else
                picture.Pixels().Clear();
            picture.Upload();
        }
    }
}
