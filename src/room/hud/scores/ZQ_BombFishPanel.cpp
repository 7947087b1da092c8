/*
 * Opens a pooled score panel for a special fish, keeps the open ones in a list in the order of
 * opening, and routes later events to them by fish id. ShowPanel also gives the bursts to
 * ZQ_FishContain, which can then answer for a fish that has no panel. RemoveFishPanel undoes each
 * of these steps: list, count, pool and bursts. The numbers that pop up have a small pool of their
 * own, filled from a template that Start prepares.
 */
#include "room/hud/scores/ZQ_BombFishPanel.h"

#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Template.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/shoal/SpecialFishScoreRecorder.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/scores/FishScorePanel.h"

namespace {

constexpr int kDepthSteps = 11;

// Used both to fetch a panel and to return it, so the same fish type has to give the same key each
// time; otherwise an object would end up in another pool.
std::string PanelKey(int fishType) {
  const std::string own = fmt::format("ZQ_FishScorePanel{}_prefab", fishType);
  return AssetsUtil::ContainsKey(own) ? own : "ZQ_FishScorePanelCommon_prefab";
}

}  // namespace

void ZQ_BombFishPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(m_bStarted, true)) return;
  BasePanel::Start();
  winNumContainer = gameObject->Find("eff_win_num");
  m_goWinNumObj = winNumContainer->Find("win_num_1");
  m_goWinNumObj->SetActive(false);
  // This comes before any number is cloned, so that the clones take over the changed colours.
  if (ZQ_GlobalData::IsEnergyRoom()) UseEnergyNumbers();
}

// The template is a label, whose colours are what a font of its own would give.
void ZQ_BombFishPanel::UseEnergyNumbers() {
  const std::string key = "Energy_Number_prefab";
  if (!AssetsUtil::ContainsKey(key)) return;
  const Ref<UILabel> font = AssetsUtil::Instantiate(key, gameObject)->Get<UILabel>();
  const Ref<UILabel> label = m_goWinNumObj->Find<UILabel>("win_num/Label");
  label->SetGradientTop(font->GradientTop());
  label->SetGradientBottom(font->GradientBottom());
  label->SetEffectColor(font->EffectColor());
  // The instance served just to read its colours.
  font->gameObject->Destroy();
}

Ref<FishScorePanel> ZQ_BombFishPanel::ShowPanel(int iFishID, int fishType, int deadPos, int betValue,
                                                const std::vector<int>& bombValues, int fishMainId) {
  REPLACEABLE(this, iFishID, fishType, deadPos, betValue, bombValues, fishMainId);
  const Ref<GameObject> object = GetBombFishPanel(fishType);
  // Nothing has been counted or listed yet, so a failed fetch leaves no trace.
  if (!object) return nullptr;
  // A first panel gets 1 and later ones count up to 10, then 0, then 1 again. When the last has
  // closed the count starts afresh, so the depth can't creep upwards over a long game.
  panelCount = nowCount++ == 0 ? 1 : (panelCount + 1) % kDepthSteps;
  object->SetParent(gameObject, Keep::Local);
  Ref<FishScorePanel> panel = object->Get<FishScorePanel>();
  // An object from the pool still has the component of its last use; a second one would compete
  // with it.
  if (!panel) panel = object->Add<FishScorePanel>();
  lisFishPanels.push_back(panel);
  panel->Init();
  panel->InitData(iFishID, panelCount, deadPos, fishType, betValue, fishMainId, this);
  panel->InitBombData(bombValues);
  ZQ_FishContain::m_instance->SplitPerformance(fishMainId, bombValues, betValue);
  return panel;
}

Ref<GameObject> ZQ_BombFishPanel::GetBombFishPanel(int fishType) const {
  REPLACEABLE(this, fishType);
  return ZQ_GameContain::Instance()->GetGameObject(PanelKey(fishType));
}

// The panel is taken by value, so it outlives its erasure from the list, even when the caller
// passes the list's own element.
void ZQ_BombFishPanel::RemoveFishPanel(Ref<FishScorePanel> fishPanel) {
  REPLACEABLE(this, fishPanel);
  // A second call for the same panel finds nothing and stops, so it is neither counted down nor
  // returned to the pool twice.
  if (std::erase(lisFishPanels, fishPanel) == 0) return;
  --nowCount;
  // The pool key is worked out from the panel's own fish type, so that must still be the one it
  // was opened with.
  ZQ_GameContain::Instance()->ReturnGameObject(PanelKey(fishPanel->m_iFishType), fishPanel->gameObject);
  ZQ_FishContain::m_instance->ForgetPerformance(fishPanel->mFishMainId);
}

