/*
 * Checks that Inverse undoes a composed Transform within rounding.
 */
#include "Host/Core/Geometry.h"

#include <gtest/gtest.h>

TEST(Geometry, AnInverseUndoesATransform) {
  const Transform there = Transform::Move({30, -7}) * Transform::Rotate(25) * Transform::Scale({2, -0.5});
  const Point back = there.Inverse()(there({12, 34}));
  EXPECT_NEAR(back.x, 12, 1e-9);
  EXPECT_NEAR(back.y, 34, 1e-9);
}

TEST(Geometry, TheInnerTransformComesFirst) {
  // Scaling gives (3, 3) and moving then (13, 3); the other order would give (33, 3).
  const Point p = (Transform::Move({10, 0}) * Transform::Scale({3, 3}))({1, 1});
  EXPECT_EQ(p, (Point{13, 3}));
}
