/*
 * Shows up to ten awards in fixed slots, all at once or one after another. `Display` settles what
 * the award before still owes, copies the lists, lays out and fills the slots, and may leave their
 * appearance to `PlayItemAnim`. A press on the confirm button lets the awards fly, hides the panel
 * after half a second and calls the callback after a whole one. The copied lists stay in use until
 * the next `Display`, as the layout, the animation and `HidePanel` all read them.
 */
#include "trade/awards/ZQ_LbGetAwardPanel.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/collecting/ZQ_ArtifactProfiles.h"
#include "engine/core/Strings.h"
#include "engine/input/BoxCollider.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/awards/AwardHelpers.h"
#include "ui/kit/ZQ_AtlasManager.h"

using namespace awards;

namespace {

using Props = ZQ_PropManage;

constexpr size_t kSlots = 10;
// Four awards thus still share one row, but already at the closer distance and the smaller scale.
constexpr int kMostAtFullSize = 3;
constexpr int kMostInOneRow = 4;
constexpr int kFullDistance = 180;
constexpr int kCloseDistance = 140;
constexpr float kScaleWhenClose = 0.8f;
constexpr int kHeightOfOneRow = 353;
constexpr int kHeightOfTwoRows = 420;

constexpr int kFirstIdWithoutDays = 10'000;
constexpr int kLastingWing = 621;
constexpr int kDaysForEver = 2000;

constexpr double kSecondsASlot = 0.2;
constexpr double kClosingSeconds = 0.5;
constexpr double kSecondsToComplete = 1;

}  // namespace

void ZQ_LbGetAwardPanel::Start() {
  REPLACEABLE(this);
  // A second run would append the ten slots again and create more streamers.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  Hide();
  for (size_t i = 0; i < kSlots; ++i) {
    const Ref<GameObject> slot = awardList.emplace_back(gameObject->Find(fmt::format("root/award_{}", i)));
    awardSprs.push_back(slot->Find<UISprite>("award_spr/award_spr"));
    awardLabs.push_back(slot->Find<UILabel>("award_spr/award_num_lab"));
    awardBgs.push_back(slot->Find<UISprite>("award_spr/award_bg"));
  }
  m_effCaidai = AssetsUtil::Instantiate("eff_UI_caidai_prefab", mask->gameObject);
  m_effCaidai->ResetLocal();
  m_effCaidai->SetActive(false);
}

void ZQ_LbGetAwardPanel::Display(const GetAwardStruct& getAward, MessageCallBack complete, bool showItemAnim) {
  REPLACEABLE(this, getAward, complete, showItemAnim);
  // The award before may be unconfirmed, or within the second after its press. Its callback is
  // called now, before it is overwritten. The delayed `Complete` has to be cancelled too, or it
  // would call the new award's callback too early.
  if (completeFun) Complete();
  CancelAllLater();  // also the hiding of the award before
  StopRoutine(&ZQ_LbGetAwardPanel::PlayItemAnim);
  completeFun = complete;
  m_effCaidai->SetActive(true);
  ShowNotice(getAward);
  PlaySound("zq_com_lvup");
  // `OnClick` has switched it off for the award before.
  confirm_btn->gameObject->Get<BoxCollider>()->SetEnabled(true);
  // The closing clip may still be running. Stopping it and resetting scale and alpha lets this
  // award open at full size and opaque.
  gameObject->Get<ClipPlayer>()->Stop();
  gameObject->SetLocalScale(Vec3(1));
  gameObject->Get<UIPanel>()->SetAlpha(1);
  Show();

  // Ids without a number, numbers without an id and awards beyond the tenth are dropped: 12 ids
  // with 11 numbers fill 10 slots.
  const size_t count = std::min({getAward.awardId.size(), getAward.awardNum.size(), kSlots});
  m_iLottType = getAward.type;
  m_iAwardId.assign(getAward.awardId.begin(), getAward.awardId.begin() + count);
  m_iAwardNum.assign(getAward.awardNum.begin(), getAward.awardNum.begin() + count);
  LayOut();
  for (size_t slot = 0; slot < count; ++slot) FillSlot(slot);
  ShowSlots(showItemAnim ? 0 : count);
  if (showItemAnim) StartRoutine(&ZQ_LbGetAwardPanel::PlayItemAnim);
}

void ZQ_LbGetAwardPanel::ShowNotice(const GetAwardStruct& award) {
  // At most one of the three notices is visible. A bonus goes before both tips.
  const bool hasBonus = award.addPercent >= 1;
  xianglu_bg->SetVisible(hasBonus);
  xianglu_add_num_lab->SetText(fmt::format("{}%", award.addPercent));
  zhanhun_bg->SetVisible(!hasBonus && award.showTipType == kGoldMadeUp);
  zhanhun_add_num_lab->SetText(Props::getItemNumText(Props::g_iVoskPoint, ZQ_GlobalData::wingsComplement));
  weapon_convert_bg->SetVisible(!hasBonus && award.showTipType == kTurnedIntoFragments);
}

