// Looking into templates: merging one with its bases, and walking through them.
#pragma once

#include "Host/Core/Value.h"

// A new record with the template's properties and those of all its bases; its own win.
Value FlattenResource(Value properties);
void DoFlattenResource(Value input, Value output);

// The registered template of its class, then its bases with their bases before them.
Value GetFlattenedResourceList(Value properties);

// Every value that stands under the key in the template and its bases, the deepest base's first.
Value findKeysInResourceTree(Value key, Value properties);
