// Solid and lit by the sun and the ambient colour.
fades;
property sampler2D _MainTex = white;
property vec4 _MainTex_ST = 1 1 0 0;
property vec4 _Color = 1 1 1 1;

#fragment
vec4 fragment()
{
    vec4 c = texture(_MainTex, uv * _MainTex_ST.xy + _MainTex_ST.zw) * color * _Color;
    float size = length(normal);
    float sun = size > 0.0 ? max(dot(normal, -sunDirection.xyz) / size, 0.0) : 0.5;
    return fogged(vec4(c.rgb * min(ambientColor.rgb + sun * 0.7, vec3(1.0)), c.a));
}
