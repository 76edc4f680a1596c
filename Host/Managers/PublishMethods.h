// How a manager's methods become callable by name, for the console:
//
//   static const Publish publishing{{"LIVES_MGR.HasLives", MethodOf(LIVES_MGR, &LivesManager::HasLives)}};
#pragma once

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"

// Calls the method of whatever manager is there at that time.
template <class Manager, class Result, class... Parameters>
auto MethodOf(Manager*& manager, Result (Manager::*method)(Parameters...) const) {
  return [&manager, method](Parameters... parameters) -> Result {
    if (!manager) throw Error("this manager is absent");
    return (manager->*method)(parameters...);
  };
}

template <class Manager, class Result, class... Parameters>
auto MethodOf(Manager*& manager, Result (Manager::*method)(Parameters...)) {
  return [&manager, method](Parameters... parameters) -> Result {
    if (!manager) throw Error("this manager is absent");
    return (manager->*method)(parameters...);
  };
}
