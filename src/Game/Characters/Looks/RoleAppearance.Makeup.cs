namespace SnowTown.Characters.Looks;

// What is painted on her face and her hair. It stays there until it is washed.
public sealed partial class RoleAppearance
{
    const int RosySkin = 2, FirstDeepSkin = 6;   // blush and lips look different on them

    const string HairLayer = "_LayerTex1";

    Material? _face, _lashes, _hair;   // the last two only when they have been painted
    Texture? _cheeks;           // as nature made them

    /// <summary>Without any make-up.</summary>
    public void WashFace() => Paint("texture/face/skin", "texture/face/clear");

    /// <summary>The pictures of her cheeks and lips, and of what is round her eyes, painted or not.</summary>
    public (Texture Cheeks, Texture Eyes) FacePaint => (_face!.GetTexture("_LayerTex1")!, _face.GetTexture("_LayerTex2")!);

    /// <summary>For somebody who stands in for another one: the same make-up.</summary>
    public void PaintLike(RoleAppearance other)
    {
        _face!.Set("_LayerTex1", other.FacePaint.Cheeks);
        _face.Set("_LayerTex2", other.FacePaint.Eyes);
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

    /// <summary>They go with her skin, unless somebody has painted on them.</summary>
    void ColorCheeks()
    {
        if (_face?.GetTexture("_LayerTex1") == _cheeks)
            _face?.Set("_LayerTex1", _cheeks = NaturalCheeks);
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
