// Layers that shine on items and bodies. They brighten what lies below, the less the brighter it is; black ones change nothing.
queue 3000;
property sampler2D _MainTex = black;
property vec4 _MainTex_ST = 1 1 0 0;
property vec4 _Color = 1 1 1 1;
property vec4 _UVScroll = 0 0 0 0;
property float _Mode = 0;
property float _Steady = 0;     // 1 keeps mode 4 from fading
property float _RynExcFixed = 0; // 1 holds modes 4 and 5 still,
property float _RynExcL = 0;     // this bright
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

#fragment
vec4 fragment()
{
    vec2 at = mirrored();
    float strength = 0.9;      // several layers lie on each other
    if (_Mode < 0.5)
        at = at * 0.6 + vec2(time.x * 0.05, time.x * 0.1);
    else if (_Mode < 1.5)
        at = at * 0.9 + 0.05;
    else if (_Mode < 2.5)
        at = at * 0.8 + vec2(0.1 + 0.1 * time.y, 0.1 + 0.1 * time.z);
    else if (_Mode < 3.5)
        at = at * 0.7 + vec2(0.15 + 0.15 * time.z, 0.15 + 0.15 * time.y);
    else if (_Mode < 4.5)
    {
        // The texture itself lights up and fades.
        at = uv;
        if (_RynExcFixed > 0.5)
            strength = _RynExcL;
        else if (_Steady < 0.5)
            strength = 0.2 + 0.15 * sin(time.x * 4.0);
    }
    else
    {
        // A gleam runs over the surface.
        if (_RynExcFixed > 0.5)
            strength = _RynExcL;
        else
            at.x += fract(time.x * 0.4);
    }
    vec4 c = texture(_MainTex, at * _MainTex_ST.xy + _MainTex_ST.zw + fract(_UVScroll.xy * time.x));
    return fogged(vec4(c.rgb * color.rgb * _Color.rgb * strength, 1.0));
}
