/*
 * Ties a component's life to a Lua module. Binding puts the component into the module's table,
 * caches its functions and sets iIsLuaReady, from which Update moves on through Awake and Start to
 * the module's Update. Delayed calls run as routines: those by name are kept in invokeDict and
 * those of RunCoroutine in coroutines_, so that they can be cancelled. OnDestroy calls the script
 * a last time and then drops the table and its functions.
 */
#include "script/LuaBehaviour.h"

#include "engine/host/WebRequest.h"
#include "script/LuaManager.h"

namespace {

// The values of `iIsLuaReady`.
constexpr int16_t kBound = 1;
constexpr int16_t kAwake = 2;
constexpr int16_t kStarted = 100;

Routine CallAfter(Wait wait, LuaFunction function, Value::List arguments) {
  co_await wait;
  function.Call(arguments);
}

Routine CallAgainAndAgain(float delay, float interval, LuaFunction function, Value::List arguments) {
  co_await Wait::Seconds(delay);
  // An empty function ends the routine after the first delay, so a repeating call of a method that
  // wasn't found does nothing.
  while (function) {
    function.Call(arguments);
    co_await Wait::Seconds(interval);
  }
}

}  // namespace

void LuaBehaviour::BindLuaScript(const std::string& strLuaFile) {
  strBindLuaFile = strLuaFile;
  const LuaTable module = LuaManager::GetInstance().GetLuaTable(strLuaFile);
  if (!module) return Log::Error("BindLuaScript Error!");
  BindLuaTable(module);
}

void LuaBehaviour::BindLuaTable(const LuaTable& theLuaTable) {
  luaTable = theLuaTable;
  // These go into the module's own table, so a second component bound to the same table takes them
  // over.
  luaTable.Set("this", this);
  luaTable.Set("transform", gameObject);
  luaTable.Set("gameObject", gameObject);
  CacheFunctions();
  // Set at each binding, so a module that is bound later gets its own Awake and Start.
  iIsLuaReady = kBound;
  OnBindLuaTableEnd();
}

void LuaBehaviour::CacheFunctions() {
  luaAwake = luaTable.GetFunction("Awake");
  luaStart = luaTable.GetFunction("Start");
  luaUpdate = luaTable.GetFunction("Update");
  luaFixedUpdate = luaTable.GetFunction("FixedUpdate");
  luaLateUpdate = luaTable.GetFunction("LateUpdate");
  luaOnDisable = luaTable.GetFunction("OnDisable");
  luaOnEnable = luaTable.GetFunction("OnEnable");
  luaOnApplicationQuit = luaTable.GetFunction("OnApplicationQuit");
  luaOnDestroy = luaTable.GetFunction("OnDestroy");
  luaCommeEvent = luaTable.GetFunction("OnCommeEvent");
}

// The state moves on first, so that a step that fails isn't repeated in every frame.
void LuaBehaviour::Update() {
  if (iIsLuaReady == kBound) {
    iIsLuaReady = kAwake;
    luaAwake(luaTable);
  } else if (iIsLuaReady == kAwake) {
    iIsLuaReady = kStarted;
    luaStart(luaTable);
  } else if (usingUpdate) {
    luaUpdate(luaTable);
  }
}

void LuaBehaviour::FixedUpdate() {
  // The flag alone counts here, not iIsLuaReady, so the module's FixedUpdate can run before its
  // Awake.
  if (usingFixedUpdate) luaFixedUpdate(luaTable);
}

void LuaBehaviour::LateUpdate() {
  if (usingLateUpdate) luaLateUpdate(luaTable);
}

void LuaBehaviour::OnDestroy() {
  Guarded(strBindLuaFile, [&] { luaOnDestroy(luaTable); });
  luaTable = {};
  // Looking the functions up again in the empty table clears them, so none is left from the old
  // module.
  CacheFunctions();
  DestroyLuaDelegate();
}

void LuaBehaviour::DestroyMe() { gameObject->Destroy(); }

std::string LuaBehaviour::SendCommeEvent(int iEventID, const std::string& strInfo) {
  return luaCommeEvent(luaTable, iEventID, strInfo).As<std::string>();
}

void LuaBehaviour::LuaInvoke(float delaytime, const LuaFunction& func, const Value::List& args) {
  StartRoutine(CallAfter(Wait::Seconds(delaytime), func, args));
}

void LuaBehaviour::LuaInvoke(float delaytime, const std::string& methodName, const Value::List& args) {
  Record(methodName, CallAfter(Wait::Seconds(delaytime), FindMethod(methodName, "LuaInvoke"), args));
}

void LuaBehaviour::LuaInvokeRepeating(float deleyTime, float repeatRate, const std::string& methodName,
                                      const Value::List& args) {
  Record(methodName, CallAgainAndAgain(deleyTime, repeatRate, FindMethod(methodName, "LuaInvokeRepeating"), args));
}

// Keeps a list for each name, since invoking a method again doesn't replace its earlier calls.
// Handles that have ended are dropped here, so a name that is invoked often doesn't pile them up.
void LuaBehaviour::Record(const std::string& methodName, Routine routine) {
  const RoutineHandle started = StartRoutine(std::move(routine));
  std::vector<RoutineHandle>& recorded = invokeDict[methodName];
  std::erase_if(recorded, [](const RoutineHandle& handle) { return !handle.IsRunning(); });
  recorded.push_back(started);
}

// Stops the delayed and the repeating calls of that name alike.
void LuaBehaviour::CancelLuaInvoke(const std::string& methodName) {
  for (const RoutineHandle& routine : invokeDict[methodName]) routine.Stop();
  invokeDict.erase(methodName);
}

void LuaBehaviour::RunCoroutine(const Wait& ins, const LuaFunction& func, const Value::List& args) {
  const RoutineHandle started = StartRoutine(CallAfter(ins, func, args));
  std::erase_if(coroutines_, [](const Waiting& waiting) { return !waiting.routine.IsRunning(); });
  coroutines_.push_back({func, started});
}

void LuaBehaviour::CancelCoroutine(const Wait& ins, const LuaFunction& func, const Value::List& args) {
  for (const Waiting& waiting : coroutines_) {
    // The function alone decides: ins and args aren't compared, so two waits for the same function
    // with different arguments both stop.
    if (waiting.function == func) waiting.routine.Stop();
  }
}

void LuaBehaviour::SendHttpRequest(const std::string& url, const std::string& methodName) {
  // The method is looked up now and held by the closure, which doesn't touch this component. The
  // body "ok_5" gives true and "ok_5", prefix included; "no" gives false and "no"; a failed
  // request gives false and the error.
  WebRequest::Get(url, [function = FindMethod(methodName, "SendHttpRequest")](WebRequest& request) {
    const bool succeeded = request.Succeeded();
    function(succeeded && request.Body().starts_with("ok_"), succeeded ? request.Body() : request.Error());
  });
}

LuaFunction LuaBehaviour::FindMethod(const std::string& methodName, const char* caller) const {
  const LuaFunction function = luaTable.GetFunction(methodName);
  if (!function) Log::Error("LuaBehaviour {}() 未获得到调用方法：{}", caller, methodName);
  return function;
}
