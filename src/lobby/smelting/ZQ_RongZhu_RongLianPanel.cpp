/*
 * Turns a wanted number of coins into whole pieces of the chosen prop, sends them to be melted and
 * books the coins that come back. The slider, the two step buttons and a change of row all end in
 * ChooseAmount, which limits and rounds the amount, passes it to the rows and redraws. A melt runs
 * from RongLian through SendRongLianPropReq to HandleRongLianInfo and TakeCoins. TakeBelongings
 * then rebuilds the rows once the player's belongings have been fetched anew.
 */
#include "lobby/smelting/ZQ_RongZhu_RongLianPanel.h"

#include "app/CenterServerManage.h"
#include "data/config/JsonUtil.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Strings.h"
#include "engine/input/BoxCollider.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UISlider.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/smelting/SmeltingChannel.h"
#include "lobby/smelting/ZQ_RongZhuPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/PropSlots.h"

namespace {

constexpr std::array kAgentsWithoutMelting{206, 231};
constexpr const char* kLimitReached = "您已到达今日获取铸币上限咯~~~";

std::string PictureOf(int propId) { return fmt::format("prop_{}", propId); }

// A step of 0 holds nothing.
int StepsIn(int amount, int step) { return step == 0 ? 0 : amount / step; }

}  // namespace

RongZhu_PropItem::RongZhu_PropItem(GameObject& row)
    : SmeltingRow(row), m_propSprite(row.Find<UISprite>("spr_Prop")), m_lab_PropNum(row.Find<UILabel>("lab_PropNum")) {}

void RongZhu_PropItem::Reset(const RongLianPropConfig& config, int maxNum) {
  REPLACEABLE(this, config, maxNum);
  m_config = config;
  MaxNum = maxNum;
  m_selectedNum = 0;
}

// Rounds down to whole pieces: 50 coins at 20 a piece make 2. A negative amount counts as 0, and
// so does a PropValue of 0, through StepsIn.
void RongZhu_PropItem::SetPropNumByZB(int zbNum) {
  REPLACEABLE(this, zbNum);
  m_selectedNum = StepsIn(std::max(zbNum, 0), m_config.PropValue);
}

void RongZhu_PropItem::UpdateView() {
  REPLACEABLE(this);
  ShowPropPicture(*m_propSprite, PictureOf(GetPropID()));
  // The number turns red when the amount takes more pieces than the player had at the last Reset,
  // and is green otherwise. Choosing too many is allowed here; RongLian refuses it.
  m_lab_PropNum->SetText(fmt::format("[{}]{}[-]", MaxNum < m_selectedNum ? "f62b56" : "21f58c", m_selectedNum));
}

GameObject* RongZhu_PropItem::GetSprObj() const { return m_propSprite->gameObject; }

Ref<ZQ_RongZhu_RongLianPanel> ZQ_RongZhu_RongLianPanel::GetInstance() {
  REPLACEABLE();
  // This must be read before Provide fills m_instance. Otherwise a new panel couldn't be told from
  // one already in use, and only the new one may be hidden.
  const bool isNew = !m_instance;
  Provide(m_instance, "ZQ_RongZhu_RongLianPanel");
  if (isNew) m_instance->SetVisible(false);
  return m_instance;
}

bool ZQ_RongZhu_RongLianPanel::IsOffered() {
  return !std::ranges::count(kAgentsWithoutMelting, CenterServerManage::m_iAgentID);
}

void ZQ_RongZhu_RongLianPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanelNew::Start();
  LoadItem("ZQ_Rongzhu_Item_prop_prefab", "获取熔炼面板Item失败！");
}

void ZQ_RongZhu_RongLianPanel::OnEnable() {
  REPLACEABLE(this);
  smelting::Listen({this, &ZQ_RongZhu_RongLianPanel::HandleRongLianInfo});
}

