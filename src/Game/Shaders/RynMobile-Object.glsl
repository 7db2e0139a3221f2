// Models. The light of the ground arrives as their colour.
fades;
use Light;
property sampler2D _MainTex = white;
property vec4 _MainTex_ST = 1 1 0 0;
property vec4 _Color = 1 1 1 1;
property vec4 _UVScroll = 0 0 0 0;      // xy: texture sizes a second
property switch _AlphaTest = 0;          // 1 cuts holes
property switch _BlendWave = 0;          // 1 lets the brightness swell
property float _BlendPhase = 0;         // in milliseconds
property switch _SrcBlend = 1;
property switch _DstBlend = 0;
property switch _SeeThrough = 0;         // 1 shows alpha as the share of pixels that are left
property switch _Snowed = 0;             // 1 carries snow where it looks up
global vec4 _Snow = 0 0 1 0;            // how much of it; how far up a slope must look for some, and more for all; how uneven
// How things take light by their kind: 1 things, 2 creatures, 3 players and what they wear, 4 water that only adds its light.
property switch _LitClass = 0;
property sampler2D _ReliefTex = grey;
global switch _Shaped = 0;
global vec4 _Shine = 0 0 0 0;           // for each kind; how high bumps are
global vec4 _Gloss = 20 24 60 0;        // how sharp for each kind; how dark the joints between bumps are
global vec4 _WaterSky = 0 0 0 1;
global float _FallingWater = 0;         // how much of the sky water in fountains mirrors
global vec4 _ShadowCasts = 1 1 1 0;     // 1 for each kind that throws shadows
global vec4 _Rim = 1 0.88 0.7 1;
global vec4 _RimShape = 0 3 0 0;        // how much light edges have, how narrow it is

property switch _Sways = 0;             // 1 for leaves and twigs
property float _Bends = 1;              // how easily, against a tree of the same height
global vec4 _Wind = 0 1 1 0;            // how far in units, how often a second, its way
property switch _Icy = 0;
global vec4 _Ice = 0 0 0 0;             // how much things look like it
global switch _SnowOnAll = 0;           // 1 where all things carry snow
property vec4 _Frost = 0 0 0 0;          // colour of the frost that covers it, and how much
property float _ZWrite = 1;
property float _Cull = 2;
global float _RynExposure = 1;

// Bright places keep their drawing and their colour instead of turning white.
vec3 softened(vec3 c)
{
    float brightest = max(max(c.r, c.g), c.b);
    if (brightest <= 0.6)
        return c;
    return c * (0.6 + 0.4 * (1.0 - exp(-(brightest - 0.6) * 1.4))) / brightest;
}

bool isFallingWater()
{
    return _LitClass > 3.5;
}

// What shines needs no light.
bool takesLight()
{
    return _DstBlend < 0.5 || _DstBlend > 1.5 || isFallingWater() && isLit();
}

#vertex
void vertex()
{
    if (_Sways > 0.5 && _Wind.x > 0.0)
    {
        // The foot stands still; each thing by itself.
        float high = max(place.y - inRowY.w, 0.0) / 300.0, beat = dot(vec2(inRowX.w + cameraPlace.x, inRowZ.w + cameraPlace.z), vec2(0.011, 0.017));
        place.xz += _Wind.zw * _Wind.x * min(high * high * _Bends, 2.0) * (0.6 + sin(time.x * _Wind.y * 6.2832 + beat) + 0.3 * sin(time.x * _Wind.y * 14.0 + place.y * 0.02 + beat));
    }
    // The light of the ground is the colour of the model, so lamps count as a share of it.
    if (_LampCount > 0.5 && takesLight() && !isLit() && !drawsShadows())
        color.rgb *= withLamps(_Color.rgb) / max(_Color.rgb, vec3(0.02));
    // A triangle without a size throws none.
    if (drawsShadows() && _LitClass > 0.5 && _LitClass < 3.5 && _ShadowCasts[clamp(int(_LitClass + 0.5) - 1, 0, 2)] < 0.5)
        place = vec3(0.0);
}

#fragment
bool isLeftOut()
{
    vec2 cell = mod(floor(gl_FragCoord.xy), 4.0), coarse = floor(cell / 2.0), fine = mod(cell, 2.0);
    float order = 4.0 * mod(2.0 * fine.x + 3.0 * fine.y, 4.0) + mod(2.0 * coarse.x + 3.0 * coarse.y, 4.0);
    return (order + 0.5) / 16.0 > _Color.a;
}

