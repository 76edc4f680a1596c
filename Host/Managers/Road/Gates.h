// The gate into the next land. Once the land before it is won, it opens for special gems, with a pass, or for nothing
// after enough further wins or with the help of friends.
#pragma once

#include <functional>
#include <vector>

#include "Host/Managers/Player/Trade.h"

namespace Gates {

// Of the gate into that land, in the order of its sockets. The first gate has none.
std::vector<Goods> CostOf(int land);
bool IsSocketFilled(const Goods& cost);

// The land whose gate he stands at; 0 while he has levels to win before it.
int Waiting();

// Behind the last one special gems buy nothing.
bool AreMoreToCome();

int WinsToGo();  // until it is free
bool HasAskedFriends();
void AskFriends(const std::function<void()>& asked);

// Each tells whether the gate that he stands at has opened.
bool OpenWithGems();
bool OpenIfFree();  // or with the pass that he has bought

void CountWin();  // before its gems and its result are kept; it counts while he lacks gems

}  // namespace Gates
