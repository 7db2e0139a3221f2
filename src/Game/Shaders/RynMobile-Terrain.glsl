// The ground. Vertex colours hold the map's light, and their alpha how much of an upper texture is seen.
fades;
use Light;
property sampler2D _MainTex = white;
property switch _Water = 0;              // 1 flows
property switch _Cutoff = 0;
property switch _Blend = 0;              // 1 for what lies on other ground
property float _Seam = 0;                // how much of each edge of the picture is hidden, as a share of it
property sampler2D _CausticTex = black;
property switch _Caustic = 0;            // 1 shows only the play of light on the water
property float _SrcBlend = 1;
property float _DstBlend = 0;
property float _ZWrite = 1;
global float _RynExposure = 1;
global vec4 _RynLava = 0 1 600 0;       // how much lava glows, how fast it swells, over how many units; 1 where there is any

// A mask that says, finer than the vertices, where an overlay ends.
property sampler2D _SmMaskTex = black;
property switch _SmMask = 0;
property switch _SmHd = 0;               // 1 takes one channel of a painted mask
property vec4 _SmChan = 1 0 0 0;
global vec4 _RynSmooth = 0 60 0.08 1;   // noise, its scale, softness, how wide the border is
global vec4 _RynBorder = 0 0 30 0;      // how far it wanders in units, fine noise and its scale, how much bright stones stand out of it
global vec4 _RynPatches = 0 90 0 0;     // patches on both sides of it, their scale

// What makes the ground finer. As declared here there is nothing of it.
property sampler2D _ReliefTex = grey;
global switch _GroundVaries = 0;
global vec4 _GroundPatches = 0 0.75 700 0;      // how strong, how hard, how large in units; how even the pictures themselves are made
property switch _Anew = 0;                       // 1 for a picture that was painted anew
global vec4 _GroundDetail = 0 4 0.3 1;          // how much finer structure it gets, how many times finer, how much of its colour, how unevenly
global vec4 _GroundDetailRange = 1500 3800 0 0; // the distances between which that goes
global vec4 _GroundBumps = 0 0 0 0;             // how high, how much they shine, how dark their joints are
global switch _GroundShaded = 0;
global vec4 _GroundSlopes = 0 0.35 1.4 0;       // how much they turn to the sun, the least and the most light
global sampler2D _GroundShadeTex = white;       // the whole map: dark in hollows
global switch _HasCliffs = 0;
global vec4 _Cliff = 0 0.55 0.15 0.35;          // how much rock, from which slope on, how softly, pictures a tile
global sampler2D _CliffTex = grey;
global vec4 _Ice = 0 0 0 0;                     // how much things and frozen water look like it; 1 where water is frozen
global switch _WaterShines = 0;
global vec4 _WaterLook = 0 0 0 60;              // how much, mirrors, glitters, how sharply
global vec4 _WaterWaves = 0.55 0.02 0 0;        // how steep they are, how far they move the picture
global vec4 _WaterSky = 0 0 0 1;
global switch _HasShore = 0;
global vec4 _ShoreEdge = 1 0.12 0.18 0;         // how much, how soft, how uneven
global sampler2D _ShoreMask = black;            // the whole map: white where there is water
global sampler2D _ShoreTex = grey;
global sampler2D _WaterTex = grey;
property switch _IsSnow = 0;
global vec4 _SnowFx = 0 0 260 0.93;             // how much it sparkles, how high its mounds seem, how large they are, how few grains sparkle

// To see which tile lies where: hue, saturation and brightness for each; 1 tints the pictures, 2 shows only the colours.
property vec4 _DbgColor = 0 0 1 0;
global float _DebugTerrain = 0;

// The same for the same cell, 0 to 1: whole numbers, or neighbours would not agree about the corner that they share.
float cornerAt(ivec2 cell)
{
    uint h = uint(cell.x) * 374761393u + uint(cell.y) * 668265263u;
    h = (h ^ (h >> 13)) * 1274126177u;
    return float((h ^ (h >> 16)) & 65535u) / 65535.0;
}

