/*
 * Turns the touches of a frame into buttons and a position for each of three guns. The getters
 * call KeepUp, which lets Update run once for a frame number, and then read the stored state
 * through GunAt. Update chooses the way: a player who locks on with a split gun fires by turns, a
 * device that isn't a phone counts as one touch, and on a phone the number of fingers decides.
 */
#include "room/input/MultiTouch.h"

#include "engine/core/Clock.h"
#include "engine/host/Device.h"
#include "engine/input/Input.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/GunStatusKinds.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"

namespace {

using Buttons = MultiTouch::Buttons;

constexpr int kGuns = ZQ_GamePlayerNode::kGuns;
constexpr int kNoGun = -1;
constexpr Buttons kNone{};
constexpr Buttons kAll{true, true, true};

bool IsSet(const Buttons& buttons, int index) { return index >= 0 && index < std::ssize(buttons) && buttons[index]; }

// Only button 0 is given; the other two are filled with false.
Buttons Pressed() { return {Input::PointerDown()}; }
Buttons Released() { return {Input::PointerUp()}; }

bool LocksWithSeveralGuns(const ZQ_GamePlayerNode& me) {
  return me.bContainLockFishStatus() && gun_status::HasAny(me.m_dicLogicGunStatus, gun_status::IsSplit);
}

}  // namespace

MultiTouch::MultiTouch(int iShowGunNum) : m_iShowGunNum(iShowGunNum) { SetAll(kNone, kNone); }

void MultiTouch::Update() {
  REPLACEABLE(this);
  ZQ_GamePlayerNode& me = room::Me();
  if (LocksWithSeveralGuns(me)) return Input::PointerDown() ? OneTouch(me) : ZeroTouch();
  if (!Device::IsPhone()) return OneTouch(me);
  m_iCurTouchNum = Input::Touches().size();
  switch (m_iCurTouchNum) {
    case 0:
      return ZeroTouch();
    case 1:
      return OneTouch(me);
    case 2:
      // Guns 1 and 2 share the second finger.
      return SeveralTouches({0, 1, 1});
    default:
      // Guns 0 and 1 swap the first two fingers, and gun 2 takes the third. Further fingers are
      // ignored.
      return SeveralTouches({1, 0, 2});
  }
}

void MultiTouch::KeepUp() {
  // The exchange stores the new number and yields the old one, so a second question in the same
  // frame finds them equal and skips the update.
  if (std::exchange(frame_, Clock::FrameNumber()) != Clock::FrameNumber()) Update();
}

// The result holds references, so writing to it changes the members. An index other than 0 or 1
// yields the third gun, which is why the getters check IsGun first.
MultiTouch::Gun MultiTouch::GunAt(int index) {
  if (index == 0) return {m_dicOneMouseDown, m_dicOneMouseUp, m_vecOneMousePosition};
  if (index == 1) return {m_dicTwoMouseDown, m_dicTwoMouseUp, m_vecTwoMousePosition};
  return {m_dicThreeMouseDown, m_dicThreeMouseUp, m_vecThreeMousePosition};
}

void MultiTouch::SetAll(Buttons down, Buttons up) {
  for (int i = 0; i < kGuns; ++i) {
    const Gun gun = GunAt(i);
    gun.down = down;
    gun.up = up;
    gun.position = {Input::PointerPosition(), 0};
  }
}

// Every frame without a touch reads as released, not just the one in which the finger rises.
void MultiTouch::ZeroTouch() { SetAll(kNone, kAll); }

void MultiTouch::OneTouch(ZQ_GamePlayerNode& me) {
  if (LocksWithSeveralGuns(me) && me.m_iLastLockFishGunIndex != kNoGun) {
    const bool anyLocked = std::ranges::any_of(me.m_iLockFishMainId, [](int id) { return id != 0; });
    if (anyLocked) return HandTapOn(me.m_iLastLockFishGunIndex);
    // No gun holds a fish any more, so the turns are forgotten and this tap goes to all guns.
    me.m_iLastLockFishGunIndex = kNoGun;
  }
  SetAll(Pressed(), Released());
}

void MultiTouch::HandTapOn(int lastGun) {
  ZeroTouch();
  if (!ZQ_GamePlayerNode::IsGun(lastGun)) return;
  // From gun 1 the next depends on the guns shown: with two it is 2 % 2 = 0, with three 2 % 3 = 2.
  // Other numbers have no next gun here, and a 0 would divide by zero.
  if (lastGun == 1 && m_iShowGunNum != 2 && m_iShowGunNum != kGuns) return;
  const int nextGun = (lastGun + 1) % (lastGun == 1 ? m_iShowGunNum : kGuns);
  GunAt(nextGun).down = Pressed();
  GunAt(lastGun).up = Released();
}

void MultiTouch::SeveralTouches(std::array<int, 3> touchOfGun) {
  // Fingers that rest on the screen read as pressed in each frame, unlike the single touch, which
  // follows the pointer's own edges.
  SetAll(kAll, kNone);
  for (int i = 0; i < kGuns; ++i) GunAt(i).position = {Input::Touches()[touchOfGun[i]].position, 0};
}

bool MultiTouch::GetMouseButtonUp(int iMouseIndex, int m_iVirtualPos) {
  REPLACEABLE(this, iMouseIndex, m_iVirtualPos);
  KeepUp();
  return ZQ_GamePlayerNode::IsGun(m_iVirtualPos) && IsSet(GunAt(m_iVirtualPos).up, iMouseIndex);
}

bool MultiTouch::GetMouseButtonDown(int iMouseIndex, int m_iVirtualPos) {
  REPLACEABLE(this, iMouseIndex, m_iVirtualPos);
  KeepUp();
  return ZQ_GamePlayerNode::IsGun(m_iVirtualPos) && IsSet(GunAt(m_iVirtualPos).down, iMouseIndex);
}

Vec3 MultiTouch::GetMousePosition(int m_iVirtualPos) {
  REPLACEABLE(this, m_iVirtualPos);
  KeepUp();
  return ZQ_GamePlayerNode::IsGun(m_iVirtualPos) ? GunAt(m_iVirtualPos).position : Vec3(0);
}
