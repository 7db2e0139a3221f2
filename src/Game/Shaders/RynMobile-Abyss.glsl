// Rock that hangs into an abyss, and the snowy rim above it. Colours of the vertices: how deep, how much snow,
// 1 for the rim, and how much fog.
queue 2001;
use Light;
use Abyss;
property sampler2D _MainTex = grey;
property float _Cull = 0;
property float _Gain = 1;
property vec4 _MiddleColor = 0 0 0 0;       // how much of it the middle takes
property vec4 _RockColor = 1 1 1 1;
property vec4 _SnowColor = 1 1 1 1;         // how much lies on ledges
property vec4 _RockLight = 1 0 0 0;         // from everywhere, from the sun, how dark the floor is, the least
property float _RimLight = 1;
property float _SunShine = 1;
global float _RynExposure = 1;

#vertex
vec3 rockColor(float depth, float snow, float bright, float facing)
{
    vec3 c = _RockColor.rgb * (1.0 - _RockLight.z * sqrt(depth)) * bright * (_RockLight.x + _SunShine * _RockLight.y * facing);
    c = mix(c, _SnowColor.rgb * bright * (0.4 * facing + 0.6), clamp(_SnowColor.a * snow, 0.0, 1.0));
    return mix(c, _MiddleColor.rgb * bright, _MiddleColor.a * clamp(1.6 * depth, 0.0, 1.0));
}

void vertex()
{
    float day = max(dot(_Daylight.rgb, vec3(1.0 / 3.0)), 0.2), bright = max(_RockLight.w, day);
    float facing = max(dot(normalize(_ToSun.xz + vec2(0.0001)), normal.xz), 0.0);
    vec3 c = color.b > 0.5
        ? _SnowColor.rgb * bright * (_SunShine * 0.25 * facing + _RimLight)
        : rockColor(color.r, color.g, bright, facing);
    color.rgb = withLamps(c * _Daylight.rgb / day);
}

#fragment
vec4 fragment()
{
    vec3 c = texture(_MainTex, uv).rgb * color.rgb * _Gain * _RynExposure;
    c = mix(c, _AbyssColor.rgb, max(color.a, beyondSight(place)));
    return vec4(mix(c, fogColor.rgb, hazeBefore(place)), 1.0);
}
