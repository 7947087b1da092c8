/*
 * Queues requests for panels and shows them in turn, with _curPanel as the sign that one is up.
 * AddShowData appends a request and PlayNext starts the front one if nothing is showing. Showing
 * finds or creates the panel, activates it and schedules HideFishPanel, which clears _curPanel and
 * calls PlayNext again. Coming panels take their figure and delay from the configuration by fish
 * ID, while special panels are named and timed by the request. Hidden panels stay under the anchor
 * for reuse.
 */
#include "room/fish/coming/ShowFishComeManager.h"

#include <algorithm>

#include "assets/AssetsUtil.h"
#include "data/config/ZQ_GameExtraConfig.h"
#include "engine/core/Log.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "events/EventUtils.h"
#include "room/hud/ZQ_UIMediator.h"
#include "ui/framework/WidgetManager.h"

namespace {

using EventTypes::BlockUIPopUpEvent;
using EventTypes::ShowFishUIPanelEvent;

enum UiType { kComingPanel = 0, kSpecialPanel = 1 };
// Passed on to the panel's script. It also decides whether a panel that was found again can be
// used as it is.
enum PanelFlag { kOwnPanel = -1, kCommonPanel = 1 };
// Positions in the animator's list of clips, which must therefore hold the entry first and the
// exit second.
enum ClipIndex { kEnterClip, kExitClip };

const ShowComingPanelFishId& ComingFish() { return ZQ_GameExtraConfig::Instance()->ShowComingFishId; }

// The configuration keeps parallel columns, so the place of a fish in ID is its row in the others.
// An unlisted fish gets a row past the end and so 0, as does a row that a shorter column lacks:
// with the IDs 49 and 50 and a column holding only 100, fish 49 gives 100 and fish 50 gives 0. Of
// duplicate IDs, the first counts.
template <class T>
T ValueOf(int fish, const std::vector<T>& column) {
  const std::vector<int>& ids = ComingFish().ID;
  const size_t row = std::ranges::find(ids, fish) - ids.begin();
  return row < std::min(ids.size(), column.size()) ? column[row] : 0;
}

GameObject& CenterAnchor() { return *ZQ_UIMediator::Instance()->m_centerAnchor; }

// Adds the panel's name to the log and throws on, so the caller stops too. A null result is no
// exception and passes through; the callers test for it.
template <class Load>
Ref<GameObject> LoggingFailure(const std::string& resName, Load load) {
  try {
    return load();
  } catch (const std::exception& failure) {
    Log::Error("加载面板{}错误！ e:{}", resName, failure.what());
    throw;
  }
}

Ref<GameObject> LoadScriptedPanel(const std::string& resName) {
  const Ref<LuaWidgetPanel> panel = WidgetManager::GetInstance().LoadLuaPanel("ZQ_CommonComingPanel", resName);
  return panel ? panel->gameObject : nullptr;
}

// Prepares a new or reused panel, still hidden, under the anchor. The name must be the one asked
// for, because the next request searches by it. Position and scale are set after the parent, as
// they are relative to it.
void PutAway(GameObject& panel, const std::string& name) {
  panel.SetActive(false);
  panel.name = name;
  panel.SetParent(&CenterAnchor(), Keep::Local);
  panel.SetLocalPosition(Vec3(0));
  panel.SetLocalScale(Vec3(1));
  panel.SetLayerOfTree(kUILayer);
}

}  // namespace

void ShowFishComeManager::Start() {
  REPLACEABLE(this);
  EventUtils::AddListener<ShowFishUIPanelEvent>({this, &ShowFishComeManager::AddShowData});
  EventUtils::AddListener<BlockUIPopUpEvent>({this, &ShowFishComeManager::HandleBlockUI});
}

void ShowFishComeManager::OnDestroy() {
  REPLACEABLE(this);
  _needShowData.clear();
  EventUtils::RemoveListener<ShowFishUIPanelEvent>({this, &ShowFishComeManager::AddShowData});
  EventUtils::RemoveListener<BlockUIPopUpEvent>({this, &ShowFishComeManager::HandleBlockUI});
}

void ShowFishComeManager::HandleBlockUI(const BlockUIPopUpEvent& data) {
  REPLACEABLE(this, data);
  _block = data.isBlock;
}

