// Stands before every shader. Layers draw the same triangles again, so places must agree to the last bit in all shaders:
// this is the only code that computes them.

layout(std140) uniform View
{
    mat4 viewProjection;    // from places relative to the camera
    vec4 cameraPlace;
    vec4 cameraRight;       // w: half the width seen at distance 1
    vec4 cameraUp;          // w: half the height seen at distance 1
    vec4 cameraForward;     // w: 1 when orthographic
    vec4 fogColor;          // w: 1 when there is fog
    vec4 fogRange;          // start, 1 / length
    vec4 ambientColor;
    vec4 sunDirection;      // the way its light goes
    vec4 screenSize;        // in pixels, then near and far
    vec4 time;              // game time in seconds, its sine, its cosine
    mat4 shadowPlaces;      // from places relative to the camera to the picture of shadows
    vec4 shadowRange;       // how dark they are, size of a texel in the world and in the picture; 1 where hour and weather count, -1 while shadows are drawn
};

// First the draw's own needs, then the properties.
layout(std140) uniform Values { vec4 values[VALUE_COUNT]; };
layout(std140) uniform Globals { vec4 globals[GLOBAL_COUNT]; };

// rgb: what fog fades to, negative for the fog's colour; a: what to do with alpha
#ifndef drawNeeds
    #define drawNeeds values[0]
#endif

#ifdef VERTEX
    #define between out
#else
    #define between in
#endif

between vec3 place;         // relative to the camera
between vec3 normal;        // not always of length 1; zero where the mesh has none
between vec2 uv;
between vec2 uv2;
between vec4 color;         // of the vertex
flat between vec4 ownColor; // of the copy, else of the material

#ifdef VERTEX

layout(location = 0) in vec3 inPlace;
layout(location = 1) in vec3 inNormal;
layout(location = 2) in vec4 inUv;
layout(location = 3) in vec4 inColor;
layout(location = 4) in int inBone;

// One for each copy: three rows of its matrix, its colour, and where its bones begin or -1.
layout(location = 5) in vec4 inRowX;
layout(location = 6) in vec4 inRowY;
layout(location = 7) in vec4 inRowZ;
layout(location = 8) in vec4 inOwnColor;
layout(location = 9) in int inBones;

uniform samplerBuffer bones;

invariant gl_Position;

// The inverse transpose, which normals need behind mirrors and uneven scales, but for its length.
vec3 turnNormal(vec3 n, vec4 x, vec4 y, vec4 z)
{
    vec3 a = cross(y.xyz, z.xyz);
    return vec3(dot(a, n), dot(cross(z.xyz, x.xyz), n), dot(cross(x.xyz, y.xyz), n)) * (dot(x.xyz, a) < 0.0 ? -1.0 : 1.0);
}

void placeVertex(vec4 materialColor)
{
    vec4 p = vec4(inPlace, 1.0);
    normal = inNormal;
    if (inBones >= 0)
    {
        int at = inBones + inBone * 3;
        vec4 x = texelFetch(bones, at), y = texelFetch(bones, at + 1), z = texelFetch(bones, at + 2);
        p = vec4(dot(x, p), dot(y, p), dot(z, p), 1.0);
        normal = turnNormal(normal, x, y, z);
    }
    place = vec3(dot(inRowX, p), dot(inRowY, p), dot(inRowZ, p));
    normal = turnNormal(normal, inRowX, inRowY, inRowZ);
    uv = inUv.xy;
    uv2 = inUv.zw;
    color = inColor;
    ownColor = inOwnColor.x > -1e38 ? inOwnColor : materialColor;
}

// A triangle that covers the picture; place points from the camera through the pixel, as far as the far plane.
void placeScreen(vec4 materialColor)
{
    vec2 corner = vec2(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0);
    uv = corner * 0.5 + 0.5;
    uv2 = uv;
    normal = vec3(0.0);
    color = vec4(1.0);
    ownColor = materialColor;
    place = (cameraForward.xyz + cameraRight.xyz * cameraRight.w * corner.x + cameraUp.xyz * cameraUp.w * corner.y) * screenSize.w;
    gl_Position = vec4(corner, 1.0, 1.0);
}

#else

out vec4 pixel;

// Only read it where shadows are.
uniform sampler2DShadow shadowPicture;

// Linear fog that ends in a colour. What adds or darkens fades to black, what multiplies to white.
vec4 fogged(vec4 c, vec3 end)
{
    float share = clamp((length(place) - fogRange.x) * fogRange.y, 0.0, 1.0) * fogColor.w;
    return vec4(mix(c.rgb, drawNeeds.r < 0.0 ? end : drawNeeds.rgb, share), c.a);
}

vec4 fogged(vec4 c)
{
    return fogged(c, fogColor.rgb);
}

// Pictures for the GUI need a right alpha: solid is 1, and what adds covers as much as it shines.
vec4 withAlpha(vec4 c)
{
    if (drawNeeds.a == 0.0)
        return vec4(c.rgb, 1.0);
    if (drawNeeds.a == 1.0)
        return c;
    vec3 light = drawNeeds.a == 2.0 ? c.rgb : c.rgb * c.a;
    return vec4(light, clamp(max(light.r, max(light.g, light.b)), 0.0, 1.0));
}

#endif
