# What ./play and ./test share: installs what is missing, then builds.

root=$(dirname "${BASH_SOURCE[0]}")

packages="g++ cmake ninja-build pkg-config libsdl2-dev libsdl2-image-dev libsdl2-ttf-dev libsdl2-mixer-dev
  libphysfs-dev libboost-context-dev libicu-dev libgtest-dev libgmock-dev libbenchmark-dev
  fonts-quicksand fonts-dosis fonts-eurofurence fonts-mplus fonts-dejavu-core"

name_packages() {
  echo "These packages are needed, by the names that Debian 12 gives them:" "$@" >&2
}

# On a system without Debian's tools, the build finds out what is missing.
install_missing() {
  command -v apt-get > /dev/null || return 0
  local installed missing="" package as_root=""
  installed=$(dpkg-query -W -f '${db:Status-Status}:${Package} ' $packages 2> /dev/null)
  for package in $packages; do
    [[ " $installed" == *" installed:$package "* ]] || missing="$missing $package"
  done
  [ -n "$missing" ] || return 0

  [ "$(id -u)" = 0 ] || as_root=sudo
  echo "Installing:$missing"
  $as_root apt-get update -qq &&
    $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing && return 0
  name_packages $missing
  exit 1
}

# build FOLDER TARGET [CMAKE OPTION...]
build() {
  local folder=$root/$1 target=$2
  shift 2
  if [ ! -f "$folder/build.ninja" ] && ! cmake -S "$root" -B "$folder" -G Ninja "$@" > /dev/null; then
    name_packages $packages
    exit 1
  fi
  cmake --build "$folder" --target "$target" || exit 1
}
