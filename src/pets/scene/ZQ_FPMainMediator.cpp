#include "pets/scene/ZQ_FPMainMediator.h"

#include "data/global/ZQ_GlobalData.h"
#include "pets/hud/HarvestItem.h"
#include "pets/hud/ZQ_FPAquariumPanel.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/hud/ZQ_FPOperationPanel.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ZQ_FPMainCommand.h"
#include "pets/scene/GuideMessage.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "pets/scene/ZQ_FishPetMain.h"

using pets::GuideMessage;
using pets::Me;

namespace {

using Mediator = ZQ_FPMainMediator;
using Command = ZQ_FPMainCommand;
using Home = ZQ_FPAquariumPanel;
using Bar = ZQ_FPOperationPanel;
using Signs = ZQ_FPFishInfoPanel;
using Requests = ZQ_FPSendingMsgPanel;

using Route = std::function<void(Mediator& m, const Value& content)>;

Route Call(void (Mediator::*handler)()) {
  return [=](Mediator& m, const Value&) { (m.*handler)(); };
}

template <class Panel>
Route Call(Ref<Panel> Mediator::*slot, void (Panel::*method)()) {
  return [=](Mediator& m, const Value&) { (*(m.*slot).*method)(); };
}

// Hands the message's content to the panel.
template <class Panel, class Content>
Route Call(Ref<Panel> Mediator::*slot, void (Panel::*method)(Content)) {
  return [=](Mediator& m, const Value& content) { (*(m.*slot).*method)(content.As<std::decay_t<Content>>()); };
}

constexpr auto kHome = &Mediator::m_pFPAquariumPanel;
constexpr auto kSigns = &Mediator::m_pFPFishInfoPanel;
constexpr auto kRequests = &Mediator::m_pFPSendingMsgPanel;

void FlyProp(Mediator& m, const Value& prop) {
  m.m_pFPFishInfoPanel->AddHarvestItem(prop[0].As<int>(), prop[1].As<int>(), prop[2].As<Vec3>(), Vec3(0),
                                       HarvestItem::kLying);
}

void ShowVisit(Mediator& m, const Value&) {
  PENDING(ZQ_FPFriendPanel, "DisplayFriend()");
  m.OnHideSelf();
}

void ReturnHome(Mediator& m, const Value&) {
  PENDING(ZQ_FPFriendPanel, "its object is hidden");
  m.OnShowSelf();
}

void ShowNewShipTask(Mediator& m, const Value&) {
  PENDING(ZQ_FPShipTaskEntryPanel, "Init()");
  PENDING(ZQ_FPShipTaskPanel, "HidePanel()");
}

void ShowShopAward(Mediator& m, const Value& award) {
  PENDING(ZQ_FPAwardPanel, "Display(award[1], [2], [3], [4], OnBuyPetSuccess if award[0] is kBuyPet, award[5])");
}

void CancelFeedGuide(Mediator& m, const Value&) { PENDING(ZQ_FPNewGuiderPanel, "OnCancelFeedGuide()"); }

// clang-format off
const std::map<std::string, Route> kRoutes = {
    {Command::ON_GET_INIT_DATA, Call(&Mediator::InitMainPanel)},
    {Command::ON_GET_NEW_SHIP_TASK, ShowNewShipTask},
    {Command::AQUARIUM_SHOP_AWARD, ShowShopAward},
    {"onShipTaskFinish", &Mediator::OnShipTaskFinish},
    {"receiveLoginAward", Call(kHome, &Home::RefreshData)},
    {Mediator::ON_ADD_PROP, [](Mediator& m, const Value& id) { m.OnAddProp(id.As<int>()); }},
    {Mediator::ON_LEVEL_UP, [](Mediator& m, const Value&) { PENDING(ZQ_FPUpgradePanel, "Display()"); }},
    {ZQ_FPPlayerNode::REFRESH_BUFF, [](Mediator& m, const Value&) { m.m_pFPAquariumPanel->RefreshBuff(-1); }},

    {Signs::PROP_FLY, FlyProp},
    {Bar::FP_CLICK_PET, Call(kSigns, &Signs::OnClickPet)},
    {Bar::FP_AUTO_HARVEST, Call(kSigns, &Signs::HarvestAll)},
    {pets::kGuideMessage, [](Mediator& m, const Value& guide) { m.OnNewGuide(guide[0].As<int>(), guide[1].As<int>()); }},
    {Bar::FP_CANCEL_FEED_GUIDE, CancelFeedGuide},
    {Home::SET_MENU_SHOW, Call(&Mediator::OnSetMenuShow)},
    {"fpShowRank", Call(&Mediator::OnShowRank)},
    {"fpVisitOthers", ShowVisit},
    {"fpReturnSelf", ReturnHome},

    {Home::FP_CALL_NOTICE_PANEL, [](Mediator& m, const Value&) { PENDING(ZQ_FPNoticePanel, "SetVisible(true)"); }},
    {Home::CALL_FRIEND_LOTT_PANEL, [](Mediator& m, const Value&) { PENDING(ZQ_FPFriendLottPanel, "Display()"); }},
    {Home::CALL_AQUARIUM_INFO_PANEL, [](Mediator& m, const Value& tab) { PENDING(ZQ_FPAquariumInfoPanel, "ShowPanel(tab)"); }},
    {Signs::FP_CALL_FETTERS_PANEL, [](Mediator& m, const Value& kind) { PENDING(ZQ_FPAquariumInfoPanel, "ShowFetters(kind)"); }},
    {Bar::FP_CALL_FISH_SEED_SHOP_PANEL, [](Mediator& m, const Value& kind) { PENDING(ZQ_FPShopPanel, "ShowPetShop(kind)"); }},
    {Bar::FP_CALL_FISH_TYPE_PANEL, [](Mediator& m, const Value&) { PENDING(ZQ_FPFishTypePanel, "Display()"); }},
    {Bar::FP_CALL_BACKPACK_PANEL, [](Mediator& m, const Value&) { PENDING(ZQ_FPBackPackPanel, "ShowPanel()"); }},
    {Bar::FP_CALL_EXCHANGE_PANEL, [](Mediator& m, const Value&) { PENDING(ZQ_FPExchangePanel, "ShowPanel()"); }},
    {"fpCallExchangePanelByGainId", [](Mediator& m, const Value& id) { PENDING(ZQ_FPExchangePanel, "ShowPanelByGainId(id)"); }},
    {"fpCallFriendVisitPanel", [](Mediator& m, const Value&) { PENDING(ZQ_FPFriendVisitPanel, "Display()"); }},
    {"fpCallBuyFishPanel", [](Mediator& m, const Value& row) { PENDING(ZQ_FPBuyFishPanel, "Display(row)"); }},
    {"callAquariumShipTaskPanel", [](Mediator& m, const Value&) { PENDING(ZQ_FPShipTaskPanel, "ShowPanel()"); }},

    {Signs::TIPS_SHOW, Call(kRequests, &Requests::DisplayTips)},
    {Signs::STATIC_TIPS_SHOW, Call(kRequests, &Requests::DisplayStaticTips)},
    {Signs::STATIC_TIPS_HIDE, Call(kRequests, &Requests::HideStaticTips)},
    {Requests::SEND_SHOP_REQ, Call(kRequests, &Requests::SendShopReq)},
    {Requests::SEND_FISH_MOVE_REQ, Call(kRequests, &Requests::SendFishMoveReq)},
    {Requests::SEND_EXPAND_REQ, Call(kRequests, &Requests::SendExpandReq)},
    {Requests::SEND_GET_SHIP_TASK_REQ, Call(kRequests, &Requests::SendGetShipTaskInfoReq)},
    {Requests::SEND_SHIP_TASK_FINISH_REQ, Call(kRequests, &Requests::SendShipTaskFinishReq)},
    {Requests::SEND_SHIP_TASK_REFRESH_REQ, Call(kRequests, &Requests::SendShipTaskRefreshReq)},
    {Requests::SEND_GET_AQUARIUM_FRIEND_FISH_INFO, Call(kRequests, &Requests::SendGetAquariumFriendFishReq)},
    {Requests::SEND_AQUARIUM_FRIEND_OPERATION, Call(kRequests, &Requests::SendAquariumFriendOperationReq)},
    {Requests::SEND_AQUARIUM_FRIENDLY_LOTT, Call(kRequests, &Requests::SendAquariumFriendlyLottReq)},
    {Requests::SEND_GET_AQUARIUM_FRIEND_RECORD, Call(kRequests, &Requests::SendGetAquariumFriendRecordReq)},
};
// clang-format on

}  // namespace

