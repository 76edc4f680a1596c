// What the controller shares with the game's scripts: a tag, and a way to hand them what is no value.
#pragma once

#include <memory>
#include <optional>

#include "Host/Actor/Actor.h"
#include "Host/Core/Error.h"
#include "Host/Core/Function.h"

// The tag of all scripts that belong to a match.
inline constexpr const char* matchAnimationTag = "matchAnimationTag";

// Something of the board's model as the argument of a script, which may outlive its caller.
template <class T>
class Carried {
 public:
  explicit Carried(T thing) : carrier_(new Carrier(std::move(thing))) {}
  explicit Carried(const Value& value) : carrier_(dynamic_cast<Carrier*>(value.ObjectOrNull())) {
    if (!carrier_) throw Error(Literal(value) + " is not what the board's controller passes");
  }
  operator Value() const { return carrier_.get(); }
  T& operator*() const { return carrier_->thing; }
  T* operator->() const { return &carrier_->thing; }

 private:
  struct Carrier : HostObject {
    explicit Carrier(T given) : thing(std::move(given)) {}
    std::string Text() const override { return "something of the board"; }
    T thing;
  };
  Ref<Carrier> carrier_;
};

// A step of a piece's way, for the script `Piece_Drop`.
struct Fall {
  struct Portal {
    Point entrance, exit;
    Actor fake;  // a hidden copy of the piece's view
  };
  Point from, to;     // cells
  Point destination;  // on the screen
  std::optional<Portal> portal = {};
};
inline constexpr double kFallSpeed = 1000;

template <class T>
struct Converter<Carried<T>> {
  static Carried<T> From(const Value& value) { return Carried<T>(value); }
};
