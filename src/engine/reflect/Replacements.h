#pragma once

#include <memory>
#include <span>
#include <string_view>

#include "engine/reflect/Storage.h"

// One call from native code into a script.
struct ScriptCall {
  struct Argument {
    ParameterInfo parameter;
    void* address;
  };

  Instance self;
  std::vector<Argument> arguments;
  ParameterInfo result;
};

// What runs instead of a method.
class Replacement : public Closure {
 public:
  // Gives the address of the result, which `scratch` keeps.
  virtual void* Run(const ScriptCall& call, Scratch& scratch) = 0;
};

// The replacements that `REPLACEABLE` lines ask for.
class Replacements {
 public:
  // Overloads share a name, and a constructor has its class's. An inherited method is replaced for objects of this
  // class only. Null gives the method back. Throws when there is no such method, and logs an error
  // when it has no `REPLACEABLE` line.
  static void Set(const ClassInfo& type, std::string_view method, std::shared_ptr<Replacement> replacement);
  static void DropDead();
};