void ZQ_RongZhu_RongLianPanel::OnDisable() {
  REPLACEABLE(this);
  // The object and method must be the same pair that OnEnable registered.
  smelting::StopListening({this, &ZQ_RongZhu_RongLianPanel::HandleRongLianInfo});
}

void ZQ_RongZhu_RongLianPanel::Show() {
  REPLACEABLE(this);
  if (!IsOffered()) return;
  BasePanelNew::Show();
  m_currentSelectedPropIndex = 0;
  // The slider reports to this panel only between Show and Hide, which clears the callback again.
  slider_propNum->onDragFinished.Set({this, &ZQ_RongZhu_RongLianPanel::OnSliderReleased});
}

void ZQ_RongZhu_RongLianPanel::Hide() {
  REPLACEABLE(this);
  slider_propNum->onDragFinished.Clear();
  // The coins and the rows' numbers go back to 0 together, so the next Show doesn't start from an
  // old choice.
  m_currentSelectedPropIndex = m_selectedZhuBi = 0;
  for (const auto& item : m_propItems) {
    item->m_selectedNum = 0;
    item->Unselect();
  }
  SmeltingPanel::Hide();
}

void ZQ_RongZhu_RongLianPanel::RefreshData(int zhuBiNum, int zhuBiMax, int zhuBiNums,
                                           const std::vector<RongLianPropConfig>& propConfigs) {
  REPLACEABLE(this, zhuBiNum, zhuBiMax, zhuBiNums, propConfigs);
  m_zhuBiNum = zhuBiNum;
  m_zhuBiMaxNum = zhuBiMax;
  m_zhuBiNums = zhuBiNums;
  // TakeBelongings passes m_configs itself, so this can be a self-assignment, which a vector
  // survives unchanged. Don't clear m_configs before it.
  m_configs = propConfigs;
  // Sorting is free to change the order because a melt request names the prop by its id and not by
  // its row.
  std::ranges::stable_sort(m_configs, {}, &RongLianPropConfig::PropID);
  FitRows(m_propItems, m_configs.size(), *propContent->gameObject,
          [this](RongZhu_PropItem& item) { AddClick(item.GetSprObj()); });
  for (size_t i = 0; i < m_configs.size(); ++i) {
    m_propItems[i]->Reset(m_configs[i], smelting::CountOf(m_configs[i].PropID));
  }
  // Keeps the amount chosen so far, but fits it to the new allowance and the current row's price.
  // This also fills in the rows' numbers and redraws the panel.
  ChooseAmount(m_selectedZhuBi);
}

// Gives null when the index has no row, as with an empty list, so callers have to check.
RongZhu_PropItem* ZQ_RongZhu_RongLianPanel::CurrentItem() const {
  return HasRow(m_propItems, m_currentSelectedPropIndex) ? m_propItems[m_currentSelectedPropIndex].get() : nullptr;
}

void ZQ_RongZhu_RongLianPanel::ChangeSelectedNum(int n) {
  REPLACEABLE(this, n);
  // The player is told about the limit, and ChooseAmount then cuts the amount down to it, so the
  // request still has an effect.
  if (n > Allowance()) smelting::Tell(kLimitReached);
  ChooseAmount(n);
}

// As much of it as whole pieces of the chosen prop yield.
void ZQ_RongZhu_RongLianPanel::ChooseAmount(int coins) {
  // Without a current row the former step stays in force.
  if (const RongZhu_PropItem* item = CurrentItem()) m_sliderStep = item->GetPropPrice();
  // Limits first and rounds afterwards: 70 coins with an allowance of 60 and a step of 25 give 60,
  // then 2 steps, so 50. An allowance below 0 gives 0, and a step of 0 also gives 0.
  m_selectedZhuBi = StepsIn(std::max(std::min(coins, Allowance()), 0), m_sliderStep) * m_sliderStep;
  // Each row works out its number from its own PropValue, so the same coins show as different
  // counts.
  for (const auto& item : m_propItems) item->SetPropNumByZB(m_selectedZhuBi);
  UpdateView();
}

