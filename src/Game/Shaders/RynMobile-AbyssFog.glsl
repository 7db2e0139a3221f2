// Sheets of fog in an abyss: the picture's alpha says how thick it is.
queue 2960;
use Abyss;
property sampler2D _MainTex = white;
property float _SrcBlend = 5;
property float _DstBlend = 10;
property float _ZWrite = 0;
property float _Cull = 0;

#fragment
vec4 fragment()
{
    float thick = texture(_MainTex, uv).a * color.a * (1.0 - beyondSight(place));
    return vec4(color.rgb, thick * (1.0 - hazeBefore(place)));
}
