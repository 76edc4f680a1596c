// The steps of the map's queue that tell of finds. Each is for a running script, and tells whether it was due.
#pragma once

// The gems of a win fly to their counters. What was dug up, and the piece of a discovery, are claimed in a dialog.
bool ShowFinds();

// The first of these that he has not been told of: special gems, a piece, a discovery with all pieces, a dig spot.
bool ShowBubbleOnFinds();

bool WelcomeToCaves();
