/*
 * Drives the recharge panel: a list of gold packages and one of gems, the gift and card rows, the
 * VIP progress and a web page for payment. `Start` copies and filters the package tables and makes
 * the rows once; after that `m_bIfGem` decides which list `changePanel` shows and where `OnClick`
 * looks for the pressed button. A chosen package goes to `InfullFun`, while `CloseFunc` and
 * `CloseFuncWithParam` report back when the panel is left. The `Display` methods don't show this
 * panel but pass their arguments to `ZQ_ShopPanel`.
 */
#include "trade/shop/ZQ_CrgePanel.h"

#include "app/sound/PlaySound.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "engine/content/Template.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIProgressBar.h"
#include "engine/widgets/controls/UISpring.h"
#include "engine/widgets/layout/UIGrid.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/TradeScene.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/payments/PayAddress.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/shop/ShopHelpers.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/framework/BindWidgets.h"
#include "ui/framework/PanelRecipe.h"

using namespace shop;

namespace {

using Tables = ZQ_InfullProfiles;
using Vip = ZQ_VipProfiles;

constexpr float kStrengthOfSpring = 100;
constexpr double kSecondsOfVipTip = 3;
constexpr int kAmbrelChannel = 3;
// The depth of `collision` while the web page is open, when it is also opaque. Afterwards it goes
// behind everything, with an alpha of 190 / 255, about 0.75.
constexpr int kDepthOverAll = 200;
constexpr int kDepthBehindAll = -1;
constexpr float kAlphaOfMask = 190 / 255.f;

// Gold packages count in units of `CLIENT_BET`; gem rows show `iMoneyNum` as it is.
int64_t GoldOf(const InfullAttribute& package) { return package.iMoneyNum * Global::CLIENT_BET; }

// `percent` is a fraction. Both numbers are cut, not rounded: 0.375 of 1000 reads 37% and 375,
// where the format alone would turn 37.5 into 38.
std::string BonusText(float percent, int64_t number, std::string_view currency) {
  return fmt::format("额外赠送{:.0f}%({:.0f}{})", std::trunc(percent * 100), std::trunc(percent * number), currency);
}

}  // namespace

void CrgeInfo::Bind(GameObject& row, std::shared_ptr<InfullAttribute> package, bool isGems) {
  crgeInfoObj = &row;
  BindWidgets(*this, row);
  infullAttribute = package;
  m_iGoodsID = package->iItemId;
  cost_num_lab->SetText(fmt::format("{}元", package->iPrice / kTenthsPerYuan));
  // Both kinds of row are clones of the same object, so the widgets of the other currency have to
  // be hidden.
  money_lab->SetVisible(!isGems);
  money_spr->SetVisible(!isGems);
  money_spr_gem->SetVisible(isGems);
  gem_lab->SetVisible(isGems);
}

void CrgeInfo::Init(GameObject& row, std::shared_ptr<InfullAttribute> package) {
  Bind(row, package, false);
  money_spr->SetSpriteName(fmt::format("kz_recharge_icon_gold{}", package->iPicIndex + 1));
  money_name_lab->SetText(fmt::format("{}金币", GoldOf(*package)));
  money_lab->SetText(fmt::format("赠送{}金币", GoldOf(*package)));
}

// The first-purchase bonus wins over a percentage. With neither, the label keeps the text it had.
void CrgeInfo::ShowBonus() const {
  if (infullAttribute->iRestriction > 0) {
    extra_crge_lab->SetText(fmt::format("首充再送{}金币", GoldOf(*infullAttribute)));
  } else if (infullAttribute->fPresentPercent > 0) {
    extra_crge_lab->SetText(BonusText(infullAttribute->fPresentPercent, GoldOf(*infullAttribute), "金币"));
  }
}

void CrgeGemInfo::Init(GameObject& row, std::shared_ptr<InfullAttribute> package) {
  Bind(row, package, true);
  money_spr_gem->SetSpriteName(fmt::format("lw_crg_icon_baoshi{}", package->iPicIndex));
  money_name_lab->SetText(fmt::format("{}钻石", package->iMoneyNum));
  gem_lab->SetText(fmt::format("x{}", package->iMoneyNum));
  if (package->fPresentPercent > 0) {
    extra_crge_lab->SetText(BonusText(package->fPresentPercent, package->iMoneyNum, "钻石"));
  }
}

Ref<ZQ_CrgePanel> ZQ_CrgePanel::GetInstance() {
  // Read before the recipe fills `m_instance`; afterwards a new panel couldn't be told from an old
  // one.
  const bool isNew = !m_instance;
  PanelRecipe{"ZQ_CrgePanel", -60}.Instance(m_instance);
  if (isNew && m_instance) m_instance->Init();
  return m_instance;
}

