/*
 * Stages the bomb crab's death and pays for it in parts. OnFishDead notes where the crab was on
 * the screen, LoadTimeLine puts the show's crab at that same point, and OnPerformStart slides it
 * to the middle. Each burst adds its gold to the killer at once and rains coins that only display
 * it. The sum of those bursts is kept in credited_, and OnPerformEnd pays the win less that sum.
 */
#include "room/bosses/crabs/BombCrabTimeLineController.h"

#include "app/motion/ShakeTransform.h"
#include "engine/core/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/motion/Tweens.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/bonus/BonusEndings.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/fish/FishDrops.h"
#include "room/fish/shoal/ZQ_FishContain.h"

using namespace EventTypes;

namespace {

constexpr const char* kCrabInShow = "1595_dead/1/2";
// The show is moved here as a whole. Its camera hangs below the same object and comes along, so
// the picture stays the same.
constexpr Vec3 kStage{20'000, 0, 0};

// Seconds
constexpr float kBannerAt = 1.5f;
// Both this and the banner's time run from OnShowPanel, so the banner comes a second earlier.
constexpr float kStagedAt = 2.5f;
constexpr float kPlaysAfter = 1.5f;
constexpr float kSlide = 1.5f;

// Where the coins of a burst rain, from one corner to the other.
constexpr std::pair<Vec2, Vec2> kRainAreas[] = {
    {{-0.65f, 0.2f}, {0.2f, 0.68f}}, {{0.2f, 0.2f}, {0.7f, 0.68f}}, {{0.2f, -0.7f}, {0.64f, -0.2f}}};
constexpr int kRains = std::size(kRainAreas);

}  // namespace

Ref<ITimeLinePerformJumpFlow> BombCrabTimeLineController::TimeLinePerformJumpFlow() {
  REPLACEABLE(this);
  return &_jumpFlow;
}

bool BombCrabTimeLineController::ShowSpecialUI() {
  REPLACEABLE(this);
  return false;
}

void BombCrabTimeLineController::OnFishDead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  // Bursts of an earlier death must not be taken off this win.
  credited_ = 0;
  // Taken before the base handles the death, while the model still stands where it was hit.
  _screenPos = fish_drops::ScreenPointOf(Model() ? Model()->Find("root") : nullptr);
  FishTimelineController::OnFishDead(bMan, iExtraMoney, iDeadDelay);
}

void BombCrabTimeLineController::AddEventListener() {
  REPLACEABLE(this);
  FishTimelineController::AddEventListener();
  show.Listen<TimeLineShakeBombToExplodeEvent>({this, &BombCrabTimeLineController::OnShake});
}

void BombCrabTimeLineController::LoadTimeLine() {
  REPLACEABLE(this);
  FishTimelineController::LoadTimeLine();
  if (!m_TimeLineObj) return;
  const Ref<GameObject> crab = m_TimeLineObj->Find(kCrabInShow);
  const Ref<Camera> camera = m_TimeLineObj->Find<Camera>("1595_dead/Camera");
  // Without either one the crab stays where the show has it.
  if (!crab || !camera) return;
  // The crab keeps its depth and moves only across the view. If it is 12 units from the camera and
  // died at pixel (300, 200), it goes to the point 12 units away that the camera sees at that
  // pixel.
  const float distance = camera->WorldToScreenPoint(crab->Position()).z;
  crab->SetPosition(camera->ScreenToWorldPoint({Vec2(_screenPos), distance}));
}

void BombCrabTimeLineController::OnShowPanel() {
  REPLACEABLE(this);
  show.After(kBannerAt, {this, &BombCrabTimeLineController::ShowBanner});
  show.After(kStagedAt, {this, &BombCrabTimeLineController::OnShowPerform});
}

void BombCrabTimeLineController::SetTimeLineObj() {
  REPLACEABLE(this);
  if (m_TimeLineObj) m_TimeLineObj->SetPosition(kStage);
}

void BombCrabTimeLineController::PlayTimeLine() {
  REPLACEABLE(this);
  // The base is named outright; a plain PlayTimeLine() would come back here and wait again,
  // without end.
  show.After(kPlaysAfter, {this, [this] { FishTimelineController::PlayTimeLine(); }});
}

void BombCrabTimeLineController::OnPerformStart(const TimeLineFishPerformStartEvent& data) {
  REPLACEABLE(this, data);
  const Ref<GameObject> crab = m_TimeLineObj ? m_TimeLineObj->Find(kCrabInShow) : nullptr;
  // Zero is the crab's place relative to its parent, so the slide starts from wherever
  // LoadTimeLine put it.
  if (crab) Tweens::LocalMove(*crab, Vec3(0), kSlide);
}