Ref<FishScorePanel> ZQ_BombFishPanel::GetFishPanel(int iFishID) const {
  REPLACEABLE(this, iFishID);
  // 0 stands for no fish and never matches a panel here.
  return iFishID == 0 ? nullptr : FirstPanelOf(iFishID);
}

// If several panels have the same id, the oldest answers. SetTotalGold and AddFalseGold reach each
// of them instead.
Ref<FishScorePanel> ZQ_BombFishPanel::FirstPanelOf(int fishId) const {
  const auto found = std::ranges::find(lisFishPanels, fishId, [](const auto& panel) { return panel->m_iFishID; });
  return found == lisFishPanels.end() ? nullptr : *found;
}

bool ZQ_BombFishPanel::IsSpecialFish(int iFishID) const {
  REPLACEABLE(this, iFishID);
  return IsBombFish(iFishID) || SpecialBombFishCheck(iFishID);
}

bool ZQ_BombFishPanel::IsBombFish(int iFishID) const {
  REPLACEABLE(this, iFishID);
  // A score record is enough, so a fish can count as special while it has no panel.
  return iFishID != 0 && (SpecialFishScoreRecorder::IsRecordExist(iFishID) || FirstPanelOf(iFishID));
}

bool ZQ_BombFishPanel::SpecialBombFishCheck(int iFishID) const {
  REPLACEABLE(this, iFishID);
  return false;
}

void ZQ_BombFishPanel::GetGoldOver(int iFishID, int fishNum) {
  REPLACEABLE(this, iFishID, fishNum);
  if (const Ref<FishScorePanel> panel = FirstPanelOf(iFishID)) panel->GetGoldOver(fishNum);
}

int64_t ZQ_BombFishPanel::GetBombValue(int iFishID) {
  REPLACEABLE(this, iFishID);
  // A panel just reports its value, whereas TakeBurst uses one up.
  if (const Ref<FishScorePanel> panel = FirstPanelOf(iFishID)) return panel->GetBombValue();
  return ZQ_FishContain::m_instance->TakeBurst(iFishID);
}

void ZQ_BombFishPanel::SetTotalGold(int iFishID, int64_t value) {
  REPLACEABLE(this, iFishID, value);
  for (const Ref<FishScorePanel>& panel : lisFishPanels) {
    if (panel->m_iFishID == iFishID) panel->SetTotalGold(value);
  }
}

void ZQ_BombFishPanel::AddFalseGold(int mainId, int goldNum) {
  REPLACEABLE(this, mainId, goldNum);
  for (const Ref<FishScorePanel>& panel : lisFishPanels) {
    if (panel->m_iFishID == mainId) panel->AddFalseGold(goldNum);
  }
}

void ZQ_BombFishPanel::CheckAddTotalGoldPoint(int64_t gold, int64_t betValue, int iFishID, bool isFalseProp) {
  REPLACEABLE(this, gold, betValue, iFishID, isFalseProp);
  if (const Ref<FishScorePanel> panel = FirstPanelOf(iFishID)) panel->AddTotalGoldPoint(gold, betValue);
}

void ZQ_BombFishPanel::CheckPlayerLeaveRoom(int leavePos) {
  REPLACEABLE(this, leavePos);
  // Each panel is told and compares the seat with its own.
  for (const Ref<FishScorePanel>& panel : lisFishPanels) panel->CheckIsLeave(leavePos);
}

Ref<GameObject> ZQ_BombFishPanel::GetWinNumObj() {
  REPLACEABLE(this);
  if (m_listWinNums.empty()) return Clone(*m_goWinNumObj, winNumContainer);
  const Ref<GameObject> number = m_listWinNums.front();
  // The longest unused number is taken first. It was made inactive on its return.
  m_listWinNums.erase(m_listWinNums.begin());
  return number;
}

void ZQ_BombFishPanel::ReturnWinNumObj(Ref<GameObject> obj) {
  REPLACEABLE(this, obj);
  obj->SetActive(false);
  m_listWinNums.push_back(obj);
}