void ShowFishComeManager::AddShowData(const ShowFishUIPanelEvent& data) {
  REPLACEABLE(this, data);
  _needShowData.push_back(data);
  PlayNext();
}

void ShowFishComeManager::PlayNext() {
  REPLACEABLE(this);
  if (_needShowData.empty() || _curPanel) return;
  // The request leaves the queue before it is shown, because showing a fish that has to be skipped
  // calls PlayNext again from inside this call, and the front must be the following request by
  // then.
  const ShowFishUIPanelEvent request = std::move(_needShowData.front());
  _needShowData.pop_front();
  ShowFishPanel(request);
}

void ShowFishComeManager::ShowFishPanel(const ShowFishUIPanelEvent& request) {
  REPLACEABLE(this, request);
  if (request.uiType == kSpecialPanel) ShowSpeUIPanel(request);
  if (request.uiType == kComingPanel) ShowComingPanel(request.fishType);
  EventUtils::Dispatch(EventTypes::OnSpicalFishUIPanelShow{request.fishType, request.panelName});
}

void ShowFishComeManager::ShowComingPanel(int fish) {
  REPLACEABLE(this, fish);
  if (_block) return Log::Info("blocking UI ...");
  const float delay = GetDelayHideByShowComingFishId(fish);
  // A delay of 0 means that the fish isn't listed. No panel will be hidden later to move the queue
  // on, so that happens here.
  if (delay <= 0) return PlayNext();

  const int topBet = GetMaxValueByShowComingFishId(fish);
  const std::string own = fmt::format("ZQ_{0}ComingPanel", fish);
  // A prefab made for the fish comes first: fish 49 looks for ZQ_49ComingPanel_prefab. Without
  // one, it gets the common panel, which all such fish share.
  _curPanel = AssetsUtil::ContainsKey(own + "_prefab")
                  ? InstantiateFishComingPanel(own, topBet, fish, kOwnPanel)
                  : InstantiateFishComingPanel("ZQ_SuperFishComePanel", topBet, fish, kCommonPanel);
  if (!_curPanel) return;
  // A scripted panel is opened through its own component, and HideFishPanel closes it the same
  // way.
  if (const auto scripted = _curPanel->Get<LuaWidgetPanel>()) {
    scripted->Show();
  } else {
    _curPanel->SetActive(true);
  }
  if (const auto label = _curPanel->GetBelow<UILabel>(); label && topBet > 0) label->SetText(topBet);
  // Comes after the activation, since it reads the current state of the panel's animator.
  DelayHidePanel(delay);
}

void ShowFishComeManager::ShowSpeUIPanel(const ShowFishUIPanelEvent& request) {
  REPLACEABLE(this, request);
  _curPanel = InstantiatePanel(request.panelName);
  if (!_curPanel) return;
  _curPanel->SetActive(true);
  DelayHideSpe(request.delayHide);
}

bool ShowFishComeManager::ContainIdByShowComingFishId(int fish) const {
  REPLACEABLE(this, fish);
  return std::ranges::count(ComingFish().ID, fish) > 0;
}

int ShowFishComeManager::GetMaxValueByShowComingFishId(int fish) const {
  REPLACEABLE(this, fish);
  return ValueOf(fish, ComingFish().MaxValue);
}

float ShowFishComeManager::GetDelayHideByShowComingFishId(int fish) const {
  REPLACEABLE(this, fish);
  return ValueOf(fish, ComingFish().DelayHide);
}

Ref<GameObject> ShowFishComeManager::InstantiatePanel(const std::string& resName) {
  REPLACEABLE(this, resName);
  if (resName.empty()) return nullptr;  // as a path, it would find the anchor itself
  // A panel from an earlier request is used again; PutAway gave it this name under the anchor.
  if (const Ref<GameObject> known = CenterAnchor().Find(resName)) return known;
  const std::string key = resName + "_prefab";
  if (!AssetsUtil::ContainsKey(key)) return nullptr;
  const Ref<GameObject> panel = LoggingFailure(resName, [&] { return AssetsUtil::Instantiate(key); });
  if (panel) PutAway(*panel, resName);
  return panel;
}