float noiseAt(vec2 at)
{
    ivec2 cell = ivec2(floor(at));
    vec2 t = fract(at);
    t = t * t * (3.0 - 2.0 * t);
    return mix(mix(cornerAt(cell), cornerAt(cell + ivec2(1, 0)), t.x), mix(cornerAt(cell + ivec2(0, 1)), cornerAt(cell + ivec2(1, 1)), t.x), t.y);
}

// The border of an upper texture, whose own light says what lies higher: stones come through before the earth between them.
float maskedAlpha(float alpha, vec3 c)
{
    // The mask covers the whole map of 256 tiles, four of which share a texture.
    vec2 ground = uv * 400.0, wander = vec2(noiseAt(ground / 170.0), noiseAt(ground / 170.0 + 31.0)) - 0.5;
    vec4 mask = texture(_SmMaskTex, (ground + wander * _RynBorder.x) / 25600.0);
    float weight = 0.5 + ((_SmHd > 0.5 ? dot(mask, _SmChan) : mask.r) - 0.5) / _RynSmooth.w, border = clamp(4.0 * weight * (1.0 - weight), 0.0, 1.0);
    float uneven = (noiseAt(ground / _RynBorder.z) - 0.5) * _RynBorder.y + (noiseAt(ground / _RynPatches.y) - 0.5) * _RynPatches.x + (dot(c, vec3(0.333)) - 0.4) * _RynBorder.w;
    weight += (noiseAt(ground / max(_RynSmooth.y, 1.0)) - 0.5) * _RynSmooth.x + uneven * border;
    return smoothstep(0.4 - _RynSmooth.z, 0.6 + _RynSmooth.z, weight) * smoothstep(0.0, 0.1, alpha);
}

// Lava has a light of its own, which wanders over it.
vec3 withLava(vec3 light)
{
    float phase = noiseAt((place.xz + cameraPlace.xz) / _RynLava.z) * 12.0, swell = 0.5 + 0.5 * sin(time.x * _RynLava.y + phase);
    return max(light, vec3(0.55)) + _RynLava.x * vec3(0.45, 0.2, 0.1) * swell;
}

#vertex
void vertex()
{
    if (!isLit() && !drawsShadows())
        color.rgb = withLamps(color.rgb);
}

#fragment
vec2 flowing(vec2 at)
{
    return at + vec2(fract(time.x * 0.02), 0.0) + _WaterWaves.y * vec2(sin(time.x * 1.3 + at.y * 9.0), cos(time.x * 1.1 + at.x * 9.0));
}

// Where the shore runs, whatever the tiles say. The mask covers the map of 256 tiles.
float waterAt(vec2 ground)
{
    float here = texture(_ShoreMask, ground / 25600.0).r;
    here += (noiseAt(ground / 34.0) - 0.5) * _ShoreEdge.z + (noiseAt(ground / 130.0) - 0.5) * 0.3;
    return smoothstep(0.5 - _ShoreEdge.y, 0.5 + _ShoreEdge.y, here);
}

vec3 withPatches(vec3 c, vec2 ground)
{
    float patch = noiseAt(ground / _GroundPatches.z) * 0.6 + noiseAt(ground / _GroundPatches.z * 3.1 + 7.0) * 0.4 - 0.5;
    // Lighter ones are a little drier, darker ones a little greener.
    return c * (1.0 + patch * 0.5 * _GroundPatches.x * _GroundPatches.y * vec3(1.12, 1.0, 0.82));
}

// Large light and dark areas of a picture tell how often it repeats.
vec3 evened(vec3 c)
{
    float last = log2(float(textureSize(_MainTex, 0).x));
    vec3 mean = textureLod(_MainTex, uv, last).rgb, here = textureLod(_MainTex, uv, last - 2.0).rgb;
    return c * mix(vec3(1.0), (mean + 0.05) / (here + 0.05), _GroundPatches.w);
}

