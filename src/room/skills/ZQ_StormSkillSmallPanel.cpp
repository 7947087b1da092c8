/*
 * Puts a number and a gold win at each seat of the table. Init picks the places once by the kind
 * of room, then ShowStormNum puts a seat's number up, and GetGold takes it down, shows the gold
 * and passes Hide as the callback that frees the seat again.
 */
#include "room/skills/ZQ_StormSkillSmallPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/hud/HudRoutes.h"

namespace {

constexpr int kSeats = ZQ_GameTableItem::kSeats;

// By the corner of the screen, from the bottom left against the clock.
constexpr Vec3 kGoldPlaces[] = {{-300, 0, 0}, {300, 0, 0}, {300, 320, 0}, {-300, 320, 0}};
constexpr Vec3 kCountPlaces[] = {{-300, -125, 0}, {300, -125, 0}, {300, 454, 0}, {-300, 454, 0}};
constexpr float kCountHeightInRow = -100;

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_StormSkillSmallPanel>});

}  // namespace

void ZQ_StormSkillSmallPanel::Start() {
  REPLACEABLE(this);
  // A repeated call must not hide the panel while it is in use.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  SetVisible(false);
  Init();
}

void ZQ_StormSkillSmallPanel::Init() {
  REPLACEABLE(this);
  const bool inRow = !ZQ_GlobalData::IsDoubleSideRoom();
  // The shift turns the four corners by half: seat 0 gets corner 2, and seat 3 gets (3 + 2) % 4 =
  // 1.
  const int firstCorner = room::Me().IsNeedAdjustPos() ? 2 : 0;
  Places gold, counts;
  for (int seat = 0; seat < kSeats; ++seat) {
    const int corner = (seat + firstCorner) % kSeats;
    // Centres the row on 0: four seats lie at -1.5, -0.5, 0.5 and 1.5 times the distance.
    const float x = ZQ_GlobalData::GetScreenDistance() * (seat - (kSeats - 1) / 2.f);
    gold[seat] = inRow ? Vec3(x, 0, 0) : kGoldPlaces[corner];
    counts[seat] = inRow ? Vec3(x, kCountHeightInRow, 0) : kCountPlaces[corner];
  }
  FindBoxes("part", gold, counts);
  for (int seat = 0; seat < kSeats; ++seat) skillUseNum[seat] = playerWaitContant[seat]->Find<UILabel>("Num");
}

void ZQ_StormSkillSmallPanel::ShowStormNum(int iPos, int num) {
  REPLACEABLE(this, iPos, num);
  if (!IsSeat(iPos)) return;
  ShowWait(iPos);
  skillUseNum[iPos]->SetText(num);
}

void ZQ_StormSkillSmallPanel::HideSkillNum(int iPos) {
  REPLACEABLE(this, iPos);
  if (IsSeat(iPos)) playerWaitContant[iPos]->SetActive(false);
}

void ZQ_StormSkillSmallPanel::GetGold(int64_t lMoney, int iPos) {
  REPLACEABLE(this, lMoney, iPos);
  // The number goes even when nothing was won, as a sum of 0 shows no gold.
  HideSkillNum(iPos);
  if (IsSeat(iPos) && lMoney > 0) DisplayGold(iPos, lMoney, {this, [=, this] { Hide(lMoney, iPos); }});
}

void ZQ_StormSkillSmallPanel::Hide(int64_t lMoney, int iPos) {
  REPLACEABLE(this, lMoney, iPos);
  if (!IsSeat(iPos)) return;
  playerGoldContant[iPos]->SetActive(false);
  bIsPlaying[iPos] = false;
}
