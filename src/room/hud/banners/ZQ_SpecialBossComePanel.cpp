/*
 * Shows the emblem and letters of one fish type for three seconds, with sounds on timers, then
 * hides and runs the caller's callback. BossFishCome has to store the type and callback before
 * ShowPanel, which sets the timers, and HidePanel ends the show. A new call during a show starts
 * those timers again.
 */
#include "room/hud/banners/ZQ_SpecialBossComePanel.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "ui/effects/UIEffectController.h"

namespace {

using Title = ZQ_SpecialBossComePanel;

constexpr int kEmblemDepth = 5;
constexpr int kLetters = 4;
constexpr double kSecondsBetweenLetters = 0.3;
constexpr double kSecondsUntilClosingSound = 2;
constexpr double kSecondsShown = 3;

}  // namespace

void ZQ_SpecialBossComePanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  IconAnis = gameObject->Find("root/Icon/body");
  SetVisible(false);
}

void ZQ_SpecialBossComePanel::BossFishCome(int fishType, Callback<void()> callBack) {
  REPLACEABLE(this, fishType, callBack);
  iFishType = fishType;
  SetVisible(false);
  m_CallBack = callBack;
  ShowPanel();
}

void ZQ_SpecialBossComePanel::ShowPanel() {
  REPLACEABLE(this);
  // Emblems are kept for reuse, so one of another fish type could still be active.
  for (const Ref<GameObject>& other : IconAnis->Children()) other->SetActive(false);
  const Ref<GameObject> emblem = FindOrMakeEmblem();
  if (!emblem) return;
  emblem->SetActive(true);
  emblem->GetOrAdd<UIEffectController>()->Depth = kEmblemDepth;
  int letter = 0;
  for (const Ref<UISprite>& sprite : {Sprite1, Sprite2, Sprite3, Sprite4}) {
    sprite->SetSpriteName(fmt::format("font_{}_{}", iFishType, ++letter));
  }
  SetVisible(true);
  PlaySound(fmt::format("music_panel_{}", iFishType));
  PlaySound("SpecialBossCom_ks");

  Reschedule(&Title::HidePanel, kSecondsShown);
  Reschedule(&Title::PlayHideMusic, kSecondsUntilClosingSound);
  // This zeroes the count too: a title restarted after two stamps would otherwise stop after two
  // more instead of four.
  CancelInvokePlayMusic();
  Repeat(&Title::PlayTextMusic, kSecondsBetweenLetters, kSecondsBetweenLetters);
}

Ref<GameObject> ZQ_SpecialBossComePanel::FindOrMakeEmblem() {
  // At the lower quality 1595 gives ani_1595_1, so the two qualities never share an emblem object.
  const std::string name = fmt::format("ani_{}{}", iFishType, ZQ_GlobalData::GetQualityIsMagnificent() ? "" : "_1");
  if (const Ref<GameObject> shownBefore = IconAnis->Find(name)) return shownBefore;
  if (!AssetsUtil::ContainsKey(name + "_prefab")) return nullptr;
  return AssetsUtil::Instantiate(name + "_prefab", IconAnis);
}

void ZQ_SpecialBossComePanel::HidePanel() {
  REPLACEABLE(this);
  SetVisible(false);
  // The field is emptied before the call, so a callback that starts another title doesn't lose the
  // new callback that it stores.
  if (const Callback<void()> callBack = std::exchange(m_CallBack, {})) callBack();
}

void ZQ_SpecialBossComePanel::PlayHideMusic() {
  REPLACEABLE(this);
  PlaySound("SpecialBossCom_xs");
}

void ZQ_SpecialBossComePanel::PlayTextMusic() {
  REPLACEABLE(this);
  PlaySound(fmt::format("SpecialBossCom_0{}", Random::Range(1, 4)));
  // The first stamp comes at 0.3 s and the fourth at 1.2 s, where the repeat ends.
  if (++textCount >= kLetters) CancelInvokePlayMusic();
}

void ZQ_SpecialBossComePanel::CancelInvokePlayMusic() {
  REPLACEABLE(this);
  textCount = 0;
  CancelLater(&Title::PlayTextMusic);
}
