# Sourced by the scripts at the top: brings what the game needs to a fresh machine.

top=$(dirname "$(dirname "$(readlink -f "${BASH_SOURCE[0]}")")")
# The compiler breaks off where the system has no data on languages (ICU), unless told that nothing here needs them.
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
# Where .NET's own installer puts it, PATH leads at most in a terminal, not from the dock.
PATH=$PATH:~/.dotnet
# Programs don't look for .NET where only PATH leads.
dotnet=$(readlink -f "$(command -v dotnet)") && [[ -d ${dotnet%/*}/host/fxr ]] && export DOTNET_ROOT="${DOTNET_ROOT:-${dotnet%/*}}"

give_up() {
    echo "$1" >&2
    exit 1
}

need_dotnet() {
    [[ $(dotnet --list-sdks 2>/dev/null) =~ (^|$'\n')[1-9][0-9]\. ]] ||
        give_up "Marivel needs the .NET SDK 10 or later: see https://dotnet.microsoft.com/download or your system's packages."
}

has_library() { [[ $(PATH=$PATH:/sbin:/usr/sbin ldconfig -p) == *"$1 "* ]]; }

# Installs Debian packages, or says how to.
install() {
    local root=()
    if ((EUID != 0)); then
        command -v sudo >/dev/null && root=(sudo)
    fi
    if ! command -v apt-get >/dev/null || { ((EUID != 0)) && ((${#root[@]} == 0)); }; then
        give_up "Please install these first (names as on Debian): $*"
    fi
    echo "Installing $*" >&2
    local try
    for try in 1 2 3; do
        # It complains about any one source that is gone, such as some other program's, and the rest will do.
        "${root[@]}" apt-get update -qq >&2 || true
        # On a machine that was just switched on, the system's own updates may come first.
        "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -o DPkg::Lock::Timeout=120 -qq -y --no-install-recommends "$@" >&2 && return
        sleep $((try * 5))
    done
    give_up "These could not be installed, please do it by hand: $*"
}

# What the window needs; pass further packages as "file or program:package".
need_screen() {
    local missing=() each
    for each in libGL.so.1:libgl1 libEGL.so.1:libegl1 libX11.so.6:libx11-6 libXext.so.6:libxext6 libXcursor.so.1:libxcursor1 \
        libXi.so.6:libxi6 libXfixes.so.3:libxfixes3 libXrandr.so.2:libxrandr2 libXss.so.1:libxss1 libxkbcommon.so.0:libxkbcommon0 \
        libwayland-client.so.0:libwayland-client0 libwayland-cursor.so.0:libwayland-cursor0 libwayland-egl.so.1:libwayland-egl1 "$@"; do
        has_library "${each%%:*}" || command -v "${each%%:*}" >/dev/null || missing+=("${each##*:}")
    done
    # GL itself comes with the graphics card's driver, or from Mesa.
    if command -v dpkg-query >/dev/null && ! dpkg-query -W libgl1-mesa-dri >/dev/null 2>&1 && ! has_library libGLX_nvidia.so.0; then
        missing+=(libgl1-mesa-dri)
    fi
    ((${#missing[@]} == 0)) || install "${missing[@]}"
    want_title_bar
    want_emojis
}

# The game also runs without these packages, so nobody is asked for them twice. The first word names them for the next time.
want() {
    [[ ! -e $top/out/$1 ]] && mkdir -p "$top/out" && touch "$top/out/$1" || return 0
    (install "${@:2}") || true
}

# GNOME draws none under Wayland. What does lies where ldconfig doesn't look.
want_title_bar() {
    [[ ${XDG_CURRENT_DESKTOP:-GNOME} == *GNOME* ]] || return 0
    compgen -G "/usr/lib*/libdecor/plugins-1/*" >/dev/null || compgen -G "/usr/lib/*/libdecor/plugins-1/*" >/dev/null ||
        want title-bar libdecor-0-0 libdecor-0-plugin-1-cairo
}

# Players give themselves such names.
want_emojis() { [[ $(find -L /usr/share/fonts /usr/local/share/fonts -iname '*emoji*' -print -quit 2>/dev/null) ]] || want emojis fonts-noto-color-emoji; }

# What the server's tests need to run on it.
need_postgres() { compgen -G "/usr/lib/postgresql/*/bin/postgres" >/dev/null || command -v postgres >/dev/null || install postgresql; }

# Builds the game and its server if any source changed since the last time. Scripts that are started together build one after the other.
build_game() {
    game="$top/out/game/Marivel.Desktop" server="$top/out/server/Marivel.Server"
    is_built && return
    mkdir -p "$top/out"
    [[ -w $top/out && (! -e $top/out/building || -w $top/out/building) ]] ||
        give_up "'$top/out' belongs to another user, who has to build Marivel anew, or to remove that folder."
    (flock 9 && build_if_changed) 9>"$top/out/building" || exit 1
}

# What the programs are made from, and when it was changed last.
sources() {
    cd "$top" && find src data/Server data/Settings/Keys.json data/Settings/User.graphql data/texts/Letters.json Directory.*.props -type d \( -name bin -o -name obj \) -prune -o -type f -printf '%p %s %T@\n' | sort | sha256sum
}

is_built() { [[ -x $game && -x $server && -f $top/out/built && $(<"$top/out/built") == "$(sources)" ]]; }

build_if_changed() {
    is_built && return
    local now
    now=$(sources)
    need_dotnet
    echo "Building Marivel …" >&2
    # What was broken off, as by a full disk, has left halves of files that would count as done.
    [[ -s $top/out/built ]] || rm -rf "$top"/out/{game,server} "$top"/src/*/{bin,obj}/Release
    rm -f "$top/out/built"
    publish Server server &
    publish Desktop game
    wait $! || exit 1
    echo "$now" >"$top/out/built"
    # The compiler would stay for ten minutes, with most of a gigabyte.
    dotnet build-server shutdown --vbcscompiler >/dev/null 2>&1 9>&- &
}

# Compiled ahead, so that the first picture comes at once. What the compiler leaves running must not keep others waiting,
# and its helpers, half a gigabyte of them, must not stay for a quarter of an hour.
# Players can't help what a later one warns of.
publish() {
    local log
    log=$(cd "$top" && dotnet publish "src/$1" -c Release --use-current-runtime --no-self-contained -p:PublishReadyToRun=true -p:TreatWarningsAsErrors=false -p:PublishDir="../../out/$2/" -nodeReuse:false -v quiet 2>&1 9>&-) ||
        give_up "$log"
}