void ZQ_RongZhu_RongLianPanel::OnSliderReleased() {
  // Rounding to the nearest coin matters because the slider's value is a fraction. A product just
  // under a whole step would otherwise be cut off and land one step lower in ChooseAmount.
  ChangeSelectedNum(std::nearbyint(slider_propNum->GetValue() * Allowance()));
}

void ZQ_RongZhu_RongLianPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(btn_Add)) {
    if (!m_propItems.empty()) ChangeSelectedNum(m_selectedZhuBi + m_sliderStep);
  } else if (pressed.Is(btn_Sub)) {
    if (!m_propItems.empty()) ChangeSelectedNum(m_selectedZhuBi - m_sliderStep);
  } else if (pressed.Is(btn_Close)) {
    PlayButtonSound();
    Hide();
  } else if (pressed.Is(btn_RongLian)) {
    RongLian();
  } else if (const int index = RowOf(m_propItems, pressed); HasRow(m_propItems, index)) {
    Choose(index);
  }
}

void ZQ_RongZhu_RongLianPanel::Choose(int index) {
  // CurrentItem reads the index, so the old row has to be unselected before the index changes.
  // UpdateView selects the new one.
  if (RongZhu_PropItem* before = CurrentItem()) before->Unselect();
  m_currentSelectedPropIndex = index;
  ChooseAmount(m_selectedZhuBi);
}

void ZQ_RongZhu_RongLianPanel::RongLian() {
  REPLACEABLE(this);
  if (Allowance() < 1) return smelting::Tell(kLimitReached);
  if (m_selectedZhuBi < 1) return smelting::Tell("当前未选取任何铸币");
  const RongZhu_PropItem* item = CurrentItem();
  if (!item || !GDUtil::LobbyPlayerNode()) return;
  // Counts the prop afresh, since the row's MaxNum dates from the last RefreshData.
  if (smelting::CountOf(item->GetPropID()) < item->m_selectedNum) return smelting::Tell("道具数量不足！");
  SendRongLianPropReq({{item->GetPropID(), item->m_selectedNum}});
  // A second press before the reply now stops at the check for an empty amount, unless the player
  // chooses again.
  m_selectedZhuBi = 0;
}

void ZQ_RongZhu_RongLianPanel::SendRongLianPropReq(const std::vector<RongLianPropData>& data) {
  REPLACEABLE(this, data);
  std::vector<std::string> props;
  for (const RongLianPropData& prop : data) props.push_back(JsonUtil::SerializeObject(prop));
  // The request carries a JSON array with one object for each prop, even when there is just one.
  smelting::Send(kMeltProps, 0, "[" + str::Join(props, ",") + "]");
  // Kept for TakeCoins, which needs to know whether red gems were among the melted props.
  m_lastSendReqData = data;
}

void ZQ_RongZhu_RongLianPanel::HandleRongLianInfo(int msgType, const Bytes& data) {
  REPLACEABLE(this, msgType, data);
  const auto reply = smelting::ReplyOf(msgType, data);
  if (!reply) return;
  if (reply->iResult != 0) {
    smelting::Tell(smelting::kFailed, {this, &ZQ_RongZhu_RongLianPanel::Hide});
    return Log::Error(smelting::kFailed);
  }
  if (reply->reqType != kMeltProps) return;
  if (const auto melt = smelting::TextOf<RongLianResp>(*reply)) TakeCoins(melt->Badge);
}

