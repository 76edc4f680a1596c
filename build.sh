# What ./play and ./test share: installs what is missing, then builds.

packages="g++ cmake ninja-build pkg-config libsdl2-dev libsdl2-image-dev libsdl2-ttf-dev libsdl2-mixer-dev
  libphysfs-dev libboost-context-dev libicu-dev libgtest-dev libgmock-dev libbenchmark-dev
  fonts-quicksand fonts-dosis fonts-eurofurence fonts-mplus fonts-dejavu-core"

install_missing() {
  local missing="" package
  if command -v dpkg-query > /dev/null; then
    for package in $packages; do
      dpkg-query -W -f '${Status}' "$package" 2> /dev/null | grep -q 'ok installed' || missing="$missing $package"
    done
    [ -n "$missing" ] || return 0
  fi
  if command -v apt-get > /dev/null; then
    local as_root=""
    [ "$(id -u)" = 0 ] || as_root=sudo
    if [ -z "$as_root" ] || command -v sudo > /dev/null; then
      echo "Installing:$missing"
      $as_root apt-get update -qq && $as_root env DEBIAN_FRONTEND=noninteractive \
        apt-get install -y -qq --no-install-recommends $missing && return 0
    fi
  fi
  echo "These packages are needed, by the names that Debian 12 gives them:" ${missing:-$packages} >&2
  exit 1
}

# build FOLDER TARGET [CMAKE OPTION...]
build() {
  local folder=$1 target=$2
  shift 2
  [ -f "$folder/build.ninja" ] || cmake -S . -B "$folder" -G Ninja "$@" > /dev/null || exit 1
  cmake --build "$folder" --target "$target" || exit 1
}
