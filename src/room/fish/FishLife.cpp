/*
 * Keeps a list of debts, each an undo action that may carry an object, a music name or a request
 * as its tag. Methods that take or start something append a debt, and a tagged one can be settled
 * early through Free, StopMusic or Withdraw. EndNow settles what is left from the back of the
 * list, and End leaves that to the last Release while a hold is open.
 */
#include "room/fish/FishLife.h"

#include <algorithm>

#include "app/TimerManager.h"
#include "app/sound/SoundManager.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/motion/Tweens.h"
#include "events/EventTypes.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/http/InvokeHelper.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/ZQ_DropPanel.h"
#include "room/hud/ZQ_UIMediator.h"

Ref<GameObject> FishLife::Borrow(const std::string& key) {
  const Ref<ZQ_GameContain> driver = ZQ_GameContain::Instance();
  const Ref<GameObject> object = driver->GetGameObject(key);
  if (object)
    debts_.push_back({.undo = {driver, [=] { driver->ReturnGameObject(key, object, false); }}, .object = object});
  return object;
}

Ref<GameObject> FishLife::Own(Ref<GameObject> object) {
  if (object) debts_.push_back({.undo = {object, &GameObject::Destroy}, .object = object});
  return object;
}

void FishLife::Free(Ref<GameObject> object) {
  // Debts for timers or tweens have an empty object, so an empty argument would match the first of
  // them. An object that isn't listed gives the end, which Settle ignores.
  if (object) Settle(std::ranges::find_if(debts_, [&](const Debt& debt) { return debt.object.Get() == object.Get(); }));
}

int FishLife::After(float seconds, Action call) {
  const Ref<TimerManager> timers = &TimerManager::GetInstance();
  const int id = timers->AddEvent(std::move(call), seconds);
  // This debt has no tag, so it stays listed until the life ends, even if the timer has fired by
  // then.
  AtEnd({timers, [=] { timers->CancelEvent(id); }});
  return id;
}

Tween FishLife::AfterUnscaled(float seconds, Action call) {
  return Keep(Tweens::Delay(seconds, std::move(call)).SetUnscaled());
}

RoutineHandle FishLife::Start(Routine routine) {
  const RoutineHandle running = InvokeHelper::inst()->StartRoutine(std::move(routine));
  AtEnd([running] { running.Stop(); });
  return running;
}

Tween FishLife::Keep(Tween tween) {
  AtEnd([tween] { tween.Kill(); });
  return tween;
}

void FishLife::PlayMusic(const std::string& name, int weight) {
  const Ref<SoundManager> sound = &SoundManager::GetInstance();
  sound->PlayMusic(name, weight);
  debts_.push_back({.undo = {sound, [=] { sound->StopMusic(name); }}, .music = name});
}

void FishLife::StopMusic(const std::string& name) {
  if (!name.empty()) Settle(std::ranges::find(debts_, name, &Debt::music));
}

void FishLife::AtEnd(Action undo) { debts_.push_back({.undo = std::move(undo)}); }

void FishLife::HideAimIcon() {
  const Ref<ZQ_UIMediator> ui = ZQ_UIMediator::Instance();
  const Ref<ZQ_DropPanel> panel = ui ? ui->DropPanel() : nullptr;
  if (!panel || Asks(Request::HiddenAimIcon)) return;
  panel->SetAimIconShowState(false);
  debts_.push_back({.undo = {panel, [=] { panel->SetAimIconShowState(true); }}, .request = Request::HiddenAimIcon});
}

void FishLife::BlockPopUps() {
  if (Asks(Request::BlockedPopUps)) return;
  const auto block = [](bool blocked) { EventUtils::Dispatch(EventTypes::BlockUIPopUpEvent{blocked}); };
  block(true);
  debts_.push_back({.undo = [=] { block(false); }, .request = Request::BlockedPopUps});
}

void FishLife::CountOnSeat(int seat) {
  const Ref<ZQ_GamePlayerNode> player = GDUtil::GameTableItem()->PlayerAt(seat);
  if (!player || Asks(Request::CountOnSeat)) return;
  // The count is raised inside the condition, so -1 becomes 0 and is logged, while 0 becomes 1 and
  // isn't.
  if (++player->m_bSpecialBombPlaying < 1) Log::Error("计数错误");
  debts_.push_back({.undo = {player, [=] { --player->m_bSpecialBombPlaying; }}, .request = Request::CountOnSeat});
}

// The newest scale applies at once, but only the first call adds a debt: after 0.5 and then 0.2,
// the end sets 1 once.
void FishLife::SlowTime(float scale) {
  Clock::SetTimeScale(scale);
  if (!Asks(Request::SlowTime))
    debts_.push_back({.undo = [] { Clock::SetTimeScale(1); }, .request = Request::SlowTime});
}

void FishLife::Withdraw(Request request) { Settle(std::ranges::find(debts_, std::optional(request), &Debt::request)); }

bool FishLife::Asks(Request request) const {
  return std::ranges::count(debts_, std::optional(request), &Debt::request) > 0;
}

void FishLife::Release() {
  // With two holds and an End meanwhile, the first Release only lowers the count to one, and the
  // second ends the life.
  if (holds_ > 0 && --holds_ == 0 && ending_) EndNow();
}

void FishLife::End() {
  ending_ = true;
  if (!IsHeld()) EndNow();
}

void FishLife::EndNow() {
  // Cleared first, so that a Release called from an undo can't start the end again. The loop looks
  // up the last debt afresh each round, as an undo may change the list.
  holds_ = 0;
  ending_ = false;
  while (!debts_.empty()) Settle(debts_.end() - 1);
}

// The debt leaves the list before it is undone, since undoing it may settle other debts.
void FishLife::Settle(std::vector<Debt>::iterator debt) {
  if (debt == debts_.end()) return;
  const Action undo = std::move(debt->undo);
  debts_.erase(debt);
  Guarded("FishLife", undo);
}
