/*
 * Shows the wheel that a player may turn after sharing, with prizes taken from g_LumioLottConfig.
 * A press on the draw button sends the request; OnLottSucess finds the sector of the prize, starts
 * the spin and sets the lights running. The base class's timer then calls ShowChooseEff, and
 * ShowAwardInfo follows to hand over to the award panel and close the wheel. Showing and hiding
 * extend the base class's versions, mainly to stop the lights.
 */
#include "lobby/wheels/ZQ_LbShareLottPanel.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "net/records/lobby/ActivityRecords.h"
#include "net/records/lobby/ShareWheel.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/effects/SZUIRenderQueueToWidget.h"
#include "ui/kit/PropSlots.h"

namespace {

using Props = ZQ_PropManage;

// 360 degrees shared among the ten sectors.
constexpr int kSectorDegrees = 36;
constexpr double kClosingSeconds = 0.5;
constexpr double kAwardDelay = 2;
// The lights form three groups by the remainder of their index, and one group is lit at a time.
constexpr int kLightThirds = 3;

}  // namespace

void ZQ_LbShareLottPanel::Start() {
  REPLACEABLE(this);
  // A second start would add the sprites and effects again.
  if (!StartWheel()) return;
  for (int i = 0; i < kSectors; ++i)
    awardSprs.push_back(award_table_tex->gameObject->FindDeep(fmt::format("award_spr_{}", i))->Get<UISprite>());
  eff_choujiang = AddEffect("eff_zp_1_choujiang_prefab", -20);
  eff_xuanzhong = AddEffect("eff_zp_1_xuanzhong_prefab", -20);
  eff_zhuanpan = AddEffect("eff_zp_1_prefab", -15);
  eff_wait = AddEffect("eff_zp_1_wait_prefab", -25);
  eff_zhuanpan->SetActive(true);
  PutUnderCaption(*eff_wait);
  zhuanpan_mask = gameObject->Find("turn_table/zhuanpan_mask");
  zhuanpan_mask->SetActive(false);
  // The objects are numbered from 01, so index 0 holds "light01".
  for (int i = 0; i < kLights; ++i) m_lightSpr[i] = gameObject->FindDeep(fmt::format("light{:02}", i + 1));
  closeAllLight();
  init();
  gameObject->Get<ClipPlayer>()->Stop();
  Hide();
}

// The effect starts out inactive; the steps of a turn switch it on and off.
Ref<GameObject> ZQ_LbShareLottPanel::AddEffect(const std::string& key, float y) {
  const Ref<GameObject> effect = AssetsUtil::Instantiate(key, tex01->gameObject);
  effect->SetLocalScale(Vec3(1));
  effect->SetLocalPosition({0, y, 0});
  effect->SetActive(false);
  return effect;
}

// Under that of the draw button.
void ZQ_LbShareLottPanel::PutUnderCaption(GameObject& effect) {
  SZUIRenderQueueToWidget& sorter = *effect.Add<SZUIRenderQueueToWidget>();
  sorter.widget = lott_btn->gameObject->Find<UISprite>("lab_spr");
  // One below the caption's place in the render queue, so the caption stays readable over the
  // effect.
  sorter.rendererQOffset = -1;
  sorter.IsInfectChildren = true;
}

void ZQ_LbShareLottPanel::init() {
  REPLACEABLE(this);
  const auto& sectors = ZQ_GlobalData::g_LumioLottConfig;
  for (int i = 0; i < kSectors; ++i) {
    // The configuration may hold fewer prizes than the wheel has sectors. With three, sectors 3 to
    // 9 lose their picture and text instead of being read past the end of the list.
    const bool holdsPrize = i < std::ssize(sectors);
    awardSprs[i]->SetVisible(holdsPrize);
    awardLabs[i]->SetText(holdsPrize ? Props::getItemNumText(sectors[i].iAwardID, sectors[i].iAwardNum) : "");
    if (holdsPrize) ShowPropPicture(*awardSprs[i], Props::GetSprLink(sectors[i].iAwardID));
  }
}

void ZQ_LbShareLottPanel::ShowPanel() {
  REPLACEABLE(this);
  zhuanpan_mask->SetActive(false);
  closeAllLight();
  PrizeWheelPanel::ShowPanel();
  gameObject->Get<ClipPlayer>()->Stop();
}