std::shared_ptr<ZQ_FPMainMediator> ZQ_FPMainMediator::CreateInstance(ZQ_FishPetMain* pLobbyMain) {
  if (g_sFPMainMediator) return g_sFPMainMediator;
  g_sFPMainMediator = std::make_shared<ZQ_FPMainMediator>();
  g_sFPMainMediator->m_fishPetMain = pLobbyMain;
  return g_sFPMainMediator;
}

void ZQ_FPMainMediator::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  if (const auto route = kRoutes.find(strMsgType); route != kRoutes.end()) route->second(*this, msgContent);
}

void ZQ_FPMainMediator::InitMainPanel() {
  ZQ_GlobalData::LoadLocalFriendInfo();
  m_pFPAquariumPanel->Init();
  m_pFPOperationPanel->Init();
  PENDING(ZQ_FPAquariumInfoPanel, "Init()");
  PENDING(ZQ_FPBackPackPanel, "Init()");
  PENDING(ZQ_FPShopPanel, "m_petShopManage's RefreshData()");
  m_pFPFishInfoPanel->Init();
  PENDING(ZQ_FPFishTypePanel, "RefreshData()");
  PENDING(ZQ_FPNewGuiderPanel, "Init()");
  m_pFPSendingMsgPanel->Init();
  PENDING(ZQ_FPExchangePanel, "Init()");
  PENDING(ZQ_FPShipTaskEntryPanel, "Init()");
  PENDING(ZQ_AristocraticGiftPanel,
          "its month-card days and recharge count become g_iMonthCardRemainDays; its recharge action goes");
  m_fishPetMain->DestroyLoad();
  if (Me().m_bTodayFirstLogin) PENDING(ZQ_FPContinousLoginPanel, "ShowPanel()");
}