// Near the eye the picture lies over itself once more, finer.
vec3 withDetail(vec3 c, vec2 ground)
{
    float share = _GroundDetail.x * (1.0 - smoothstep(_GroundDetailRange.x, _GroundDetailRange.y, length(place)));
    if (share <= 0.0)
        return c;
    vec3 fine = texture(_MainTex, uv * _GroundDetail.y).rgb - textureLod(_MainTex, uv, 16.0).rgb;
    fine = mix(vec3(dot(fine, vec3(0.333))), fine, _GroundDetail.z);
    return max(c + c * fine * share * mix(1.0, 2.0 * noiseAt(ground / 90.0), _GroundDetail.w), 0.0);
}

vec3 withCliffs(vec3 c, vec3 n, vec3 ground)
{
    float steep = smoothstep(_Cliff.y, _Cliff.y + _Cliff.z, 1.0 - n.y) * _Cliff.x;
    if (steep <= 0.0)
        return c;
    // Seen from its side, as rock lies.
    vec2 side = abs(n.x) > abs(n.z) ? ground.zy : ground.xy;
    return mix(c, texture(_CliffTex, side * 0.01 * _Cliff.w).rgb, steep);
}

// The sky in it, and the sun on its small waves.
vec3 mirrored(vec3 c, vec2 ground, float share)
{
    vec2 slope = vec2(noiseAt(ground / 21.0 + time.x * vec2(0.9, 0.3)), noiseAt(ground / 17.0 - time.x * vec2(0.2, 0.8))) - 0.5;
    vec3 n = normalize(vec3(slope.x, 1.5 / max(_WaterWaves.x, 0.01), slope.y)), way = normalize(-place);
    float flat_ = 1.0 - max(dot(way, n), 0.0), mirror = _WaterLook.y * (0.18 + 0.82 * flat_ * flat_ * flat_);
    c = mix(c, _WaterSky.rgb, mirror * _WaterLook.x * share);
    float glitter = pow(max(dot(reflect(-_ToSun.xyz, n), way), 0.0), _WaterLook.w);
    return c + _Sun.rgb * glitter * _WaterLook.z * share;
}

// Snow lies in soft mounds.
vec3 overMounds(vec3 n, vec2 ground)
{
    const float STEP = 0.08;
    vec2 at = ground / _SnowFx.z;
    vec2 slope = (vec2(noiseAt(at + vec2(STEP, 0.0)), noiseAt(at + vec2(0.0, STEP))) - noiseAt(at)) / STEP;
    return n - vec3(slope.x, 0.0, slope.y) * _SnowFx.y;
}

// Single grains mirror the light, each in its own moment. Where many share a pixel none is seen.
float sparkling(vec2 ground)
{
    const float GRAIN = 5.0;
    vec2 at = ground / GRAIN;
    ivec2 cell = ivec2(floor(at));
    float wide = max(length(dFdx(at)), length(dFdy(at)));
    if (cornerAt(cell) < _SnowFx.w)
        return 0.0;
    float own = cornerAt(cell + 4099), turn = sin(time.x * (0.8 + own) + own * 60.0 + dot(normalize(place), vec3(50.0, 0.0, 35.0)));
    return _SnowFx.x * smoothstep(0.5, 0.15, length(at - vec2(cell) - 0.5)) * smoothstep(0.65, 1.0, turn) * (1.0 - smoothstep(0.7, 2.0, wide));
}

// Pictures that don't close are mixed at their edges with their own middle.
vec4 seamless(vec2 at)
{
    vec2 inside = 0.5 - abs(fract(at) - 0.5), share = 1.0 - smoothstep(vec2(0.0), vec2(_Seam), inside);
    vec4 upper = mix(texture(_MainTex, at), texture(_MainTex, at + vec2(0.5, 0.0)), share.x);
    return mix(upper, mix(texture(_MainTex, at + vec2(0.0, 0.5)), texture(_MainTex, at + 0.5), share.x), share.y);
}

