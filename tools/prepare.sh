# Shared by the commands: installs what is missing and builds. Messages go to standard error.

root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)

say() { printf '%s\n' "$*" >&2; }

# The compiler that the system has. The lists of packages write "LLVM" for its version.
case $(. /etc/os-release && echo "$ID ${VERSION_ID:-}") in
  "debian 12") llvm=16 ;;
  "debian 13") llvm=19 ;;
  *)
    say "This is $(. /etc/os-release && echo "$PRETTY_NAME"), and the game is built on Debian 12 or 13."
    exit 1
    ;;
esac

# install_missing LIST...: each is a file of tools/packages.
install_missing() {
  local missing sudo=
  missing=$(comm -23 <(for list; do sed "/^#/d; s/LLVM/$llvm/" "$root/tools/packages/$list.txt"; done | sort -u) \
    <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' | sed -n 's/^installed //p' | sort -u))
  [ -n "$missing" ] || return 0
  say "Installing" $missing
  [ "$(id -u)" = 0 ] || sudo=sudo
  $sudo apt-get update -qq >&2
  $sudo env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >&2
}

# build KIND TARGET...: KIND is "fast" (optimised) or "checked" (with the sanitizers).
build() {
  local kind=$1 folder=$root/build/$1
  shift
  mkdir -p "$folder"
  if [ "$(dates_of_packages)" != "$(cat "$folder/package-dates" 2>/dev/null)" ]; then
    install_missing play
    [ "$kind" != checked ] || install_missing sanitizers
    forget_stale_headers "$folder"
    dates_of_packages >"$folder/package-dates"
  fi
  if [ ! -f "$folder/build.ninja" ]; then
    say "Setting up the $kind build; the first one takes some minutes"
    cmake -S "$root" -B "$folder" -G Ninja -DCMAKE_CXX_COMPILER=clang++-$llvm -DKIND="$kind" --log-level=WARNING >/dev/null
  fi
  export FISHING_PROGRESS=$folder/progress
  : >"$FISHING_PROGRESS"
  # The compiler spends a quarter of its time on page faults, unless its heap grows in huge pages.
  (cd "$folder" && GLIBC_TUNABLES=glibc.malloc.hugetlb=1:glibc.malloc.top_pad=67108864 \
    NINJA_STATUS="@%f of %t " ninja ${NINJA_FLAGS:-} "$@" 2>&1) | tell_progress >&2
  return "${PIPESTATUS[0]}"  # a failed build fails, whatever the caller's options
}

# They change when a package comes or goes, when another is asked for, and when the folder moves to another system.
dates_of_packages() { stat -c "%n %Y" /var/lib/dpkg/status "$root"/tools/packages/*; }

# An upgraded system header keeps its old date, so the build wouldn't notice that its precompiled form is stale.
forget_stale_headers() {
  local now
  now=$(dpkg-query -W -f '${Package} ${Version}\n' '*-dev')
  [ ! -f "$1/system-headers" ] || ! grep -qvxF "$now" "$1/system-headers" || rm -f "$1"/CMakeFiles/*.dir/*.pch
  printf '%s\n' "$now" >"$1/system-headers"
}

# Reads what ninja says, and tells how far it is: on a terminal in one line that changes, elsewhere every half minute.
# All but ninja's status lines, which begin with "@", is a fault and told in full.
tell_progress() {
  local line= piece result steps= told=$SECONDS wait=30 start= end='\n'
  [ ! -t 1 ] || { wait=1 start='\r\e[K' end=; }
  while :; do
    result=0
    IFS= read -r -t 1 piece || result=$?
    line+=$piece
    if [ $result -le 128 ]; then # else the time is up, and the rest of the line is still to come
      case $line in
        "" | "-- "* | "ninja: no work to do.") ;;
        @*) steps=${line#@} steps=${steps%% [^o0-9]*} ;;
        *) printf "$start%s\n" "$line" ;;
      esac
      line=
    fi
    [ $result != 1 ] || break
    if [ $((SECONDS - told)) -ge $wait ]; then
      told=$SECONDS
      printf "${start}Compiling %s%s$end" "$steps" "$(sed -n '$s/^content/; making the content,/p' "$FISHING_PROGRESS")"
    fi
  done
  printf "$start"
}
