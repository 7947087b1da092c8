/*
 * Shows at each seat what a shell has brought. Start places the gold boxes and signs by the kind
 * of room. GetGold then drops the seat's sign and, if there is gold, displays it with Hide as the
 * callback, and Hide plays the closing clip and removes the box half a second later.
 */
#include "room/bonus/mermaids/ZQ_MakoMermaidsSmallPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

constexpr double kClosing = 0.5;  // seconds

// From the corner that the template gives each of the two groups.
struct Layout {
  std::array<Vec3, 4> gold;
  std::array<Vec3, 4> signs;
};

constexpr Layout kOneRow{{{{-156, 60, 0}, {156, 60, 0}, {468, 60, 0}, {780, 60, 0}}},
                         {{{-156, 40, 0}, {156, 40, 0}, {468, 40, 0}, {780, 40, 0}}}};
constexpr Layout kFacing{{{{0, 20, 0}, {600, 20, 0}, {600, 300, 0}, {0, 300, 0}}},
                         {{{0, 0, 0}, {600, 0, 0}, {600, 440, 0}, {0, 440, 0}}}};
// The entries of kFacing moved on by two: entry 0 here is entry 2 there, {600, 300} for the gold.
// Change the two together.
constexpr Layout kFacingTurned{{{{600, 300, 0}, {0, 300, 0}, {0, 20, 0}, {600, 20, 0}}},
                               {{{600, 440, 0}, {0, 440, 0}, {0, 0, 0}, {600, 0, 0}}}};

const Layout& LayoutOfRoom() {
  if (!ZQ_GlobalData::IsDoubleSideRoom()) return kOneRow;
  return room::Me().IsNeedAdjustPos() ? kFacingTurned : kFacing;
}

}  // namespace

void ZQ_MakoMermaidsSmallPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  const Layout& layout = LayoutOfRoom();
  FindBoxes("part", layout.gold, layout.signs);
}

void ZQ_MakoMermaidsSmallPanel::GetGold(int64_t lMoney, int iPos) {
  REPLACEABLE(this, lMoney, iPos);
  // Keeps a bad position from indexing the seat lists.
  if (!IsSeat(iPos)) return;
  playerWaitContant[iPos]->SetActive(false);
  if (lMoney <= 0) return;
  DisplayGold(iPos, lMoney, {this, [=, this] { Hide(lMoney, iPos); }});
  playerGoldContant[iPos]->Get<ClipPlayer>()->Replay("ZQ_ZhuanpanPanel_zp");
}

void ZQ_MakoMermaidsSmallPanel::Hide(int64_t lMoney, int iPos) {
  REPLACEABLE(this, lMoney, iPos);
  if (!IsSeat(iPos)) return;
  playerGoldContant[iPos]->Get<ClipPlayer>()->Replay("ZQ_ZhuanpanPanel_xs");
  // Cleared before the wait, so that a flag found true in remove means a newer win.
  bIsPlaying[iPos] = false;
  const auto remove = [this, iPos] {
    if (!bIsPlaying[iPos]) playerGoldContant[iPos]->SetActive(false);  // else the next win shows already
  };
  Later({this, remove}, kClosing);
}
