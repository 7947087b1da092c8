# Shared by the commands: installs what is missing and builds. Messages go to standard error.

root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)

say() { printf '%s\n' "$*" >&2; }

# The compiler's version where we know it. The lists of packages write "-LLVM" for it.
case $(. /etc/os-release && echo "$ID ${VERSION_ID:-}") in
  "debian 12") llvm=-16 ;;
  "debian 13") llvm=-19 ;;
  *) llvm= ;;
esac

# install_missing LIST...: each is a file of tools/packages.
install_missing() {
  local missing sudo=
  missing=$(comm -23 <(for list; do sed "/^#/d; s/-LLVM/$llvm/" "$root/tools/packages/$list.txt"; done | sort -u) \
    <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' 2>/dev/null | sed -n 's/^installed //p' | sort -u))
  [ -n "$missing" ] || return 0
  if [ -z "$llvm" ]; then
    say "This is neither Debian 12 nor 13. See for yourself that it has what these packages of Debian hold:" $missing
    return
  fi
  if [ "$(id -u)" != 0 ]; then
    sudo=$(command -v sudo) || { say "Install these packages as root, and start again:" $missing; exit 1; }
  fi
  say "Installing" $missing
  $sudo apt-get update -qq >&2
  $sudo env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >&2
}

# build KIND TARGET...: KIND is "fast" (optimised), "checked" (with the sanitizers) or "debug" (for a debugger). Of
# two builds the second waits.
build() {
  local kind=$1 project=$root folder
  shift
  [[ $kind == fast || $kind == checked || $kind == debug ]] || { say "BUILD is fast, checked or debug, not $kind"; exit 2; }
  # CMake and ninja can't write all that a folder may be called, and ccache would hand a name with a blank on to other
  # folders. So they see such a one through a link.
  if [[ $root == *[]\ \(\)\[\;\#\$\"\'\`\\\<\>\|\&\*\?\^]* ]]; then
    project=${XDG_CACHE_HOME:-$HOME/.cache}/fishing/folders/$(md5sum <<<"$root" | head -c 8)
    mkdir -p "${project%/*}"
    [ "$project" -ef "$root" ] || ln -sfn "$root" "$project"
  fi
  folder=$project/build/$kind
  mkdir -p "$root/build"
  if [ -n "$(find "$root/build" ! -type l ! -writable -print -quit 2>/dev/null)" ]; then
    say "Somebody else, probably root, has built here. Take it over, and start again: sudo chown -R $(id -un) ${root@Q}/build"
    exit 1
  fi
  {
    flock 9
    install_missing play $([ "$kind" != checked ] || echo sanitizers)
    forget_stale_build "$folder"
    if [ ! -f "$folder/build.ninja" ]; then
      say "Setting up the $kind build; the first one takes some minutes"
      cmake -S "$project" -B "$folder" -G Ninja -DCMAKE_CXX_COMPILER="clang++$llvm" -DKIND="$kind" --log-level=WARNING >/dev/null
    fi
    (
      cd "$folder"
      # The compiler spends a quarter of its time on page faults, unless its heap grows in huge pages.
      export GLIBC_TUNABLES=glibc.malloc.hugetlb=1:glibc.malloc.top_pad=67108864
      if [ -t 2 ]; then
        ninja ${NINJA_FLAGS:-} "$@" >&2 # shows its steps in one line that changes
      else
        ninja ${NINJA_FLAGS:-} "$@" 2>&1 | awk -F '[[/]' '!/^\[[0-9]+\// || $2 && $2 % 100 == 0 { print; fflush() }' >&2
      fi
    )
  } 9>"$root/build/lock"
  # What root builds in a player's folder is the player's, who goes on without root.
  [ "$(id -u)" != 0 ] || chown -R --reference="$root" "$root/build" || true
}

# A build is of use only in its folder, to its compiler and with the system's headers that it has seen. It wouldn't notice
# that one of these is another: an upgraded header keeps its old date.
forget_stale_build() {
  local basis
  basis=$(
    exec 2>/dev/null # another system may know no packages
    echo "${1%/build/*}"
    stat -Lc '%n %s %Y' "$(command -v "clang++$llvm")"
    dpkg-query -W -f '${db:Status-Status} ${Package} ${Version}\n' '*-dev' | grep '^installed '
  ) || true
  ! grep -qvxF "$basis" "$1/basis" 2>/dev/null || rm -rf "$1"
  mkdir -p "$1"
  echo "$basis" >"$1/basis"
}
