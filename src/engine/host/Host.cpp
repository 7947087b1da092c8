/*
 * Keeps a table of methods under their names, which Provide fills and CallWith looks up and runs
 * at once. Messages to the game take another way: Send posts a task to the frame, and the object
 * is looked up when that task runs.
 */
#include "engine/host/Host.h"

#include <map>
#include <stdexcept>

#include "engine/reflect/ClassInfo.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Scene.h"

namespace {

std::map<std::string, Host::Method>& Methods() {
  static std::map<std::string, Host::Method> methods;
  return methods;
}

void Deliver(const std::string& objectName, const std::string& method, const std::string& text) {
  const Ref<GameObject> object = objectName.empty() ? nullptr : Scene::Find(objectName);
  if (object) CallOnComponents(*object, method, text);
}

}  // namespace

void Host::Provide(const std::string& name, Method method) { Methods()[name] = std::move(method); }

bool Host::Has(const std::string& name) {
  const auto found = Methods().find(name);
  // An empty method stays in the table as an entry, so finding the name isn't enough.
  return found != Methods().end() && found->second;
}

Value Host::CallWith(const std::string& name, const Value::List& arguments) {
  if (!Has(name)) throw std::runtime_error("the host layer has no method " + name);
  return Methods().at(name)(arguments);
}

void Host::Send(const std::string& object, const std::string& method, const std::string& text) {
  // The task holds copies of the three strings, since the caller's own may be gone when it runs.
  Frame::Post([=] { Deliver(object, method, text); });
}
