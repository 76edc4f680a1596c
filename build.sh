# What ./play, ./test and .ci/run share: installs what is missing, then builds.

root=$(dirname "${BASH_SOURCE[0]}")

packages="g++ cmake ninja-build pkg-config libsdl2-dev libsdl2-image-dev libsdl2-ttf-dev libsdl2-mixer-dev
  libphysfs-dev libboost-context-dev libicu-dev
  fonts-quicksand fonts-dosis fonts-eurofurence fonts-mplus fonts-dejavu-core"
test_packages="libgtest-dev libgmock-dev libbenchmark-dev"

name_packages() {
  echo "These packages are needed, by the names that Debian 12 gives them:" "$@" >&2
}

# install_missing PACKAGE... On a system without Debian's tools, the build finds out what is missing.
install_missing() {
  command -v apt-get > /dev/null || return 0
  local installed missing="" package as_root=""
  installed=$(dpkg-query -W -f '${db:Status-Status}:${Package} ' "$@" 2> /dev/null) || true  # one may be unknown
  for package; do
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
  local folder=$root/$1 target=$2 before fresh=""
  shift 2
  # What was configured before the project's folder got another name leads nowhere, and what was before the test library
  # was installed doesn't know the tests. A folder for another tool than Ninja begins anew, too.
  before=$(sed -n 's/^CMAKE_HOME_DIRECTORY:INTERNAL=//p' "$folder/CMakeCache.txt" 2> /dev/null || true)
  [ "$before" -ef "$root" ] && [ -f "$folder/build.ninja" ] || fresh=--fresh
  if { [ -n "$fresh" ] || ! grep -qs "^build $target:" "$folder/build.ninja"; } &&
    ! cmake $fresh -S "$root" -B "$folder" -G Ninja "$@" > /dev/null; then
    name_packages $packages
    exit 1
  fi
  cmake --build "$folder" --target "$target" || exit 1
}
