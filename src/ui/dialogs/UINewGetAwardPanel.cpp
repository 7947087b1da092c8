/*
 * Forwards award requests to the script module that draws the pop-up. Each public method packs its
 * arguments for `CallPanel`, which loads the module, fetches its instance and calls the named
 * function on it. Callbacks pass through `ForScript` first, and a function that the module lacks
 * ends in a `LuaError`.
 */
#include "ui/dialogs/UINewGetAwardPanel.h"

#include "script/LuaManager.h"

namespace {

constexpr const char* kModule = "ZQ_NewGetAwardPanel";

// Names the module and the function in the error, which a call on an empty function would not do.
LuaFunction Demand(const LuaTable& module, const char* name) {
  const LuaFunction function = module.GetFunction(name);
  if (!function) throw LuaError(fmt::format("{} has no function {}", kModule, name));
  return function;
}

template <class... Args>
void CallPanel(const char* name, const Args&... arguments) {
  const LuaState& lua = *LuaManager::GetInstance().LuaEnv();
  // The chunk spells the module name out, so a change of `kModule` has to be made here too. The
  // module must also set a global table of that name, since the next line reads it from there.
  lua.DoString("require('ZQ_NewGetAwardPanel')", "chunk");
  const LuaTable module = lua.Globals().GetTable(kModule);
  const LuaFunction function = Demand(module, name);
  // The instance goes first, as the script's `self`.
  function(Demand(module, "GetInstance")(module), arguments...);
}

// An empty callback becomes an empty value, so the script never gets a function with nothing
// behind it. The closure holds its own copy, because the script may call it long after this call
// has returned.
Value ForScript(const Action& callback) {
  if (!callback) return {};
  return LuaManager::GetInstance().LuaEnv()->NewFunction([callback](const Value::List&) {
    callback();
    return Value();
  });
}

}  // namespace

void UINewGetAwardPanel::Display(int iType, bool isDrop, const std::vector<int>& awardIdList,
                                 const std::vector<int>& awardNumList, Action specialFunc, Action closeFunc,
                                 const std::string& showText, int isKillType, bool bAwardsHasAddPercent,
                                 int specialShowType, int realOriginPrice, int basicCoinPrice, bool IsNeedUpdateModel) {
  CallPanel("NativeCallLuaDisplay", iType, isDrop, awardIdList, awardNumList, ForScript(specialFunc),
            ForScript(closeFunc), showText, isKillType, bAwardsHasAddPercent, specialShowType, realOriginPrice,
            basicCoinPrice, IsNeedUpdateModel);
}

void UINewGetAwardPanel::MultiAddPercentDisplay(const std::vector<int>& awardIds, const std::vector<int>& awardNums,
                                                Action closeFunc, const std::vector<int>& skillList,
                                                const std::vector<int>& basicCoinList, int realOriginPrice,
                                                int resAddMoney, int resAddGem, bool IsNeedUpdateModel) {
  CallPanel("MultiAddPercentDisplay", awardIds, awardNums, ForScript(closeFunc), skillList, basicCoinList,
            realOriginPrice, resAddMoney, resAddGem, IsNeedUpdateModel);
}

// The award lists have one entry each: 300 gold goes out as the ids {0} with the numbers {300}.
// The empty `Value()` stands where `Display` passes its special callback.
void UINewGetAwardPanel::ZfAwardDisplay(int gold, Action closeFunc, int64_t goldWithBonus, int basicGold) {
  constexpr int kPlainAward = 1, kDailySign = 4, kNoSpecialShow = 0;
  CallPanel("ZfAwardDisplay", kPlainAward, true, std::vector{0}, std::vector{gold}, Value(), ForScript(closeFunc), "",
            kDailySign, false, kNoSpecialShow, goldWithBonus, basicGold, std::vector{994, 993, 992, 995});
}
