/*
 * Shows a received pet, gold or props in up to three slots, then closes after a time or on a click
 * on the mask. Both Display methods first send off the props still waiting from the previous
 * showing, then fill the slots and start the timer. Props waiting in m_listFishPetPropInfo leave
 * through AwardFly, which empties the list, so a prop is sent once whether a new showing or the
 * close comes first.
 */
#include "pets/awards/ZQ_FPAwardPanel.h"

#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "net/InsideMsgUtil.h"
#include "pets/hud/PanelFrame.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "ui/kit/PropSlots.h"

namespace {

constexpr int kSlots = 3;
constexpr float kSlotY = 44;
constexpr double kSecondsForOne = 3;
constexpr double kSecondsForAList = 5;

std::string Counted(int propId, int count) { return fmt::format("{}×{}", pets::PropName(propId), count); }

// With CLIENT_BET at 10, 2000 gold becomes 20000 and reads "金币×2W", while 2001 becomes 20010 and
// is written out in full.
std::string GoldCaption(int gold) {
  constexpr int kWan = 10'000;
  const int64_t shown = gold * ZQ_GlobalData::CLIENT_BET;
  return shown % kWan == 0 ? fmt::format("金币×{}W", shown / kWan) : fmt::format("金币×{}", shown);
}

// Either sentence may stand alone; the line break is added only when both are there.
std::string PetTip(const std::string& name, bool newKind, bool stored) {
  std::string tip = newKind ? name + "的图鉴已经点亮！" : "";
  if (stored) tip += fmt::format("{}鱼缸的容量不足了，{}将直接放入仓库", newKind ? "\n" : "", name);
  return tip;
}

}  // namespace

void ZQ_FPAwardPanel::Start() {
  // A second run would append the slots to the lists again.
  if (mBaseStarted) return;
  BasePanel::Start();
  for (int i = 0; i < kSlots; ++i) {
    const Ref<GameObject> slot = m_listPropObj.emplace_back(gameObject->Find(fmt::format("prop{}", i)));
    m_listNameLab.push_back(slot->Find<UILabel>("name_lab"));
    m_listPropSpr.push_back(slot->Find<UISprite>("prop_spr"));
    m_listFishSpr.push_back(slot->Find<UISprite>("fish_spr"));
    m_listPetPropSpr.push_back(slot->Find<UISprite>("pet_prop_spr"));
    m_listMoneySpr.push_back(slot->Find<UISprite>("money_spr"));
  }
  Hide();
}

void ZQ_FPAwardPanel::Display(bool bFish, int id, int num, bool bLight, MessageCallBack closeFunc, bool bStore) {
  UseSlots(1);
  if (bFish) {
    Fill(0, *m_listFishSpr[0], pets::PetSprite(id), pets::PetName(id));
    PlaySound("exchang_success");
  } else if (id == pets::kGold) {
    // Of the four kinds, only the last branch below puts anything in the list that flies; pets,
    // gold and bag props are just shown.
    Fill(0, *m_listMoneySpr[0], pets::GoldHeapSprite(num), GoldCaption(num));
  } else if (ZQ_PropManage::GetPropDes(id)) {
    Fill(0, *m_listPropSpr[0], BagPicture(id), Counted(id, num));
  } else {
    FillWithPetProp(0, {id, num});
    if (!closeFunc) m_listFishPetPropInfo = {{id, num}};
  }
  tips_lab->SetText(PetTip(bFish ? pets::PetName(id) : "", bLight, bStore));
  // A callback from an earlier showing is kept when this one brings none, and runs at the common
  // close.
  if (closeFunc) m_CloseFunc = closeFunc;
  ShowFor(kSecondsForOne);
}

void ZQ_FPAwardPanel::Display(const std::vector<FishPetPropInfoDef>& listFishPetPropInfo) {
  const int shown = std::min<int>(listFishPetPropInfo.size(), kSlots);
  UseSlots(shown);
  // The whole list is kept, so props beyond the third fly although no slot shows them.
  m_listFishPetPropInfo = listFishPetPropInfo;
  for (int slot = 0; slot < shown; ++slot) FillWithPetProp(slot, listFishPetPropInfo[slot]);
  tips_lab->SetText("");
  ShowFor(kSecondsForAList);
}

// What the slots have shown until now flies off first.
void ZQ_FPAwardPanel::UseSlots(int count) {
  // Must come before the slots move, since the flight starts from where they stand now, and before
  // the caller replaces the waiting list.
  AwardFly();
  for (int slot = 0; slot < kSlots; ++slot) {
    m_listPropObj[slot]->SetActive(slot < count);
    m_listPropObj[slot]->SetLocalPosition({pets::PlaceInRow(slot, count), kSlotY, 0});
  }
}

void ZQ_FPAwardPanel::Fill(int slot, UISprite& picture, const std::string& spriteName, const std::string& caption) {
  // A slot is used again for other kinds, so the three pictures not wanted are hidden each time.
  for (const auto& kind : {m_listPropSpr[slot], m_listFishSpr[slot], m_listPetPropSpr[slot], m_listMoneySpr[slot]}) {
    kind->SetVisible(kind.Get() == &picture);
  }
  picture.SetSpriteName(spriteName);
  m_listNameLab[slot]->SetText(caption);
}

void ZQ_FPAwardPanel::FillWithPetProp(int slot, const FishPetPropInfoDef& prop) {
  Fill(slot, *m_listPetPropSpr[slot], pets::PropSprite(prop.iPropId), Counted(prop.iPropId, prop.iPropNum));
}

void ZQ_FPAwardPanel::ShowFor(double seconds) {
  Show();
  Reschedule(&ZQ_FPAwardPanel::Close, seconds);
}

void ZQ_FPAwardPanel::Close() {
  // A click on the mask may close the panel before its timer does.
  CancelLater(&ZQ_FPAwardPanel::Close);
  Hide();
  AwardFly();
  // The member is emptied before the call, so a callback that opens the panel again can leave a
  // new one there.
  std::exchange(m_CloseFunc, nullptr)();
}

void ZQ_FPAwardPanel::AwardFly() {
  for (int slot = 0; const auto [id, count] : std::exchange(m_listFishPetPropInfo, {})) {
    // Props without a slot start from the first: of four props, the last has index 3 and takes
    // slot 0.
    const Vec3 start = m_listPropObj[slot < kSlots ? slot : 0]->LocalPosition();
    InsideMsgUtil::SendInsideMsg(ZQ_FPFishInfoPanel::PROP_FLY, Value::ListOf(id, count, start));
    ++slot;
  }
}

void ZQ_FPAwardPanel::OnClick(GameObject& pressed) {
  if (pressed.Is(mask)) Close();
}
