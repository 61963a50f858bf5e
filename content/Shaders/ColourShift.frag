#version 330

in vec2 place;
uniform sampler2D picture;
uniform vec4 amount;
out vec4 light;

// Red and blue drift apart towards the edges.
void main()
{
    vec2 drift = (place - 0.5) * amount.x * 0.02;
    light = vec4(texture(picture, place + drift).r, texture(picture, place).g, texture(picture, place - drift).b, 1.0);
}
