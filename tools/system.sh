# What the game needs from a Linux system, apart from the .NET SDK. Read by ./play and ./test.

export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1

missing_packages() {
    local libraries
    libraries=$(PATH=$PATH:/sbin:/usr/sbin ldconfig -p 2>/dev/null || true)
    has() { [[ $libraries == *"$1"* ]]; }
    has libGL.so.1 || echo libgl1
    has libEGL.so.1 || echo libegl1
    has libEGL_mesa.so.0 || has libEGL_nvidia.so.0 || echo libegl-mesa0
    has libGLX_mesa.so.0 || has libGLX_nvidia.so.0 || echo libglx-mesa0
    has libX11.so.6 || echo libx11-6
    has libXext.so.6 || echo libxext6
    has libXcursor.so.1 || echo libxcursor1
    has libXi.so.6 || echo libxi6
    has libXrandr.so.2 || echo libxrandr2
    has libXfixes.so.3 || echo libxfixes3
    # Letters for Chinese, Japanese and Korean; all other languages use the game's own.
    [[ -n $(find /usr/share/fonts ~/.fonts ~/.local/share/fonts -iname '*CJK*' -print -quit 2>/dev/null) ]] || echo fonts-noto-cjk
    [[ -n ${DISPLAY:-}${WAYLAND_DISPLAY:-} ]] || command -v Xvfb >/dev/null || echo xvfb
}

# Installs what is missing where that can be done without asking; else names it and goes on.
prepare_system() {
    dotnet --version &>/dev/null || { echo "The .NET SDK 10 is missing: https://dotnet.microsoft.com/download" >&2; exit 1; }
    [[ $(uname) == Linux ]] || return 0
    local packages get=(env DEBIAN_FRONTEND=noninteractive apt-get -qq -y -o Dpkg::Use-Pty=0)
    packages=$(missing_packages | xargs)
    [[ -n $packages ]] || return 0
    if command -v apt-get >/dev/null && { [[ $(id -u) == 0 ]] || sudo -n true 2>/dev/null; }; then
        [[ $(id -u) == 0 ]] || get=(sudo -n "${get[@]}")
        echo "Installing $packages" >&2
        # shellcheck disable=SC2086
        { "${get[@]}" update && "${get[@]}" install --no-install-recommends $packages; } </dev/null >/dev/null 2>&1 && return 0
    fi
    echo "Please install what the game needs here (Debian's names): $packages" >&2
}

# Without a screen the window opens on a virtual one, which ends with the first program that used it.
prepare_display() {
    [[ $(uname) == Linux && -z ${DISPLAY:-}${WAYLAND_DISPLAY:-} ]] || return 0
    command -v Xvfb >/dev/null || return 0
    local number
    number=$(mktemp)
    Xvfb -terminate -displayfd 3 -screen 0 1280x800x24 3>"$number" >/dev/null 2>&1 &
    for _ in {1..100}; do [[ -s $number ]] && break; sleep 0.05; done
    DISPLAY=:$(<"$number")
    export DISPLAY SDL_AUDIODRIVER=${SDL_AUDIODRIVER:-dummy}
    rm -f "$number"
    echo "There is no screen here: the game runs on a virtual one, $DISPLAY" >&2
}
