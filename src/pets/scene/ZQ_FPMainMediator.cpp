/*
 * Leads the aquarium's inside messages to its panels and settles which panels may be open
 * together. The table kHandlers ties each message to a method of the mediator, a method of one
 * panel or a small function, and HandleInside looks it up. The first data from the server lead to
 * InitMainPanel, which fills the panels; after that, visits, the ship, the guide and the menu
 * switch between them. The panel members must be set before messages arrive, as they are used
 * without a test.
 */
#include "pets/scene/ZQ_FPMainMediator.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "net/InsideHandlers.h"
#include "pets/awards/ZQ_FPAwardPanel.h"
#include "pets/awards/ZQ_FPContinousLoginPanel.h"
#include "pets/awards/ZQ_FPDropPanel.h"
#include "pets/awards/ZQ_FPUpgradePanel.h"
#include "pets/bowl/ZQ_FPAquariumInfoPanel.h"
#include "pets/bowl/ZQ_FPFishTypePanel.h"
#include "pets/friends/ZQ_FPFriendLottPanel.h"
#include "pets/friends/ZQ_FPFriendPanel.h"
#include "pets/friends/ZQ_FPFriendVisitPanel.h"
#include "pets/friends/ZQ_FPRankingListPanel.h"
#include "pets/guide/ZQ_FPNewGuiderPanel.h"
#include "pets/hud/HarvestItem.h"
#include "pets/hud/ZQ_FPAquariumPanel.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/hud/ZQ_FPNoticePanel.h"
#include "pets/hud/ZQ_FPOperationPanel.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ZQ_FPMainCommand.h"
#include "pets/scene/GuideMessage.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "pets/scene/ZQ_FishPetMain.h"
#include "pets/ship/ZQ_FPShipTaskEntryPanel.h"
#include "pets/ship/ZQ_FPShipTaskPanel.h"
#include "pets/shop/ZQ_FPBackPackPanel.h"
#include "pets/shop/ZQ_FPBuyFishPanel.h"
#include "pets/shop/ZQ_FPExchangePanel.h"
#include "pets/shop/ZQ_FPShopPanel.h"
#include "pets/tank/ZQ_FishPetFoodContain.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"

using pets::GuideMessage;
using pets::Me;

