#version 330

// TEXTURES, EFFECTS and ROUND are set by the engine: a batch pays only for what its quads use.

in vec2 at;
in vec2 texel;
in vec4 tint;
in vec2 part;
flat in vec4 limit;
flat in int slot;
flat in vec4 darkColour;
flat in vec4 coverColour;
flat in vec4 swapColour;
flat in vec4 shares;
flat in vec4 shifts;

uniform sampler2D textures[TEXTURES];

#if ROUND
uniform vec4 round; // centre, and from there to the sides
uniform vec4 reach; // from a side to where its corners begin
#endif

out vec4 light;

const vec3 Grey = vec3(0.299, 0.587, 0.114);

vec4 read(vec2 place)
{
    if (slot == 255)
        return vec4(1.0);
#if TEXTURES > 1
    switch (slot)
    {
        case 1: return texture(textures[1], place);
        case 2: return texture(textures[2], place);
        case 3: return texture(textures[3], place);
    }
#endif
    return texture(textures[0], place);
}

#if EFFECTS
vec3 turnHue(vec3 colour, float angle)
{
    const vec3 axis = vec3(0.57735);
    float turned = cos(angle);
    return colour * turned + cross(axis, colour) * sin(angle) + axis * dot(axis, colour) * (1.0 - turned);
}
#endif

void main()
{
    // Before anything is discarded: the card measures by the neighbours how far a picture is reduced.
    vec4 picture = read(texel);
#if ROUND
    float way = length(max((abs(at - round.xy) - round.zw) / reach.xy + 1.0, 0.0));
    float cover = clamp(0.5 + (1.0 - way) / fwidth(way), 0.0, 1.0);
#endif
    if (any(lessThan(at, limit.xy)) || any(greaterThan(at, limit.zw)))
        discard;

#if EFFECTS
    if (shares.g > 0.0)
    {
        vec2 fringe = dFdx(texel) * shares.g * 8.0;
        vec4 left = read(texel - fringe);
        vec4 right = read(texel + fringe);
        picture = vec4(left.r, picture.g, right.b, (left.a + picture.a + right.a) / 3.0);
    }
    if (picture.a <= 0.0)
        discard;

    vec3 colour = picture.rgb / picture.a;
    if (swapColour.a > 0.0)
    {
        float strongest = max(colour.r, max(colour.g, colour.b));
        float strength = strongest - min(colour.r, min(colour.g, colour.b));
        colour = mix(colour, swapColour.rgb * strongest, smoothstep(0.15, 0.45, strength) * swapColour.a);
    }
    if (shifts.xyz != vec3(0.0))
    {
        colour = turnHue(colour, shifts.x * 3.14159265);
        colour = max(mix(vec3(dot(colour, Grey)), colour, 1.0 + shifts.y), 0.0) * (1.0 + shifts.z);
    }
    colour = min(colour, 1.0) * tint.rgb;
    colour += (1.0 - colour) * darkColour.rgb;

    float strongest = max(darkColour.r, max(darkColour.g, darkColour.b));
    vec3 flash = strongest > 0.0 ? darkColour.rgb / strongest : vec3(1.0);
    colour = mix(colour, flash * (0.3 + 0.7 * dot(colour, Grey)), shares.a);
    colour = mix(colour, flash, shares.b);
    colour = mix(colour, coverColour.rgb, coverColour.a);

    float alpha = picture.a * tint.a;
    if (shares.r > 0.0)
    {
        float grey = dot(colour, Grey);
        colour = mix(colour, vec3(0.75, 0.9, 1.0) * (0.35 + 0.65 * grey), shares.r);
        alpha *= 1.0 - 0.45 * shares.r;
    }
    if (shifts.a > 0.0)
    {
        float away = abs(part.x * 0.8 + part.y * 0.2 - (shifts.a * 1.5 - 0.25));
        colour += 0.7 * (1.0 - smoothstep(0.02, 0.12, away));
    }
    light = vec4(min(colour, 1.0) * alpha, alpha * (1.0 - darkColour.a));
#else
    light = picture * vec4(tint.rgb * tint.a, tint.a * (1.0 - darkColour.a));
#endif
#if ROUND
    light *= cover;
#endif
}
