# Sourced by ./play, ./test and ./bench: finds the project, fetches what this machine lacks, builds.

root=$(cd "$(dirname "$(readlink -f "${BASH_SOURCE[0]}")")/.." && pwd)
[ -n "${HOME:-}" ] || export HOME=~
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

say() { echo "$*" >&2; }

# On a Debian system packages are installed at once, elsewhere they are only named.
install_packages() {
  if [ "$(id -u)" != 0 ] || ! command -v apt-get >/dev/null; then
    say "This machine lacks OpenGL or a screen. On Debian, install: $*"
    return
  fi
  say "Installing what this machine lacks: $*"
  local log
  log=$( { apt-get update && DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends "$@"; } </dev/null 2>&1) ||
    say "apt-get could not install them: $(tail -n 1 <<<"$log")"
}

if [ "$(uname)" = Linux ]; then
  libraries=$(PATH=$PATH:/sbin ldconfig -p 2>/dev/null || true)
  # .NET refuses to start without the ICU library unless told so. Orvane brings the one culture that it uses.
  [[ $libraries == *libicuuc.so* ]] || export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
  [[ $libraries == *libEGL.so.1* && $libraries == *libGL.so.1* ]] || install_packages libegl1 libgl1 libgl1-mesa-dri
fi

if ! (cd "$root" && dotnet --version) >/dev/null 2>&1; then
  say "Orvane needs the .NET SDK 10: https://dotnet.microsoft.com/download"
  exit 1
fi

# build CONFIGURATION [PROJECT]: silent unless it fails, or a package that we use has a known hole.
build() {
  local log errors
  if log=$(cd "$root" && dotnet build -c "$1" -v q -nologo "${@:2}" </dev/null 2>&1); then
    sed -nE 's/.*: warning NU190[1-4]: ([^[]*).*/\1/p' <<<"$log" | sort -u >&2
    return
  fi
  # Behind each message stands its project, which matters: some files are compiled in two.
  errors=$(grep -E "error|warn" <<<"$log" | sed -E 's|\[[^]]*/([^/]+)\.csproj.*\]|[\1]|' | sort -u | head -n 40)
  say "${errors:-$log}"
  say "The build failed."
  exit 1
}

# refresh CONFIGURATION PROJECT...: builds only what changed, or was never built, since the last time.
refresh() {
  local project stamp
  for project in "${@:2}"; do
    stamp="$root/$project/bin/$1/built"
    if [ -e "$stamp" ] &&
      [ -z "$(find "$root"/src "$root"/Directory.* "$root"/global.json \( -name bin -o -name obj \) -prune -o -newer "$stamp" -print -quit)" ]; then
      continue
    fi
    # What changes while it builds is built the next time.
    mkdir -p "${stamp%/*}" && touch "$stamp.new"
    build "$1" "$project"
    mv "$stamp.new" "$stamp"
  done
}
