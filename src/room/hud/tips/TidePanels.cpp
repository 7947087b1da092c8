/*
 * Announces a fish tide with two panels that work alike: Start hides the panel and finds its child
 * once, RestFish shows both and asks Later for NoView 2.2 seconds on. RestFish uses the child that
 * Start found, so Start has to run first.
 */
#include "room/hud/tips/TidePanels.h"

#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/banners/BossBanners.h"

constexpr double kSecondsShown = 2.2;

void ZQ_CentTipsPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  SetVisible(false);
  ycll = gameObject->Find("ycll");
}

void ZQ_CentTipsPanel::RestFish() {
  REPLACEABLE(this);
  SetVisible(true);
  ycll->SetActive(true);
  PlaySound("game_bosscoming_a_ST");
  Later(&ZQ_CentTipsPanel::NoView, kSecondsShown);
  // In these two room types a boss panel adds its own tide effect; in other rooms the banner
  // stands alone.
  if (ZQ_GlobalData::m_serverRoomType == ROOM_MACHINE) {
    ZQ_UIMediator::Instance()->BossMachineComingPanel()->ShowFishTideEffect();
  } else if (ZQ_GlobalData::m_serverRoomType == ROOM_RONGYAN) {
    ZQ_UIMediator::Instance()->FireLordBossComingPanel()->ShowFishTideEffect();
  }
}

void ZQ_CentTipsPanel::NoView() {
  REPLACEABLE(this);
  SetVisible(false);
}

void ZQ_PlaneResetFishPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  SetVisible(false);
  plane = gameObject->Find("plane");
  // The wrap belongs to the clip's state, so setting it once here serves each later Play.
  plane->Get<ClipPlayer>()->State("ZQ_JQLX")->wrap = Wrap::PingPong;
}

void ZQ_PlaneResetFishPanel::RestFish() {
  REPLACEABLE(this);
  SetVisible(true);
  plane->SetActive(true);
  plane->Get<ClipPlayer>()->Play("ZQ_JQLX");
  Later(&ZQ_PlaneResetFishPanel::NoView, kSecondsShown);
}

void ZQ_PlaneResetFishPanel::NoView() {
  REPLACEABLE(this);
  SetVisible(false);
}
