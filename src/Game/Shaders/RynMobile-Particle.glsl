// Sparks, flames and bolts: a picture in the colours of its vertices, as bright by night and afar.
queue 3000;
property sampler2D _MainTex = white;
property vec4 _Color = 1 1 1 1;
property float _SrcBlend = 1;
property float _DstBlend = 1;
property float _ZWrite = 0;
property float _Cull = 0;
// Shows what the picture leaves of white, for sheets that limit the light behind them.
property float _Limits = 0;

#fragment
vec4 fragment()
{
    vec4 shown = texture(_MainTex, uv) * color * _Color;
    return _Limits > 0.0 ? 1.0 - shown : shown;
}