Ref<GameObject> ShowFishComeManager::InstantiateFishComingPanel(const std::string& resName, int maxValue, int fishId,
                                                                int useCommonSuperFishComingPanelFlag) {
  REPLACEABLE(this, resName, maxValue, fishId, useCommonSuperFishComingPanelFlag);
  Ref<GameObject> panel = CenterAnchor().Find(resName);
  // A fish's own panel was set up for this fish when it was created and can return unchanged. The
  // common one may still carry the values of another fish, so it goes on to be put away and filled
  // in again.
  if (panel && useCommonSuperFishComingPanelFlag == kOwnPanel) return panel;
  if (!panel) panel = LoggingFailure(resName, [&] { return LoadScriptedPanel(resName); });
  if (!panel) return nullptr;
  PutAway(*panel, resName);

  const Ref<LuaWidgetPanel> scripted = panel->Get<LuaWidgetPanel>();
  const LuaTable script = scripted ? scripted->GetLuaTable() : LuaTable();
  if (maxValue <= 0 || !script) return panel;
  // The table is passed as the first argument of each function, as Lua does in a call with a
  // colon.
  script.GetFunction("SetFishTypeID")(script, fishId);
  script.GetFunction("SetIsUseCommonSuperFishComingPanel")(script, useCommonSuperFishComingPanelFlag);
  script.GetFunction("SetMaxBet")(script, maxValue);
  return panel;
}

// Hides the current panel in two steps if its animator has both clips. The first waits for the
// delay and the entry, then plays the exit; the second waits for the delay again and the exit,
// then hides. With a delay of 1, an entry of 0.5 and an exit of 0.4, the exit starts at 1.5 and
// the panel goes at 2.9. Without the clips it goes after the plain delay.
void ShowFishComeManager::DelayHidePanel(float delayHide) {
  REPLACEABLE(this, delayHide);
  const Action hide{this, &ShowFishComeManager::HideFishPanel};
  const Ref<StateAnimator> animator = _curPanel->GetBelow<StateAnimator>();
  if (!animator || animator->clips.size() <= kExitClip) return After(delayHide, hide);

  // An animator that has just been activated enters its first state only in its next step.
  const AnimatorStateInfo state = animator->Current();
  const float entering = state.name.empty() ? GetAnimatorLength(*animator, kEnterClip) : state.length;
  const float leaving = GetAnimatorLength(*animator, kExitClip);
  const auto leave = [=, this] {
    // The animator may be gone after the wait. Hiding is scheduled all the same, as the queue
    // moves on only through it.
    if (animator) animator->Play("ExitPanel", 0);
    After(delayHide + leaving, hide);
  };
  After(delayHide + entering, {this, leave});
}

void ShowFishComeManager::DelayHideSpe(float delayHide) {
  REPLACEABLE(this, delayHide);
  // The delay starts to count after the clip: a clip of 2 seconds and a delay of 0.5 hide the
  // panel after 2.5.
  if (const auto player = _curPanel->Get<ClipPlayer>()) delayHide += player->Length(player->DefaultClipName());
  After(delayHide, {this, &ShowFishComeManager::HideFishPanel});
}

void ShowFishComeManager::HideFishPanel() {
  REPLACEABLE(this);
  // _curPanel is emptied before PlayNext, which would otherwise take the old panel for one still
  // showing and return.
  if (const Ref<GameObject> panel = std::exchange(_curPanel, nullptr)) {
    const Ref<LuaWidgetPanel> scripted = panel->Get<LuaWidgetPanel>();
    scripted ? scripted->HideInstant() : panel->SetActive(false);
  }
  PlayNext();
}

float ShowFishComeManager::GetAnimatorLength(const StateAnimator& animator, int index) const {
  REPLACEABLE(this, animator, index);
  // A missing clip counts as 0 seconds and so adds nothing to the wait.
  return index >= 0 && index < std::ssize(animator.clips) ? animator.clips[index]->Length() : 0;
}

void ShowFishComeManager::After(float seconds, Action call) {
  // Unscaled time keeps the wait the same when the game is slowed down or paused by its time
  // scale.
  Tweens::Delay(seconds, std::move(call)).SetUnscaled().SetTarget(this);
}
