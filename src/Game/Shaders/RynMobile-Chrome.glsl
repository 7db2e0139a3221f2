// Layers that shine on items and bodies. They brighten what lies below, the less the brighter it is; black ones change nothing.
queue 3000;
fades;
property sampler2D _MainTex = black;
property vec4 _MainTex_ST = 1 1 0 0;
property vec4 _Color = 1 1 1 1;
property vec4 _UVScroll = 0 0 0 0;
property switch _Mode = 0;       // -1: the colour's alpha tells it, and which texture is meant
property sampler2D _ShinyTex = black;
property sampler2D _Chrome2Tex = black;
property switch _Steady = 0;     // 1 keeps mode 4 from fading
property switch _RynExcFixed = 0;        // 1 holds modes 4 and 5 still,
property float _RynExcL = 0;            // this bright
property sampler2D _HolesTex = white;   // nothing shines where this is clear
property float _SrcBlend = 1;
property float _DstBlend = 6;
property float _ZWrite = 0;
property float _Cull = 2;

// What a polished surface mirrors, as a place in the texture.
vec2 mirrored()
{
    vec3 r = reflect(normalize(place), normalize(normal + vec3(1e-6)));
    return vec2(dot(r, cameraRight.xyz), dot(r, cameraUp.xyz)) * 0.5 + 0.5;
}

// 1 where the surface turns away from the eye: the light that runs along an outline tells levels apart from afar.
// Legs are seen from above and turn away a little everywhere, so it begins late.
float edge()
{
    float away = 1.0 - abs(dot(normalize(place), normalize(normal + vec3(1e-6))));
    return clamp((away - 0.3) / 0.7, 0.0, 1.0);
}

// The colours of a soap bubble.
vec3 iridescent(float at)
{
    return 0.5 + 0.5 * cos(6.2832 * (at + vec3(0.0, 0.33, 0.67)));
}

#fragment
vec4 fragment()
{
    float mode = _Mode < 0.0 ? _Color.a : _Mode;
    vec2 at = mirrored();
    float strength = 0.9;      // several layers lie on each other
    vec3 outline = vec3(0.0);
    if (mode < 0.5)
    {
        // Polished metal.
        at = at * 0.6 + vec2(time.x * 0.05, time.x * 0.1);
        strength = 0.6;
        outline = vec3(0.35) * pow(edge(), 2.0);
    }
    else if (mode < 1.5)
    {
        // A seam of light.
        at = at * 0.9 + 0.05;
        outline = vec3(0.9) * pow(edge(), 2.5);
    }
    else if (mode < 2.5)
    {
        // Flashes that wander.
        at = at * 0.8 + vec2(0.1 + 0.1 * time.y, 0.1 + 0.1 * time.z);
        outline = vec3(0.3) * edge();
    }
    else if (mode < 3.5)
    {
        // A mirror in a broad glow.
        at = at * 0.7 + vec2(0.15 + 0.15 * time.z, 0.15 + 0.15 * time.y);
        outline = vec3(0.85) * pow(edge(), 1.4);
    }
    else if (mode < 4.5)
    {
        // The texture itself lights up and fades.
        at = uv;
        if (_RynExcFixed > 0.5)
            strength = 0.4 * _RynExcL;
        else if (_Steady < 0.5)
            strength = 0.2 + 0.15 * sin(time.x * 4.0);
        if (_Steady < 0.5)
            outline = (_RynExcFixed > 0.5 ? 0.8 : 1.3) * iridescent(mirrored().y * 1.5 + time.x * 0.3) * edge();
    }
    else
    {
        // A gleam runs over the surface.
        if (_RynExcFixed > 0.5)
            strength = _RynExcL;
        else
            at.x += fract(time.x * 0.4);
        outline = vec3(0.9) * pow(edge(), 1.3);
    }
    // What faces the eye keeps its drawing: light gathers where a surface turns away.
    if (mode < 3.5 || mode > 4.5)
        strength *= 0.2 + 0.8 * edge();
    at = at * _MainTex_ST.xy + _MainTex_ST.zw + fract(_UVScroll.xy * time.x);
    vec4 c;
    if (_Mode >= 0.0 || mode < 0.5)
        c = texture(_MainTex, at);
    else if (mode < 1.5)
        c = texture(_ShinyTex, at);
    else
        c = texture(_Chrome2Tex, at);
    float isThere = step(0.25, texture(_HolesTex, uv).a);
    return fogged(vec4((c.rgb * strength + outline) * color.rgb * _Color.rgb * isThere, 1.0));
}
