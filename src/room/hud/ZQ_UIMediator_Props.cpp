/*
 * Handles the room's replies about props, skills, released fish and purchases, and passes the
 * results to the operation and plane info panels. kRoutes ties each message type to a Props
 * method. The handlers separate what everyone sees, such as labels and gem counts, from cooldowns,
 * counts and refusals that concern the own seat.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "platform/PlatformAPI.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"

namespace {

using Type = ZQ_GameUdpMsgType;

const Refusals kUseRefusals = {{UsePropReq::kNotInThisRoom, "此道具无法在此房间内使用"},
                               {UsePropReq::kNoneHeld, "道具数量不够"}};
const Refusals kPurchaseRefusals = {{BuyPropReq::kNotForSale, "道具不能购买"},
                                    {BuyPropReq::kTooFewGems, "钻石不足，无法购买"},
                                    {BuyPropReq::kTooManyHeld, "购买道具数目非法"},
                                    {BuyPropReq::kOwnedAlready, "已拥有该道具"}};

struct Props : HudHandler {
  void PropUsed(const UsePropReq& reply) {
    const int seat = reply.Seat();
    const int result = reply.Outcome();
    // This comes before the own-seat return so that other players' labels are shown too; an empty
    // seat gets none.
    if (result == UsePropReq::kUsed && ui.PlayerAt(seat)) ui.PlaneInfoPanel()->ShowSkillLab(reply.iPropID, seat, 0);
    if (!ui.IsOwnSeat(seat)) return;

    FoldWarheads();
    if (result == UsePropReq::kUsed) {
      ui.OperationPanel()->UpdatePropCdTime(reply.iPropID);
      ui.OperationPanel()->UpdatePropNum();
      ui.OperationPanel()->SetUseEffById(reply.iPropID, true);
    } else if (kUseRefusals.contains(result)) {
      ui.OperationPanel()->SetUseEffById(reply.iPropID, false);
      Explain(kUseRefusals, result);
    }
    // Reached for refused uses as well, since it doesn't look at the result.
    if (reply.iPropID == ZQ_PropManage::m_sc_iLockFishCardID) PlatformAPI::ReportGameData();
  }

  void SkillUsed(const UseSkillNoticeDef& notice) {
    if (!notice.WasUsed()) {
      ui.OperationPanel()->SetUseEffById(notice.SkillId, false);
      return;
    }
    if (ui.IsOwnSeat(notice.cPos)) {
      FoldWarheads();
      ui.OperationPanel()->UpdateSkillCdTime(notice.SkillId);
      ui.OperationPanel()->RefreshSkill();
      ui.OperationPanel()->SetUseEffById(notice.SkillId, true);
    }
    if (!ui.PlayerAt(notice.cPos)) return;
    // Only a red gem cost is taken off, at the first listed price; an unknown skill or empty price
    // list takes nothing.
    if (notice.usCostPropID == ZQ_PropManage::g_iRedGemID) {
      const auto skill = ZQ_SkillProfiles::GetActiveSkillAttri(notice.SkillId);
      if (skill && !skill->m_lisPrice.empty()) ui.ReduceGemOfSeat(notice.cPos, skill->m_lisPrice.front());
    }
    ui.PlaneInfoPanel()->ShowSkillLab(notice.SkillId, notice.cPos, notice.cSkillExtra);
  }

  void FishReleased(const RealseFishReq& reply) {
    // Has no seat test of its own and relies on kOwnSeatOnly in its route.
    if (reply.cUseType != 0 || reply.cErrorType != 0) return;
    ui.OperationPanel()->UpdatePropCdTime(reply.usUseID);
    ui.OperationPanel()->UpdatePropNum();
  }

  void PropBought(const BuyPropReq& reply) {
    if (ui.IsOwnSeat(reply.cPos)) {
      FoldWarheads();
      if (reply.cErrorType != 0) return Explain(kPurchaseRefusals, reply.cErrorType);
      ui.OperationPanel()->HandleOperationProp(reply.usBuyPropID);
      ui.OperationPanel()->UpdatePropNum();
    }
    // Other seats come straight here, while an own refusal has already returned.
    if (reply.cErrorType == 0) ui.ReduceGemOfSeat(reply.cPos, reply.usCostMoney);
  }
};

// PropUsed, SkillUsed and PropBought also act for other seats, so they go without kOwnSeatOnly.
const HudRoutes kRoutes = {
    {Type::UDP_USE_PROP_REQ, &Props::PropUsed},
    {Type::UDP_USE_SKILL_NOTICE, &Props::SkillUsed},
    {Type::UDP_REALSE_FISH_REQ, &Props::FishReleased, HudRoute::kOwnSeatOnly},
    {Type::UDP_BUY_PROP_REQ, &Props::PropBought},
};

}  // namespace