// Of two rows, the upper is the shorter.
void ZQ_LbGetAwardPanel::LayOut() {
  const int count = std::ssize(m_iAwardId);
  const bool isOneRow = count <= kMostInOneRow;
  distance = count <= kMostAtFullSize ? kFullDistance : kCloseDistance;
  result_bg->SetHeight(isOneRow ? kHeightOfOneRow : kHeightOfTwoRows);
  sprPos.clear();
  // Centres a row on `m_v3CenterPos`. Three items at distance 140 get x = -140, 0 and 140, and
  // four get -210, -70, 70 and 210.
  const auto addRow = [&](int length, int y) {
    for (int i = 0; i < length; ++i) sprPos.push_back(m_v3CenterPos + Vec3((2 * i - length + 1) * distance / 2, y, 0));
  };
  // Seven awards make an upper row of 7 / 2 = 3 at y = 70 and a lower one of the remaining 4 at y
  // = -70, both relative to the centre. A single row leaves this one empty and goes wholly into
  // the next call, at y = 0.
  addRow(isOneRow ? 0 : count / 2, distance / 2);
  addRow(count - std::ssize(sprPos), isOneRow ? 0 : -distance / 2);
  for (int i = 0; i < count; ++i) {
    awardList[i]->SetLocalPosition(sprPos[i]);
    awardList[i]->SetLocalScale(Vec3(count <= kMostAtFullSize ? 1 : kScaleWhenClose));
  }
}

void ZQ_LbGetAwardPanel::FillSlot(size_t slot) {
  const int id = m_iAwardId[slot];
  const int count = m_iAwardNum[slot];
  UISprite& icon = *awardSprs[slot];
  const std::string picture = getSprLink(id);
  ZQ_AtlasManager& atlases = ZQ_AtlasManager::GetInstance();
  // Guns have an atlas of their own, told by the prefix that `getSprLink` gives their pictures.
  // The two must change together.
  icon.SetAtlas(str::Contains(picture, "kz_gunicon_") ? atlases.GetGunAtlas(id) : atlases.GetPropAtlas(picture));
  icon.SetSpriteName(picture);

  const bool isCard = ZQ_ArtifactProfiles::IsIllustrated(id);
  // A slot's card is created once and then found by its name, so without the name each card award
  // would add another. For other awards it is merely hidden.
  Ref<GameObject> card = icon.gameObject->Find("illustratedCard");
  if (isCard && !card) {
    card = AssetsUtil::Instantiate("IllustratedCardItem_prefab", icon.gameObject);
    card->name = "illustratedCard";
  }
  if (card) card->SetActive(isCard);
  if (isCard) FillCard(*card, id);
  awardLabs[slot]->SetVisible(!isCard);
  awardBgs[slot]->SetVisible(!isCard);

  // 2000 days or more of a lasting gun or wing read as "for ever", while 1999 are still written
  // out.
  const bool isForEver = (id == kLastingGun || id == kLastingWing) && count >= kDaysForEver;
  const char* days = m_iAwardId.front() < kFirstIdWithoutDays ? "天" : "";
  awardLabs[slot]->SetText(isForEver ? "永久"
                                     : Props::getItemNumText(id, count) + Props::getItemNameStr(id, true) + days);
}

std::string ZQ_LbGetAwardPanel::getSprLink(int propId) {
  REPLACEABLE(propId);
  return ZQ_InfullProfiles::IsGunSell(propId) ? fmt::format("kz_gunicon_{}", propId) : Props::GetSprLink(propId);
}

void ZQ_LbGetAwardPanel::ShowSlots(size_t count) {
  for (size_t i = 0; i < awardList.size(); ++i) awardList[i]->SetActive(i < count);
}

// Three awards are complete after 0.4 seconds. The list is read again at each step, which is why
// `Display` stops this routine before it replaces the list.
Routine ZQ_LbGetAwardPanel::PlayItemAnim() {
  for (size_t shown = 1; shown <= m_iAwardId.size(); ++shown) {
    ShowSlots(shown);
    co_await Wait::Seconds(kSecondsASlot);
  }
}

void ZQ_LbGetAwardPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (!go.Is(confirm_btn)) return;
  // Keeps a second press from letting the awards fly twice. The next `Display` switches it on
  // again.
  confirm_btn->gameObject->Get<BoxCollider>()->SetEnabled(false);
  StopRoutine(&ZQ_LbGetAwardPanel::PlayItemAnim);
  // A press during the animation shows the remaining slots at once.
  ShowSlots(m_iAwardId.size());
  if (m_iLottType != GetAwardStruct::kNothingFlies) ZQ_GlobalData::IsInLobby() ? FlyInLobby() : FlyInRoom();
  // Longer than `kClosingSeconds`, so the panel is hidden by the time the callback runs.
  if (completeFun) Later(&ZQ_LbGetAwardPanel::Complete, kSecondsToComplete);
  OnLottOver();
}

void ZQ_LbGetAwardPanel::OnLottOver() {
  REPLACEABLE(this);
  Reschedule(&ZQ_LbGetAwardPanel::HidePanel, kClosingSeconds);
  gameObject->Get<ClipPlayer>()->Play("eff_Lb_gxhd_xs");
}

void ZQ_LbGetAwardPanel::Complete() {
  REPLACEABLE(this);
  // Emptied before the call, so a callback that calls `Display` again isn't called a second time
  // by it. Callers check that there is one.
  std::exchange(completeFun, {})();
}

void ZQ_LbGetAwardPanel::HidePanel() {
  REPLACEABLE(this);
  // One request at most, for the first gun or wing in the list.
  if (const auto weapon = std::ranges::find_if(m_iAwardId, IsGunOrWing); weapon != m_iAwardId.end())
    ZQ_LbHttpMsgReq::SendCheckWeaponChip(*weapon);
  ShowSlots(0);
  m_effCaidai->SetActive(false);
  CancelLater(&ZQ_LbGetAwardPanel::HidePanel);
  Hide();
}
