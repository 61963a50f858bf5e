#version 330

in vec2 place;
uniform sampler2D picture;
uniform vec4 _DrakRange;
uniform vec4 _Position;
uniform vec4 _Aspect;
out vec4 light;

// A lit circle that the dark closes in on: the higher the range value, the smaller it gets.
void main()
{
    float away = length((place - _Position.xy) * vec2(_Aspect.x, 1.0));
    float dark = smoothstep(0.0, 1.0, away * _DrakRange.x * 0.22 - 0.35);
    vec3 night = vec3(0.05, 0.03, 0.1);
    light = vec4(mix(texture(picture, place).rgb, night, dark * 0.94), 1.0);
}
