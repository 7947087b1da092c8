/*
 * Small helpers for the aquarium's dialogs: they send tips, switch and fill widgets, and turn ids
 * and numbers into names, sprites and positions. They keep no state of their own; names come
 * mainly from the profile tables, and the widget helpers work directly on what the caller passes.
 */
#include "pets/kit/PetWidgets.h"

#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "engine/core/Strings.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "net/InsideMsgUtil.h"
#include "pets/hud/PanelFrame.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/model/PetRules.h"

namespace pets {

void Tip(const std::string& text) { InsideMsgUtil::SendInsideMsg(ZQ_FPFishInfoPanel::TIPS_SHOW, text); }

void HideAtOnce(BasePanel& panel) {
  panel.Hide();
  if (panel.m_tweenScale) panel.m_tweenScale->SetFactor(0);
  if (panel.m_tweenAlpha) panel.m_tweenAlpha->SetFactor(0);
}

bool HoversAfter(const GameObject& object, bool down) { return down || UIEventRouter::Hovered() == &object; }

// A choice outside the list leaves every tab plain. `lit` needs an entry for each one in `plain`,
// or `at` throws.
void LightTab(int chosen, const std::vector<Ref<UISprite>>& plain, const std::vector<Ref<UISprite>>& lit) {
  for (int tab = 0; tab < std::ssize(plain); ++tab) {
    plain[tab]->SetVisible(tab != chosen);
    lit.at(tab)->SetVisible(tab == chosen);
  }
}

void ShowYield(const std::vector<FishPetPropInfoDef>& yield, const std::vector<Ref<UISprite>>& pictures,
               const std::vector<Ref<UILabel>>& counts) {
  for (size_t slot = 0; slot < pictures.size(); ++slot) {
    // The pictures set the number of slots: yield beyond them isn't shown, and with 2 props in 3
    // slots the third slot hides.
    const bool filled = slot < yield.size();
    pictures[slot]->SetVisible(filled);
    counts.at(slot)->SetVisible(filled);
    if (!filled) continue;
    pictures[slot]->SetSpriteName(PropSprite(yield[slot].iPropId));
    counts[slot]->SetText(fmt::format("x{}", yield[slot].iPropNum));
  }
}

// The cast comes before the division, so 1 of 4 gives 0.25 rather than 0.
float Share(int part, int whole) { return whole > 0 ? Clamp01(float(part) / whole) : 0; }

std::string OutOf(int part, int whole) { return fmt::format("{}/{}", part, whole); }

std::string ShortName(const std::string& nickname) {
  constexpr int kLongest = 5;
  return str::Length(nickname) > kLongest ? str::Sub(nickname, 0, kLongest) + "..." : nickname;
}

std::string PetSprite(int kind) { return fmt::format("taskFish_{}", kind); }

std::string PetName(int kind) {
  return FieldOr(ZQ_FishPetProfiles::GetFishPetAttri(kind), &FishPetAttri::m_szFishName);
}

std::string PropName(int propId) {
  // The catalogue goes first, so its name wins over those below for the same id.
  if (const auto known = ZQ_PropManage::GetPropDes(propId)) return known->GetPropName();
  if (propId == kFishMoney) return "鱼币";
  if (propId == kExperience) return "经验";
  if (const auto prop = ZQ_PetPropProfiles::GetPetPropAttri(propId)) return prop->m_szName;
  return FieldOr(ZQ_PetPropProfiles::GetFishFoodAttri(propId), &FishFoodAttri::m_szName);
}

std::string GoldHeapSprite(int64_t gold) {
  // Each limit belongs to the smaller heap: 50000 still gives gold2, 50001 gives gold3.
  if (gold <= 50'000) return "qp_recharge_icon_gold2";
  if (gold <= 500'000) return "qp_recharge_icon_gold3";
  return gold <= 2'000'000 ? "qp_recharge_icon_gold5" : "qp_recharge_icon_gold6";
}

float PlaceInRow(int index, int count) {
  constexpr float kApartInAPair = 272;
  constexpr float kApartInATrio = 184;
  // The row is centred on 0: a pair stands at -136 and 136, a trio at -184, 0 and 184, a single
  // item at 0.
  return (index - (count - 1) / 2.f) * (count == 2 ? kApartInAPair : kApartInATrio);
}

std::string SourcesText(int propId) {
  std::string text = fmt::format("[ffff00]{}[-]\n来源：\n", PropName(propId));
  for (const int kind : ZQ_FishPetProfiles::GetFishsByOutputPropId(propId)) text += PetName(kind) + "\n";
  return text;
}

void ShowBoxedTip(UILabel& label, UISprite& box, const std::string& text, Vec2 middle) {
  constexpr glm::ivec2 kMargins{16, 4};
  // The text goes in first, because the label's width and height are measured from it. The box
  // gets only its size here; its place and visibility are the caller's business.
  label.SetText(text);
  label.SetVisible(true);
  label.gameObject->SetLocalPosition({middle.x - label.Width() / 2, middle.y, 0});
  box.SetSize(label.Width() + kMargins.x, label.Height() + kMargins.y);
}

}  // namespace pets
