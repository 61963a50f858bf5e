#version 330

in vec2 place;
uniform sampler2D picture;
out vec4 light;

void main()
{
    light = texture(picture, place);
}