vec4 fragment()
{
    vec3 world = place + cameraPlace.xyz;
    vec4 c = _Seam > 0.0 ? seamless(uv) : texture(_MainTex, _Water > 0.5 && _Ice.z < 0.5 ? flowing(uv) : uv);
    vec3 ofTexture = c.rgb;
    float wet = _Water > 0.5 && _Ice.z < 0.5 ? 1.0 : 0.0;
    if (_Water > 0.5 && _Ice.z > 0.5)
        c.rgb = iced(c.rgb, _Ice.y);
    if (_HasShore > 0.5 && _Caustic < 0.5)
    {
        float water = mix(wet, waterAt(world.xz), _ShoreEdge.x);
        if (_Blend > 0.5)
            c.a *= _Water > 0.5 ? 1.0 : 1.0 - water;
        else
        {
            vec3 land = _Water > 0.5 ? texture(_ShoreTex, uv).rgb : c.rgb, sea = _Water > 0.5 ? c.rgb : texture(_WaterTex, flowing(uv)).rgb;
            // Damp where it ends, with a thin rim of foam that comes and goes.
            float rim = water * (1.0 - water) * 4.0;
            c.rgb = mix(land * (1.0 - 0.3 * smoothstep(0.0, 0.6, water)), sea, water) + rim * 0.12 * (0.6 + 0.4 * sin(time.x * 1.1 + noiseAt(world.xz / 60.0) * 9.0));
            wet = water;
        }
    }
    vec3 n = surfaceNormal();
    if (_GroundVaries > 0.5 && wet < 0.99)
    {
        vec3 dry = withPatches(_GroundPatches.w > 0.0 ? evened(c.rgb) : c.rgb, world.xz);
        c.rgb = mix(_Anew > 0.5 ? withDetail(dry, world.xz) : dry, c.rgb, wet);
        vec2 steep = (texture(_ReliefTex, uv).rg - 0.5) * 2.0 * (1.0 - wet), slope = steep * _GroundBumps.x;
        c.rgb *= 1.0 - _GroundBumps.z * min(dot(steep, steep), 1.0);
        // As long as it gets: so bumps move the light about, and the ground is as bright as without them.
        n += vec3(slope.x, 0.0, slope.y);
    }
    if (_IsSnow > 0.5 && _SnowFx.y > 0.0)
        n = overMounds(n, world.xz);
    if (_HasCliffs > 0.5 && _Blend < 0.5)
        c.rgb = withCliffs(c.rgb, surfaceNormal(), world);
    c.rgb = withGrain(c.rgb, uv * 4.0);
    if (_DebugTerrain > 0.5)
    {
        vec3 hue = clamp(abs(fract(_DbgColor.x + vec3(0.0, 0.6667, 0.3333)) * 6.0 - 3.0) - 1.0, 0.0, 1.0);
        c.rgb = mix(c.rgb, _DbgColor.z * mix(vec3(1.0), hue, _DbgColor.y), 0.5 * _DebugTerrain);
    }
    if (_Caustic > 0.5)
        c = vec4(texture(_CausticTex, uv).rgb * 0.5 * color.a, 1.0);
    if (_Cutoff > 0.0 && c.a < _Cutoff)
        discard;
    vec3 light = isLit() ? lightAt(color.rgb, n) : color.rgb;
    if (_GroundShaded > 0.5)
        light *= texture(_GroundShadeTex, world.xz / 25600.0).r * clamp(1.0 + _GroundSlopes.x * _Daylight.g * (dot(_ToSun.xyz, n) - _ToSun.y), _GroundSlopes.y, _GroundSlopes.z);
    if (_Water > 0.5 && _RynLava.w > 0.5)
        light = withLava(light);
    vec3 lit = c.rgb * light;
    // Worn stones gleam where they look half way to the sun.
    if (_GroundBumps.y > 0.0 && isLit() && wet < 0.99)
        lit += lit * _Sun.rgb * (pow(max(dot(normalize(n), normalize(normalize(-place) + _ToSun.xyz)), 0.0), 40.0) * _GroundBumps.y * (1.0 - wet));
    if (_IsSnow > 0.5 && _SnowFx.x > 0.0)
        lit += light * sparkling(world.xz);
    if (_WaterShines > 0.5 && wet > 0.01 && _RynLava.w < 0.5 && _Caustic < 0.5)
        lit = mirrored(lit, world.xz, wet);
    return inAir(vec4(lit * _RynExposure, _Blend < 0.5 ? 1.0 : c.a * (_SmMask > 0.5 ? maskedAlpha(color.a, ofTexture) : color.a)));
}