// Asks without making the panel, unlike `GetInstance`.
bool ZQ_CrgePanel::CheckIsActive() {
  REPLACEABLE();
  return m_instance && m_instance->gameObject->ActiveInHierarchy();
}

void ZQ_CrgePanel::Start() {
  REPLACEABLE(this);
  // A repeated start ends here; going on would clone all the rows again.
  if (!StartOnce(Grow{}, Fade{.method = kLinear})) return;
  FindObjects();
  for (const auto& row : {nuanxinInfo, cardInfo}) row->SetParent(goodsTable->gameObject, Keep::Local);
  AddClick(cardInfo);
  AddClick(get_btn);
  // From here on this object is just the pattern that `NewRow` clones and switches on.
  goodsInfo->SetActive(false);
  InitInfullInfo();
  for (const auto& package : listInfullGoldAttribute) CreateCrgeObjInfo(package);
  for (const auto& package : listInfullGemAttribute) CreateCrgeGemObjInfo(package);
  goodsTable->Reposition();
  SetVisible(false);
  Hide();
  month_card_lab->SetText(fmt::format("{}元", Tables::m_iMonthCardCost / kTenthsPerYuan));
  maxInfull->SetText(DailyLimitText());
  maxInfull->SetVisible(Tables::g_MaxInfullNumOneDay != 0);
}

void ZQ_CrgePanel::FindObjects() {
  const GameObject& list = *shopShowPanel->gameObject;
  goodsInfo = list.Find("goodsInfo");
  nuanxinInfo = list.Find("nuanxinInfo");
  cardInfo = list.Find("cardInfo");
  // Looked up inside an object found above, as `yilingqu_spr` and `vip_detail_info` are, so the
  // order matters.
  get_btn = nuanxinInfo->Find("get_btn");
  yilingqu_spr = nuanxinInfo->Find("yilingqu_spr");
  vip_part = gameObject->Find("vip_part");
  vip_detail_info = vip_part->Find("vip_detail_info");
}

void ZQ_CrgePanel::Display(bool bShowMonthCard, int iTotalInfullNumPoint, bool bIfGem) {
  REPLACEABLE(this, bShowMonthCard, iTotalInfullNumPoint, bIfGem);
  ZQ_ShopPanel::GetInstance()->Display(bShowMonthCard, iTotalInfullNumPoint, bIfGem);
}

void ZQ_CrgePanel::Display(bool bShowMonthCard, int iTotalInfullNum, MessageCallBack closeFunc, bool bIfGem) {
  REPLACEABLE(this, bShowMonthCard, iTotalInfullNum, closeFunc, bIfGem);
  ZQ_ShopPanel::GetInstance()->Display(bShowMonthCard, iTotalInfullNum, closeFunc, bIfGem);
}

void ZQ_CrgePanel::Display(bool bShowMonthCard, int iTotalInfullNum, MessageCallBackWithParam closeFunc, bool bIfGem) {
  REPLACEABLE(this, bShowMonthCard, iTotalInfullNum, closeFunc, bIfGem);
  ZQ_ShopPanel::GetInstance()->Display(bShowMonthCard, iTotalInfullNum, closeFunc, bIfGem);
}

void ZQ_CrgePanel::InitInfullInfo() {
  REPLACEABLE(this);
  // Copies of the lists, so the filters below leave the tables whole; the packages themselves stay
  // shared.
  listInfullGoldAttribute = Tables::m_lisInfullAttribute;
  listInfullGemAttribute = Tables::m_lisInfullGemAttribute;
  std::erase_if(listInfullGoldAttribute, [](const auto& package) { return !package->isArdShow; });
  std::erase_if(listInfullGemAttribute, [](const auto& package) {
    return !package->isArdShow ||
           (Global::ifCloseSixYuanGemCrge && package->iItemId == ZQ_PropManage::g_i60RedGemPackage);
  });
}

GameObject& ZQ_CrgePanel::NewRow(UIGrid& grid) {
  const Ref<GameObject> row = Clone(*goodsInfo, grid.gameObject);
  // The pattern has been inactive since `Start`, so the clone has to be switched on.
  row->SetActive(true);
  row->SetLocalScale(Vec3(1));
  AddClick(row);
  AddClick(row->FindDeep("crge_btn"));
  return *row;
}

void ZQ_CrgePanel::CreateCrgeObjInfo(std::shared_ptr<InfullAttribute> package) {
  REPLACEABLE(this, package);
  m_listCrgeInfo.emplace_back().Init(NewRow(*goodsTable), package);
}

void ZQ_CrgePanel::CreateCrgeGemObjInfo(std::shared_ptr<InfullAttribute> package) {
  REPLACEABLE(this, package);
  m_listCrgeGemInfo.emplace_back().Init(NewRow(*goodsTable2), package);
}

