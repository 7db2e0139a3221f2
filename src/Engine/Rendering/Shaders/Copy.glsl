// Copies a picture.
property sampler2D _MainTex = white;

#screen
#fragment
vec4 fragment()
{
    return texture(_MainTex, uv);
}

// Colours of pictures with alpha are multiplied by it while they are drawn; this divides them again. Clear pixels take the
// colour of their neighbours, or edges would get a dark rim where the picture is drawn scaled.
#pass
#screen
#fragment
vec4 fragment()
{
    ivec2 last = textureSize(_MainTex, 0) - 1, at = min(ivec2(uv * vec2(last + 1)), last);
    vec4 c = texelFetch(_MainTex, at, 0);
    if (c.a > 0.0)
        return vec4(min(c.rgb / c.a, vec3(1.0)), c.a);
    vec4 around = vec4(0.0);
    for (int i = 0; i < 9; i++)
        around += texelFetch(_MainTex, clamp(at + ivec2(i % 3 - 1, i / 3 - 1), ivec2(0), last), 0);
    return around.a > 0.0 ? vec4(min(around.rgb / around.a, vec3(1.0)), 0.0) : vec4(0.0);
}
