// Places on the screen, in screen points: x to the right, y down.
#pragma once

#include <cmath>
#include <cstdint>

// Plain values for geometry in the plane. A Point serves as place, size and scale factor alike,
// which is why two points multiply field by field. Rect is built from two of them, and Transform
// maps, chains and inverts in terms of them.
struct Point {
  double x = 0;
  double y = 0;

  friend bool operator==(const Point&, const Point&) = default;
  friend Point operator+(Point a, Point b) { return {a.x + b.x, a.y + b.y}; }
  friend Point operator-(Point a, Point b) { return {a.x - b.x, a.y - b.y}; }
  friend Point operator*(Point a, Point b) { return {a.x * b.x, a.y * b.y}; }
  friend Point operator*(Point a, double factor) { return {a.x * factor, a.y * factor}; }
};

struct Rect {
  Point position;
  Point size;

  friend bool operator==(const Rect&, const Rect&) = default;
  bool Contains(Point p) const {
    // The right and bottom edges are outside, so rectangles that touch do not both hold a point on
    // their shared edge.
    return p.x >= position.x && p.y >= position.y && p.x < position.x + size.x && p.y < position.y + size.y;
  }
  Rect Common(const Rect& other) const {  // without size when they share nothing
    const Point from{std::fmax(position.x, other.position.x), std::fmax(position.y, other.position.y)};
    const Point to{std::fmin(position.x + size.x, other.position.x + other.size.x),
                   std::fmin(position.y + size.y, other.position.y + other.size.y)};
    // From 0 to 10 and from 20 to 30 give `from` 20 and `to` 10; the -10 is raised to 0.
    return {from, {std::fmax(to.x - from.x, 0), std::fmax(to.y - from.y, 0)}};
  }
};

struct Color {
  uint8_t red = 255;
  uint8_t green = 255;
  uint8_t blue = 255;

  friend bool operator==(const Color&, const Color&) = default;
};

// Takes a point p to {a * p.x + c * p.y, b * p.x + d * p.y} + origin.
struct Transform {
  double a = 1, b = 0, c = 0, d = 1;
  Point origin;

  Point operator()(Point p) const { return {a * p.x + c * p.y + origin.x, b * p.x + d * p.y + origin.y}; }

  // First inner, then this.
  Transform operator*(const Transform& inner) const {
    // The inner origin passes through the whole outer transform: Move(p) * Scale(s) scales first
    // and then moves.
    return {a * inner.a + c * inner.b, b * inner.a + d * inner.b, a * inner.c + c * inner.d, b * inner.c + d * inner.d,
            (*this)(inner.origin)};
  }

  Transform Inverse() const {
    const double determinant = a * d - b * c;
    // A scale of 0 can't be undone; the result then takes each point to zero instead of dividing
    // by zero.
    if (determinant == 0) return {0, 0, 0, 0, {}};
    Transform inverse{d / determinant, -b / determinant, -c / determinant, a / determinant, {}};
    // The origin of `inverse` is still zero here, so this call applies the matrix alone. Doubling
    // and then moving by 10 inverts to half of x, minus 5.
    inverse.origin = inverse(origin) * -1;
    return inverse;
  }

  static Transform Move(Point by) { return {1, 0, 0, 1, by}; }
  static Transform Scale(Point by) { return {by.x, 0, 0, by.y, {}}; }
  // As y points down, positive degrees turn clockwise on the screen: 90 takes {1, 0} to {0, 1}.
  static Transform Rotate(double degrees) {
    const double radians = degrees * M_PI / 180;
    return {std::cos(radians), std::sin(radians), -std::sin(radians), std::cos(radians), {}};
  }
};
