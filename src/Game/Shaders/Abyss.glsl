// What lies below the edge of an abyss.
global switch _HasAbyss = 0;
global vec4 _AbyssColor = 0 0 0 0;      // of its depth; the height of its edge

// Haze hides a place down there as much as it would the edge on the way to it: to look down isn't to look far.
float hazeBefore(vec3 place)
{
    float above = max(cameraPlace.y - _AbyssColor.a, 0.0), reach = length(place) * min(above / max(-place.y, 0.001), 1.0);
    return clamp((reach - fogRange.x) * fogRange.y, 0.0, 1.0) * fogColor.w;
}

// How far it has vanished before the picture ends at the far plane, 0 to 1.
float beyondSight(vec3 place)
{
    return smoothstep(0.7, 0.95, dot(place, cameraForward.xyz) / screenSize.w);
}
