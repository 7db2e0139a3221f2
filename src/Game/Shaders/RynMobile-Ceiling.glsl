// Rock over the void. It opens around the line from the eye to the hero, or it would hide him.
use Light;
property sampler2D _MainTex = white;
property vec4 _Color = 1 1 1 1;
property float _Cull = 0;
global float _RynExposure = 1;
global vec4 _CutOpen = 0 0 0 0;         // the hero's chest, and how wide

#vertex
void vertex()
{
    color.rgb *= _Color.rgb;
    if (!isLit())
        color.rgb = withLamps(color.rgb);
}

#fragment
vec4 fragment()
{
    vec3 way = _CutOpen.xyz - cameraPlace.xyz;
    float along = dot(place, way) / max(dot(way, way), 1.0);
    // Its edge is a grain that thins out.
    float grain = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715))));
    if (along < 0.98 && length(place - way * along) < _CutOpen.w * (0.7 + 0.3 * grain))
        discard;
    vec4 c = texture(_MainTex, uv);
    vec3 light = isLit() ? lightAt(color.rgb, surfaceNormal()) : color.rgb;
    return inAir(vec4(c.rgb * light * _RynExposure, 1.0));
}
