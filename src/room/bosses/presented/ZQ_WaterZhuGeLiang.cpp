/*
 * Sets up a fish that stands at a fixed place, gives its effects their sounds, and starts a script
 * controller on its kill. SetFishInfo shows the appearing effect through the override here, which
 * brings the sound with it, and keeps the leaving effect hidden until the leave event runs
 * StartLeaving.
 */
#include "room/bosses/presented/ZQ_WaterZhuGeLiang.h"

#include "app/sound/PlaySound.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/SpecialFishInfo.h"
#include "script/LuaManager.h"

namespace {

constexpr Vec3 kPlace{0, -99.3f, 17.8f};
constexpr Vec3 kTurnedAround{0, 180, 0};
constexpr int kLeavingSteps = 47;

}  // namespace

bool ZQ_WaterZhuGeLiang::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  mHaveEnterAnim = mHaveOutBoardAnim = true;
  if (!ZQ_SpecialAnimatedFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  m_pFishBodyInfo->SetLocalPosition(kPlace);
  m_pFishBodyInfo->SetLocalEuler(kTurnedAround);
  SetAppearEffShow(true);
  // Comes after the base set-up, since it replaces the delay outright.
  mOutBoardDalay = kLeavingSteps;
  ShowEffect(LeaveEffect(), false);
  m_eventFishStartLeave.Add({this, &ZQ_WaterZhuGeLiang::StartLeaving});
  return true;
}

void ZQ_WaterZhuGeLiang::StartLeaving() {
  ShowOnlyLeaveEffect();
  StopSound("1586_disappear");
}

void ZQ_WaterZhuGeLiang::SetAppearEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  ZQ_SpecialAnimatedFish::SetAppearEffShow(bShow);
  if (bShow) PlaySound("1586_fishAppear");
}

void ZQ_WaterZhuGeLiang::SetStandbyEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  ZQ_SpecialAnimatedFish::SetStandbyEffShow(bShow);
  const std::string sound = fmt::format("1586_standby{0}", m_iCurAnimIndex);
  bShow ? PlaySound(sound) : StopSound(sound);
}

void ZQ_WaterZhuGeLiang::HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  const Ref<LuaState> scripts = LuaManager::GetInstance().LuaEnv();
  // In Lua, require runs a script once and afterwards returns what it loaded, so this can be
  // repeated at each kill. The controller is then taken from the globals.
  scripts->DoString("require('ZQ_WaterZhugeUIGameCtrl')");
  const LuaTable presenter = LuaTable::From(scripts->Globals().Get("ZQ_WaterZhugeUIGameCtrl"));
  const LuaTable instance = LuaTable::From(presenter.GetFunction("GetInstance")(presenter));
  instance.GetFunction("StartUIProcess")(instance, info);
}