void ZQ_FPMainMediator::OnAddProp(int iPropId) {
  m_pFPAquariumPanel->RefreshData();
  m_pFPAquariumPanel->AddProp(iPropId);
  m_pFPOperationPanel->AddProp(iPropId);
  m_pFPAquariumPanel->RefreshFriendData();
}

void ZQ_FPMainMediator::OnNewGuide(int iGuideType, int iGuideData) {
  switch (static_cast<GuideMessage>(iGuideType)) {
    case GuideMessage::ShowPetSigns:
      return m_pFPFishInfoPanel->SetInfoShow(iGuideData != 0);
    case GuideMessage::PausePets:
      return;  // the fish mediator's
    case GuideMessage::TapPet:
      return m_pFPFishInfoPanel->OnClickPet(iGuideData);
    case GuideMessage::ExpandGuide:
      OnShowGuide(iGuideType);
      PENDING(ZQ_FPNewGuiderPanel, "ExpandGuide()");
      return;
    case GuideMessage::Expand:
      PENDING(ZQ_FPAquariumInfoPanel, "TryExpand()");
      return;
    case GuideMessage::BuyPetGuide:
      OnShowGuide(iGuideType);
      PENDING(ZQ_FPNewGuiderPanel, "BuyPetGuide()");
      return;
    case GuideMessage::ConfirmPurchase:
      PENDING(ZQ_FPBuyFishPanel, "ConfirmBuy()");
      return;
    case GuideMessage::PressFood:
      return m_pFPOperationPanel->FeedGuide();
    case GuideMessage::Feed:
      return iGuideData == 1 ? m_pFPOperationPanel->ChangeToFeed() : m_pFPOperationPanel->FeedGuideOver();
    case GuideMessage::RareProp:
      Log::Info("ng->{}", iGuideData);
      PENDING(ZQ_FPBackPackPanel, "at step 1 ShowExchangeGuide(), at step 2 HidePanel()");
      PENDING(ZQ_FPExchangePanel, "at step 2 ShowExchangeGuide(), at step 3 HidePanel()");
      return;
    case GuideMessage::CloseInfo:
      PENDING(ZQ_FPAquariumInfoPanel, "HidePanel()");
      return;
    case GuideMessage::ExchangeGuide:
      if (iGuideData == 1) OnShowGuide(iGuideType);
      PENDING(ZQ_FPNewGuiderPanel, "at step 1 CanExchangeGuide()");
      PENDING(ZQ_FPExchangePanel, "at step 2 ShowExchangeGuide(), at step 3 OnExchangeGuide()");
      return;
    case GuideMessage::ShipGuide:
      OnShowGuide(iGuideType);
      PENDING(ZQ_FPNewGuiderPanel, "ShipTaskGuide()");
      return;
  }
}

