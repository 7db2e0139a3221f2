// Tufts on the ground. The colour of each copy is the map's light below it; its alpha says which part of the picture it shows.
queue 2450;
fades;
use Light;
property sampler2D _MainTex = white;
property vec4 _Color = 1 1 1 1;
property float _Cull = 0;
global float _RynExposure = 1;
global vec4 _GrassReach = 0 0 2400 0.65;    // around x, z; gone at this distance, and whole until this share of it
global vec4 _GrassWind = 0 1 0 0.25;        // how strong, its way; from which alpha on something is seen
global vec4 _GrassTint = 1 1 1 1;
global switch _GroundShaded = 0;
global vec4 _GroundSlopes = 0 0.35 1.4 0;
global sampler2D _GroundShadeTex = white;

#vertex
void vertex()
{
    vec2 foot = vec2(inRowX.w, inRowZ.w) + cameraPlace.xz;
    // Towards the limit it shrinks into the ground, so that nobody sees an edge.
    float left = 1.0 - smoothstep(_GrassReach.w, 1.0, distance(foot, _GrassReach.xy) / max(_GrassReach.z, 1.0));
    float high = inPlace.y * inRowY.y;
    place.y -= high * (1.0 - left);

    // Waves run over the meadow with the wind; each tuft trembles a little by itself.
    vec2 way = _GrassWind.yz;
    float along = dot(foot, way), aside = dot(foot, vec2(-way.y, way.x));
    float wave = sin(along * 0.006 - time.x * 1.9 + 1.3 * sin(aside * 0.0023 + time.x * 0.23));
    float tremble = sin(time.x * 5.3 + along * 0.043 + aside * 0.071);
    float bend = _GrassWind.x * left * inPlace.y * high * (0.12 + 0.2 * wave + 0.05 * tremble);
    place.xz += way * bend;
    place.y -= abs(bend) * 0.3;

    uv.x += ownColor.a;
    uv2.x = inPlace.y;
    // What is as good as gone would leave single dots.
    if (left < 0.04)
        place = vec3(0.0);
    color.rgb = isLit() ? ownColor.rgb : withLamps(ownColor.rgb);
}

#fragment
vec4 fragment()
{
    // Seen from above, a picture is short but still wide. Blurred for its height it would become a solid sheet.
    vec2 size = vec2(textureSize(_MainTex, 0)), alongX = dFdx(uv), alongY = dFdy(uv);
    float across = length(alongX * size), down = length(alongY * size), most = 2.0 * min(across, down) + 0.01;
    vec4 c = textureGrad(_MainTex, uv, alongX * min(1.0, most / across), alongY * min(1.0, most / down));
    // Far away, thin blades would lose themselves between the pixels.
    float blur = log2(clamp(min(max(across, down), most), 1.0, 16.0));
    if (c.a * (1.0 + 0.35 * blur) < _GrassWind.w)
        discard;
    // Between the blades it is darker near the ground.
    c.rgb *= _GrassTint.rgb * mix(0.72, 1.08, uv2.x);
    vec3 n = surfaceNormal(), light = isLit() ? lightAt(color.rgb, n) : color.rgb;
    if (_GroundShaded > 0.5)
        light *= texture(_GroundShadeTex, (place.xz + cameraPlace.xz) / 25600.0).r * clamp(1.0 + _GroundSlopes.x * _Daylight.g * (dot(_ToSun.xyz, n) - _ToSun.y), _GroundSlopes.y, _GroundSlopes.z);
    return inAir(vec4(c.rgb * light * _RynExposure, 1.0));
}
