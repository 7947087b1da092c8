#include "assets/AssetsUtil.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/home/ZQ_LbNoticePanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/home/ZQ_LbStartPanel_H5.h"
#include "lobby/home/ZQ_LbStartRolePanel.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/panels/ZQ_LbBgPanel.h"
#include "lobby/panels/ZQ_LbTipsPanel.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

Ref<GameObject> ZQ_LbMainMediator::LoadPanel(const std::string& path, const std::string& name, GameObject* parent) {
  REPLACEABLE(this, path, name, parent);
  const auto source = AssetsUtil::ContainsKey(path) ? AssetsUtil::GetAsset<Template>(path) : nullptr;
  if (!source) {
    Log::Error("Lb load panel error => path:{}", path);
    return nullptr;
  }
  const Ref<GameObject> object = source->Instantiate(parent);
  object->name = name;
  object->SetLocalScale(Vec3(1));
  object->SetLayerOfTree(kUILayer);
  object->SetActive(true);
  return object;
}

// Fills an empty slot from the template of that name, and tells whether it did. The panel hasn't started yet.
template <class Panel>
bool ZQ_LbMainMediator::Create(Ref<Panel>& slot, const std::string& name, GameObject* anchor) {
  if (slot) return false;
  const Ref<GameObject> object = LoadPanel(name + "_prefab", name, anchor);
  if (object) slot = object->Add<Panel>();
  return object != nullptr;
}

// A row of the table below. One with more to set up uses `Create`, and calls `Start` itself.
template <class Panel>
Ref<Panel> ZQ_LbMainMediator::Provide(Ref<Panel>& slot, const std::string& name, GameObject* anchor) {
  if (Create(slot, name, anchor)) static_cast<Component&>(*slot).Start();
  return slot;
}

Ref<ZQ_LbScreenColliderPanel> ZQ_LbMainMediator::ScreenColliderPanel() {
  REPLACEABLE(this);
  return m_anchor ? Provide(m_pLbScreenColliderPanel, "ZQ_LbScreenColliderPanel", m_anchor) : nullptr;
}

Ref<ZQ_LbTipsPanel> ZQ_LbMainMediator::TipsPanel() {
  REPLACEABLE(this);
  return Provide(m_pLbTipsPanel, "ZQ_LbTipsPanel", m_centerAnchor);
}

Ref<ZQ_LbBgPanel> ZQ_LbMainMediator::BgPanel() {
  REPLACEABLE(this);
  return Provide(m_pLbBgPanel, "ZQ_LbBgPanel", m_anchor);
}

Ref<ZQ_LbPlayMainPanel> ZQ_LbMainMediator::PlayMainPanel() {
  REPLACEABLE(this);
  return Provide(m_pLbPlayMainPanel, "ZQ_LbPlayMainPanel", m_bottomAnchor);
}

Ref<ZQ_LbLeftMenuPanel> ZQ_LbMainMediator::LeftMenuPanel() {
  REPLACEABLE(this);
  return Provide(m_pLbLeftMenuPanel, "ZQ_LbLeftMenuPanel", m_leftAnchor);
}

Ref<ZQ_LbTopMenuPanel> ZQ_LbMainMediator::LbTopMenuPanel() {
  REPLACEABLE(this);
  return Provide(m_pLbTopMenyPanel, "ZQ_LbTopMenuPanel", m_topAnchor);
}

Ref<ZQ_LbStartPanel_H5> ZQ_LbMainMediator::LbStartPanelH5() {
  REPLACEABLE(this);
  return Provide(m_lbStartPanel_H5, "ZQ_LbStartPanel_H5", m_centerAnchor);
}

Ref<ZQ_LbNoticePanel> ZQ_LbMainMediator::NoticePanel() {
  REPLACEABLE(this);
  return Provide(m_pLbNoticePanel, "ZQ_LbNoticePanel", m_centerAnchor);
}

Ref<ZQ_LbStartRolePanel> ZQ_LbMainMediator::LbStartRolePanel() {
  REPLACEABLE(this);
  if (Create(m_lbStartRolePanel, "ZQ_LbStartRolePanel", m_centerAnchor2)) {
    m_lbStartRolePanel->SetTween();
    m_lbStartRolePanel->Start();
  }
  return m_lbStartRolePanel;
}

Ref<ZQ_LbChooseScenePanel> ZQ_LbMainMediator::ChooseScenePanel() {
  REPLACEABLE(this);
  if (Create(m_pLbChooseScenePanel, "ZQ_LbChooseScenePanel", m_centerAnchor)) {
    m_pLbChooseScenePanel->Start();
    m_pLbChooseScenePanel->Init();
  }
  return m_pLbChooseScenePanel;
}

void ZQ_LbMainMediator::ScreenColliderPanel(ZQ_LbScreenColliderPanel* panel) {
  REPLACEABLE(this, panel);
  m_pLbScreenColliderPanel = panel;
}

void ZQ_LbMainMediator::BgPanel(ZQ_LbBgPanel* panel) {
  REPLACEABLE(this, panel);
  m_pLbBgPanel = panel;
}

void ZQ_LbMainMediator::PlayMainPanel(ZQ_LbPlayMainPanel* panel) {
  REPLACEABLE(this, panel);
  m_pLbPlayMainPanel = panel;
}

void ZQ_LbMainMediator::LeftMenuPanel(ZQ_LbLeftMenuPanel* panel) {
  REPLACEABLE(this, panel);
  m_pLbLeftMenuPanel = panel;
}

