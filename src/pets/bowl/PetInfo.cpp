/*
 * Fills the card of one owned pet and turns its three buttons into move requests. SetPetInfo()
 * decides by the pet's place which buttons show: store in the bowl, sell and take out in the
 * warehouse. Storing and taking out are first checked against the room at the destination, storing
 * and selling may pass through a question, and all three end in Move(). While a question is open
 * the card can come to hold another pet or none.
 */
#include "pets/bowl/PetInfo.h"

#include "app/sound/PlaySound.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/InsideMsgUtil.h"
#include "pets/hud/PanelFrame.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/PanelSounds.h"

using pets::Me;

namespace {

constexpr const char* kRipeStaysTip = "可收获状态下不能放入仓库";

enum YieldSlot { kMoneySlot, kMaterialSlot, kExperienceSlot, kYieldSlots };

YieldSlot SlotOf(int propId) {
  if (propId == pets::kFishMoney) return kMoneySlot;
  // Anything that is neither coins nor experience lands in the one material slot, where a second
  // material would replace the first.
  return propId == pets::kExperience ? kExperienceSlot : kMaterialSlot;
}

}  // namespace

void PetInfo::Init(GameObject& Obj) {
  Bind(Obj);
  for (int slot = 0; slot < kYieldSlots; ++slot) {
    const Ref<GameObject> picture = Obj.Find(fmt::format("harvest_spr_{}", slot));
    harvest_spr.push_back(picture->Get<UISprite>());
    harvest_num.push_back(picture->Find<UILabel>(fmt::format("harvest_num_{}", slot)));
  }
}

void PetInfo::SetPetInfo(std::shared_ptr<FishPetInfoDef> petInfo) {
  m_petInfo = std::move(petInfo);
  SetEnable(m_petInfo != nullptr);
  if (!m_petInfo) return;
  const bool inBowl = m_petInfo->iPosStatus == pets::kInBowl;
  store_btn->SetVisible(inBowl);
  sell_btn->SetVisible(!inBowl);
  take_out_btn->SetVisible(!inBowl);

  const auto kind = ZQ_FishPetProfiles::GetFishPetAttri(m_petInfo->iFishId);
  if (!kind) return Log::Error("No fish Config, fishID: {}", m_petInfo->iFishId);
  pet_name->SetText(kind->m_szFishName);
  charm_lab->SetText(kind->m_iCharm);
  grow_level_lab->SetText(m_petInfo->iFishGrowPeriod != 0 ? "(成熟)" : "(鱼苗)");
  fish_spr->SetSpriteName(pets::PetSprite(kind->m_iFishId));
  debuff_spr->SetVisible(inBowl && Me().m_petDebuff.contains(kind->m_iFishId));
  sell_price_lab->SetText(pets::SellPrice(*kind, m_petInfo->iFishGrowPeriod));
  RefreshShowTime();
  ShowYield(*kind);
}

// Bonds and crowding count only in the bowl.
void PetInfo::ShowYield(const FishPetAttri& kind) {
  // This pet may lack some of the three, and the card may still show those of the pet before it.
  for (const Ref<UISprite>& picture : harvest_spr) picture->SetVisible(false);
  // A pet with 90 coins and a 10% bond shows 99 in the bowl but 90 in the warehouse, where no
  // bonuses are passed.
  for (const auto [id, count] : m_petInfo->iPosStatus == pets::kInBowl ? Me().YieldOf(kind) : pets::Yield(kind, {})) {
    harvest_spr[SlotOf(id)]->SetVisible(true);
    harvest_spr[SlotOf(id)]->SetSpriteName(pets::PropSprite(id));
    harvest_num[SlotOf(id)]->SetText(count);
  }
}

void PetInfo::RefreshShowTime() {
  // AquariumManage calls this for each of its cards, also the empty ones.
  if (m_petInfo) status_time_lab->SetText(m_petInfo->GetMatureLeftTimeString());
}

PanelPiece::Clickables PetInfo::GetColiderObj() const {
  return {store_btn->gameObject, sell_btn->gameObject, take_out_btn->gameObject};
}

bool PetInfo::CheckClick(GameObject& go) {
  if (UIEventRouter::IsHasty()) return false;  // the first half of a double click may have dealt the cards anew
  if (go.Is(store_btn)) {
    AskToStore();
  } else if (go.Is(sell_btn)) {
    AskToSell();
  } else if (go.Is(take_out_btn)) {
    TakeOut();
  } else {
    return false;
  }
  return true;
}

void PetInfo::AskToStore() {
  PlaySound("put_fish_to_pg_sound");
  if (m_petInfo->iFishState == HARVEST_STATUS) return ShowBriefAlert(kRipeStaysTip);
  if (Me().m_dicFishPetInWarehouse.size() >= pets::kMostStored) return ShowBriefAlert("仓库已满！");
  // Only a producing pet has progress to lose, so a hungry one is stored without a question, as is
  // a producing one once the player has turned the warning off.
  if (m_petInfo->iFishState != PRODUCE_STATUS || Me().m_bNoTipAgainForStore) return ConfirmStore();
  const int minutes = FieldOr(ZQ_FishPetProfiles::GetFishPetAttri(m_petInfo->iFishId), &FishPetAttri::m_iOutputTime);
  const std::string warning = fmt::format("放入仓库后该条鱼的收获时间将重置[ffff00]（{}分钟）[-]", minutes);
  ZQ_AlertPanel::GetInstance()->Display(warning, "", {this, &PetInfo::ConfirmStore}, true, {}, kAlertSeconds, {}, true,
                                        {this, &PetInfo::OnSelectNoTipAgain}, true, false);
}

void PetInfo::AskToSell() {
  PlaySound("sell_fish_sound");
  // Price and name come from the labels, so the question quotes what the card shows.
  const std::string question = fmt::format("是否要以{}鱼币出售{}?", sell_price_lab->Text(), pet_name->Text());
  // Holding the pointer also keeps the old record alive, so a new pet cannot take over its address
  // and compare equal.
  const auto sell = [this, asked = m_petInfo] {
    if (m_petInfo == asked) SellFish();  // a late reply may have dealt the cards anew
  };
  ShowAlert(question, {.confirmed = {this, sell}, .closable = true});
}

void PetInfo::TakeOut() {
  PlayButtonSound();
  // Goes by the panel's own numbers: with three pets at a capacity of 3, the player is told at
  // once and no request is sent.
  if (Me().GetFishPetNumInBowl() >= Me().m_iAquariumCapacity) return ShowBriefAlert("鱼缸已到达上限！");
  Move(pets::kToBowl, *take_out_btn);
}

// The pet may have ripened behind the question.
void PetInfo::ConfirmStore() {
  if (m_petInfo && m_petInfo->iFishState == HARVEST_STATUS) return ShowBriefAlert(kRipeStaysTip);
  Move(pets::kToWarehouse, *store_btn);
}

void PetInfo::SellFish() { Move(pets::kSell, *sell_btn); }

void PetInfo::OnSelectNoTipAgain() { Me().m_bNoTipAgainForStore = true; }

// The button is gone until the reply has the card drawn anew.
void PetInfo::Move(int moveType, UIButton& pressed) {
  // The card may have been emptied while a question was open; then there is no pet to name in the
  // request.
  if (!m_petInfo) return;
  InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_FISH_MOVE_REQ,
                               AquariumFishMoveReqDef{.iFishSeqId = m_petInfo->iUId, .iMoveType = moveType});
  pressed.SetVisible(false);
}
