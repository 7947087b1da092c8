/*
 * Exchanges gun fragments for guns with a limited term, one exchange at a time. A press on a row's
 * button leads through AskToExchange and a confirmation to SendExchangeReq, which sets m_runnning.
 * The panel then waits for two answers in turn, the exchange reply and the refreshed belongings,
 * and awaited_ follows whichever is due. TakeBelongings ends the wait and redraws the rows; a
 * failed reply or a failure found in Update ends it early.
 */
#include "lobby/smelting/ZQ_RongZhu_SuiPianPanel.h"

#include "assets/AssetsUtil.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "engine/draw/Texture.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/smelting/SmeltingChannel.h"
#include "lobby/smelting/ZQ_RongZhu_AlertPanel.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/PropSlots.h"

namespace {

using Type = ZQ_LbMsgType;

constexpr int kSmallPicture = 1422;  // this gun's picture is drawn at its size, all others larger
constexpr Vec3 kLargePictureScale{0.55f, 0.55f, 1};

}  // namespace

RongZhu_Fragment_Item::RongZhu_Fragment_Item(GameObject& row)
    : SmeltingRow(row),
      m_itemName(row.Find<UILabel>("lab_GunName")),
      m_itemData(row.Find<UILabel>("lab_GunName/lab_periodOfValidity")),
      m_texGun(row.Find<UITexture>("tex_Gun")),
      m_propBg(row.Find("spr_Bg")),
      m_btn(row.Find("btn_ButyItem")),
      m_fragmentIcon(row.Find<UISprite>("btn_ButyItem/spr_propIcon")),
      m_btnContent(row.Find<UILabel>("btn_ButyItem/lab_BtnContent")) {}

void RongZhu_Fragment_Item::Reset(const FragmentConfig& config) {
  REPLACEABLE(this, config);
  // Nothing is drawn yet; the panel calls UpdateView once all rows have their data.
  m_config = config;
}

void RongZhu_Fragment_Item::UpdateView() {
  REPLACEABLE(this);
  // Without a player there is nothing to count, so the row keeps what it showed before.
  if (!GDUtil::LobbyPlayerNode()) return;
  m_itemName->SetText(ZQ_SpecialGunProfiles::GetEquipmentName(GetPropID()));
  m_itemData->SetText(fmt::format("有效期{}天", m_config.PropNum));
  // Stored as well as shown, so AskToExchange judges by the same number the player sees.
  m_fragmentNum = smelting::CountOf(m_config.FragmentId);
  const std::string count = std::to_string(m_fragmentNum);
  // Only the owned count turns red, and only when it is too low: 3 of 10 gives a red 3 before
  // \"/10\", while 12 of 10 stays plain.
  m_btnContent->SetText(
      fmt::format("{}/{} 兑换", m_fragmentNum < GetPrice() ? "[f62b56]" + count + "[-]" : count, GetPrice()));
  ShowPropPicture(*m_fragmentIcon, fmt::format("prop_{}", m_config.FragmentId));
  // The picture's name comes from the fragment's profile, not the gun's. Without a profile the
  // texture stays as it is.
  if (const auto fragment = ZQ_PropManage::GetPropDes(m_config.FragmentId))
    m_texGun->SetMainTexture(AssetsUtil::GetAsset<Texture>(fragment->strPropDepict[2] + "_png"));
  // The scale is set in both cases because FitRows may leave a row in place for another gun.
  m_texGun->gameObject->SetLocalScale(GetPropID() == kSmallPicture ? Vec3(1) : kLargePictureScale);
}

Ref<ZQ_RongZhu_SuiPianPanel> ZQ_RongZhu_SuiPianPanel::GetInstance() {
  REPLACEABLE();
  return Provide(m_instance, "ZQ_RongZhu_SuiPianPanel");
}

void ZQ_RongZhu_SuiPianPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanelNew::Start();
  LoadItem("ZQ_Rongzhu_Item_SuiPian_prefab", "获取碎片面板Item失败！");
}

void ZQ_RongZhu_SuiPianPanel::OnEnable() {
  REPLACEABLE(this);
  smelting::Listen({this, &ZQ_RongZhu_SuiPianPanel::HandleFragmentExchangeInfo});
  if (const auto lobby = ZQ_LbMainMediator::Instance())
    lobby->RefreshPropAndEquipmentResp.AddOnce({this, &ZQ_RongZhu_SuiPianPanel::TakeBelongings});
}

