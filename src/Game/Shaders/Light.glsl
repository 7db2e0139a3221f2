// What lights the world: begins every shader that shows ground, models, grass or water.

// What effects light up: x, y, reach in tiles and height of each lamp; its colour, which may darken; how many there are.
global vec4 _RynDynL[16];
global vec4 _RynDynC[16];
global float _RynDynN = 0;

// Added to a light that is there already: by day lamps count for less.
vec3 withLamps(vec3 before)
{
    vec3 at = place + cameraPlace.xyz, light = vec3(0.0);
    for (int i = 0; i < int(_RynDynN); i++)
    {
        vec4 lamp = _RynDynL(i);
        // Some height makes no difference: flames burn above the ground that they light.
        vec3 way = vec3(at.xz - lamp.xy, max(abs(at.y - lamp.w) - 150.0, 0.0));
        light += _RynDynC(i).rgb * max(1.0 - length(way) * 0.01 / lamp.z, 0.0);
    }
    return max(before + min(light, 0.0) + max(light, 0.0) * (1.0 - 0.6 * min(before, 1.0)), 0.0);
}
