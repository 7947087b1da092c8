#pragma once

#include <fmt/core.h>

#include <initializer_list>
#include <map>
#include <source_location>
#include <stdexcept>

// The routes of one receiver, gathered from all its features. Each feature lists its own in a constant of its file, so
// that there is no shared list:
//   const LobbyCommandRoutes kRoutes = {{Type::FORGE_GUN, &ZQ_LbMainCommand::HandleForgeGun}};
// A `Route` has a `key`, such as a message's type. Two routes with one key stop the program at its start.
template <class Route>
class Routes {
 public:
  using Key = decltype(Route::key);

  Routes(std::initializer_list<Route> routes, std::source_location feature = std::source_location::current()) {
    for (const Route& route : routes) {
      if (All().emplace(route.key, route).second) continue;
      throw std::logic_error(fmt::format("{}: {} has a route already", feature.file_name(), route.key));
    }
  }

  // Null when no feature has listed that key.
  static const Route* Find(const Key& key) {
    const auto found = All().find(key);
    return found == All().end() ? nullptr : &found->second;
  }

 private:
  static std::map<Key, Route>& All() {
    static std::map<Key, Route> all;
    return all;
  }
};