namespace {

using Mediator = ZQ_FPMainMediator;
using Command = ZQ_FPMainCommand;
using Home = ZQ_FPAquariumPanel;
using Bar = ZQ_FPOperationPanel;
using Signs = ZQ_FPFishInfoPanel;
using Info = ZQ_FPAquariumInfoPanel;
using Ranking = ZQ_FPRankingListPanel;
using Requests = ZQ_FPSendingMsgPanel;

// These point to members of the mediator, not to panels, so the table can be built before any
// mediator or panel exists. The panel is looked up in the instance when a message comes.
constexpr auto kHome = &Mediator::m_pFPAquariumPanel;
constexpr auto kSigns = &Mediator::m_pFPFishInfoPanel;
constexpr auto kInfo = &Mediator::m_pFPAquariumInfoPanel;
constexpr auto kExchange = &Mediator::m_pFPExchangePanel;
constexpr auto kRequests = &Mediator::m_pFPSendingMsgPanel;

void FlyProp(Mediator& m, const Value& prop) {
  m.m_pFPFishInfoPanel->AddHarvestItem(prop[0].As<int>(), prop[1].As<int>(), prop[2].As<Vec3>(), Vec3(0),
                                       HarvestItem::kLying);
}

void ShowVisit(Mediator& m, const Value&) {
  m.m_pFPFriendPanel->DisplayFriend();
  m.OnHideSelf();
}

void ReturnHome(Mediator& m, const Value&) {
  m.m_pFPFriendPanel->Hide();
  m.OnShowSelf();
  Me().StartShipGuideIfDue();  // help may have earned the level
}

// The button of a new level leads there from any page, which would cover it.
void ShowInfo(Mediator& m, const Value& tab) {
  const std::initializer_list<Ref<BasePanel>> pages{m.m_pFPShopPanel,    m.m_pFPBackPackPanel, m.m_pFPFishTypePanel,
                                                    m.m_pFPBuyFishPanel, m.m_pFPExchangePanel, m.m_pFPShipTaskPanel};
  // The pages are closed before the info page is opened, so none is left lying over it.
  for (const Ref<BasePanel>& page : pages) page->LeaveScene();
  m.m_pFPAquariumInfoPanel->ShowPanel(tab.As<int>());
}

void ShowShipTask(Mediator& m, const Value&) {
  m.m_pFPContinueLoginPanel->CancelLater(&ZQ_FPContinousLoginPanel::CheckShipTask);  // which would show it again
  m.m_pFPShipTaskPanel->ShowPanel();
}

void ShowNewShipTask(Mediator& m, const Value&) {
  // The entry takes up the new order first; then the page, which was open for the old one, is
  // closed.
  m.m_pFPShipTaskEntryPanel->Init();
  m.m_pFPShipTaskPanel->HidePanel();
}

void ShowShopAward(Mediator& m, const Value& award) {
  // Only a bought pet gets something to do when the award page closes, namely the check whether
  // the feeding guide is due. Other kinds of purchase just close.
  const Action onClose = award[0].As<int>() == pets::kBuyPet ? Action(&m, &Mediator::OnBuyPetSuccess) : nullptr;
  // The award is a plain list read by position: kind, flag, two numbers, flag, flag. Its sender
  // must keep both this order and these types.
  m.m_pFPAwardPanel->Display(award[1].As<bool>(), award[2].As<int>(), award[3].As<int>(), award[4].As<bool>(), onClose,
                             award[5].As<bool>());
}

// clang-format off
const InsideHandlers<Mediator> kHandlers = {
    {Command::ON_GET_INIT_DATA, &Mediator::InitMainPanel},
    {Command::ON_GET_NEW_SHIP_TASK, ShowNewShipTask},
    {Command::AQUARIUM_SHOP_AWARD, ShowShopAward},
    {ZQ_FPShipTaskPanel::ON_SHIP_TASK_FINISH, &Mediator::OnShipTaskFinish},
    {ZQ_FPContinousLoginPanel::RECEIVE_LOGIN_AWARD, {kHome, &Home::RefreshData}},
    {Mediator::ON_ADD_PROP, &Mediator::OnAddProp},
    {Mediator::ON_LEVEL_UP, {&Mediator::m_pFPUpgradePanel, &ZQ_FPUpgradePanel::Display}},
    {ZQ_FPPlayerNode::REFRESH_BUFF, [](Mediator& m, const Value&) { m.m_pFPAquariumPanel->RefreshBuff(-1); }},

    {Signs::PROP_FLY, FlyProp},
    {Bar::FP_CLICK_PET, {kSigns, &Signs::OnClickPet}},
    {Bar::FP_AUTO_HARVEST, {kSigns, &Signs::HarvestAll}},
    {pets::kGuideMessage, &Mediator::OnNewGuide},
    {Bar::FP_CANCEL_FEED_GUIDE, {&Mediator::m_pFPNewGuiderPanel, &ZQ_FPNewGuiderPanel::OnCancelFeedGuide}},
    {Home::SET_MENU_SHOW, &Mediator::OnSetMenuShow},
    {Ranking::FP_SHOW_RANK, &Mediator::OnShowRank},
    {Ranking::FP_VISIT_OTHERS, ShowVisit},
    {ZQ_FPFriendPanel::FP_RETURN_SELF, ReturnHome},

    {Home::FP_CALL_NOTICE_PANEL, [](Mediator& m, const Value&) { m.m_pFPNoticePanel->SetVisible(true); }},
    {Home::CALL_FRIEND_LOTT_PANEL, {&Mediator::m_pFPFriendLottPanel, &ZQ_FPFriendLottPanel::Display}},
    {Home::CALL_AQUARIUM_INFO_PANEL, ShowInfo},
    {Signs::FP_CALL_FETTERS_PANEL, {kInfo, &Info::ShowFetters}},
    {Bar::FP_CALL_FISH_SEED_SHOP_PANEL, {&Mediator::m_pFPShopPanel, &ZQ_FPShopPanel::ShowPetShop}},
    {Bar::FP_CALL_FISH_TYPE_PANEL, {&Mediator::m_pFPFishTypePanel, &ZQ_FPFishTypePanel::Display}},
    {Bar::FP_CALL_BACKPACK_PANEL, {&Mediator::m_pFPBackPackPanel, &ZQ_FPBackPackPanel::ShowPanel}},
    {Bar::FP_CALL_EXCHANGE_PANEL, {kExchange, &ZQ_FPExchangePanel::ShowPanel}},
    {Info::FP_CALL_EXCHANGE_PANEL_BY_GAIN_ID, {kExchange, &ZQ_FPExchangePanel::ShowPanelByGainId}},
    {Ranking::FP_CALL_FRIEND_VISIT_PANEL, {&Mediator::m_pFPFriendVisitPanel, &ZQ_FPFriendVisitPanel::Display}},
    {ZQ_FPShopPanel::FP_CALL_BUY_FISH_PANEL, {&Mediator::m_pFPBuyFishPanel, &ZQ_FPBuyFishPanel::Display}},
    {ZQ_FPShipTaskEntryPanel::CALL_AQUARIUM_SHIP_TASK_PANEL, ShowShipTask},

    {Signs::TIPS_SHOW, {kRequests, &Requests::DisplayTips}},
    {Signs::STATIC_TIPS_SHOW, {kRequests, &Requests::DisplayStaticTips}},
    {Signs::STATIC_TIPS_HIDE, {kRequests, &Requests::HideStaticTips}},
    {Requests::SEND_SHOP_REQ, {kRequests, &Requests::SendShopReq}},
    {Requests::SEND_FISH_MOVE_REQ, {kRequests, &Requests::SendFishMoveReq}},
    {Requests::SEND_EXPAND_REQ, {kRequests, &Requests::SendExpandReq}},
    {Requests::SEND_GET_SHIP_TASK_REQ, {kRequests, &Requests::SendGetShipTaskInfoReq}},
    {Requests::SEND_SHIP_TASK_FINISH_REQ, {kRequests, &Requests::SendShipTaskFinishReq}},
    {Requests::SEND_SHIP_TASK_REFRESH_REQ, {kRequests, &Requests::SendShipTaskRefreshReq}},
    {Requests::SEND_GET_AQUARIUM_FRIEND_FISH_INFO, {kRequests, &Requests::SendGetAquariumFriendFishReq}},
    {Requests::SEND_AQUARIUM_FRIEND_OPERATION, {kRequests, &Requests::SendAquariumFriendOperationReq}},
    {Requests::SEND_AQUARIUM_FRIENDLY_LOTT, {kRequests, &Requests::SendAquariumFriendlyLottReq}},
    {Requests::SEND_GET_AQUARIUM_FRIEND_RECORD, {kRequests, &Requests::SendGetAquariumFriendRecordReq}},
};
// clang-format on

}  // namespace

