/*
 * Turns rewards into pictures that fly over the lobby, and keeps the finished ones for reuse.
 * AddProp picks a kind from the prop's id, takes an idle drop of that kind or builds one, sets it
 * up and puts it on the flying list. Update steps that list when the clock is due, and a drop that
 * has reached DESTROY moves to the idle pool under its m_propFlayType. Once the list has emptied,
 * the home counters are compared with the player's model, and then the actions left with
 * WhenLanded run.
 */
#include "lobby/drops/ZQ_LbDropPanel.h"

#include "app/sound/PlaySound.h"
#include "data/profiles/PropCodes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/collecting/ZQ_ArtifactProfiles.h"
#include "data/rules/Guns.h"
#include "data/tables/ZQ_AchievementProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/drops/ZQ_AchievementItem.h"
#include "lobby/drops/ZQ_MultiItem.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "ui/drops/StepClock.h"
#include "ui/framework/PanelRecipe.h"

namespace {

using Kind = ZQ_LBGlobalParam::PropFlayClassType;
using Props = ZQ_PropManage;

constexpr int kFirstIdPastGuns = 10'000;

// The order of the tests matters: cards, warheads and gold are singled out before the id is
// compared with the first gun. From rules::kFirstGun on, whatever is left counts as a gun, with no
// upper limit.
Kind KindWithoutAim(int id) {
  if (ZQ_ArtifactProfiles::IsIllustrated(id)) return Kind::CARD_FLAY;
  if (catalogue::IsWarhead(id)) return Kind::GUN_BASE_FLAY;
  if (id == Props::g_iVoskPoint) return Kind::GOLD_FOUNTAIN;
  return id < rules::kFirstGun ? Kind::RED_GEM_FLAY : Kind::GUN_FLAY;
}

// Here guns end below kFirstIdPastGuns: an id of 10000 or more is an achievement if the profiles
// know it, and otherwise flies like a gem. Cards have no test of their own on this path.
Kind KindWithAim(int id) {
  if (catalogue::IsWarhead(id)) return Kind::GUN_BASE_FLAY;
  if (id == Props::g_iVoskPoint) return Kind::GOLD_FOUNTAIN;
  if (id >= rules::kFirstGun && id < kFirstIdPastGuns) return Kind::GUN_FLAY;
  return ZQ_AchievementProfiles::IsAchievementId(id) ? Kind::ACHIEVEMENT_FLY : Kind::RED_GEM_FLAY;
}

// The class built for a kind must leave that same kind in m_propFlayType, because TakeDrop looks
// in the pool by the one and UpdateDrop files by the other.
std::shared_ptr<Drops::ZQ_PropBase> NewDrop(int kind) {
  switch (kind) {
    case Kind::CARD_FLAY:
      return std::make_shared<Drops::ZQ_IllustratedItem>();
    case Kind::GUN_BASE_FLAY:
      return std::make_shared<Drops::ZQ_Porp_GunBase>();
    case Kind::GOLD_FOUNTAIN:
      return std::make_shared<Drops::ZQ_LbGold>();
    case Kind::GUN_FLAY:
      return std::make_shared<Drops::ZQ_Item>();
    case Kind::ACHIEVEMENT_FLY:
      return std::make_shared<Drops::ZQ_AchievementItem>();
    default:
      return std::make_shared<Drops::ZQ_RedGem>();
  }
}

}  // namespace

void Drops::ZQ_LbGold::SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent) {
  REPLACEABLE(this, vAppearPos, iPropId, iPropNum, parent);
  CoinFountain::SetDropPropInfo(vAppearPos, iPropId, iPropNum, parent);
  // Comes after the base call so that this value is the one that stands when the burst is filed
  // for reuse.
  m_propFlayType = Kind::GOLD_FOUNTAIN;
}

void Drops::ZQ_LbGold::RaiseCounter() {
  if (const auto lobby = ZQ_LbMainMediator::Instance()) lobby->PlayMainPanel()->AddMoney(m_iPropNum);
  PlaySound("zq_gold");
}

Ref<ZQ_LbDropPanel> ZQ_LbDropPanel::Instance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_LbDropPanel", .anchors = {"Anchor"}}.Instance(m_instance);
}

void ZQ_LbDropPanel::AddProp(Vec3 vAppearPos, int iPropId, int64_t iPropNum) {
  REPLACEABLE(this, vAppearPos, iPropId, iPropNum);
  const auto drop = TakeDrop(KindWithoutAim(iPropId));
  drop->SetDropPropInfo(vAppearPos, iPropId, iPropNum, *gameObject);
  m_lisPropBases.push_back(drop);
  PlaySound(iPropId == Props::g_iVoskPoint ? "com_getItem_collect_ST" : "com_getItem_ST");
}

void ZQ_LbDropPanel::AddProp(Vec3 vAppearPos, int iPropId, int64_t iPropNum, Vec3 vAimPos) {
  REPLACEABLE(this, vAppearPos, iPropId, iPropNum, vAimPos);
  const auto drop = TakeDrop(KindWithAim(iPropId));
  drop->SetDropPropInfo(vAppearPos, iPropId, iPropNum, *gameObject, vAimPos);
  m_lisPropBases.push_back(drop);
}

std::shared_ptr<Drops::ZQ_PropBase> ZQ_LbDropPanel::TakeDrop(int flyClass) {
  auto& idle = m_dicIdlePropBases[flyClass];
  if (idle.empty()) return NewDrop(flyClass);
  const auto drop = idle.front();
  idle.erase(idle.begin());
  return drop;
}

void ZQ_LbDropPanel::Update() {
  REPLACEABLE(this);
  if (StepClock::IsDue(m_iLastTime)) UpdateDrop();
}

void ZQ_LbDropPanel::UpdateDrop() {
  REPLACEABLE(this);
  if (m_lisPropBases.empty()) return;
  // The index moves on only past a drop that stays, since an erase brings the next drop to the
  // same index. The local shared_ptr holds the drop while it moves between the lists.
  for (size_t i = 0; i < m_lisPropBases.size();) {
    const std::shared_ptr<Drops::ZQ_PropBase> drop = m_lisPropBases[i];
    drop->Update();
    if (drop->m_iDropPropStatus != drop->DESTROY) {
      ++i;
      continue;
    }
    m_dicIdlePropBases[drop->m_propFlayType].push_back(drop);
    m_lisPropBases.erase(m_lisPropBases.begin() + i);
  }
  if (!m_lisPropBases.empty()) return;
  SettleCounters();
  // The waiting list is emptied before the first action runs. An action that starts another flight
  // and waits for it is thus kept for that landing, and doesn't grow the list being walked.
  for (const Action& next : std::exchange(afterLanding_, {})) next();
}

void ZQ_LbDropPanel::WhenLanded(const Action& next) {
  if (m_lisPropBases.empty()) return next();
  afterLanding_.push_back(next);
}

// A counter that was set from the model during the flight has counted the reward twice.
void ZQ_LbDropPanel::SettleCounters() {
  const auto lobby = ZQ_LbMainMediator::Instance();
  if (!lobby) return;
  const ZQ_LbPlayMainPanel& home = *lobby->PlayMainPanel();
  const ZQ_LbPlayerNode& player = lobby::Player();
  // If the model already held 130 and the counter was set to it in mid-flight, a landing reward of
  // 20 makes it show 150. Either counter being off is enough to refresh both from the model.
  const bool agree = home.m_iGemNum == player.m_iIntegral() && home.m_iMoneyNum == player.m_iMoney.GetClientGold();
  if (!agree) lobby->HandlePlayerInfoRefresh();
}
