// What lights the world: begins every shader that shows ground, models, grass or water. As declared here, it is the light of the
// map and of the lamps on it, and nothing else.
global switch _Lit = 0;             // 1 where hour, sun or mist change the picture
global vec4 _Daylight = 1 1 1 1;    // light from everywhere; how much lamps count
global vec4 _ToSun = 0 1 0 0;       // the way to it, at night to the moon; how much it is night
global vec4 _Sun = 0 0 0 0;
global vec4 _Mist = 0 0 0 0;        // its colour; how much of it
global vec4 _MistRange = 0 1 0 1;   // full at this height, gone so much higher; the distances between which it grows
global vec4 _FarAbove = 0 0 0 0;    // what is behind things that stand out above the horizon, and how much of it

// What effects light up: x, y, reach in tiles and height of each lamp; its colour, which may darken; how many there are.
global vec4 _Lamps[16];
global vec4 _LampColors[16];
global float _LampCount = 0;

global vec4 _LampShape = 1 0.6 60 0.5;          // how bright they are, how much they gleam on things, how high above their flame they shine from, how much height counts

global vec4 _SunShape = 1 0 0.75 0;             // how much sides differ, light on those turned away, softness of shadows
global vec4 _ShadowTint = 0.92 0.98 1.12 1;     // the colour of what lies in a shadow

// A grain that is seen near the eye: how strong, how many of its pictures a tile has, and between which distances it goes.
global switch _HasGrain = 0;
global vec4 _Grain = 0 0.35 1600 3000;
global sampler2D _GrainTex = grey;

bool isLit()
{
    return _Lit > 0.5 && shadowRange.w > 0.5;
}

bool drawsShadows()
{
    return shadowRange.w < -0.5;
}

// Lamps at one place add up, but never so far that they burn the ground white, and together they still fade from their middle on.
// The second value is the same sum, each lamp counted once more by how near it is.
vec3 softLamps(vec3 light, float nearer)
{
    float most = max(light.r, max(light.g, light.b)), inTheMiddle = most * most / max(nearer, 0.0001);
    return inTheMiddle > 0.5 ? light * (1.0 - 0.25 / inTheMiddle) / inTheMiddle : light;
}

// Added to a light that is there already: by day lamps count for less.
vec3 withLight(vec3 before, vec3 light)
{
    return max(before + min(light, 0.0) + max(light, 0.0) * (1.0 - 0.6 * min(before, 1.0)), 0.0);
}

// How near a lamp is, from 0 to 1.
float nearness(vec3 at, vec4 lamp)
{
    // Some height makes no difference: flames burn above the ground that they light.
    vec3 way = vec3(at.xz - lamp.xy, max(abs(at.y - lamp.w) - 150.0, 0.0));
    return max(1.0 - length(way) * 0.01 / lamp.z, 0.0);
}

vec3 withLamps(vec3 before)
{
    vec3 at = place + cameraPlace.xyz, light = vec3(0.0);
    float nearer = 0.0;
    for (int i = 0; i < int(_LampCount); i++)
    {
        vec3 color = _LampColors(i).rgb;
        float near = nearness(at, _Lamps(i));
        light += color * near;
        nearer += max(color.r, max(color.g, color.b)) * near * near;
    }
    return withLight(before, softLamps(light, nearer));
}

#ifdef FRAGMENT

// Of the ground, only slopes have one.
vec3 surfaceNormal()
{
    float size = length(normal);
    return size > 0.0 ? normal / size : vec3(0.0, 1.0, 0.0);
}

// How dark the shadow is here, 0 to 1.
float shadowAt(vec3 n)
{
    // A step out of the surface and towards the sun, or it would lie in its own shadow.
    vec3 at = (shadowPlaces * vec4(place + (n * 1.5 + _ToSun.xyz) * shadowRange.y, 1.0)).xyz;
    float texel = shadowRange.z, open = 0.0;
    for (int i = 0; i < 4; i++)
        open += texture(shadowPicture, vec3(at.xy + texel * _SunShape.z * vec2(i % 2 * 2 - 1, i / 2 * 2 - 1), at.z));
    vec2 side = abs(at.xy - 0.5);
    return (1.0 - open * 0.25) * shadowRange.x * smoothstep(0.5, 0.42, max(side.x, side.y));
}

// What lamps gave to the last place that lightAt was asked for, and the way to them.
vec3 ofLamps, toLamps;