vec3 withSnow(vec3 c)
{
    vec3 at = (place + cameraPlace.xyz) * 0.031;
    float uneven = sin(at.x + 1.7 * sin(at.z)) * sin(at.z * 1.3 + at.y + 1.3 * sin(at.x * 0.7));
    float share = clamp((surfaceNormal().y - _Snow.y) / _Snow.z + uneven * _Snow.w, 0.0, 1.0);
    vec3 white = vec3(0.84, 0.88, 0.95);
    // Fresh snow is brighter than the place, and never dark.
    if (_Snowed > 0.5)
        white *= clamp(1.25 * _Color.rgb, 0.55, 1.0) / max(_Color.rgb, 0.1);
    return mix(c, white, share * _Snow.x);
}

// What mirrors the sun, and the light behind edges that turn away.
vec3 withShape(vec3 c, vec3 light, vec3 n)
{
    vec3 way = normalize(-place);
    int kind = clamp(int(_LitClass + 0.5) - 1, 0, 2);
    float shine = pow(max(dot(n, normalize(way + _ToSun.xyz)), 0.0), _Gloss[kind]) * _Shine[kind];
    vec3 gleam = shine * _Sun.rgb;
    if (dot(toLamps, toLamps) > 0.0001)
        gleam += pow(max(dot(n, normalize(way + normalize(toLamps))), 0.0), _Gloss[kind]) * _Shine[kind] * _LampShape.y * max(ofLamps, 0.0);
    float rim = pow(1.0 - clamp(dot(n, way), 0.0, 1.0), _RimShape.y) * _RimShape.x;
    return c + light * (gleam * (0.3 + c) + rim * _Rim.rgb * c);
}

vec4 fragment()
{
    if (_SeeThrough > 0.5 && _DstBlend < 0.5 && isLeftOut())
        discard;
    vec4 c = texture(_MainTex, uv * _MainTex_ST.xy + _MainTex_ST.zw + fract(_UVScroll.xy * time.x));
    // Where edges are blended, only what is nearly clear goes.
    if (_AlphaTest > 0.5 && c.a < (_DstBlend > 9.5 ? 0.02 : 0.25))
        discard;
    if (_Frost.a > 0.0)
        c.rgb = mix(c.rgb, _Frost.rgb * (0.55 + 0.7 * dot(c.rgb, vec3(1.0 / 3.0))), _Frost.a);
    if ((_Snowed > 0.5 || _SnowOnAll > 0.5 && _LitClass > 0.5 && _LitClass < 1.5) && takesLight())
        c.rgb = withSnow(c.rgb);
    if (_Icy > 0.5 && _Ice.x > 0.0)
        c.rgb = iced(c.rgb, _Ice.x);
    if (takesLight())
        c.rgb = withGrain(c.rgb, uv * 2.0);
    if (isLit() && takesLight())
    {
        vec3 n = surfaceNormal();
        bool isShaped = _Shaped > 0.5 && _LitClass > 0.5 && !isFallingWater();
        if (isShaped)
        {
            vec2 steep = (texture(_ReliefTex, uv).rg - 0.5) * 2.0;
            n = bumped(n, steep * _Shine.w, uv);
            c.rgb *= 1.0 - _Gloss.w * min(dot(steep, steep), 1.0);
        }
        vec3 light = lightAt(_Color.rgb, n);
        if (isFallingWater())
            light += _WaterSky.rgb * _FallingWater;
        c.rgb *= color.rgb;
        c = vec4(isShaped ? withShape(c.rgb * light, light, n) : c.rgb * light, c.a * color.a * _Color.a);
    }
    else
        c *= color * _Color;
    c.rgb *= _RynExposure;
    if (_BlendWave > 0.5)
        c.rgb *= 0.7 + 0.3 * sin((time.x + _BlendPhase * 0.001) * 4.0);
    // What only adds has no other way to leave out its clear parts.
    if (_DstBlend > 0.5 && _DstBlend < 1.5 && _SrcBlend < 1.5)
        c.rgb *= c.a;
    return inAir(vec4(softened(c.rgb), c.a));
}
