// The ground. Vertex colours hold the map's light, and their alpha how much of an upper texture is seen.
fades;
use Light;
property sampler2D _MainTex = white;
property switch _Water = 0;              // 1 flows
property switch _Cutoff = 0;
property switch _Blend = 0;              // 1 for what lies on other ground
property sampler2D _CausticTex = black;
property switch _Caustic = 0;            // 1 shows only the play of light on the water
property float _SrcBlend = 1;
property float _DstBlend = 0;
property float _ZWrite = 1;
global float _RynExposure = 1;
global vec4 _RynLava = 0 1 600 0;       // how much lava glows, how fast it swells, over how many units; 1 where there is any

// A mask that says, finer than the vertices, where an overlay ends.
property sampler2D _SmMaskTex = black;
property switch _SmMask = 0;
property switch _SmHd = 0;               // 1 takes one channel of a painted mask
property vec4 _SmChan = 1 0 0 0;
global vec4 _RynSmooth = 0 60 0.08 0;   // noise, its scale, softness

float noiseAt(vec2 at)
{
    vec2 cell = floor(at), t = fract(at);
    t = t * t * (3.0 - 2.0 * t);
    vec4 corners = fract(sin(vec4(dot(cell, vec2(12.99, 78.23))) + vec4(0.0, 12.99, 78.23, 91.22)) * 43758.5);
    return mix(mix(corners.x, corners.y, t.x), mix(corners.z, corners.w, t.x), t.y);
}

float maskedAlpha(float alpha)
{
    // The mask covers the whole map of 256 tiles, four of which share a texture.
    vec4 mask = texture(_SmMaskTex, uv / 64.0);
    float weight = _SmHd > 0.5 ? dot(mask, _SmChan) : mask.r;
    weight += (noiseAt(uv * 400.0 / max(_RynSmooth.y, 1.0)) - 0.5) * _RynSmooth.x;
    return smoothstep(0.4 - _RynSmooth.z, 0.6 + _RynSmooth.z, weight) * step(0.001, alpha);
}

// Lava has a light of its own, which wanders over it.
vec3 withLava(vec3 light)
{
    float phase = noiseAt((place.xz + cameraPlace.xz) / _RynLava.z) * 12.0, swell = 0.5 + 0.5 * sin(time.x * _RynLava.y + phase);
    return max(light, vec3(0.55)) + _RynLava.x * vec3(0.45, 0.2, 0.1) * swell;
}

#vertex
void vertex()
{
    if (!isLit())
        color.rgb = withLamps(color.rgb);
}

#fragment
vec4 fragment()
{
    vec2 at = uv;
    if (_Water > 0.5)
        at += vec2(fract(time.x * 0.02), 0.0) + 0.02 * vec2(sin(time.x * 1.3 + uv.y * 9.0), cos(time.x * 1.1 + uv.x * 9.0));
    vec4 c = texture(_MainTex, at);
    if (_Caustic > 0.5)
        c = vec4(texture(_CausticTex, uv).rgb * 0.5 * color.a, 1.0);
    if (_Cutoff > 0.0 && c.a < _Cutoff)
        discard;
    vec3 light = isLit() ? lightAt(color.rgb, surfaceNormal()) : color.rgb;
    if (_Water > 0.5 && _RynLava.w > 0.5)
        light = withLava(light);
    return inAir(vec4(c.rgb * light * _RynExposure, _Blend < 0.5 ? 1.0 : c.a * (_SmMask > 0.5 ? maskedAlpha(color.a) : color.a)));
}
