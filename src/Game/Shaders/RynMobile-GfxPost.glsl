// The finished picture. Its colours may exceed 1.
property sampler2D _MainTex = white;
property sampler2D _BloomTex = black;
property float _Sharp = 0;
property float _Contrast = 1;
property float _Saturation = 1;
property float _Bloom = 0;
property float _Threshold = 0.75;
property float _Offset = 1;
property float _HdExposure = 1;
property float _HdAces = 1;             // 1: bright places follow a curve; 0: they are cut at white
property float _HdWarm = 0;
property float _HdSplit = 0;
property vec4 _HdShadowTint = 0.23 0.29 0.4 1;
property vec4 _HdHighTint = 1 0.88 0.69 1;
property float _HdVignette = 0;
property float _HdVignetteSoft = 0.45;

float brightness(vec3 c)
{
    return dot(c, vec3(0.299, 0.587, 0.114));
}

// What stands out from its neighbours, but never so much that edges get a rim.
vec3 sharpened(vec2 texel)
{
    vec3 c = texture(_MainTex, uv).rgb;
    if (_Sharp <= 0.0)
        return c;
    vec3 around = texture(_MainTex, uv + vec2(texel.x, 0.0)).rgb + texture(_MainTex, uv - vec2(texel.x, 0.0)).rgb
        + texture(_MainTex, uv + vec2(0.0, texel.y)).rgb + texture(_MainTex, uv - vec2(0.0, texel.y)).rgb;
    return max(c + clamp((c - around * 0.25) * _Sharp, -0.08, 0.08), 0.0);
}

vec3 toned(vec3 c)
{
    c = mix(vec3(brightness(c)), c, _Saturation);
    return max((c - 0.42) * _Contrast + 0.42, 0.0);
}

// What shines: it glows beyond its edges.
#screen
#fragment
vec4 fragment()
{
    vec2 texel = 1.0 / vec2(textureSize(_MainTex, 0));
    vec3 c = vec3(0.0);
    for (int i = 0; i < 4; i++)
        c += texture(_MainTex, uv + texel * vec2(i % 2 * 2 - 1, i / 2 * 2 - 1)).rgb;
    c *= 0.25;
    float most = max(c.r, max(c.g, c.b));
    return vec4(min(c, vec3(4.0)) * clamp((most - _Threshold) / max(most, 0.001), 0.0, 1.0), 1.0);
}

#pass
#screen
#fragment
vec4 fragment()
{
    vec2 texel = _Offset / vec2(textureSize(_MainTex, 0));
    vec3 c = texture(_MainTex, uv).rgb * 4.0;
    for (int i = 0; i < 4; i++)
    {
        vec2 way = vec2(i % 2 * 2 - 1, i / 2 * 2 - 1);
        c += texture(_MainTex, uv + texel * way).rgb * 2.0 + texture(_MainTex, uv + texel * 2.0 * vec2(way.x * float(1 - i / 2), way.y * float(i / 2))).rgb;
    }
    return vec4(c / 16.0, 1.0);
}

#pass
#screen
#fragment
vec4 fragment()
{
    vec3 c = sharpened(1.0 / vec2(textureSize(_MainTex, 0))) + texture(_BloomTex, uv).rgb * _Bloom;
    return vec4(toned(c), 1.0);
}

#pass
#screen
#fragment
// Below the shoulder nothing changes; above it, light grows ever more slowly.
vec3 shouldered(vec3 c)
{
    const float SHOULDER = 0.72;
    vec3 over = max(c - SHOULDER, 0.0);
    return min(c, SHOULDER) + (1.0 - SHOULDER) * (1.0 - exp(-over / (1.0 - SHOULDER)));
}

// Half by its brightness, which keeps the colour, and half channel by channel, which makes fire yellow in its middle.
vec3 curved(vec3 c)
{
    // What the usual exposure adds is room for bright places, and leaves the others as they are.
    c *= 0.86;
    float most = max(c.r, max(c.g, c.b));
    return mix(c * (shouldered(vec3(most)) / max(most, 0.001)), shouldered(c), 0.5);
}

vec4 fragment()
{
    vec3 c = sharpened(1.0 / vec2(textureSize(_MainTex, 0))) + texture(_BloomTex, uv).rgb * _Bloom;
    c *= _HdExposure * vec3(1.0 + 0.12 * _HdWarm, 1.0 + 0.02 * _HdWarm, 1.0 - 0.14 * _HdWarm);
    c = toned(c);
    c = mix(min(c, 1.0), curved(c), _HdAces);
    // Dark tones lean to one colour, bright ones to another, without becoming darker themselves.
    float light = clamp(brightness(c), 0.0, 1.0);
    vec3 dark = _HdShadowTint.rgb / max(brightness(_HdShadowTint.rgb), 0.01), bright = _HdHighTint.rgb / max(brightness(_HdHighTint.rgb), 0.01);
    c *= mix(vec3(1.0), mix(dark, bright, smoothstep(0.1, 0.8, light)), _HdSplit);
    float away = length(uv - 0.5) * 1.414;
    return vec4(c * (1.0 - _HdVignette * smoothstep(1.0 - _HdVignetteSoft, 1.25, away)), 1.0);
}
