// A player's card as a file: a first line that says what it is, with a checksum of the rest, then his records, one for
// each site. A card of the first format has no checksum; whoever changes a card by hand makes it one.
#pragma once

#include <string>
#include <string_view>

#include "Host/Core/Error.h"
#include "Host/Core/Value.h"

// What can't be kept, such as a function, is left out and logged.
std::string CardText(const Value& records);

// A newer version of the game made the card.
struct NewerCard : Error {
  using Error::Error;
};

// Throws NewerCard, or an Error that says why this is no card of ours: damaged, empty or foreign.
Value ReadCard(std::string_view content);
