#include "engine/host/Host.h"

#include <map>
#include <stdexcept>

namespace {

std::map<std::string, Host::Method>& Methods() {
  static std::map<std::string, Host::Method> methods;
  return methods;
}

}  // namespace

void Host::Provide(const std::string& name, Method method) { Methods()[name] = std::move(method); }

bool Host::Has(const std::string& name) {
  const auto found = Methods().find(name);
  return found != Methods().end() && found->second;
}

Value Host::CallWith(const std::string& name, const Value::List& arguments) {
  if (!Has(name)) throw std::runtime_error("the host layer has no method " + name);
  return Methods().at(name)(arguments);
}