void ZQ_FPMainMediator::OnShowGuide(int iGuideType) {
  PENDING(ZQ_FPShopPanel, "HidePanel()");
  PENDING(ZQ_FPBackPackPanel, "LeaveScene()");
  PENDING(ZQ_FPAquariumInfoPanel, "HidePanel(), unless the type is GuideMessage::ExpandGuide");
  PENDING(ZQ_FPFishTypePanel, "HidePanel()");
  PENDING(ZQ_FPBuyFishPanel, "HidePanel()");
  PENDING(ZQ_FPExchangePanel, "HidePanel()");
  PENDING(ZQ_FPShipTaskPanel, "HidePanel()");
}

void ZQ_FPMainMediator::OnBuyPetSuccess() { PENDING(ZQ_FPNewGuiderPanel, "if its CheckFeedGuide(), OnShowGuide(0)"); }

void ZQ_FPMainMediator::OnSetMenuShow() {
  if (!Me().m_bHideMenu) {
    m_pFPOperationPanel->EnterScene();
    PENDING(ZQ_FPShipTaskEntryPanel, "ShowPanel()");
    return;
  }
  PENDING(ZQ_FPAquariumInfoPanel, "LeaveScene()");
  m_pFPOperationPanel->HidePanel();
  PENDING(ZQ_FPShopPanel, "LeaveScene()");
  PENDING(ZQ_FPBackPackPanel, "LeaveScene()");
  PENDING(ZQ_FPFishTypePanel, "LeaveScene()");
  PENDING(ZQ_FPShipTaskEntryPanel, "LeaveScene()");
  PENDING(ZQ_FPExchangePanel, "HidePanel()");
  PENDING(ZQ_FPRankingListPanel, "HidePanel()");
}

void ZQ_FPMainMediator::OnHideSelf() {
  m_pFPAquariumPanel->ShowOther();
  m_pFPOperationPanel->ShowOther();
  PENDING(ZQ_FPShipTaskEntryPanel, "ShowPanel()");
}

void ZQ_FPMainMediator::OnShowSelf() {
  m_pFPAquariumPanel->ShowSelf();
  m_pFPOperationPanel->ShowSelf();
  PENDING(ZQ_FPShipTaskEntryPanel, "ShowPanel()");
}

void ZQ_FPMainMediator::OnShowRank() {
  m_pFPAquariumPanel->ShowFriendPart();
  PENDING(ZQ_FPShipTaskEntryPanel, "LeaveScene(), then ShowPanel()");
}

void ZQ_FPMainMediator::OnShipTaskFinish(const Value& lisGainProp) {
  PENDING(ZQ_FPShipTaskPanel, "HidePanel()");
  PENDING(ZQ_FPAwardPanel, "Display(lisGainProp as a vector of FishPetPropInfoDef)");
}
