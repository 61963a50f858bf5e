#version 330

in vec2 place;
uniform sampler2D picture;
uniform vec4 intensity;
uniform vec4 threshold;
uniform vec4 _Aspect;
out vec4 light;

const int Samples = 64;

// Light beyond the threshold spills over its surroundings, gathered along a spiral; what lies farther away counts less.
void main()
{
    vec3 spill = vec3(0.0);
    for (int i = 0; i < Samples; i++)
    {
        float turn = float(i) * 2.39996;
        float share = (float(i) + 0.5) / float(Samples);
        float reach = 0.06 * sqrt(share);
        vec3 there = texture(picture, place + vec2(cos(turn) / _Aspect.x, sin(turn)) * reach).rgb;
        spill += max(there - threshold.x, 0.0) * (1.0 - share);
    }
    light = vec4(texture(picture, place).rgb + spill / float(Samples) * intensity.x * 8.0, 1.0);
}
