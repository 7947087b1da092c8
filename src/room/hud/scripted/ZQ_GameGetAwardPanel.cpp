/*
 * Presents a list of awards in up to two centred rows and sends them off as drops once the player
 * confirms. Display resets what an earlier round left, lays out the slots and starts a chain of
 * timed calls: showSingle reveals one slot per call, then schedules the confirm button and the
 * labels. OnClick launches the drops from the positions stored in sprPos and schedules both the
 * hiding and the caller's action. Start has to come first, since it collects the slots and their
 * template positions.
 */
#include "room/hud/scripted/ZQ_GameGetAwardPanel.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Log.h"
#include "engine/input/BoxCollider.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/OwnDrop.h"
#include "trade/awards/AwardHelpers.h"

namespace {

using Awards = ZQ_GameGetAwardPanel;

constexpr int kColumns = 4;
constexpr int kSlots = 2 * kColumns;
constexpr float kCrowdedScale = 0.8f;
constexpr float kDropOfSingleRow = 30;
constexpr float kSpreadOfShortRow = 20;
constexpr double kSecondsBetweenAwards = 0.1;

}  // namespace

void ZQ_GameGetAwardPanel::Start() {
  REPLACEABLE(this);
  // A second run would append the eight slots to awardList and oldPos once more.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  SetVisible(false);
  for (int slot = 0; slot < kSlots; ++slot) {
    awardList.push_back(gameObject->Find(fmt::format("award_{}", slot)));
    oldPos.push_back(awardList.back()->LocalPosition());
  }
  awardSprs = {award_spr0, award_spr1, award_spr2, award_spr3, award_spr4, award_spr5, award_spr6, award_spr7};
  awardLabs = {award_num_lab_0, award_num_lab_1, award_num_lab_2, award_num_lab_3,
               award_num_lab_4, award_num_lab_5, award_num_lab_6, award_num_lab_7};
  m_effCaidai = AssetsUtil::Instantiate("eff_UI_caidai_prefab", mask->gameObject);
  m_effCaidai->ResetLocal();
  m_effCaidai->SetActive(false);
}

// The shorter list decides, so an id without an amount, or the reverse, is ignored and neither
// list is read past its end.
int ZQ_GameGetAwardPanel::AwardCount() const { return std::min(m_iAwardId.size(), m_iAwardNum.size()); }
int ZQ_GameGetAwardPanel::ShownCount() const { return std::min(AwardCount(), kSlots); }

void ZQ_GameGetAwardPanel::Display(const GameGetAwardStruct& getAward, Callback<void()> complete) {
  REPLACEABLE(this, getAward, complete);
  // The last display may still be closing, and must neither hide this one nor take its action.
  if (IsPending(&Awards::Complete)) Complete();
  CancelAllLater();
  gameObject->Get<ClipPlayer>()->Stop();

  // Complete above empties completeFun, so the new action may be stored only after it.
  completeFun = complete;
  m_effCaidai->SetActive(true);
  bangBangBangIndex = 0;
  PlaySound("zq_com_lvup");
  // OnClick switched the collider off when the last display was confirmed.
  confirm_btn->gameObject->Get<BoxCollider>()->SetEnabled(true);
  gameObject->SetLocalScale(Vec3(1));
  gameObject->Get<UIPanel>()->SetAlpha(1);
  SetVisible(true);
  m_iLottType = getAward.type;
  m_iAwardId = getAward.awardId;
  m_iAwardNum = getAward.awardNum;

  LayOut();
  sprPos.clear();
  for (int slot = 0; slot < kSlots; ++slot) {
    // Taken after LayOut and for all eight slots, so OnClick can index sprPos with any remainder
    // of kSlots.
    sprPos.push_back(awardList[slot]->LocalPosition());
    awardList[slot]->SetActive(false);
    awardLabs[slot]->SetVisible(false);
  }
  for (int slot = 0; slot < ShownCount(); ++slot) {
    const int id = m_iAwardId[slot];
    awardSprs[slot]->SetSpriteName(getSprLink(id));
    awardLabs[slot]->SetText(ZQ_PropManage::getItemNumText(id, m_iAwardNum[slot], false, true, true) +
                             ZQ_PropManage::getItemNameStr(id, true));
  }
  Later(&Awards::showSingle, kSecondsBetweenAwards);
  confirm_btn->SetVisible(false);
}