std::shared_ptr<ZQ_FPMainMediator> ZQ_FPMainMediator::CreateInstance(ZQ_FishPetMain* pLobbyMain) {
  // The first caller's ZQ_FishPetMain stays; a later call gets the same mediator and its own
  // argument is ignored. InitMainPanel uses the pointer, so the object must still exist when the
  // first data arrive.
  if (g_sFPMainMediator) return g_sFPMainMediator;
  g_sFPMainMediator = std::make_shared<ZQ_FPMainMediator>();
  g_sFPMainMediator->m_fishPetMain = pLobbyMain;
  return g_sFPMainMediator;
}

// True only if nothing is under way: no harvest on its way, no food in the water, no operation
// awaiting its end, no request, award page or drop. PetDay asks this before it loads the scene
// anew, which would cut such things off.
bool ZQ_FPMainMediator::IsSettled() const {
  return m_pFPFishInfoPanel->m_listHarvestItems.empty() && m_pFPFishInfoPanel->m_listHarvestPet.empty() &&
         ZQ_FishPetFoodContain::Instance()->m_dicFood.empty() && Me().m_dicPetOperationRecords.empty() &&
         !Me().m_bSendingMessage && !m_pFPAwardPanel->bShow && ZQ_FPDropPanel::m_instance->m_lisPropBases.empty();
}

void ZQ_FPMainMediator::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  HandleInside(kHandlers, *this, strMsgType, msgContent);
}

