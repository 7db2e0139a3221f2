// The ground. Vertex colours hold the map's light, and their alpha how much of an upper texture is seen.
property sampler2D _MainTex = white;
property float _Water = 0;              // 1 flows
property float _Cutoff = 0;
property float _Blend = 0;              // 1 for what lies on other ground
property sampler2D _CausticTex = black;
property float _Caustic = 0;            // 1 shows only the play of light on the water
property float _SrcBlend = 1;
property float _DstBlend = 0;
property float _ZWrite = 1;
global float _RynExposure = 1;

#fragment
vec4 fragment()
{
    vec2 at = uv;
    if (_Water > 0.5)
        at += vec2(fract(time.x * 0.02), 0.0) + 0.02 * vec2(sin(time.x * 1.3 + uv.y * 9.0), cos(time.x * 1.1 + uv.x * 9.0));
    vec4 c = texture(_MainTex, at);
    if (_Caustic > 0.5)
        c = vec4(texture(_CausticTex, uv).rgb * 0.5 * color.a, 1.0);
    if (c.a < _Cutoff)
        discard;
    return fogged(vec4(c.rgb * color.rgb * _RynExposure, _Blend > 0.5 ? color.a * c.a : 1.0));
}
