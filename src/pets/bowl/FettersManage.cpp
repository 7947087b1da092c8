/*
 * Shows the bonds between pets, three cards to a page, with up to four member pets on a card. Data
 * goes down from FettersManage through FettersInfo to FettersPetInfo; an unused card gets a null
 * bond and an unused member gets kNoPet, and both hide. Clicks end at a member, which sends a
 * message to feed a stored pet, open the shop or open the exchange. Whether a bond is complete and
 * where a pet is kept are read from Me() whenever a card is filled.
 */
#include "pets/bowl/FettersManage.h"

#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/InsideMsgUtil.h"
#include "pets/bowl/ZQ_FPAquariumInfoPanel.h"
#include "pets/hud/ZQ_FPAquariumPanel.h"
#include "pets/hud/ZQ_FPOperationPanel.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/PanelSounds.h"

using pets::Me;

namespace {

struct Inks {
  Color nameOutline;
  Color effect;
};
constexpr Inks kCompleteInks{Color::Rgb(0xa53a00), Color::Rgb(0xb25e38)};
constexpr Inks kIncompleteInks{Color::Rgb(0x2b6eb0), Color::Rgb(0x1d2e5e)};

// A coin bond of 10 percent reads 收获时鱼币, then 增加10% on the next line; an effect other than coins
// or experience leaves the gain blank.
std::string EffectText(const AquariumBuffAttri& bond) {
  const char* gain = bond.m_iEffect == pets::kMoreCoins        ? "鱼币"
                     : bond.m_iEffect == pets::kMoreExperience ? "经验"
                                                               : "";
  return fmt::format("收获时{}\n增加{}%", gain, bond.m_iPercent);
}

}  // namespace

void FettersPetInfo::Init(GameObject& obj) {
  Bind(obj);
  pet_bg_spr = obj.Get<UISprite>();
  pet.Init(*obj.Find("FishObj"), {"fetters_fishTrans_", "fetters_pet_"});
}

void FettersPetInfo::SetFettersPetInfo(int iPetId, bool bBuff) {
  // The old model goes back before anything else, also when the slot ends up empty, so that paging
  // does not pile up models.
  pet.GiveBack();
  m_iPetId = iPetId;
  SetEnable(iPetId >= 0);
  if (iPetId < 0) return;
  const bool inBowl = Me().CheckFishPetInBowl(iPetId);
  pet_bg_spr->SetSpriteName(bBuff ? "fp_fb_bg12_1" : inBowl ? "fp_fb_bg12" : "fp_fb_bg12_2");
  if (plus_spr) plus_spr->SetSpriteName(bBuff ? "fp_fb_pic01_1 " : "fp_fb_pic01 ");
  ShowWayToGet(inBowl);
  pet.Show(iPetId);
  if (!inBowl) pet.UsePlainShader();
  pet.DrawBeside(nullptr, -1);
}

void FettersPetInfo::ShowWayToGet(bool inBowl) {
  const auto kind = ZQ_FishPetProfiles::GetFishPetAttri(m_iPetId);
  // A missing profile makes both sold and locked false, so the label below reads kind only when it
  // exists; such a pet counts as one to exchange.
  const bool sold = kind && kind->m_iSourceType == pets::kSoldInShop;
  const bool locked = sold && Me().m_iAquariumLevel < kind->m_iUnlockLevel;
  const bool owned = inBowl || Me().CheckFishPetInWarehouse(m_iPetId);
  // A pet in the bowl gets no button, and a stored one only the feed button. An unowned shop pet
  // of level 5 shows the lock at level 3 and the buy button from level 5 on.
  feed_btn->SetVisible(owned && !inBowl);
  buy_btn->SetVisible(!owned && sold && !locked);
  exchange_btn->SetVisible(!owned && !sold);
  unknown_spr->SetVisible(locked);
  unlock_lab->SetVisible(locked);
  if (locked) unlock_lab->SetText(fmt::format("{}级解锁", kind->m_iUnlockLevel));
}

PanelPiece::Clickables FettersPetInfo::GetColiderObj() const {
  return {feed_btn->gameObject, buy_btn->gameObject, exchange_btn->gameObject};
}