void ZQ_FPMainMediator::InitMainPanel() {
  // Loaded before the panels are filled, so they find the friends' data there.
  ZQ_GlobalData::LoadLocalFriendInfo();
  m_pFPAquariumPanel->Init();
  m_pFPOperationPanel->Init();
  m_pFPAquariumInfoPanel->Init();
  m_pFPBackPackPanel->Init();
  m_pFPShopPanel->m_petShopManage.RefreshData();
  m_pFPFishInfoPanel->Init();
  m_pFPFishTypePanel->RefreshData();
  // The guide is started in one of two places: here, or on the day's first login by the award page
  // at the end. Starting it here in both cases would let it speak beneath that page.
  if (!Me().m_bTodayFirstLogin) m_pFPNewGuiderPanel->Init();
  m_pFPSendingMsgPanel->Init();
  m_pFPExchangePanel->Init();
  m_pFPShipTaskEntryPanel->Init();
  ZQ_AristocraticGiftPanel::iMonthCardRemainDays = ZQ_AristocraticGiftPanel::iInfullNum =
      ZQ_GlobalData::g_iMonthCardRemainDays;
  // Drops any callback that was set before this entry.
  ZQ_AristocraticGiftPanel::InfullFun = nullptr;
  // Stands after the panels have been filled and before the way out below, so it runs on a first
  // login as well as on a later one.
  m_fishPetMain->DestroyLoad();
  if (!Me().m_bTodayFirstLogin) return;
  // The guide speaks once the day's award no longer covers its words.
  m_pFPContinueLoginPanel->ShowPanel({m_pFPNewGuiderPanel.Get(), &ZQ_FPNewGuiderPanel::Init});
}

// One prop may be money, food, a material or a ship's good at once, so every panel that shows a
// count is told. The recounting calls get no number, so the model must already hold the new one
// when this message is sent.
void ZQ_FPMainMediator::OnAddProp(int iPropId) {
  m_pFPAquariumPanel->RefreshData();
  m_pFPAquariumPanel->AddProp(iPropId);
  m_pFPOperationPanel->AddProp(iPropId);
  m_pFPAquariumPanel->RefreshFriendData();
  m_pFPExchangePanel->CountMaterials();
  m_pFPShipTaskPanel->CountGoods();
  m_pFPShopPanel->m_petShopManage.ShowMoney();
  m_pFPAquariumInfoPanel->m_expandManage.ShowMoney();
  m_pFPBackPackPanel->CountProps();
}

// The message arrives as a bare number and is turned back into the enum. A number outside it
// matches no case and does nothing.
void ZQ_FPMainMediator::OnNewGuide(int iGuideType, int iGuideData) {
  switch (static_cast<GuideMessage>(iGuideType)) {
    case GuideMessage::ShowPetSigns:
      return m_pFPFishInfoPanel->SetInfoShow(iGuideData != 0);
    case GuideMessage::PausePets:
      return;  // the fish mediator's
    case GuideMessage::TapPet:
      // The same call as for a real tap, so the guide's tap does to the pet what the player's
      // would.
      return m_pFPFishInfoPanel->OnClickPet(iGuideData);
    case GuideMessage::ExpandGuide:
      // The other pages are cleared away before the guide speaks, here and in the cases below, or
      // they would cover what it points at.
      OnShowGuide(iGuideType);
      return m_pFPNewGuiderPanel->ExpandGuide();
    case GuideMessage::Expand:
      return m_pFPAquariumInfoPanel->TryExpand();
    case GuideMessage::BuyPetGuide:
      OnShowGuide(iGuideType);
      return m_pFPNewGuiderPanel->BuyPetGuide();
    case GuideMessage::ConfirmPurchase:
      return m_pFPBuyFishPanel->ConfirmBuy();
    case GuideMessage::PressFood:
      return m_pFPOperationPanel->FeedGuide();
    case GuideMessage::Feed:
      return iGuideData == 1 ? m_pFPOperationPanel->ChangeToFeed() : m_pFPOperationPanel->FeedGuideOver();
    case GuideMessage::RareProp:
      return OnRarePropGuide(iGuideData);
    case GuideMessage::CloseInfo:
      return m_pFPAquariumInfoPanel->HidePanel();
    case GuideMessage::ExchangeGuide:
      return OnExchangeGuide(iGuideData);
    case GuideMessage::ShipGuide:
      OnShowGuide(iGuideType);
      if (m_pFPRankingListPanel->m_bExtend) {  // it has the place of the ship's button
        m_pFPRankingListPanel->HidePanel();
        // Called directly, as the list was closed here and not by the player. It brings the
        // friends' part and the ship's entry into line with the closed list.
        OnShowRank();
      }
      return m_pFPNewGuiderPanel->ShipTaskGuide();
  }
}