void ZQ_GameGetAwardPanel::LayOut() {
  const int count = ShownCount();
  const float scale = count >= kColumns ? kCrowdedScale : 1;
  for (const Ref<GameObject>& slot : awardList) slot->SetLocalScale({scale, scale, 1});
  // Up to four awards share one row. Beyond that the first row takes the odd one: five give 3 and
  // 2, seven give 4 and 3.
  const int inFirstRow = count <= kColumns ? count : (count + 1) / 2;
  PlaceRow(0, 0, inFirstRow);
  PlaceRow(1, inFirstRow, count - inFirstRow);
  if (count > kColumns) return;

  const auto move = [this](int slot, Vec3 by) {
    awardList[slot]->SetLocalPosition(awardList[slot]->LocalPosition() + by);
  };
  for (int slot = 0; slot < count; ++slot) move(slot, {0, -kDropOfSingleRow, 0});
  // Only the outer slots of two or three move apart; a middle one stays centred.
  if (count != 2 && count != 3) return;
  move(0, {-kSpreadOfShortRow, 0, 0});
  move(count - 1, {kSpreadOfShortRow, 0, 0});
}

// A row is centred, so that an odd number of slots stands between the template's places.
void ZQ_GameGetAwardPanel::PlaceRow(int row, int firstSlot, int count) {
  for (int i = 0; i < count; ++i) {
    // Counted in half places, so that a centre between two places stays a whole number. Three in
    // the first row get 1, 3 and 5: the first stands midway between places 0 and 1. Four get even
    // numbers, where both indices name the same place. A row may hold at most kColumns, or the
    // index would leave it.
    const int halfSteps = 2 * (row * kColumns + i) + kColumns - count;
    awardList[firstSlot + i]->SetLocalPosition((oldPos[halfSteps / 2] + oldPos[(halfSteps + 1) / 2]) / 2.f);
  }
}

void ZQ_GameGetAwardPanel::showSingle() {
  REPLACEABLE(this);
  // Without awards nothing is revealed, and the confirm button still gets scheduled below.
  if (bangBangBangIndex < ShownCount()) {
    awardList.at(bangBangBangIndex)->SetActive(true);
    awardLabs[bangBangBangIndex++]->SetVisible(true);
  }
  // Three awards appear at 0.1, 0.2 and 0.3 seconds after Display, and the button follows at 0.6.
  if (bangBangBangIndex < ShownCount()) return Later(&Awards::showSingle, kSecondsBetweenAwards);
  Reschedule(&Awards::ShowNum, 0.5);
  Reschedule(&Awards::ShowReceive, 0.3);
}

void ZQ_GameGetAwardPanel::ShowNum() {
  REPLACEABLE(this);
  for (const Ref<UILabel>& amount : awardLabs) amount->SetVisible(true);
}

void ZQ_GameGetAwardPanel::ShowReceive() {
  REPLACEABLE(this);
  confirm_btn->SetVisible(true);
}

std::string ZQ_GameGetAwardPanel::getSprLink(int id) const {
  REPLACEABLE(this, id);
  return ZQ_PropManage::GetSprLink(id);
}

void ZQ_GameGetAwardPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (!go.Is(confirm_btn)) return;
  // A second press before the panel hides would launch the same drops again.
  go.Get<BoxCollider>()->SetEnabled(false);
  if (m_iLottType != GameGetAwardStruct::kNothingFlies) {
    // Runs over all awards, not just the shown ones. The ninth has index 8 and starts from slot 0.
    for (int i = 0; i < AwardCount(); ++i) {
      if (awards::FliesToSeat(m_iAwardId[i])) addPropGeneralInfo(m_iAwardId[i], m_iAwardNum[i], sprPos[i % kSlots]);
    }
  }
  // Later than the 0.5 seconds of HidePanel, so the action finds the panel already hidden.
  if (completeFun) Later(&Awards::Complete, 1);
  OnLottOver();
}

void ZQ_GameGetAwardPanel::addPropGeneralInfo(int id, int64_t amount, Vec3 start) {
  REPLACEABLE(this, id, amount, start);
  Log::Info("AddPropGeneralInfo ZQ_InfullPanel addPropGeneralInfo");
  const std::shared_ptr<PropGeneralInfo> drop = NewOwnDrop(id, amount, start);
  drop->m_bIsFromInfull = true;
  ZQ_GameContain::Instance()->AddPropGeneralInfo(drop);
}

void ZQ_GameGetAwardPanel::Complete() {
  REPLACEABLE(this);
  // The member is emptied before the call, so an action that opens the next display doesn't have
  // its new completeFun wiped afterwards.
  if (const Callback<void()> action = std::exchange(completeFun, {})) action();
}

void ZQ_GameGetAwardPanel::OnLottOver() {
  REPLACEABLE(this);
  Reschedule(&Awards::HidePanel, 0.5);
  gameObject->Get<ClipPlayer>()->Play();
}

void ZQ_GameGetAwardPanel::HidePanel() {
  REPLACEABLE(this);
  m_effCaidai->SetActive(false);
  SetVisible(false);
}