bool FettersPetInfo::CheckClick(GameObject& go) {
  if (!pets::PlaceAmong(GetColiderObj(), go)) return false;
  PlayButtonSound();
  if (go.Is(feed_btn)) {
    Raise();
  } else if (go.Is(buy_btn)) {
    InsideMsgUtil::SendInsideMsg(ZQ_FPOperationPanel::FP_CALL_FISH_SEED_SHOP_PANEL, m_iPetId);
  } else {
    InsideMsgUtil::SendInsideMsg(ZQ_FPAquariumInfoPanel::FP_CALL_EXCHANGE_PANEL_BY_GAIN_ID, m_iPetId);
  }
  return true;
}

void FettersPetInfo::Raise() {
  if (Me().GetFishPetNumInBowl() >= Me().m_iAquariumCapacity) {
    ZQ_AlertPanel::GetInstance()->Display("鱼缸已满，无法饲养。\n是否要整理鱼缸？", "整理",
                                          {this, &FettersPetInfo::OpenAquariumPart}, true, {}, kAlertSeconds, {}, true,
                                          false);
  } else if (const auto stored = Me().GetFishPetInWarehouse(m_iPetId)) {
    InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_FISH_MOVE_REQ,
                                 AquariumFishMoveReqDef{.iFishSeqId = stored->iUId, .iMoveType = pets::kToBowl});
  }
}

void FettersPetInfo::OpenAquariumPart() {
  InsideMsgUtil::SendInsideMsg(ZQ_FPAquariumPanel::CALL_AQUARIUM_INFO_PANEL, ZQ_FPAquariumInfoPanel::kBowlTab);
}

void FettersInfo::Init(GameObject& obj) {
  Bind(obj);
  for (int i = 0; i < kMostMembers; ++i) {
    fettersPetInfos[i].Init(*obj.Find(fmt::format("fetters_pet_info_{}", i)));
    // pieces_ points into this object's own array, so the object must stay where it is after
    // Init().
    pieces_.push_back(&fettersPetInfos[i]);
  }
}

void FettersInfo::SetFettersInfo(std::shared_ptr<AquariumBuffAttri> aquariumBuffAttri) {
  m_aquariumBuffAttri = std::move(aquariumBuffAttri);
  SetEnable(m_aquariumBuffAttri != nullptr);
  if (!m_aquariumBuffAttri) return;
  const AquariumBuffAttri& bond = *m_aquariumBuffAttri;
  const bool complete = Me().m_petBuff.contains(bond.m_iBuffId);
  const Inks& inks = complete ? kCompleteInks : kIncompleteInks;
  finish_bg_spr->SetVisible(complete);
  collect_bg_spr->SetVisible(!complete);
  name_lab->SetText(bond.m_szName);
  name_lab->SetEffectColor(inks.nameOutline);
  effect_lab->SetText(EffectText(bond));
  effect_lab->SetColor(inks.effect);
  // A bond of two pets fills slots 0 and 1 and clears 2 and 3; a fifth member would not be shown.
  for (size_t i = 0; i < kMostMembers; ++i) {
    fettersPetInfos[i].SetFettersPetInfo(i < bond.m_listPetId.size() ? bond.m_listPetId[i] : FettersPetInfo::kNoPet,
                                         complete);
  }
}

void FettersManage::Init(GameObject& Obj) {
  Bind(Obj);
  for (int i = 0; i < kCards; ++i) {
    fettersInfos[i].Init(*Obj.Find(fmt::format("fetters_info_{}", i)));
    pieces_.push_back(&fettersInfos[i]);
  }
  // The list is taken once, and entry numbers in ShowCard() and ShowFetters() are positions in it,
  // so the bond profiles must be loaded by now.
  m_lisAquariumBuffAttri = RecordsOf(ZQ_AquariumBuffProfiles::m_dicAquariumBuffAttri);
}

void FettersManage::ShowCard(int card, int entry) {
  fettersInfos[card].SetFettersInfo(ItemAt(m_lisAquariumBuffAttri, entry));
}

void FettersManage::RefreshShow() {
  m_obj->Restart();
  ShowFettersInfo();
}

void FettersManage::ShowFetters(int iPetId) {
  for (int entry = 0; entry < EntryCount(); ++entry) {
    // The loop runs on after a match: if entries 0 and 4 both hold the pet, 4 wins. A pet in no
    // bond leaves the page as it was.
    if (Holds(m_lisAquariumBuffAttri[entry]->m_listPetId, iPetId)) TurnTo(entry);
  }
}