void ZQ_CrgePanel::changePanel() {
  REPLACEABLE(this);
  for (const CrgeInfo& row : m_listCrgeInfo) {
    row.crgeInfoObj->SetActive(!m_bIfGem);
    if (!m_bIfGem) row.ShowBonus();
  }
  for (const CrgeGemInfo& row : m_listCrgeGemInfo) row.crgeInfoObj->SetActive(m_bIfGem);
  for (const auto& look : {gold_up, gem_down}) look->SetVisible(!m_bIfGem);
  for (const auto& look : {gold_down, gem_up}) look->SetVisible(m_bIfGem);
  // A switch of currency comes through here too, so it restarts the spring and plays the opening
  // sound just as a first showing does.
  SetVisible(true);
  goodsTable->Reposition();
  // Gem row i takes the place of gold row i, after the layout of the gold grid. With 6 gold rows
  // and 8 gem rows the first 6 are aligned this way and the last 2 stay where they were.
  for (size_t i = 0; i < std::min(m_listCrgeInfo.size(), m_listCrgeGemInfo.size()); ++i) {
    m_listCrgeGemInfo[i].crgeInfoObj->SetLocalPosition(m_listCrgeInfo[i].crgeInfoObj->LocalPosition());
  }
}

void ZQ_CrgePanel::SetVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  if (!bVisible) {
    PlayPanelCloseSound();
    return LeaveScene();
  }
  UISpring::Begin(*shopShowPanel->gameObject, Vec3(0), kStrengthOfSpring);
  EnterScene();
  PlayPanelOpenSound();
  ShowInheritVipTips();
}

void ZQ_CrgePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(close_btn)) {
    Close();
  } else if (pressed.Is(month_card_btn) || pressed.Is(cardInfo)) {
    OpenNobleGifts();
  } else if (pressed.Is(vip_btn)) {
    OpenVip();
  } else if (pressed.Is(btn_gem) || pressed.Is(btn_gold)) {
    m_bIfGem = pressed.Is(btn_gem);
    gold_selected->SetVisible(!m_bIfGem);
    gem_selected->SetVisible(m_bIfGem);
    changePanel();
  } else if (pressed.Is(vip_mark_spr)) {
    ShowInheritVipTips();
  } else if (pressed.Is(get_btn)) {
    Global::IsInLobby() ? ZQ_LbHttpMsgReq::GetAwardFuLiCenterReq(WelfareCenterReqDef::kWarmHeartGift)
                        : ShowAlert("请返回大厅领取");
  }
  // Generic because the two lists hold different row types. Only the list of the current currency
  // is searched, by the button of each row.
  const auto chooseAmong = [&](const auto& rows) {
    const auto row = std::ranges::find_if(rows, [&](const CrgeInfo& each) { return pressed.Is(each.crge_btn); });
    if (row != rows.end()) Choose(row->m_iGoodsID);
  };
  m_bIfGem ? chooseAmong(m_listCrgeGemInfo) : chooseAmong(m_listCrgeInfo);
}

void ZQ_CrgePanel::Close() {
  SetVisible(false);
  // Emptied before the call, so a second close doesn't repeat it, and a callback that sets a new
  // one doesn't lose it. `CloseFuncWithParam` stays set.
  std::exchange(CloseFunc, {})();
  CloseFuncWithParam(ZQ_ShopPanel::kLeft);
  ZQ_InfullManager::AnnounceWindowClosed();
  TradeScene::Current().ShowWaysToGold();
}

void ZQ_CrgePanel::OpenNobleGifts() {
  LeaveScene();
  ZQ_AristocraticGiftPanel::GetInstance()->EnterScene();
  ZQ_AristocraticGiftPanel::GetInstance()->DisplaySilver();
  PlayButtonSound();
}

void ZQ_CrgePanel::OpenVip() {
  PlaySound("charge_show_vip");
  LeaveScene();
  ZQ_VipPanel::GetInstance()->Display(m_iPTotalInfullNumPoint / kHundredths, {});
  // Reports the panel as left, while `CloseFunc` is kept for a later `Close`.
  CloseFuncWithParam(ZQ_ShopPanel::kLeft);
}

void ZQ_CrgePanel::Choose(int itemId) {
  // Recorded before `InfullFun` runs, so that the purchase can already find which list it came
  // from.
  ZQ_InfullManager::GetInstance().lastInfullPanelType =
      m_bIfGem ? ZQ_InfullManager::CRGE_GEM_PANEL : ZQ_InfullManager::CRGE_PANEL;
  InfullFun(itemId);
  SetVisible(false);
  // Tells of a chosen package for gems alone; a gold one ends without this call.
  if (m_bIfGem) CloseFuncWithParam(ZQ_ShopPanel::kPackageChosen);
}

