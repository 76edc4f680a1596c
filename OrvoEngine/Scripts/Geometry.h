// Points and sizes, in the two forms in which templates and scripts write them: a pair or a record.
#pragma once

#include "Host/Core/Value.h"

// A point of its own from a pair, a record with x and y, or two numbers. Anything else is logged and nothing.
Value PointF_New(Value a, Value b = {});

double Point_Magnitude(Value point);
Value Point_Normalize(Value point, double length);

// Whether the value holds two numbers and nothing else: a pair, or x and y.
bool IsPoint(Value value);
