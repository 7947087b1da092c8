/*
 * Lets the trade windows work inside a room, by answering their calls with the room's HUD, pop-up
 * and messages. A single static object registers itself as the room's scene when it is
 * constructed. AskForProperty sends a request whose answer comes back through the route at the end
 * to TakeProperty, which refreshes the kept lobby player first and then the seat.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/FishSocket.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/RecordReader.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/hud/pool/ZQ_PoChanGuide.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/missions/ZQ_TaskPanel.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameMainCommand.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "trade/TradeScene.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/forge/ForgeMaterials.h"
#include "trade/guns/ZQ_GunSystemPanel.h"

namespace {

void Tell(const std::string& message, const Value& content = {}) {
  // Outside a room there are no room parameters, and the message is dropped.
  if (GDUtil::GameGlobalParam()) room::Raise(message, content);
}

class TradeInRoom final : public TradeScene {
 public:
  TradeInRoom() { room_ = this; }

  Ref<ZQ_GetAwardPanel> AwardPanel() override {
    const Ref<ZQ_UIMediator> hud = ZQ_UIMediator::Instance();
    // Callers have to expect null, since the HUD may not exist.
    return hud ? hud->GetAwardPanel() : nullptr;
  }
  WaitingWindow& PaymentWindow() override { return Window(); }
  void AskForProperty() override {
    ZQ_LbHttpMsgReq::AskQuietly(ZQ_LbMsgType::GET_PROP_AND_EQUIPMENT,
                                GetPropAndEquipmentReqDef{.iGetPackageType = inventory::kAllAndMoney});
  }
  void TakePurchase() override { Window().OnQuibPointBuyItemSuccess(); }
  void OpenShopAgain(bool onGems) override {
    // The empty callback replaces the one stored when the shop was first opened, so that one is no
    // longer run on closing.
    if (onGems) return Window().ShowRedGemCrgeNew(ZQ_InfullPanel::GemCrgeType::ReOpen, {});
    Window().ShowMoneyCrgeNew(ZQ_InfullPanel::MoneyCrgeType::ReOpen, {});
  }
  bool OffersGifts() const override { return true; }
  void PauseFire(bool paused) override {
    // The pause is sent both when it begins and when it ends. The own shots are cleared at the
    // beginning alone, once the fire has been paused.
    Tell(ZQ_GameUdpGunCommand::SET_PAUSE_FIRE, paused);
    if (paused) Tell(ZQ_GameUdpGunCommand::CLEAR_SELF_SHOT);
  }

  void ShowTip(const std::string& text) override { ShowRoomTip(text); }
  void ShowGems(int gems) override {
    const auto seat = GDUtil::GamePlayerNode();
    if (seat) ZQ_UIMediator::Instance()->PlayMainPanel()->ResetGem(gems, seat->m_iDisplayPos);
  }
  void ShowWaysToGold() override {
    ZQ_UIMediator& hud = *ZQ_UIMediator::Instance();
    // The guides are tried in a fixed order, and one is shown at most: the task's if it leads to
    // money, then the award pool's if that panel can show it, and the bet lock's as the last
    // resort.
    if (!hud.PlaneInfoPanel()->GetIsInPoCan()) return;
    if (hud.TaskPanel()->GetIsMoneyGuide()) return hud.PoChanGuide()->ShowTaskGuide();
    if (hud.AwardPoolPanel()->ShowPoChanGuide()) return;
    hud.LockBetPanel()->ShowPoChanGuide();
  }

 private:
  static ZQ_InfullPanel& Window() { return *ZQ_UIMediator::Instance()->InfullPanel(); }
};

TradeInRoom tradeInRoom;

// The seat's gold is booked shot by shot, and what still flies towards it is the player's only when it has landed. So
// this takes what is paid for over a room: materials, fragments, diamonds and stars.
void TakeProperty(const Bytes& message) {
  RecordReader reader(message);
  const auto head = reader.ReadWhole<GetPropAndEquipmentResDef>();
  const auto player = GDUtil::KeptLobbyPlayer();
  const auto seat = GDUtil::GamePlayerNode();
  if (!head || !player || !seat) return;
  // The reader moves forward through the message, so the two lists must be read in the order in
  // which they were written, each with its count from the head.
  const auto props = reader.ReadList<PropInfoDef>(head->iPropNum);
  const auto weapons = reader.ReadList<EquipmentInfoDef>(head->iEquipmentNum);
  // Nothing has been changed up to here. A message that is cut leaves the old property whole
  // instead of half replaced.
  if (reader.Failed()) return;

  // The message holds the full list, so clearing first makes props that were used up disappear.
  player->ClearUserProp();
  for (const PropInfoDef& prop : props) player->AddProp(prop.iPropID, prop.iPropNum, prop.iPropUsed, prop.iLastTime);
  forge_materials::GiveToSeat();
  const PropInfoDef* gems = player->GetPropIDInfo(ZQ_PropManage::g_iRedGemID);
  // Diamonds are only ever lowered here. With 500 at the seat, a message of 300 sets 300, while
  // one of 700 leaves 500, as the difference may still be flying. If the message has no entry for
  // them, the seat keeps its number.
  if (gems && gems->iPropNum < seat->m_iIntegral()) {
    seat->m_iIntegral(gems->iPropNum);
    TradeScene::Current().ShowGems(gems->iPropNum);
  }
  for (const EquipmentInfoDef& weapon : weapons) {
    // Weapons that the seat does not hold are skipped; this updates levels and adds no weapon.
    if (UserWeapon* own = seat->GetUserWeaponByWeaponId(weapon.iPropID)) own->sLevel = weapon.iLevel;
  }
  // The panel is refreshed if it exists already; the answer should not bring it into being.
  if (ZQ_GunSystemPanel::IsInit()) ZQ_GunSystemPanel::GetInstance()->ShowProperty();
}

const RoomRoutes<ZQ_GameMainCommand> kRoutes = {{ZQ_LbMsgType::GET_PROP_AND_EQUIPMENT, TakeProperty}};

}  // namespace
