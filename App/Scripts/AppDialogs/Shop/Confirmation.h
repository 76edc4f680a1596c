// The question before gold is spent.
#pragma once

#include <functional>

#include "Host/Managers/Shop/Products.h"

// Answers once: at once and with true for a player who doesn't want to be asked.
void ConfirmGoldPurchase(const Product& product, const std::function<void(bool isConfirmed)>& decide);