void ZQ_LbMainMediator::LbTopMenuPanel(ZQ_LbTopMenuPanel* panel) {
  REPLACEABLE(this, panel);
  m_pLbTopMenyPanel = panel;
}

void ZQ_LbMainMediator::LbStartPanelH5(ZQ_LbStartPanel_H5* panel) {
  REPLACEABLE(this, panel);
  m_lbStartPanel_H5 = panel;
}

void ZQ_LbMainMediator::LbStartRolePanel(ZQ_LbStartRolePanel* panel) {
  REPLACEABLE(this, panel);
  m_lbStartRolePanel = panel;
}

// Each is an accessor and its slot. Unless it says otherwise, it is named like its class and under `m_centerAnchor`.
[[maybe_unused]] static void RowsToCome() {
  PENDING(ZQ_LbGetAwardPanel, "only the slot m_pLbGetAwardPanel");
  PENDING(ZQ_LbBackPackPanel, "BackPackPanel() in m_pLbBackPackPanel");
  PENDING(ZQ_AristocraticGiftAwardPanel, "AristocraticGiftAwardPanel() in m_pAristocraticGiftAwardPanel");
  PENDING(ZQ_LbVIPAwardPanel, "VIPAwardPanel() in m_pLbVIPAwardPanel");
  PENDING(ZQ_GetAwardPanel, "GetAwardPanel() in m_pGetAwardPanel, named ZQ_NewGetAwardPanel");
  PENDING(ZQ_LbPiggyYinhPanel, "PiggyYinhPanel() in m_pLbPiggyYinhPanel");
  PENDING(ZQ_LbInfullPanel, "InfullPanel() in m_pLbInfullPanel; setter");
  PENDING(lb_fuliCenterPanel, "fuliCenterPanel() in m_pLbfuliCenterPanel");
  PENDING(ZQ_Perfectdata1Panel, "Perfectdata1Panel() in m_perfectdata1Panel");
  PENDING(ZQ_LbSmallGamesPanel, "LbSmallGamesPanel() in m_lbSmallGamesPanel");
  PENDING(ZQ_LbSuperScenePanel, "SuperScenePanel() in m_pLbSuperScenePanel, then Init()");
  PENDING(ZQ_LbChooseEnergyScenePanel, "LbChooseEnergyScenePanel() in m_lbChooseEnergyScenePanel, then Init()");
  PENDING(ZQ_LbIdentityModifyPanel, "IdentityModifyPanel() in m_pLbIdentityModifyPanel");
  PENDING(ZQ_LbBaoXiangPanel, "BaoXiangPanel() in m_lbBaoXiangPanel");
  PENDING(ZQ_LbChooseImagePanel, "ChooseImagePanel() in m_plbChooseImagePanel");
  PENDING(ZQ_LbInformationPanel, "InformationPanel() in m_plbInformationPanel");
  PENDING(ZQ_LbBindAccountVipBetAwardPanel, "BindAccountVipBetAwardPanel() in m_plbBindAccountVipBetAwardPanel");
  PENDING(ZQ_LbExchangeCodePanel, "ExchangeCodePanel() in m_pLbExchangeCodePanel, then init()");
  PENDING(ZQ_LbChooseRoomPanel, "ChooseRoomPanel() in m_pLbChooseRoomPanel");
  PENDING(ZQ_LbPresentPwdPanel, "PresentPwdPanel() in m_pLbPresentPwdPanel");
  PENDING(ZQ_LbPresentPanel, "PresentPanel() in m_pLbPresentPanel");
  PENDING(ZQ_LbMergePanel, "MergePanel() in m_pLbMergePanel");
  PENDING(ZQ_LbVipLottPanel, "VipLottPanel() in m_pLbVipLottPanel");
  PENDING(ZQ_LbNewPlayerActivityPanel, "NewPlayerActivityPanel() in m_pLbNewPlayerActivityPanel");
  PENDING(ZQ_LbTaskPanel, "TaskPanel() in m_pLbTaskPanel");
  PENDING(ZQ_LbMonthDailyNewSignPanel, "MonthDailyNewSignPanel() in m_pLbMonthDailyNewSignPanel");
  PENDING(ZQ_LbCoinBoxPanel, "LbCoinBoxPanel() in m_lbCoinBoxPanel");
  PENDING(ZQ_LbUsePanel, "UsePanel() in m_pLbUsePanel");
  PENDING(ZQ_LbUsePaPanel, "UsePaPanel() in m_pLbUsePaPanel, named ZQ_LbUsePAPanel");
  PENDING(ZQ_LbUploadLogPanel, "UploadLogPanel() in m_pLbUploadLogPanel");
  PENDING(ZQ_LbRoomFishTypePanel, "RoomFishTypePanel() in m_pLbRoomFishTypePanel");
  PENDING(ZQ_LbLumioPanel, "LumioPanel() in m_pLbLumioPanel");
  PENDING(ZQ_LbLetterPanel, "LetterPanel() in m_pLbLetterPanel");
  PENDING(ZQ_LbProtocolPanel, "ProtocolPanel() in m_lbProtocolPanel");
  PENDING(ZQ_LbSafePanel, "SafePanel() in m_LbSafePanel");
  PENDING(ZQ_LbShareLottPanel, "ShareLottPanel() in m_plbShareLottPanel");
  PENDING(ZQ_LbVipCompletedPanel, "VipCompletedPanel() in m_lbVipCompletedPanel");
  PENDING(ZQ_LbShopDiscountConfirmPanel,
          "lbShopDiscountConfirmPanel() in m_plbShopDiscountConfirmPanel, named ZQ_ShopDiscountConfirmPanel");
}
