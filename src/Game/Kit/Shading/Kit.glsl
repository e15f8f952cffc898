//! name: Kit
//! draws: still
// For things that are set up by KQShaderUtil, which has all names: a keyword switches on what its group describes.
#ifdef _ALPHATEST_ON
#define CUTOUT
#endif
uniform float _Cutoff = 0.5;
uniform vec4 _ColorFactor = vec4(1.0);
uniform sampler2D _PropertyFactorTex;   // dark where the thing shall gleam and mirror less
uniform vec4 _SpecColor = vec4(1.0), _ReflectColor = vec4(0.6, 0.6, 0.6, 1.0), _RimColor = vec4(1.0), _HueColor = vec4(1.0, 0.0, 0.0, 1.0);
uniform float _Shininess = 0.5, _RimPower = 3.0, _WrapPower = 0.5, _LightPower = 1.0;
uniform float _Hue = 0.0, _Saturation = 0.0, _Lightness = 0.0, _MixingFactor = 1.0;
uniform float _SaturMin = 0.0, _SaturRatio = 1.0, _SaturAdd = 0.0, _LightMax = 1.0, _LightRatio = 1.0, _LightAdd = 0.0;
uniform sampler2D _ReflectCube, _BumpMap, _ToonCube;   // what is mirrored is painted as a ball shows it, light from dark on the left
uniform sampler2D _BottomTex, _DecalTex1, _DecalTex2, _DecalTex3;
//! pixels
vec3 toHsv(vec3 c)
{
    float light = max(c.r, max(c.g, c.b)), delta = light - min(c.r, min(c.g, c.b));
    if (delta < 0.0001) return vec3(0.0, 0.0, light);
    float hue = light == c.r ? (c.g - c.b) / delta : light == c.g ? 2.0 + (c.b - c.r) / delta : 4.0 + (c.r - c.g) / delta;
    return vec3(fract(hue / 6.0), delta / light, light);
}

vec3 fromHsv(vec3 hsv)
{
    vec3 part = mod(vec3(5.0, 3.0, 1.0) + hsv.x * 6.0, 6.0);
    return hsv.z - hsv.z * hsv.y * clamp(min(part, 4.0 - part), 0.0, 1.0);
}

vec3 discolor(vec3 c)
{
    vec3 hsv = toHsv(c);
#ifdef _DISCOLOR_HSL_BLEND
    vec3 moved = vec3(fract(hsv.x + _Hue), clamp(hsv.yz + vec2(_Saturation, _Lightness), 0.0, 1.0));
    return mix(c, fromHsv(moved), _MixingFactor);
#else
    float strength = hsv.y < _SaturMin ? _SaturAdd + _SaturRatio * hsv.y : hsv.y;
    float light = hsv.z > _LightMax ? _LightAdd + _LightRatio * hsv.z : hsv.z;
    return fromHsv(vec3(toHsv(_HueColor.rgb).x, clamp(vec2(strength, light), 0.0, 1.0)));
#endif
}

vec3 over(vec3 below, vec4 drawn) { return below * (1.0 - drawn.a) + drawn.rgb; }

// A second way over a thing: flat in the world, a metre wide.
#ifdef _DECAL_LAYER_1_UV2_ON
#define DECAL1 s.place.xy
#else
#define DECAL1 s.uv
#endif
#ifdef _DECAL_LAYER_2_UV2_ON
#define DECAL2 s.place.xy
#else
#define DECAL2 s.uv
#endif
#ifdef _DECAL_LAYER_3_UV2_ON
#define DECAL3 s.place.xy
#else
#define DECAL3 s.uv
#endif

void paint(inout Surface s)
{
    vec3 c = sqrt(s.color);
#ifdef _BOTTOM_LAYER_ON
    vec4 below = texture(_BottomTex, s.uv);
    c = below.rgb * (1.0 - s.alpha) + c * s.alpha;
    s.alpha = max(s.alpha, below.a);
#endif
#if defined(_DISCOLOR_HSL_BLEND) || defined(_DISCOLOR_HUE_REPLACE)
    c = discolor(c);
#endif
#if defined(_DECAL_LAYER_1) || defined(_DECAL_LAYER_2) || defined(_DECAL_LAYER_3)
    c = over(c, texture(_DecalTex1, DECAL1));
#endif
#if defined(_DECAL_LAYER_2) || defined(_DECAL_LAYER_3)
    c = over(c, texture(_DecalTex2, DECAL2));
#endif
#ifdef _DECAL_LAYER_3
    c = over(c, texture(_DecalTex3, DECAL3));
#endif
    c *= _ColorFactor.rgb;
    s.color = c * c;
}

void glow(inout Surface s, vec3 color, float strength)
{
    s.color = mix(s.color, color * color, clamp(strength, 0.0, 1.0));
    s.glow = max(s.glow, clamp(strength, 0.0, 1.0));
}

void surface(inout Surface s)
{
    paint(s);
    vec4 share = texture(_PropertyFactorTex, s.uv);
    float factor = share.a > 0.0 ? share.r : 1.0;
    vec3 eye = normalize(cameraAt.xyz - s.place), sun = lightFrom.xyz;
#ifdef _NORMALMAP_ON
    vec3 px = dFdx(s.place), py = dFdy(s.place), bump = texture(_BumpMap, s.uv).xyz * 2.0 - 1.0;
    vec2 ux = dFdx(s.uv), uy = dFdy(s.uv);
    float way = sign(ux.x * uy.y - ux.y * uy.x);
    vec3 right = normalize(px * uy.y - py * ux.y) * way, up = normalize(py * ux.x - px * uy.x) * way;
    s.normal = normalize(right * bump.x + up * bump.y + s.normal * max(bump.z, 0.1));
#endif
#ifdef _TOONMAP_ON
    vec3 tone = texture(_ToonCube, vec2(dot(s.normal, sun) * 0.49 + 0.5, 0.5)).rgb;
    s.color *= tone * tone;
    s.glow = 1.0;
#endif
#ifdef _REFLECTION_ON
    vec3 seen = reflect(-eye, s.normal);
    vec3 mirrored = texture(_ReflectCube, seen.xy / (2.0 * length(seen - vec3(0.0, 0.0, 1.0))) + 0.5).rgb;
    s.color = mix(s.color, mirrored * mirrored, _ReflectColor.rgb * factor);
#endif
#ifdef _RIM_WRAP_ON
    float wrapped = clamp((dot(s.normal, sun) + _WrapPower) / (1.0 + _WrapPower), 0.0, 1.0);
    s.color *= _LightPower;
    glow(s, _RimColor.rgb, pow(1.0 - max(dot(s.normal, eye), 0.0), _RimPower) * wrapped);
#endif
#ifdef _SPECULAR_ON
    glow(s, _SpecColor.rgb, pow(max(dot(s.normal, normalize(sun + eye)), 0.0), mix(8.0, 200.0, _Shininess)) * factor);
#endif
}
