/*
 * Works out the layout from the shape of the screen: the visible width in board units, the
 * positions of the four player panels, and how far things shift on wide screens. Most of it is
 * computed anew on each call, but `g_iScreenW` and `g_iScreenH` keep their first result.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Screen.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"
#include "platform/PlatformAPI.h"

namespace {

constexpr float kBoardAspect = 1.6666666f;
constexpr float kWideBackgroundAspect = 1.8f;
constexpr float kTabletAspect = 1.4f;
constexpr float kFacingSeatX = 300;

// Half of a side of the board, stretched by as much as the screen is wider than the board.
float StretchedHalf(int side) {
  // The cast keeps the fraction: in whole numbers 1000 / 2000 would be 0, and the next line
  // divides by this. Here it gives 0.6 / 0.5 = 1.2, so a side of 1000 yields 600.
  const float heightByWidth = static_cast<float>(Screen::Height()) / Screen::Width();
  return 0.6f / heightByWidth * side * 0.5f;
}

bool IsViewTurned() {
  const auto player = GDUtil::GamePlayerNode();
  return player && player->IsNeedAdjustPos();
}

}  // namespace

// The screen's width once its height is scaled to the board's, but at least the board's width, so
// `GetScreenOffset` is never negative. For a board 720 high, a 2400 by 1080 screen gives 1600.
int ZQ_GlobalData::GetScreenWidth() {
  REPLACEABLE();
  return std::max(Screen::Width() * g_iFishBoardH / Screen::Height(), g_iFishBoardW);
}

int ZQ_GlobalData::GetScreenOffset() {
  REPLACEABLE();
  return GetScreenWidth() - g_iFishBoardW;
}

int ZQ_GlobalData::GetScreenDistance() {
  REPLACEABLE();
  return GetScreenWidth() / 5;
}

std::array<Vec3, 4> ZQ_GlobalData::GetPanelPos(float yPos) {
  REPLACEABLE(yPos);
  if (!IsDoubleSideRoom()) {
    // Four panels in one row, centred on 0: a screen width of 1500 gives a gap of 300 and x of
    // -450, -150, 150 and 450.
    const float gap = GetScreenDistance();
    return {Vec3(-1.5f * gap, -yPos, 0), Vec3(-0.5f * gap, -yPos, 0), Vec3(0.5f * gap, -yPos, 0),
            Vec3(1.5f * gap, -yPos, 0)};
  }
  // Negating both x and y turns the table by half a circle. The first seat moves from (-300,
  // -yPos) to (300, yPos), while the order of the seats in the array stays the same.
  const float turn = IsViewTurned() ? -1 : 1;
  const float x = turn * kFacingSeatX;
  const float y = turn * yPos;
  return {Vec3(-x, -y, 0), Vec3(x, -y, 0), Vec3(x, y, 0), Vec3(-x, y, 0)};
}

// Grows from 0 at the board's aspect to `dis` at that of `board`. With a 1200 by 720 board and
// `board` 1440, the limit is 2.0, and an aspect of 1.8333 gives half of `dis`.
float ZQ_GlobalData::GetMoveDis(float board, float dis) {
  REPLACEABLE(board, dis);
  const float aspect = Screen::Aspect();
  if (aspect <= kBoardAspect) return 0;
  if (aspect >= board / g_iFishBoardH) return dis;
  return (aspect - kBoardAspect) / ((board - g_iFishBoardW) / g_iFishBoardH) * dis;
}

float ZQ_GlobalData::g_iScreenW() {
  REPLACEABLE();
  // A negative value means not computed yet. Once it is set, a later change of screen size has no
  // effect here.
  if (iScreenW < 0) iScreenW = StretchedHalf(g_iFishBoardW);
  return iScreenW;
}

float ZQ_GlobalData::g_iScreenH() {
  REPLACEABLE();
  if (iScreenH < 0) iScreenH = StretchedHalf(g_iFishBoardH);
  return iScreenH;
}

bool ZQ_GlobalData::needChangeBg() {
  REPLACEABLE();
  return Screen::Aspect() >= kWideBackgroundAspect;
}

// Judges by shape alone: 4:3 is about 1.33 and passes, 3:2 is 1.5 and doesn't.
bool ZQ_GlobalData::IsIPad() {
  REPLACEABLE();
  return Screen::Aspect() < kTabletAspect;
}

bool ZQ_GlobalData::CheckIsIPhoneX() {
  REPLACEABLE();
  return PlatformAPI::IsIphoneX();
}

void ZQ_GlobalData::SetIsArdNotch(bool bIsNotch) {
  REPLACEABLE(bIsNotch);
  g_bIsArdNotch = bIsNotch;
}

bool ZQ_GlobalData::GetIsArdNotch() {
  REPLACEABLE();
  return g_bIsArdNotch;
}

bool ZQ_GlobalData::IsNotch() {
  REPLACEABLE();
  return g_bIsArdNotch;
}