void ZQ_CrgePanel::ShowVip(int iTotalInfullNumPoint) {
  REPLACEABLE(this, iTotalInfullNumPoint);
  // From hundredths to whole units, with the fraction dropped; the level, the label and the bar
  // all use the whole number.
  const int total = iTotalInfullNumPoint / kHundredths;
  const int level = Vip::GetVipLevel(total);
  const bool isAtTop = Vip::GetIsMaxVipLev(level);
  // Two badges share a name: the one under `vip_detail_info` is for the next level, the one under
  // `vip_part` for the present one.
  UISprite& nextBadge = *vip_detail_info->Find<UISprite>("vip_mark_spr");
  vip_part->Find<UISprite>("vip_mark_spr")->SetSpriteName(VipBadgeOf(level));
  next_level_lab->SetText(isAtTop ? "最大级别" : "下一级别");
  vip_part->Find("max_spr")->SetActive(isAtTop);
  vip_detail_info->Find("Label")->SetActive(!isAtTop);
  crge_lab->SetVisible(!isAtTop);
  next_crge_lab->SetVisible(!isAtTop);
  nextBadge.SetVisible(!isAtTop);
  // Has to return here, since the lines below look up `level + 1`, and the top level has no next
  // one.
  if (isAtTop) return ShowVipProgressAtTop(*vip_slider);
  const int next = Vip::GetCrgeNum(level + 1);
  nextBadge.SetSpriteName(VipBadgeOf(level + 1));
  crge_lab->SetText(total);
  next_crge_lab->SetText(next);
  ShowVipProgress(*vip_slider, total, next);
}

// Changes the local flag and the look of the gift's row; the claim itself is sent from `OnClick`.
void ZQ_CrgePanel::UpdateNuanxinState() {
  REPLACEABLE(this);
  Global::ifGetNuanXinBag = false;
  get_btn->SetActive(false);
  yilingqu_spr->SetActive(true);
}

void ZQ_CrgePanel::ShowInheritVipTips() {
  REPLACEABLE(this);
  // Reached at each opening through `SetVisible(true)` as well as by a press on the badge, so the
  // conditions are tested here and not by the callers.
  if (!Global::ifShowInheritVipTips || Global::iInheritVipInfullNum < 1) return;
  des_lab2->SetText(fmt::format("含奖励VIP经验值{}", Global::iInheritVipInfullNum / kHundredths));
  Reschedule(&ZQ_CrgePanel::HideInheritVipTips, kSecondsOfVipTip);
}

void ZQ_CrgePanel::ShowWeb(const std::string& szParam) {
  REPLACEABLE(this, szParam);
  m_webView = gameObject->GetOrAdd<WebView>();
  m_webView->OpenWeb(GetInfullUrl(szParam), "ZQ_CrgePanel");
  // `HandleWebClose` undoes the depth, the colour and the hidden list; a change to one of the two
  // methods needs its match in the other.
  collision->SetDepth(kDepthOverAll);
  collision->SetColor({1, 1, 1, 1});
  shopShowPanel->SetVisible(false);
}

std::string ZQ_CrgePanel::GetInfullUrl(const std::string& szParam) {
  REPLACEABLE(this, szParam);
  const std::string url = PayAddress::PayPage(0, Global::m_iUserId, szParam).Text();
  // The log gets the stripped form, while the caller gets the whole address. Keep `url` itself out
  // of the log.
  Log::Info("infull Url: {}", PayAddress::WithoutSecrets(url));
  return url;
}

void ZQ_CrgePanel::HandleWebClose(const std::string& content) {
  REPLACEABLE(this, content);
  collision->SetDepth(kDepthBehindAll);
  collision->SetColor({1, 1, 1, kAlphaOfMask});
  if (m_webView) m_webView->DestroyComponent();
  shopShowPanel->SetVisible(true);
  // `content` isn't examined, so the text speaks of success only with an "if". The channel alone
  // picks which membership it names.
  ShowAlert(Global::g_iChannelType == kAmbrelChannel
                ? "如果您已成功成为Ambrel会员,请先退出游戏再进入,即可领取Ambrel礼包"
                : "如果您已成功成为Cyvane会员,请先退出游戏再进入,即可领取Cyvane礼包");
}

// `GetInstance` calls this once for each panel it makes, right after the recipe.
void ZQ_CrgePanel::Init() { REPLACEABLE(this); }

void ZQ_CrgePanel::Infull(int iItemId) { REPLACEABLE(this, iItemId); }

void ZQ_CrgePanel::HideInheritVipTips() { REPLACEABLE(this); }
