// A pass over the finished picture of a camera.
uniform sampler2D _MainTex;
