/*
 * Shows the icon and name of special fish one at a time. SpeFishComing queues a type, Update takes
 * the front one whenever ifCanShow is set, and NoView hides the notice after kShownSeconds and
 * lets the next one in.
 */
#include "room/fish/coming/ZQ_SpeFishNotice.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "models/room/FishTypes.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace {

constexpr int kUnannouncedFish[] = {FishTypes::g_iRuinKingKong, FishTypes::g_iPartySunWuKun, FishTypes::g_iFireLord,
                                    FishTypes::g_iMachineRobotFish};
constexpr int kIconSize = 88;  // of its longer side
constexpr double kShownSeconds = 4.2;

}  // namespace

void ZQ_SpeFishNotice::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  gameObject->SetLocalPosition(Vec3(0));
  Show();
  boss = gameObject->Find("boss");
  tsy_fishSpr = gameObject->Find<UISprite>("boss/2/tsy_fishSpr");
  tsy_name = gameObject->Find<UISprite>("boss/2/tsy_name");
  // Has to come after the lookups, as it hides boss.
  NoView();
}

void ZQ_SpeFishNotice::SpeFishComing(int iFishType) {
  REPLACEABLE(this, iFishType);
  if (std::ranges::count(kUnannouncedFish, iFishType) == 0) m_lisFishType.push_back(iFishType);
}

void ZQ_SpeFishNotice::Update() {
  REPLACEABLE(this);
  if (ifCanShow && !m_lisFishType.empty()) ShowSpeFishNotice(m_lisFishType.front());
}

void ZQ_SpeFishNotice::ShowSpeFishNotice(int iFishType) {
  REPLACEABLE(this, iFishType);
  ifCanShow = false;
  boss->SetActive(true);
  ShowIcon(iFishType);
  tsy_name->SetSpriteName(fmt::format("spefish_{}_name", iFishType));
  tsy_name->MakePixelPerfect();
  // Removes one entry only, so a type queued twice gets two turns. A type that was never queued
  // can be shown too.
  if (const auto shown = std::ranges::find(m_lisFishType, iFishType); shown != m_lisFishType.end()) {
    m_lisFishType.erase(shown);
  }
  Reschedule(&ZQ_SpeFishNotice::NoView, kShownSeconds);
}

void ZQ_SpeFishNotice::ShowIcon(int fishType) {
  UISprite& icon = *tsy_fishSpr;
  icon.SetAtlas(ZQ_AtlasManager::GetInstance().GetTaskFishUIAtlas(fishType));
  icon.SetSpriteName(fmt::format("taskFish_{}", fishType));
  icon.MakePixelPerfect();
  // The longer side becomes kIconSize and the shape is kept: 176 by 100 gives 88 by 50. The 1
  // prevents a division by zero for a sprite without a size.
  const int longer = std::max({icon.Width(), icon.Height(), 1});
  icon.SetSize(icon.Width() * kIconSize / longer, icon.Height() * kIconSize / longer);
}

void ZQ_SpeFishNotice::NoView() {
  REPLACEABLE(this);
  ifCanShow = true;
  boss->SetActive(false);
}
