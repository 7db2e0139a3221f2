// A blended picture without light.
queue 3000;
property sampler2D _MainTex = white;
property vec4 _MainTex_ST = 1 1 0 0;
property vec4 _Color = 1 1 1 1;
property float _SrcBlend = 5;
property float _DstBlend = 10;
property float _ZWrite = 0;
property float _Cull = 0;

#fragment
vec4 fragment()
{
    return texture(_MainTex, uv * _MainTex_ST.xy + _MainTex_ST.zw) * color * _Color;
}
