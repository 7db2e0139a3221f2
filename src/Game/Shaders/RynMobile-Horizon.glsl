// Everything behind the world in one picture: far land, mountains, sky, stars, moon and sheets of fog, or a painted sky.
// What nobody sets isn't seen.
queue 2501;
use Abyss;
property sampler2D _MainTex = white;    // alpha: how thick the fog is
global sampler2D _SkyTex = black;
global vec4 _SkyPainted = 0 1 0.12 0;   // 1 shows the painted one, its brightness, how high it fades to fog
global vec4 _SkyLight = 1 1 1 1;
global vec4 _SkyZenith = 0 0 0 0;       // colour, how much of it is reached
global vec4 _SkyLand = 0 0 0 0;         // colour, how much of it is seen
global vec4 _SkyShape = 0.6 0.16 0 0;   // how soon the sky changes, sine of the land's height
global vec4 _Stars = 0 0.975 170 0;     // brightness, how few, how small
global sampler2D _MoonTex = white;
global vec4 _Moon = 0 1 0 0.04;         // the way to it, its size in radians
global vec4 _MoonAside = 1 0 0 3;       // to its right side, size of its halo
global vec4 _MoonColor = 0 0 0 0;       // colour, strength of its halo
global sampler2D _MountainTex = black;
global vec4 _Mountains = 0 0 0 0;       // tangent of their height, how much they cover, light of the sun's side
global vec4 _MountainTint = 1 1 1 1;
global vec4 _MountainFog = 0 0 0 0;     // colour, how much of it
global vec4 _MountainLayers = 0 0.12 0 0;   // fog on the farther ones, on their feet, light behind them, contrast
global vec4 _MountainFar = 1 1 1 1;
global vec4 _FogSheets[3];              // height above the eye, 1 / size, where the picture begins
global vec4 _FogSheetColors[3];
global vec4 _FogSheetFade = 1 2 0 0;    // from and to which distance they appear, how many

#screen
#fragment
const float TAU = 6.2831853;

vec3 withStars(vec3 c, vec3 way)
{
    // One star at most in each cell of space through which the sky passes.
    vec3 at = way * _Stars.z, cell = floor(at);
    float chance = fract(sin(dot(cell, vec3(12.9898, 78.233, 37.719))) * 43758.5453);
    if (chance < _Stars.y)
        return c;
    float share = (chance - _Stars.y) / (1.0 - _Stars.y);
    float shine = smoothstep(0.38, 0.05, length(at - cell - 0.5)) * (0.35 + 0.65 * share) * (0.8 + 0.2 * sin(time.x * (1.0 + 3.0 * share) + share * 40.0));
    return c + vec3(0.85 + 0.3 * fract(share * 7.0), 0.95, 1.25 - 0.3 * fract(share * 7.0)) * shine * _Stars.x * smoothstep(0.02, 0.3, way.y);
}

vec3 withMoon(vec3 c, vec3 way)
{
    if (dot(way, _Moon.xyz) < 0.0)
        return c;
    vec2 at = vec2(dot(way, _MoonAside.xyz), dot(way, cross(_Moon.xyz, _MoonAside.xyz))) / (_Moon.w * 0.5);
    float away = length(at);
    c += _MoonColor.rgb * _MoonColor.a * exp(-away / _MoonAside.w) * 0.5;
    vec3 face = texture(_MoonTex, clamp(at * 0.5 + 0.5, 0.0, 1.0)).rgb * _MoonColor.rgb;
    return mix(c, max(c, face), smoothstep(1.04, 0.94, away));
}

vec3 withMountains(vec3 c, vec3 way)
{
    float high = way.y / max(length(way.xz), 0.0001), v = (high + 0.05) / (_Mountains.x + 0.05);
    if (v < 0.0 || v > 1.0)
        return c;
    vec4 rock = textureLod(_MountainTex, vec2(atan(way.x, way.z) / TAU * 3.0, v), 0.0);
    float farness = smoothstep(0.35, 0.95, rock.r), toSun = dot(normalize(way.xz), normalize(-sunDirection.xz + vec2(0.00001)));
    vec3 stone = mix(rock.rgb, smoothstep(0.0, 1.0, rock.rgb), _MountainLayers.w) * _MountainTint.rgb * mix(vec3(1.0), _MountainFar.rgb, farness);
    stone *= 1.0 + _Mountains.z * 0.5 * toSun;
    stone += _MountainLayers.z * 0.3 * max(toSun, 0.0) * farness * _MountainTint.rgb;
    float fog = clamp(_MountainFog.a + _MountainLayers.x * farness * (1.0 - _MountainFog.a), 0.0, 1.0);
    // Their feet stand in the fog that the ground ends in.
    stone = mix(mix(stone, _MountainFog.rgb, fog), fogColor.rgb, smoothstep(_MountainLayers.y + 0.25, 0.05, v));
    return mix(c, stone, rock.a * _Mountains.y);
}

vec3 withFogSheets(vec3 c, vec3 way)
{
    for (int i = 0; i < int(_FogSheetFade.z); i++)
    {
        vec4 sheet = _FogSheets(i);
        float reach = sheet.x / way.y;
        if (reach <= 0.0 || reach > _FogSheetFade.y * 6.0)
            continue;
        float thick = texture(_MainTex, way.xz * reach * sheet.y + sheet.zw).a * smoothstep(_FogSheetFade.x, _FogSheetFade.y, reach) * (1.0 - reach / (_FogSheetFade.y * 6.0));
        c = mix(c, _FogSheetColors(i).rgb, clamp(thick * _FogSheetColors(i).a, 0.0, 1.0));
    }
    return c;
}

vec3 skyAt(vec3 way)
{
    vec3 c = fogColor.rgb;
    if (_SkyPainted.x > 0.5)
    {
        vec3 sky = textureLod(_SkyTex, vec2(atan(way.x, way.z) / TAU, clamp(way.y, 0.0, 1.0)), 0.0).rgb * _SkyPainted.y * _SkyLight.rgb;
        c = mix(c, sky, smoothstep(0.0, _SkyPainted.z, way.y));
        // At night the stars come out over it; what is painted near the horizon stands before them.
        if (_Stars.x > 0.0)
            c = mix(c, withStars(c, way), smoothstep(0.2, 0.35, way.y));
        return _MoonColor.r + _MoonColor.g + _MoonColor.b > 0.0 ? withMoon(c, way) : c;
    }
    c = mix(c, _SkyZenith.rgb, _SkyZenith.a * pow(clamp(way.y, 0.0, 1.0), _SkyShape.x));
    if (_Stars.x > 0.0)
        c = withStars(c, way);
    if (_MoonColor.r + _MoonColor.g + _MoonColor.b > 0.0)
        c = withMoon(c, way);
    c = mix(c, _SkyLand.rgb, _SkyLand.a * smoothstep(_SkyShape.y * 0.4, -_SkyShape.y, way.y));
    if (_Mountains.y > 0.0)
        c = withMountains(c, way);
    return withFogSheets(c, way);
}

vec4 fragment()
{
    vec3 way = normalize(place), c = skyAt(way);
    if (_HasAbyss > 0.5 && way.y < 0.0)
        c = mix(_AbyssColor.rgb, c, hazeBefore(way * 1e6));
    return vec4(c, 1.0);
}
