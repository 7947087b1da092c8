#pragma once

#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Value.h"

// The host layer: what the machine around the game does for it, called by name. The desktop provides the methods, and
// so may a test.
class Host {
 public:
  using Method = Callback<Value(const Value::List& arguments)>;

  // Replaces an earlier method of that name; an empty one takes it away.
  static void Provide(const std::string& name, Method method);
  static bool Has(const std::string& name);

  // `Host::Call("GetMacAddr").As<std::string>()`. Throws when the method is missing or fails.
  template <class... Args>
  static Value Call(const std::string& name, const Args&... args) {
    return CallWith(name, Value::ListOf(args...).Items());
  }
  static Value CallWith(const std::string& name, const Value::List& arguments);

  // For the host layer, from any thread: at the start of the next frame, calls that method on the components of the
  // active object of that name, with the text if it takes one. Without such an object the message is lost.
  static void Send(const std::string& object, const std::string& method, const std::string& text = "");
};
