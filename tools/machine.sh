# Sourced by play and test: what a bare Debian machine lacks.

if ! [[ $'\n'$(dotnet --list-sdks 2>/dev/null) = *$'\n'10.* ]]; then
    echo "Brightmere needs the .NET 10 SDK: https://dotnet.microsoft.com/download/dotnet/10.0" >&2
    exit 1
fi
# Nothing here needs the tables of all languages, without which dotnet wouldn't start.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 DOTNET_NOLOGO=1

libraries=(libgl1 libglx-mesa0 libgl1-mesa-dri libx11-6 libxext6 libxrender1 libxrandr2 libxinerama1 libxcursor1 libxi6
    libfontconfig1 ca-certificates)
sound=(libpulse0 libasound2-plugins)
fonts=(fonts-noto-core fonts-noto-cjk)

missing() {
    command -v dpkg >/dev/null || return 0
    # looking for the files takes no time at all, asking dpkg does; a removed package leaves its .list behind
    local package known=/var/lib/dpkg/info architecture=amd64
    [ "$HOSTTYPE" = aarch64 ] && architecture=arm64
    for package in "$@"; do
        [ -e "$known/$package.md5sums" ] || [ -e "$known/$package:$architecture.md5sums" ] || echo "$package"
    done
}

# Installs packages, or names them in one line and fails when that isn't allowed here.
install_packages() {
    local wanted as=()
    wanted=$(missing "$@" | tr '\n' ' ')
    [ -n "$wanted" ] || return 0
    if [ "$(id -u)" != 0 ]; then
        if ! sudo -n true 2>/dev/null; then
            echo "Some packages are missing. Install them as root: apt-get install $wanted" >&2
            return 1
        fi
        as=(sudo -n)
    fi
    echo "Installing $wanted" >&2
    local log failed=
    log=$(mktemp)
    # after Ctrl+C the installer ends by itself, and the shell would go on
    trap 'rm -f "$log"; exit 130' INT
    { "${as[@]}" apt-get update && "${as[@]}" env DEBIAN_FRONTEND=noninteractive \
        apt-get install -y --no-install-recommends -o DPkg::Lock::Timeout=600 $wanted; } >"$log" 2>&1 </dev/null ||
        failed=yes
    trap - INT
    if [ $failed ]; then
        grep -E '^(E|W):' "$log" >&2 || tail -n 5 "$log" >&2
        echo "These packages can't be installed: $wanted" >&2
    fi
    rm -f "$log"
    [ ! $failed ]
}

# Tells why a build has failed: its errors or, where it names none, how its log begins.
tell_failure() {
    grep -E 'error|MSB' "$1" | sort -u | grep . || head -n 10 "$1"
}

# Opens a screen that nobody sees. It ends with this process, or with the program that takes its place.
virtual_screen() {
    local number
    number=$(mktemp -u)
    mkfifo "$number"
    setpriv --pdeathsig TERM Xvfb -displayfd 3 -screen 0 1280x720x24 -nolisten tcp -noreset \
        3<>"$number" </dev/null >/dev/null 2>&1 &
    read -r -t 30 DISPLAY <"$number" || { rm -f "$number"; echo "The virtual screen doesn't start." >&2; return 1; }
    rm -f "$number"
    export DISPLAY=:$DISPLAY
}
