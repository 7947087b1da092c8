/*
 * Places the seats' wheels, picks the one a win belongs to and drives them all with one repeating
 * tick. Init works out the places, creates the wheels and moves them there; until then WheelOf
 * finds none and calls for a seat do nothing. A show call passes the checks here, restarts the
 * tick and goes on to the ZhuanPanItem, which decides what to display. The position getters place
 * the wheels anew first, because the player's own seat may have changed.
 */
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/hud/scores/ZhuanPanItem.h"

namespace {

constexpr int kSeats = ZQ_GameTableItem::kSeats;
constexpr int kSeatsOfASide = 2;
constexpr int kLeastMultiple = 10;
// The wheels measure their display time in these ticks, a hundred to the second.
constexpr double kTickSeconds = 0.01;
constexpr float kBeyondTheWheel = 30;

}  // namespace

void ZQ_ZhuanpanPanel::Init() {
  REPLACEABLE(this);
  GetZhuanPanPos();
  InitZhuanPanItem();
  SetZhuanPanItemPos();
}

void ZQ_ZhuanpanPanel::GetZhuanPanPos() {
  REPLACEABLE(this);
  // Seats run round the table from the bottom left, so adding 2 to an index gives the place
  // diagonally opposite.
  pos = ZQ_GlobalData::IsDoubleSideRoom()
            ? std::array{Vec3(-300, -145, 0), Vec3(300, -145, 0), Vec3(300, 145, 0), Vec3(-300, 145, 0)}
            : ZQ_GlobalData::GetPanelPos(150);
}

void ZQ_ZhuanpanPanel::InitZhuanPanItem() {
  REPLACEABLE(this);
  // A repeated Init keeps the wheels and just places them again.
  if (!m_arrZhuanpan.empty()) return;
  for (int seat = 0; seat < kSeats; ++seat) {
    const Ref<GameObject> wheel = gameObject->Find(fmt::format("zhuanpan_part/zhuanpan_{}", seat));
    m_arrZhuanpan.emplace_back(std::make_shared<ZhuanPanItem>())->Init(*this, *wheel, seat);
  }
}

// The player's own side of the table is at the bottom.
void ZQ_ZhuanpanPanel::SetZhuanPanItemPos() {
  REPLACEABLE(this);
  const bool turned = ZQ_GlobalData::IsDoubleSideRoom() && room::OwnSeat() >= kSeatsOfASide;
  for (const std::shared_ptr<ZhuanPanItem>& wheel : m_arrZhuanpan) {
    // From seat 2 the table is turned: seat 2 goes to (2 + 2) % 4 = 0, the bottom left, and seat 0
    // to place 2, the top right.
    wheel->mZhuanPanObj->SetLocalPosition(pos[(wheel->m_iPos + (turned ? kSeatsOfASide : 0)) % kSeats]);
  }
}

void ZQ_ZhuanpanPanel::ShowZhuanPan(int64_t iGoldNum, int64_t iShotBet, int iPos, int iGunBase, int iFishType,
                                    bool isWeaponFunc, bool onlyShow) {
  REPLACEABLE(this, iGoldNum, iShotBet, iPos, iGunBase, iFishType, isWeaponFunc, onlyShow);
  // The least multiple applies to gold alone; a single prop is enough to show.
  if (!WheelOf(iPos) || (iGoldNum < kLeastMultiple && iGunBase == 0)) return;
  RestartTicks();
  WheelOf(iPos)->ShowZhuanPan(iGoldNum, iShotBet, iFishType, iGunBase, isWeaponFunc, onlyShow);
}

void ZQ_ZhuanpanPanel::ShowHBREndZhuanPan(int64_t iGoldNum, int HBRLevel, int iPos) {
  REPLACEABLE(this, iGoldNum, HBRLevel, iPos);
  // There are two levels, and just this kind of room shows them.
  if (!WheelOf(iPos) || !ZQ_GlobalData::IsCaiShenRoom() || (HBRLevel != 1 && HBRLevel != 2)) return;
  RestartTicks();
  WheelOf(iPos)->ShowHBRZhuanPan(iGoldNum, HBRLevel);
}

void ZQ_ZhuanpanPanel::RestartTicks() {
  // A second repeat beside the first would make the wheels count twice as fast.
  CancelLater(&ZQ_ZhuanpanPanel::UpdateFrame);
  Repeat(&ZQ_ZhuanpanPanel::UpdateFrame, 0, kTickSeconds);
}

void ZQ_ZhuanpanPanel::UpdateFrame() {
  REPLACEABLE(this);
  // While the panel is hidden the wheels stand still and go on afterwards.
  if (!gameObject->ActiveSelf()) return;
  for (const std::shared_ptr<ZhuanPanItem>& wheel : m_arrZhuanpan) wheel->Tick();
}

void ZQ_ZhuanpanPanel::RemovePlayer(int iRemovePos) {
  REPLACEABLE(this, iRemovePos);
  // A wheel that is already hidden would otherwise play its closing sounds.
  if (CheckShowZhuanPan(iRemovePos)) WheelOf(iRemovePos)->Close();
}

Vec3 ZQ_ZhuanpanPanel::getPostion(int cPos) {
  REPLACEABLE(this, cPos);
  SetZhuanPanItemPos();
  return WheelOf(cPos) ? WheelOf(cPos)->mZhuanPanObj->LocalPosition() : Vec3(0);
}

Vec3 ZQ_ZhuanpanPanel::PlaceBeyond(int cPos) {
  const Vec3 wheel = getPostion(cPos);
  // Away from the middle of the screen: 145 becomes 175, and -145 becomes -175.
  return wheel + Vec3(0, wheel.y > 0 ? kBeyondTheWheel : -kBeyondTheWheel, 0);
}

Vec3 ZQ_ZhuanpanPanel::getWorldPosition(int cPos) {
  REPLACEABLE(this, cPos);
  SetZhuanPanItemPos();
  // An unknown seat gets the panel's own position.
  return WheelOf(cPos) ? WheelOf(cPos)->mZhuanPanObj->Position() : gameObject->Position();
}

bool ZQ_ZhuanpanPanel::CheckShowZhuanPan(int cPos) const {
  REPLACEABLE(this, cPos);
  return WheelOf(cPos) && WheelOf(cPos)->mZhuanPanObj->ActiveSelf();
}

ZhuanPanItem* ZQ_ZhuanpanPanel::WheelOf(int seat) const {
  // ssize is signed, so a negative seat isn't turned into a huge number by the comparison.
  return seat >= 0 && seat < std::ssize(m_arrZhuanpan) ? m_arrZhuanpan[seat].get() : nullptr;
}