void ZQ_RongZhu_SuiPianPanel::OnDisable() {
  REPLACEABLE(this);
  smelting::StopListening({this, &ZQ_RongZhu_SuiPianPanel::HandleFragmentExchangeInfo});
  if (const auto lobby = ZQ_LbMainMediator::Instance())
    lobby->RefreshPropAndEquipmentResp.Remove({this, &ZQ_RongZhu_SuiPianPanel::TakeBelongings});
}

void ZQ_RongZhu_SuiPianPanel::Hide() {
  REPLACEABLE(this);
  SmeltingPanel::Hide();
}

void ZQ_RongZhu_SuiPianPanel::RefreshData(const std::vector<FragmentConfig>& propConfigs) {
  REPLACEABLE(this, propConfigs);
  FitRows(m_propItems, propConfigs.size(), *Content->gameObject, [this](RongZhu_Fragment_Item& item) {
    AddClick({item.GetSprObj(), item.GetBtnObj()});
  });
  // Rows match the server's list one to one, so a row's index can be sent as the offer's position
  // without translation.
  for (size_t i = 0; i < propConfigs.size(); ++i) m_propItems[i]->Reset(propConfigs[i]);
  UpdateView();
}

void ZQ_RongZhu_SuiPianPanel::UpdateView() {
  for (const auto& item : m_propItems) item->UpdateView();
}

void ZQ_RongZhu_SuiPianPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  // While an exchange is under way every press is ignored, the close button's included. Each way
  // out of the wait must therefore clear m_runnning, or the panel stays deaf.
  if (m_runnning) return;
  if (pressed.Is(btn_Close)) {
    PlayButtonSound();
    return Hide();
  }
  for (int i = 0; i < std::ssize(m_propItems); ++i) {
    if (pressed.Is(m_propItems[i]->GetBtnObj())) return AskToExchange(i);
  }
}

void ZQ_RongZhu_SuiPianPanel::AskToExchange(int index) {
  const int owned = m_propItems[index]->GetFragmentNum();
  const int price = m_propItems[index]->GetPrice();
  // The confirmation opens only when the fragments suffice, so the remainder it names is 0 or
  // more.
  if (owned < price) return smelting::Tell("碎片不足无法兑换！");
  ZQ_RongZhu_AlertPanel::GetInstance()->ShowAlertPanel(
      fmt::format("是否消耗{}对应碎片进行兑换？", price),
      fmt::format("(当前：{}碎片，兑换后剩余：{}碎片)", owned, owned - price),
      {this,
       [this, index](GameObject&) {
         // Set on confirmation, not on the press, so a declined question leaves the index alone.
         m_currentSelectedPropIndex = index;
         SendExchangeReq(index);
         ZQ_RongZhu_AlertPanel::GetInstance()->CloseAlertPanel();
       }},
      {});
}

void ZQ_RongZhu_SuiPianPanel::SendExchangeReq(int index) {
  REPLACEABLE(this, index);
  // The panel is blocked only if Send reports success; otherwise no reply would come to free it.
  m_runnning = smelting::Send(kExchangeFragments, index);
  if (m_runnning) awaited_.Begin(Type::GET_RONGZHU_INFO);
}

void ZQ_RongZhu_SuiPianPanel::StopRunning() {
  // The wait and the flag end together. Clearing the flag alone would leave awaited_ following an
  // answer nobody needs.
  awaited_.Arrived();
  m_runnning = false;
}

void ZQ_RongZhu_SuiPianPanel::Update() {
  // This frees the panel when the awaited answer fails to come, in either stage of the exchange.
  if (awaited_.TakeFailure()) m_runnning = false;
}

void ZQ_RongZhu_SuiPianPanel::HandleFragmentExchangeInfo(int msgType, const Bytes& data) {
  REPLACEABLE(this, msgType, data);
  const auto reply = smelting::ReplyOf(msgType, data);
  if (!reply) return;
  if (reply->iResult != 0) {
    StopRunning();
    return Log::Error("熔铸——碎片兑换面板请求失败！");
  }
  if (reply->reqType != kExchangeFragments) return;
  const auto exchange = smelting::TextOf<FragmentResp>(*reply);
  // A reply that can't be read ends the exchange here, as no belongings are asked for that could
  // end it later.
  if (!exchange) return StopRunning();
  smelting::AskForBelongings();
  // The wait passes on to the second answer while m_runnning stays set. The counts on the rows are
  // out of date until then, and another exchange would be judged by them.
  awaited_.Begin(Type::GET_PROP_AND_EQUIPMENT);
  smelting::ShowAward(exchange->PropID, exchange->PropNum);
}

void ZQ_RongZhu_SuiPianPanel::TakeBelongings() {
  // Frees the panel before the redraw, which reads the new fragment counts.
  StopRunning();
  UpdateView();
}
