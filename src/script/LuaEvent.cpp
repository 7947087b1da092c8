/*
 * Turns timeline events into calls of Lua functions. LuaEvent::Invoke walks its calls, and each
 * call prepares itself once: it takes the table from the target, finds the function by name and
 * parses the text arguments into values that later invocations reuse. Failures leave a call as
 * exceptions, which is how the list knows to drop it.
 */
#include "script/LuaEvent.h"

#include "engine/core/Strings.h"
#include "script/ILuaTimelineRes.h"

namespace {

std::string DescribeFailure(LuaParameterType type, int index, const std::string& text) {
  // In the order of the enumerators, because the type's number is the index: LuaInt is 2 and gives
  // "LuaInt".
  constexpr const char* kTypeNames[] = {"LuaString", "LuaFloat", "LuaInt", "LuaLong", "LuaBoolean"};
  if (size_t(type) >= std::size(kTypeNames)) {
    return fmt::format("未处理的参数类型！！{0}，参数字符串为：{1}，参数索引为：{2}", "", text, index);
  }
  return fmt::format("解析参数时异常！参数类型为：{}，参数字符串为：{}，参数索引为：{}", kTypeNames[size_t(type)], text,
                     index);
}

template <class Number>
Value ParseNumber(const std::string& text) {
  const std::optional<Number> number = str::TryParse<Number>(text);
  return number ? Value(*number) : Value();
}

// Nothing when the text isn't of its type.
Value Parse(const ParameterStruct& parameter) {
  const std::string& text = parameter.parameterStr;
  switch (parameter.parameterType) {
    case LuaParameterType::LuaString:
      return text;
    case LuaParameterType::LuaFloat:
      return ParseNumber<float>(text);
    case LuaParameterType::LuaInt:
      return ParseNumber<int32_t>(text);
    case LuaParameterType::LuaLong:
      return ParseNumber<int64_t>(text);
    case LuaParameterType::LuaBoolean: {
      // Case and outer spaces don't matter, so " True " gives true; "1" or "yes" gives nothing and
      // counts as a parse failure.
      const std::string word = str::Lower(str::Trim(text));
      return word == "true" || word == "false" ? Value(word == "true") : Value();
    }
  }
  return {};
}

}  // namespace

ParamParseException::ParamParseException(LuaParameterType type, int index, const std::string& text)
    : std::runtime_error(DescribeFailure(type, index, text)), ParamType(type), Index(index), ParamStr(text) {}

LuaEventCall::LuaEventCall(GameObject* target, std::string methodName, std::vector<ParameterStruct> parameters,
                           bool needSelf)
    : target(target), methodName(std::move(methodName)), parameter{std::move(parameters)}, needSelf(needSelf) {
  if (!target) throw std::invalid_argument("target");
  // The argument of the same name has been moved from, so only the member still shows whether a
  // name was given.
  if (this->methodName.empty()) throw std::invalid_argument("methodName");
}

void LuaEventCall::Invoke() {
  if (!updated) PrepareInvoke();
  // Still unprepared here means that no table was found; the next invocation tries again.
  if (!updated) return;
  if (!function) return Log::Error("Lua端的方法为空！");
  try {
    function.Call(parameters);
  } catch (const std::exception& failure) {
    Log::Error("Lua事件的回调方法异常！：{}", failure.what());
    // Rethrown so that LuaEvent::Invoke sees the failure too.
    throw;
  }
}

void LuaEventCall::PrepareInvoke() {
  if (const Ref<ILuaTimelineRes> provider = target ? target->Get<ILuaTimelineRes>() : nullptr) {
    luaTable = provider->GetLuaTable();
  }
  if (!luaTable) return;
  function = luaTable.GetFunction(methodName);
  if (!function) {
    throw std::runtime_error(fmt::format("LuaEvent寻找方法没找到，方法名：{}找的对象为：{}", methodName, target->name));
  }
  parameters = ParseParameter(parameter.parameterList);
  // The table goes in front of the parsed arguments, as a Lua function declared with a colon
  // expects its self.
  if (needSelf) parameters.insert(parameters.begin(), Value(luaTable));
  // Set last, so that a missing function or a bad argument leaves the call unprepared.
  updated = true;
}

Value::List LuaEventCall::ParseParameter(const std::vector<ParameterStruct>& list) {
  Value::List values;
  for (const ParameterStruct& entry : list) {
    Value value = Parse(entry);
    // The values parsed so far give the index: when the third entry fails, two are stored and the
    // exception carries 2.
    if (value.IsNothing()) throw ParamParseException(entry.parameterType, values.size(), entry.parameterStr);
    values.push_back(std::move(value));
  }
  return values;
}

void LuaEventCall::ResetParam(const std::vector<ParameterStruct>& list) {
  try {
    // Assigned only once the whole list has parsed, so a bad entry leaves the old arguments in
    // force.
    parameters = ParseParameter(list);
  } catch (const ParamParseException& failure) {
    Log::Error("重置方法参数时出现问题！{}", failure.what());
  }
}

int LuaEvent::AddListener(std::shared_ptr<LuaEventCall> call) {
  calls.push_back(call);
  // A call added twice gives its first place: adding A to [A, B] returns 0, though the new entry
  // stands at 2.
  return std::find(calls.begin(), calls.end(), call) - calls.begin();
}

void LuaEvent::RemoveListener(std::shared_ptr<LuaEventCall> call) {
  if (const auto found = std::find(calls.begin(), calls.end(), call); found != calls.end()) calls.erase(found);
}

void LuaEvent::RemoveListenerAtIndex(int index) {
  if (index == 0 && calls.empty()) return;
  // The cast turns a negative index into a huge one, so this single test covers both ends.
  if (size_t(index) >= calls.size()) return Log::Error("移除Lua监听者的索引不对，index：{}", index);
  calls.erase(calls.begin() + index);
}

void LuaEvent::Invoke() {
  for (size_t i = 0; i < calls.size();) {
    // This copy keeps the call alive even if the script removes it from the list while it runs.
    const std::shared_ptr<LuaEventCall> call = calls[i];
    if (call && Guarded("LuaEvent", [&] { call->Invoke(); })) {
      ++i;
    } else if (i < calls.size() && calls[i] == call) {
      calls.erase(calls.begin() + i);
    }
  }
}
