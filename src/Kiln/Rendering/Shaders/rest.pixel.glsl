// Colours and depths of another picture of the same size.
uniform sampler2D picture, depths;
out vec4 pixel;

void main()
{
    ivec2 at = ivec2(gl_FragCoord.xy);
    pixel = texelFetch(picture, at, 0);
    gl_FragDepth = texelFetch(depths, at, 0).r;
}
