// Makes the methods of a manager callable by name, for the console:
//
//   static const PublishMethods<LivesManager> publishing(
//       "LIVES_MGR", LIVES_MGR, {{"HasLives", &LivesManager::HasLives}});
//
// A call reaches whatever manager is there at that time.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"

// Publishes a manager's methods under paths such as "LIVES_MGR.HasLives". The constructor hands
// each row its path and a reference to the manager pointer, and the row's stored function wraps
// the method with Caller and passes it to Publish::Add. Caller has one overload for plain and one
// for const methods.
template <class Manager>
class PublishMethods {
 public:
  struct Row {
    // The method's type lives on only inside the stored function, so rows with different
    // signatures fit into one vector.
    template <class Method>
    Row(const char* name, Method method)
        : name(name), publish([method](const std::string& path, Manager*& manager) {
            Publish::Add({path.c_str(), Caller(path, manager, method)});
          }) {}
    const char* name;
    std::function<void(const std::string& path, Manager*& manager)> publish;
  };

  PublishMethods(const std::string& managerName, Manager*& manager, const std::vector<Row>& rows) {
    for (const Row& row : rows) row.publish(managerName + "." + row.name, manager);
  }

 private:
  static Manager& Present(const std::string& path, Manager* manager) {
    if (!manager) throw Error(path + " was called, but this manager is absent");
    return *manager;
  }
  template <class Result, class... Parameters>
  static auto Caller(const std::string& path, Manager*& manager, Result (Manager::*method)(Parameters...)) {
    // The pointer variable itself is captured by reference and read at each call, so it must
    // outlive the published callable. Present turns a null into an error before the method is
    // entered.
    return [path, &manager, method](Parameters... parameters) -> Result {
      return (Present(path, manager).*method)(parameters...);
    };
  }
  template <class Result, class... Parameters>
  static auto Caller(const std::string& path, Manager*& manager, Result (Manager::*method)(Parameters...) const) {
    return [path, &manager, method](Parameters... parameters) -> Result {
      return (Present(path, manager).*method)(parameters...);
    };
  }
};
