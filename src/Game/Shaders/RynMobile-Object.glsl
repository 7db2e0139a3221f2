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

// What shines needs no light.
bool takesLight()
{
    return _DstBlend < 0.5 || _DstBlend > 1.5;
}

#vertex
void vertex()
{
    // The light of the ground is the colour of the model, so lamps count as a share of it.
    if (_LampCount > 0.5 && takesLight() && !isLit())
        color.rgb *= withLamps(_Color.rgb) / max(_Color.rgb, vec3(0.02));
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
    return mix(c, vec3(0.84, 0.88, 0.95), share * _Snow.x);
}

vec4 fragment()
{
    if (_SeeThrough > 0.5 && _DstBlend < 0.5 && isLeftOut())
        discard;
    vec4 c = texture(_MainTex, uv * _MainTex_ST.xy + _MainTex_ST.zw + fract(_UVScroll.xy * time.x));
    // Where edges are blended, only what is nearly clear goes.
    if (_AlphaTest > 0.5 && c.a < (_DstBlend > 9.5 ? 0.02 : 0.25))
        discard;
    if (_Snowed > 0.5 && takesLight())
        c.rgb = withSnow(c.rgb);
    c *= color * (isLit() && takesLight() ? vec4(lightAt(_Color.rgb, surfaceNormal()), _Color.a) : _Color);
    c.rgb *= _RynExposure;
    if (_BlendWave > 0.5)
        c.rgb *= 0.7 + 0.3 * sin((time.x + _BlendPhase * 0.001) * 4.0);
    // What only adds has no other way to leave out its clear parts.
    if (_DstBlend > 0.5 && _DstBlend < 1.5 && _SrcBlend < 1.5)
        c.rgb *= c.a;
    return inAir(vec4(softened(c.rgb), c.a));
}
