/*
 * Grants what boxes and account binding bring, and opens the panels that tell of it. Holdings
 * change through the player node, while the award panel is only given ids and counts to show:
 * `GetExchangeAward` and `ShowVipBoxGold` display without granting, but `CheckBindAccountAward`
 * does both. Activity offers run as Lua statements, whose failure comes back as false.
 */
#include "data/global/LoginSwitches.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/backpack/ZQ_LbBackPackPanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/panels/ZQ_LbTipsPanel.h"
#include "lobby/payments/ZQ_LbInfullPanel.h"
#include "lobby/wheels/ZQ_LbVipLottPanel.h"
#include "login/panels/ZQ_LbAccountCertificationPanel.h"
#include "models/lobby/BlockReader.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "script/lobby/LobbyScripts.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/transfers/ZQ_ModuleDownloadUtil.h"

namespace {

// The kinds that `lbOpenBoxFinal` tells apart. Another value, such as 2, grants nothing, yet the
// key and box are still used up.
enum BoxReward { kBoxGold = 0, kBoxProp = 1, kBoxCardMoney = 3 };

void AddUpToLimit(ZQ_LbMainMediator& mediator, int propId, int amount) {
  ZQ_LbPlayerNode& player = *GDUtil::LobbyPlayerNode();
  // Clamped at 0, so that a player above the limit loses nothing. With a limit of 100 and 95 held,
  // an amount of 10 shows the tip and adds 5; with 120 held it adds 0.
  const int room = std::max(0, ZQ_PropManage::GetPropMaxNum(propId) - player.GetPropNum(propId));
  if (amount > room) {
    const auto prop = ZQ_PropManage::GetPropDes(propId);
    mediator.TipsPanel()->DisplayMainTips((prop ? prop->GetPropName() : "") + "达到数量上限，无法继续获得");
  }
  player.AddProp(propId, std::min(amount, room), 0, 0);
}

}  // namespace

void ZQ_LbMainMediator::HandleGetCarnivalInfoRes(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader(pMsg, offset).Number();
}

void ZQ_LbMainMediator::HandleGetLottAwardInfoRes(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  // One reader serves both lists, and their order matters: the first has to be read, though its
  // result is dropped, to reach the second.
  BlockReader reader(pMsg, offset);
  reader.List<LottAwardInfo>();  // of the login lottery, which nothing shows
  ZQ_LbVipLottPanel::GetLottAwardList(reader.List<LottAwardInfo>());
}

void ZQ_LbMainMediator::GetExchangeAward(int propId, int propNum) {
  REPLACEABLE(this, propId, propNum);
  GetAwardPanel()->Display({.type = GetAwardStruct::kGift, .awardId = {propId}, .awardNum = {propNum}});
}

void ZQ_LbMainMediator::ShowVipBoxGold(int gold) { GetExchangeAward(ZQ_PropManage::g_iVoskPoint, gold); }

void ZQ_LbMainMediator::CheckBindAccountAward() {
  REPLACEABLE(this);
  GetAwardStruct award;
  for (const auto& [id, count] : {std::pair(ZQ_PropManage::g_iVoskPoint, ZQ_GlobalData::m_iBindAccountGold),
                                  std::pair(ZQ_PropManage::g_iRedGemID, ZQ_GlobalData::m_iBindAccountGem)}) {
    if (count < 1) continue;
    award.awardId.push_back(id);
    award.awardNum.push_back(count);
    GDUtil::LobbyPlayerNode()->Grant(id, count);
  }
  if (award.awardId.empty()) return;
  GetAwardPanel()->Display(award);
  // Zeroed once granted, so that a second call finds both counts below 1 and returns without a
  // panel.
  ZQ_GlobalData::m_iBindAccountGold = 0;
  ZQ_GlobalData::m_iBindAccountGem = 0;
}