void ZQ_LbShareLottPanel::HidePanel() {
  REPLACEABLE(this);
  closeAllLight();
  // Drops what is left of a turn, so that no result or award appears over a closed wheel.
  CancelAllLater();
  PrizeWheelPanel::HidePanel();
}

void ZQ_LbShareLottPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  // Stands before both buttons, so during a draw the wheel can't be closed and a second request
  // can't go out.
  if (IsBusy(ZQ_LbMsgType::LUMIO_SHARE_LOTTERY)) return;
  if (pressed.Is(close_spr)) {
    eff_wait->SetActive(false);
    closeAllLight();
    gameObject->Get<ClipPlayer>()->Play();
    return Close(kClosingSeconds);
  }
  if (!pressed.Is(lott_btn)) return;
  // Each of these three states has its own message; any other lets the draw go ahead.
  if (ZQ_GlobalData::g_lumioLott == share_wheel::kNotShared) return ShowAlert("请先分享再抽奖哦！");
  if (ZQ_GlobalData::g_lumioLott == share_wheel::kHasDrawn) return ShowAlert("请明日再来抽奖哦！");
  if (ZQ_GlobalData::g_lumioLott == share_wheel::kLimitReached) return ShowAlert("抽奖次数已到上限！");
  PlaySound("zq_research");
  OnLott();
}

void ZQ_LbShareLottPanel::OnLott() {
  REPLACEABLE(this);
  ZQ_LbHttpMsgReq::SendLumioShareReq(share_wheel::kDraw);
}

void ZQ_LbShareLottPanel::OnLottSucess(int iAwardID, int iAwardNum) {
  REPLACEABLE(this, iAwardID, iAwardNum);
  // Set before the sector is looked up, because TellNoSector clears it again when the prize isn't
  // on the wheel.
  m_bRotating = true;
  m_iAwardID = iAwardID;
  m_iAwardNum = iAwardNum;
  const int sector = Find(ZQ_GlobalData::g_LumioLottConfig);
  if (sector < 0) return TellNoSector();
  // Points at the middle of the sector: sector 0 gives -18, sector 3 gives -126 and sector 9 gives
  // -342. All of them stay within the single turn that TurnTo counts on.
  TurnTo(-kSectorDegrees * sector - kSectorDegrees / 2);
  PlaySound("lobby_zhuanpan");
  startLight();
  ZQ_LbHttpMsgReq::SendGetNewDailyTaskInfoReq();
}

void ZQ_LbShareLottPanel::ShowChooseEff() {
  REPLACEABLE(this);
  PrizeWheelPanel::ShowChooseEff();
  zhuanpan_mask->SetActive(true);
  ShowAwardAfter(kAwardDelay);
}

void ZQ_LbShareLottPanel::ShowAwardInfo() {
  REPLACEABLE(this);
  ZQ_LbMainMediator::Instance()->GetAwardPanel()->Display(
      {.type = GetAwardStruct::kGift, .awardId = {m_iAwardID}, .awardNum = {m_iAwardNum}});
  // The wheel is hidden before OnLottOver releases it, so it can't be pressed again under the
  // award.
  HidePanel();
  OnLottOver();
}

void ZQ_LbShareLottPanel::closeAllLight() {
  REPLACEABLE(this);
  // Without this the next tick of the running lights would switch a group on again.
  CancelLater(&ZQ_LbShareLottPanel::ShowResultLight);
  for (const auto& light : m_lightSpr) light->SetActive(false);
}

void ZQ_LbShareLottPanel::startLight() {
  REPLACEABLE(this);
  // Ends an earlier run first, so that two timers don't advance the index together.
  closeAllLight();
  m_iLightIndex = 0;
  Repeat(&ZQ_LbShareLottPanel::ShowResultLight, 0.1, 0.3);
}

void ZQ_LbShareLottPanel::ShowResultLight() {
  REPLACEABLE(this);
  // With the index at 1, the lights at 1, 4, 7 and so on are lit. The index then moves to 2 and
  // back to 0, which makes the light seem to run.
  for (int i = 0; i < kLights; ++i) m_lightSpr[i]->SetActive(i % kLightThirds == m_iLightIndex);
  m_iLightIndex = (m_iLightIndex + 1) % kLightThirds;
}
