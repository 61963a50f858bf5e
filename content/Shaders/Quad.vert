#version 330

layout(location = 0) in vec2 place;
layout(location = 1) in vec2 region;
layout(location = 2) in vec4 colour;
layout(location = 3) in vec4 clip;
layout(location = 4) in vec4 partAndSlot;
layout(location = 5) in vec4 dark;
layout(location = 6) in vec4 cover;
layout(location = 7) in vec4 swap;
layout(location = 8) in vec4 marks;
layout(location = 9) in vec4 shift;

out vec2 at;
out vec2 texel;
out vec4 tint;
out vec2 part;
flat out vec4 limit;
flat out int slot;
flat out vec4 darkColour;
flat out vec4 coverColour;
flat out vec4 swapColour;
flat out vec4 shares;
flat out vec4 shifts;

void main()
{
    at = place;
    texel = region;
    tint = colour;
    part = partAndSlot.xy;
    limit = clip;
    slot = int(partAndSlot.z * 255.0 + 0.5);
    darkColour = dark;
    coverColour = cover;
    swapColour = swap;
    shares = marks;
    shifts = shift;
    gl_Position = vec4(place, 0.0, 1.0);
}
