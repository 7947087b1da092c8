# Shared by the three commands: installs what is missing and builds. Messages go to standard error.

root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)

say() { printf '%s\n' "$*" >&2; }

# install_missing LIST...: each is a file of tools/packages.
install_missing() {
  local missing sudo=
  missing=$(comm -23 <(for list; do grep -v '^#' "$root/tools/packages/$list.txt"; done | sort -u) \
    <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' | sed -n 's/^installed //p' | sort -u))
  [ -n "$missing" ] || return 0
  say "Installing" $missing
  [ "$(id -u)" = 0 ] || sudo=sudo
  $sudo apt-get update -qq >&2
  $sudo env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >&2
  # An upgraded system header keeps its old date, so the build wouldn't notice that its precompiled form is stale.
  rm -f "$root"/build/*/CMakeFiles/*.dir/*.pch
}

# build KIND TARGET...: KIND is "fast" (optimised) or "checked" (with the sanitizers).
build() {
  local kind=$1 folder=$root/build/$1
  shift
  install_missing play
  [ "$kind" != checked ] || install_missing sanitizers
  export CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime CCACHE_DEPEND=1
  if [ ! -f "$folder/build.ninja" ]; then
    say "Setting up the $kind build; the first one takes some minutes"
    cmake -S "$root" -B "$folder" -G Ninja -DCMAKE_CXX_COMPILER=clang++-16 -DKIND="$kind" --log-level=WARNING >&2
  fi
  # The compiler spends a quarter of its time on page faults, unless its heap grows in huge pages.
  GLIBC_TUNABLES=glibc.malloc.hugetlb=1:glibc.malloc.top_pad=67108864 ninja -C "$folder" ${NINJA_FLAGS:-} "$@" >&2
}