bool ZQ_LbMainMediator::ThemeGiftCalculate() {
  REPLACEABLE(this);
  if (!ZQ_ModuleDownloadUtil::CheckIsModuleDownload(kActivityModule)) return false;
  RunLobbyScript("require 'ZQ_LbGrowthFundGiftPanel' ");
  RunLobbyScript("require 'ZQ_ThemePanel' ");
  const bool growthFund = ZQ_GlobalData::ifLoginParams3[login_switches::kGrowthFund];
  const bool themeGift = ZQ_GlobalData::ifLoginParams3[login_switches::kThemeGift];
  if (growthFund) {
    RunLobbyScript("ZQ_LbGrowthFundGiftPanel:Display()");
    RunLobbyScript("ZQ_ThemePanel.SetIsOpenByShopBtnFlag(true)");
  }
  if (themeGift) RunLobbyScript("ZQ_ThemePanel:SendThemePanelReq(true)");
  // Tells whether a switch is on, not whether its script succeeded. Without the downloaded module
  // the answer is false, whatever the switches say.
  return growthFund || themeGift;
}

void ZQ_LbMainMediator::lbOpenBoxFinal(const Value& msgContent) {
  REPLACEABLE(this, msgContent);
  const int kind = msgContent[0].As<int>();
  const int amount = msgContent[1].As<int>();
  const int propId = msgContent[2].As<int>();
  const int keyId = msgContent[4].As<int>();

  BackPackPanel()->RefrushPropInfo(false);
  if (kind == kBoxGold) PlayMainPanel()->AddMoney(amount);
  ZQ_LbPlayerNode& player = *GDUtil::LobbyPlayerNode();
  // Key 0 takes nothing. Otherwise two neighbouring ids are used up: key 40 takes one of prop 40
  // and one of prop 41.
  if (keyId != 0) {
    player.UseProp(keyId, 1);
    player.UseProp(keyId + 1, 1);  // the box that it opens
  }
  if (kind == kBoxGold) player.AddMoney(amount);
  if (kind == kBoxProp) AddUpToLimit(*this, propId, amount);
  if (kind == kBoxCardMoney) player.m_iPokerMoney += amount;
}

void ZQ_LbMainMediator::lbCallShopPanel() {
  REPLACEABLE(this);
  RunLobbyScript("require'LL_TopFuncBtns':ShopPanelPopUp()");
}

void ZQ_LbMainMediator::onCrgeGemPanelAlertCallBack(int result) {
  REPLACEABLE(this, result);
  Log::Info("call back success");
  // A result of 0 clears the callback, so closing the success alert leads nowhere; any other
  // result makes it open the shop.
  InfullPanel()->onSuccessAlertClose = result != 0 ? Action(this, &ZQ_LbMainMediator::showShopPanel) : Action();
}

void ZQ_LbMainMediator::showShopPanel() {
  REPLACEABLE(this);
  InfullPanel()->onSuccessAlertClose = nullptr;
  ZQ_ShopPanel::GetInstance()->Display(true);
}

void ZQ_LbMainMediator::OnVipLevUp(int before, int after, Action closeAction) {
  REPLACEABLE(this, before, after, closeAction);
  ZQ_VipPanel::GetInstance()->OnVipLevUp(before, after, closeAction);
}

void ZQ_LbMainMediator::ResumeRechargeAfterCertification() {
  const int item = ZQ_LbAccountCertificationPanel::m_iWaitForCrgeItemID;
  // `kNoItem` marks that no recharge was waiting for the certification.
  if (item != ZQ_LbAccountCertificationPanel::kNoItem) InfullPanel()->ResumeAfterCertification(item);
}

void ZQ_LbMainMediator::EnterNewcomerRoomIfGuided() {
  if (ZQ_GlobalData::s_bNeedNewerGuide) EnterNewcomerRoom();
}

void ZQ_LbMainMediator::OfferGoldReward() {
  ZQ_GlobalData::ifLoginParams2[login_switches::kGoldReward] = true;
  if (ZQ_ModuleDownloadUtil::CheckIsModuleDownload(kActivityModule)) {
    // The second statement runs only if the first succeeded. Without the module, the panel's own
    // script has to load before it is called.
    if (RunLobbyScript("LL_TopFuncBtns:AddBtnJinBiFanLi()")) RunLobbyScript("LL_TopFuncBtns:OnGoldRewardAct()");
  } else if (RunLobbyScript("require 'ZQ_LbGoldRewardPanel'")) {
    RunLobbyScript("ZQ_LbGoldRewardPanel:OnGoldRewardAct()");
  }
}