void ZQ_RongZhu_RongLianPanel::TakeCoins(int count) {
  m_zhuBiNum += count;
  // Raising today's yield is what lowers Allowance, before the server sends new totals.
  m_zhuBiNums += count;
  ZQ_RongZhuPanel::GetInstance()->SetBadge(m_zhuBiNum);
  // Red gems are also held as a number on the player node and shown on the main panel, so both are
  // lowered here by the amount sent.
  const auto gems = std::ranges::find(m_lastSendReqData, ZQ_PropManage::g_iRedGemID, &RongLianPropData::PropID);
  if (gems != m_lastSendReqData.end()) {
    const auto player = GDUtil::LobbyPlayerNode();
    player->m_iIntegral(player->m_iIntegral() - gems->PropNum);
    ZQ_LbMainMediator::Instance()->PlayMainPanel()->SetGem(player->m_iIntegral());
  }
  smelting::AskForBelongings();
  ZQ_LbMainMediator::Instance()->RefreshPropAndEquipmentResp.AddOnce({this, &ZQ_RongZhu_RongLianPanel::TakeBelongings});
  smelting::ShowAward(kCastingCoin, count);
}

void ZQ_RongZhu_RongLianPanel::TakeBelongings() {
  // Leaves the signal after one call, so later refreshes don't rebuild this panel until another
  // melt has asked for them.
  ZQ_LbMainMediator::Instance()->RefreshPropAndEquipmentResp.Remove({this, &ZQ_RongZhu_RongLianPanel::TakeBelongings});
  RefreshData(m_zhuBiNum, m_zhuBiMaxNum, m_zhuBiNums, m_configs);
}

void ZQ_RongZhu_RongLianPanel::UpdateView() {
  lab_SelectNum->SetText(m_selectedZhuBi);
  lab_Tip_0->SetText(
      fmt::format("[8dadfc]每日最多可通过熔炼道具获取[-][fffc00]{}[-][8dadfc]铸币，当前还可以获取[-]"
                  "[fffc00]{}个[-]",
                  m_zhuBiMaxNum, Allowance()));
  lab_Zb_Num->SetText(fmt::format("[c2f2fe]拥有[-][21f58c]{}[-]", m_zhuBiNum));
  ShowSlider();
  if (RongZhu_PropItem* item = CurrentItem()) {
    item->Select();
    ShowPropPicture(*spr_PlayerProp, PictureOf(item->GetPropID()));
    lab_PlayerPropNum->SetText(smelting::CountOf(item->GetPropID()));
  }
  for (const auto& item : m_propItems) item->UpdateView();
}

void ZQ_RongZhu_RongLianPanel::ShowSlider() {
  const int allowance = Allowance();
  // Adding needs room for one more full step: with 60 allowed, 50 chosen and a step of 25, the 10
  // left are too few and the button turns gray.
  const bool canAdd = StepsIn(allowance - m_selectedZhuBi, m_sliderStep) > 0;
  const bool canSubtract = allowance > 0 && m_selectedZhuBi > 0;
  ShowButton(*btn_Add, "rlzb_btn_+", canAdd);
  ShowButton(*btn_Sub, "rlzb_btn_-", canSubtract);
  for (Component* part : std::initializer_list<Component*>{slider_propNum, spr_prop_Bg, spr_Prop_Thumb}) {
    if (const auto collider = part->gameObject->Get<BoxCollider>()) collider->SetEnabled(canAdd || canSubtract);
  }
  // The slider counts both its ends as values.
  slider_propNum->numberOfSteps = allowance < 1 ? 0 : StepsIn(allowance, m_sliderStep) + 1;
  // With 100 allowed and a step of 25 the slider has 5 values, and 50 chosen coins put it at 0.5.
  // ChooseAmount has already brought the amount to 0 when the allowance is below 1, so this never
  // divides by 0.
  const float share = m_selectedZhuBi < 1 ? 0 : static_cast<float>(m_selectedZhuBi) / allowance;
  // When nothing more can be earned today, the slider stands at its far end.
  slider_propNum->SetValue(allowance < 1 ? 1 : share);
}

void ZQ_RongZhu_RongLianPanel::ShowButton(UISprite& button, const std::string& picture, bool possible) {
  button.SetSpriteName(possible ? picture : picture + "_gray");
  button.gameObject->Get<BoxCollider>()->SetEnabled(possible);
}
