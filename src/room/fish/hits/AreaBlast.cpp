/*
 * Picks the fish that a blast reaches and reports them to the server. Victims tests each fish's
 * outline against a circle in screen pixels. RequestFor packs the ids of those found into records
 * behind one request for the own seat, which Send passes on.
 */
#include "room/fish/hits/AreaBlast.h"

#include <algorithm>

#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/FishUtil.h"
#include "room/fish/hits/ZQ_FishCollision.h"
#include "room/shots/HitRecord.h"

namespace {

constexpr int kCanvasWidth = 1200;

}  // namespace

Vec2 AreaBlast::MiddleOfTable() { return ZQ_GameContain::Instance()->m_gunCamera->WorldToScreenPoint(Vec3(0)); }

std::vector<Ref<IFishEntity>> AreaBlast::Victims() const {
  const CollisionPoint middle(ToInt(centre.x), ToInt(centre.y));
  // Scales from the 1200 wide canvas: a radius of 700 on a screen 1800 wide gives 1050.
  const int reach = radius * Screen::Width() / kCanvasWidth;
  std::vector<Ref<IFishEntity>> found;
  for (const Ref<IFishEntity>& fish : ZQ_GameContain::Instance()->GetFishs()) {
    // The limit applies in the order of GetFishs, before the sorting, so the blast's order
    // arranges the fish found and doesn't choose them.
    if (std::ssize(found) >= most) break;
    const FishEntityData data = fish->GetFishEntityData();
    const auto shape = fish.As<ZQ_IBumped>();
    if (ZQ_GameGlobalParam::IsOutAOE(data.FishID) || data.Gold <= 0 || !shape) continue;
    if (ZQ_FishCollision::PtInCircle(shape->GetCollision(), middle, reach) && (!accepts || accepts(*fish))) {
      found.push_back(fish);
    }
  }
  if (order == Order::MiddleOut) return FishUtil::GetFishListByGoldValue(found);
  std::ranges::stable_sort(found, {}, [](const Ref<IFishEntity>& fish) { return fish->GetFishEntityData().Gold; });
  return found;
}

Bytes AreaBlast::RequestFor(int mainId, int subId, const std::vector<Ref<IFishEntity>>& victims) {
  // The count travels in one byte, so a list may hold at most 255 victims.
  const PerformBombReq request{
      .cPos = room::OwnSeat(), .cFishCount = static_cast<uint8_t>(victims.size()), .iMainID = mainId, .iSubID = subId};
  std::vector<UdpShotDeadFishInfoDef> records;
  for (const Ref<IFishEntity>& fish : victims) {
    const FishEntityData data = fish->GetFishEntityData();
    records.push_back(HitRecordOf(data.FishID, data.MainID, data.SubID));
  }
  return XConvert::ToByte(request, records);
}

void AreaBlast::Send(const Bytes& request) { room::Send(PerformBombReq().cMsgType, request); }
