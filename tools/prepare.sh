# Sourced by ./run and ./test: installs what is missing and builds the given targets.

repository=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)

fail() {
    printf '%s\n' "$*" >&2
    exit 1
}

# missing_packages [package...]
# Those of packages.txt and the given ones. Releases without Clang 19 have a newer one, whose packages have no number.
missing_packages() {
    local rename=
    if ! command -v clang++-19 && apt-cache show clang && ! apt-cache show clang-19; then rename='s/-19//'; fi >/dev/null 2>&1
    comm -23 <(printf '%s\n' "$@" | sed "/^#/d; $rename" "$repository/tools/packages.txt" - | sort) \
        <(dpkg-query -W -f='${db:Status-Abbrev} ${Package}\n' 2>/dev/null | sed -n 's/^ii *//p' | sort -u)
}

# update_package_lists [sudo]
update_package_lists() {
    # apt-get update returns 100 if any source fails, even one that has none of our packages.
    "$@" apt-get update -qq || [ $? = 100 ]
}

# install_packages [package...]
install_packages() {
    local missing
    missing=$(missing_packages "$@")
    [ -z "$missing" ] && return
    command -v apt-get >/dev/null || fail "These packages are missing, and there is no apt-get to install them: $(echo $missing)"
    local as_root=()
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || fail "These packages are missing; install them as root: $(echo $missing)"
        as_root=(sudo)
    fi
    local log
    log=$(mktemp)
    echo "Installing these packages, which can take some minutes; see $log: $(echo $missing)"
    # A new system has no list of packages before the update, so only then are the names certain.
    # shellcheck disable=SC2086
    { update_package_lists "${as_root[@]}" && missing=$(missing_packages "$@") &&
        "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -o DPkg::Lock::Timeout=600 \
            -y -qq --no-install-recommends $missing; } \
        >"$log" 2>&1 || fail "Installing packages failed; see $log: $(grep -m 1 lists/lock "$log" || tail -n 1 "$log")"
    rm -f "$log"
}

# Turns ninja's output into a percentage: one line on a terminal, a line every ten percent in a log.
# Prints nothing when there is nothing to compile or link.
show_progress() {
    local line percent shown=-10
    while IFS= read -r line; do
        [[ $line =~ ^\[([0-9]+)/([0-9]+)\]\ (Building|Linking) ]] || continue
        percent=$((100 * BASH_REMATCH[1] / BASH_REMATCH[2]))
        if [ -t 1 ]; then
            printf '\rBuilding: %d%%' "$percent"
            shown=$percent
        elif ((percent >= shown + 10)); then
            echo "Building: $percent%"
            shown=$percent
        fi
    done
    if [ -t 1 ] && ((shown >= 0)); then echo; fi
}

# configure <preset>
configure() {
    # The build's files name the repository's folder, which may have been moved or copied since.
    if [ "build/$1/build.ninja" -nt CMakePresets.json ] &&
        [ "$(sed -n 's/^CMAKE_HOME_DIRECTORY:INTERNAL=//p' "build/$1/CMakeCache.txt")" -ef . ]; then return; fi
    rm -f "build/$1/build.ninja" # so that a failure, such as a full disk, leaves none
    cmake --fresh --preset "$1"
}

# build <preset> <target>...
build() {
    local preset=$1
    shift
    local log="$repository/build/$preset.log"
    mkdir -p "$repository/build"
    (
        cd "$repository" && configure "$preset" &&
            NINJA_STATUS='[%f/%t] ' cmake --build --preset "$preset" --target "$@"
    ) 2>&1 | tee "$log" | show_progress ||
        fail "The build failed; see $log: $(grep -m 1 -E 'error:|Error |No space left|Disk full' "$log" || tail -n 1 "$log")"
}