void BombCrabTimeLineController::OnShake(const TimeLineShakeBombToExplodeEvent& data) {
  REPLACEABLE(this, data);
  const Ref<ShakeTransform> shake = m_TimeLineObj ? m_TimeLineObj->GetBelow<ShakeTransform>() : nullptr;
  if (shake) shake->Begin(nullptr);
}

void BombCrabTimeLineController::OnExplodingGold(const TimeLineFishGoldBoomEvent& data) {
  REPLACEABLE(this, data);
  SerialExplosion();
  ++mCurExplosionTimes;
  ZQ_FishContain& container = *ZQ_FishContain::m_instance;
  // The explosion is shown and numbered in any case, but without a notice of this kill there is no
  // burst to take and nothing is credited.
  if (!container.GetPerformFishInfo(show.Fish().MainID)) return;
  const int gold = container.TakeBurst(show.Fish().MainID);
  // As the server does. Its answer to the blast credits nothing.
  if (deadPlayer) deadPlayer->AddMoney(gold);
  // Pay takes this off again, so whatever is added to the player here must also be counted here.
  credited_ += gold;
  for (int i = 0; i < kRains; ++i) {
    const auto& [from, to] = kRainAreas[i];
    const Vec2 point{Random::Range(from.x, to.x), Random::Range(from.y, to.y)};
    // Each rain has its own delay, so they may fall in any order; the last by index is not always
    // the last to be seen. The values are copied, as they are gone by the time it runs.
    show.After(Random::Range(0.2f, 0.4f),
               {this, [=, this] { AddMyCustomGoldProp(*_fishEntity, gold, kRains, point, i == kRains - 1); }});
  }
}

void BombCrabTimeLineController::AddMyCustomGoldProp(TimelineFishEntity& fish, int totalValue, int totalNum,
                                                     Vec2 posInfo, bool isLastPerform) {
  REPLACEABLE(this, fish, totalValue, totalNum, posInfo, isLastPerform);
  // The middle of the screen is zero: on a screen of 1920 by 1080, (0.5, 0.5) becomes (480, 270).
  const fish_drops::Source source{
      .at = {posInfo * Screen::Size() / 2.f, 0}, .seat = fish.DeadPos(), .fishType = fish.GetFishEntityData().FishID};
  const auto drop = fish_drops::NewGold(source, 1, {.uiNumbFishMainID = -1, .bIsKilledBySpeFish = true});
  // A burst of 900 over three rains shows 300 on each.
  drop->iPropNum = Divide(totalValue, totalNum);
  drop->m_bDisplayGoldNum = true;
  // One rain of each burst goes without the mark, so the three do not all count as the last.
  drop->m_iExtraData = isLastPerform ? 0 : PropGeneralInfo::kWithoutWheel;
  // OnExplodingGold has already added this gold to the player.
  drop->bIsFalseProp = true;
  fish_drops::Queue(drop);
}

void BombCrabTimeLineController::OnPerformEnd(const TimeLineFishPerformEndEvent& data) {
  REPLACEABLE(this, data);
  // Held from before the base call, so that the payment does not depend on what the base leaves in
  // deadPlayer.
  const Ref<ZQ_GamePlayerNode> killer = deadPlayer;
  FishTimelineController::OnPerformEnd(data);
  const Ref<ZQ_FishContain> container = ZQ_FishContain::m_instance;
  const FishEntityData crab = show.Fish();
  // Without a notice of this kill, the bets are those of an earlier one.
  if (killer && container->GetPerformFishInfo(crab.MainID)) Pay(*killer);
  container->HandleSpecialFishShowEnd(crab.FishID, crab.MainID);
  // Comes last, since the check before Pay needs the notice that this drops.
  container->ForgetPerformance(crab.MainID);
}

void BombCrabTimeLineController::Pay(ZQ_GamePlayerNode& killer) {
  const int total = _fishEntity->TotalBet(), bet = _fishEntity->ShotBet();
  // With a total of 300 at a bet of 10 the win is 3000. If the bursts gave 1800, 1200 is added
  // here; if none ran, all 3000. Either way the sum is the same, and the exchange keeps the bursts
  // from being taken off twice.
  killer.AddMoney(int64_t{total} * bet - std::exchange(credited_, 0));
  bonus_endings::PayWithWheel(total, bet, killerSeat, show.Fish().FishID);
}