// Step 1 shows the way in the backpack, step 2 goes on from there to the exchange page, and step 3
// closes that page. Each step closes what the one before it opened, so they must come in this
// order. Other numbers only leave a line in the log.
void ZQ_FPMainMediator::OnRarePropGuide(int step) {
  Log::Info("ng->{}", step);
  if (step == 1) {
    m_pFPBackPackPanel->ShowExchangeGuide();
  } else if (step == 2) {
    m_pFPBackPackPanel->HidePanel();
    m_pFPExchangePanel->ShowExchangeGuide();
  } else if (step == 3) {
    m_pFPExchangePanel->HidePanel();
  }
}

// Step 1 clears the pages and lets the guide speak, step 2 has the exchange page show its part of
// the guide, and step 3 passes the guide's last move to that page. Other numbers do nothing.
void ZQ_FPMainMediator::OnExchangeGuide(int step) {
  if (step == 1) {
    OnShowGuide(static_cast<int>(GuideMessage::ExchangeGuide));
    m_pFPNewGuiderPanel->CanExchangeGuide();
  } else if (step == 2) {
    m_pFPExchangePanel->ShowExchangeGuide();
  } else if (step == 3) {
    m_pFPExchangePanel->OnExchangeGuide();
  }
}

void ZQ_FPMainMediator::OnShowGuide(int iGuideType) {
  m_pFPShopPanel->HidePanel();
  m_pFPBackPackPanel->LeaveScene();
  // The guide to a larger bowl works on the info page itself, so that page stays open for it
  // alone.
  if (iGuideType != static_cast<int>(GuideMessage::ExpandGuide)) m_pFPAquariumInfoPanel->HidePanel();
  m_pFPFishTypePanel->HidePanel();
  m_pFPBuyFishPanel->HidePanel();
  m_pFPExchangePanel->HidePanel();
  m_pFPShipTaskPanel->HidePanel();
}

void ZQ_FPMainMediator::OnBuyPetSuccess() {
  // CheckFeedGuide tells whether the feeding guide takes over. The 0 isn't ExpandGuide, whose
  // number is 3, so the info page is closed with the others.
  if (m_pFPNewGuiderPanel->CheckFeedGuide()) OnShowGuide(0);
}

void ZQ_FPMainMediator::OnSetMenuShow() {
  // The message carries no state, so m_bHideMenu must be changed before it is sent. When the menus
  // return, only the bar and the ship's entry come back; pages closed on hiding stay closed.
  if (!Me().m_bHideMenu) {
    m_pFPOperationPanel->EnterScene();
    m_pFPShipTaskEntryPanel->ShowPanel();
    return;
  }
  m_pFPAquariumInfoPanel->LeaveScene();
  m_pFPOperationPanel->HidePanel();
  m_pFPShopPanel->LeaveScene();
  m_pFPBackPackPanel->LeaveScene();
  m_pFPFishTypePanel->LeaveScene();
  m_pFPShipTaskEntryPanel->HidePanel();
  m_pFPExchangePanel->HidePanel();
  m_pFPRankingListPanel->HidePanel();
}

// Turns the panels over to a visit, and OnShowSelf turns them back. The two must be kept in step:
// a panel that is changed here and not there would stay as it was on the visit. The ship's entry
// gets the same call both ways, without being told which it is.
void ZQ_FPMainMediator::OnHideSelf() {
  m_pFPAquariumPanel->ShowMenuForVisit();
  m_pFPAquariumPanel->ShowOther();
  m_pFPOperationPanel->ShowOther();
  m_pFPShipTaskEntryPanel->ShowPanel();
}

void ZQ_FPMainMediator::OnShowSelf() {
  m_pFPAquariumPanel->ShowSelf();
  m_pFPOperationPanel->ShowSelf();
  m_pFPShipTaskEntryPanel->ShowPanel();
}

void ZQ_FPMainMediator::OnShowRank() {
  m_pFPAquariumPanel->ShowFriendPart();
  // Hidden and shown again, so the entry comes in afresh after the friends' part has changed
  // beside it.
  m_pFPShipTaskEntryPanel->HidePanel();
  m_pFPShipTaskEntryPanel->ShowPanel();
}

// The rewards come with the message because the model already holds the next order by now, and
// what the finished one gave can't be read from it any more. The ship's page is closed first, so
// that it doesn't stay open behind the award.
void ZQ_FPMainMediator::OnShipTaskFinish(const Value& lisGainProp) {
  m_pFPShipTaskPanel->HidePanel();
  m_pFPAwardPanel->Display(lisGainProp.As<std::vector<FishPetPropInfoDef>>());
}
