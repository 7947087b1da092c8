#pragma once

#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/lua/LuaTable.h"
#include "engine/scene/GameObject.h"

enum class LuaParameterType { LuaString, LuaFloat, LuaInt, LuaLong, LuaBoolean };

// A constant argument, as its author wrote it.
struct ParameterStruct {
  std::string parameterStr;
  LuaParameterType parameterType = LuaParameterType::LuaString;
};

struct LuaFunctionParameter {
  std::vector<ParameterStruct> parameterList;
};

class ParamParseException : public std::runtime_error {
 public:
  LuaParameterType ParamType;
  int Index;
  std::string ParamStr;

  ParamParseException(LuaParameterType type, int index, const std::string& text);
};

// One call of a function of the Lua table that drives the target. Table, function and arguments are looked up once, at
// the first invocation that finds a table.
class LuaEventCall {
 public:
  Ref<GameObject> target;
  std::string methodName;
  LuaFunctionParameter parameter;
  bool needSelf = false;

  LuaEventCall() = default;
  LuaEventCall(GameObject* target, std::string methodName, std::vector<ParameterStruct> parameters, bool needSelf);

  // Does nothing while the target has no table; any other failure throws.
  void Invoke();
  void PrepareInvoke();
  static Value::List ParseParameter(const std::vector<ParameterStruct>& list);
  // Replaces the prepared arguments, the table among them.
  void ResetParam(const std::vector<ParameterStruct>& list);

 private:
  LuaTable luaTable;
  LuaFunction function;
  Value::List parameters;
  bool updated = false;
};

// The reaction to a timeline's event: calls in their order. One that fails is logged and dropped for good.
class LuaEvent {
 public:
  std::vector<std::shared_ptr<LuaEventCall>> calls;

  // Gives the place where it first stands.
  int AddListener(std::shared_ptr<LuaEventCall> call);
  void RemoveListener(std::shared_ptr<LuaEventCall> call);
  void RemoveListenerAtIndex(int index);
  void Invoke();
};
