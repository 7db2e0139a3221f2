// Copies a picture.
property sampler2D _MainTex = white;

#screen
#fragment
vec4 fragment()
{
    return texture(_MainTex, uv);
}

// Colours of pictures with alpha are multiplied by it while they are drawn; this divides them again. Clear pixels take the
// colour of their neighbours, or edges would get a dark rim where the picture is drawn scaled. The source may be twice as large.
#pass
#screen
#fragment
vec4 fragment()
{
    vec4 c = texture(_MainTex, uv);
    if (c.a > 0.0)
        return vec4(min(c.rgb / c.a, vec3(1.0)), c.a);
    vec2 pixel = vec2(dFdx(uv.x), dFdy(uv.y));
    vec4 around = vec4(0.0);
    for (int i = 0; i < 9; i++)
        around += texture(_MainTex, uv + pixel * vec2(i % 3 - 1, i / 3 - 1));
    return around.a > 0.0 ? vec4(min(around.rgb / around.a, vec3(1.0)), 0.0) : vec4(0.0);
}