// The light of the hour where the map gives so much.
vec3 lightAt(vec3 ofMap, vec3 n)
{
    // The sun gives to what faces it and takes from what turns away, but never all: so a day is as bright as the map.
    // The weaker it is, the more comes from everywhere.
    float facing = 0.5 + 0.5 * dot(n, _ToSun.xyz), around = 0.66 + 0.16 * (1.0 - min(max(_Sun.r, _Sun.b), 1.0));
    vec3 light = ofMap * max(_Daylight.rgb * around + _Sun.rgb * ((0.62 * facing - 0.42) * _SunShape.x + _SunShape.y * (1.0 - facing)), 0.0);
    if (shadowRange.x > 0.0)
    {
        // It takes what the sun gives there: most from level ground, nothing from a wall that turns away.
        float dark = shadowAt(n) * clamp(1.25 * (dot(n, _ToSun.xyz) + 0.3) / (_ToSun.y + 0.3), 0.0, 1.0);
        light *= (1.0 - dark) * mix(vec3(1.0), _ShadowTint.rgb, dark);
    }
    vec3 at = place + cameraPlace.xyz;
    ofLamps = toLamps = vec3(0.0);
    float nearer = 0.0;
    for (int i = 0; i < int(_LampCount); i++)
    {
        vec4 lamp = _Lamps(i);
        float near = nearness(at, lamp);
        vec3 way = vec3(lamp.x, lamp.w + _LampShape.z, lamp.y) - at, light = _LampColors(i).rgb * near;
        // Torches below the eaves hardly light the roof.
        light *= 0.3 + 0.7 * smoothstep(-40.0, 60.0, dot(n, way));
        way.y *= _LampShape.w;
        way /= max(length(way), 1.0);
        ofLamps += light * (0.7 + 0.3 * dot(n, way));
        nearer += max(light.r, max(light.g, light.b)) * near;
        toLamps += way * max(light.r, 0.0);
    }
    // Who stands in the sun hardly sees that a lamp burns.
    float counts = _LampShape.x * _Daylight.a * (1.0 - 0.85 * min(dot(_Sun.rgb, vec3(0.299, 0.587, 0.114)), 1.0));
    ofLamps = softLamps(ofLamps * counts, nearer * counts);
    return withLight(light, ofLamps);
}

vec3 iced(vec3 c, float amount)
{
    return mix(c, vec3(0.62, 0.82, 0.95) * (0.5 + 0.7 * dot(c, vec3(0.333))), min(amount * 0.5, 0.8));
}

// The place on the picture is given in tiles.
vec3 withGrain(vec3 c, vec2 at)
{
    if (_HasGrain < 0.5)
        return c;
    float grain = texture(_GrainTex, at * _Grain.y * 4.0).r - 0.5, away = length(place);
    return c * (1.0 + grain * _Grain.x * (1.0 - smoothstep(_Grain.z, _Grain.w, away)));
}

// Bumps of a normal map, laid along how its picture lies on the surface.
vec3 bumped(vec3 n, vec2 slope, vec2 at)
{
    vec3 alongX = dFdx(place), alongY = dFdy(place);
    vec2 uvX = dFdx(at), uvY = dFdy(at);
    vec3 acrossY = cross(alongY, n), acrossX = cross(n, alongX);
    vec3 t = acrossY * uvX.x + acrossX * uvY.x, b = acrossY * uvX.y + acrossX * uvY.y;
    // Pictures are drawn mirrored or not; the light falls from the same side in both.
    float size = sign(dot(alongX, acrossY)) * inversesqrt(max(max(dot(t, t), dot(b, b)), 1e-12));
    return normalize(n + (t * slope.x + b * slope.y) * size);
}

// Mist in the valleys, then the fog of the distance.
vec4 inAir(vec4 c)
{
    if (isLit())
    {
        float share = 1.0 - clamp((place.y + cameraPlace.y - _MistRange.x) / _MistRange.y, 0.0, 1.0);
        share *= share * _Mist.a * smoothstep(_MistRange.z, _MistRange.w, length(place));
        c.rgb = mix(c.rgb, drawNeeds.r < 0.0 ? _Mist.rgb : drawNeeds.rgb, share);
    }
    // Far away they end in that, or they would be pale cut-outs before the mountains.
    return fogged(c, mix(fogColor.rgb, _FarAbove.rgb, _FarAbove.a * smoothstep(0.0, 0.08, place.y / max(length(place), 1.0))));
}

#endif
