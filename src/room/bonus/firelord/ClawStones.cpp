/*
 * Holds the stones of one crater field and supplies one for each grab. `Fill` wraps the field's
 * objects, and `Choose` picks a stone near the claw's angle or makes one there, and notes what it
 * is to hold. The claw then has the stone change its look and finally sends it back to its resting
 * place. `Rest` has to come before a choice, as it works out the angle that `Choose` compares.
 */
#include "room/bonus/firelord/ClawStones.h"

#include <charconv>

#include "assets/AssetsUtil.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "room/bosses/PhaseEffects.h"

namespace {

constexpr float kFieldZ = 20;
constexpr float kReach = 10;  // degrees
constexpr Vec3 stonePos{0, -101.3f, 20};
constexpr int caputreDiamondRate = 50;  // percent of the diamonds that show as such at once

// "type_3" gives 3, and so does "type_3 (1)", as reading stops at the first character that is no
// digit. Without the prefix or a digit after it the result is 0.
int NumberAfter(const std::string& name, std::string_view prefix) {
  int number = 0;
  if (name.starts_with(prefix)) std::from_chars(name.data() + prefix.size(), name.data() + name.size(), number);
  return number;
}

}  // namespace

Stone::Stone(GameObject& object)
    : stoneObj(&object),
      parent(object.Parent()),
      startPos(object.LocalPosition()),
      stone_contain(object.Find("stone_contain")),
      eff_bomb(object.Find("eff_bd")) {
  ShowEffect(eff_bomb, false);
  // The scene decides what a stone looks like at rest: the lowest type whose look is active. With
  // none, `showStone` stays null and the type 0.
  for (int type = ::stone; type <= diamond && !showStone; ++type) {
    const Ref<GameObject> look = Look(type);
    if (!look || !look->ActiveSelf()) continue;
    showStone = look;
    m_iShowType = type;
  }
  if (!showStone) Log::Error("未获取到type");
}

Ref<GameObject> Stone::Look(int type) const {
  return stone_contain ? stone_contain->Find(fmt::format("stone_{}", type)) : nullptr;
}

void Stone::Rest(float widestAngle) {
  // Linear across the field: at a widest angle of 25, a stone at x = 2 gets 2 / 5 * 25 = 10
  // degrees.
  rotate = stoneObj->LocalPosition().x / stoneRandomX * widestAngle;
  isGrab = false;
  stoneObj->SetActive(true);
}

void Stone::ShowDiamond() {
  const Ref<GameObject> look = Look(diamond);
  // Checked before anything is hidden, so a stone without a diamond look keeps the one it has.
  if (!look) return Log::Error("{} no {}", stoneObj->name, static_cast<int>(diamond));
  ShowEffect(showStone, false);
  look->SetActive(true);
  showStone = look;
  m_iShowType = diamond;
}

void Stone::ChangeType() {
  // `showStone` itself is kept, for `HideAndReturn` brings that look back.
  ShowEffect(showStone, false);
  const Ref<GameObject> look = Look(m_iType);
  if (!look) return Log::Error("{} no {}", stoneObj->name, m_iType);
  look->SetActive(true);
}

void Stone::HideAndReturn() {
  stoneObj->SetActive(false);
  stoneObj->SetParent(parent, Keep::World);
  // `startPos` is local to the resting parent, so the parent has to be set first. `isGrab` stays
  // true, which keeps the stone from being chosen again until `Fill` wraps its object afresh.
  stoneObj->SetLocalPosition(startPos);
  // Hidden before the other is shown: when both are the same look, the reverse order would leave
  // the stone without one.
  ShowEffect(Look(m_iType), false);
  ShowEffect(showStone, true);
}

void StoneField::Fill(GameObject& contain, float widestAngle) {
  m_objStoneContain = &contain;
  AllStones.clear();
  for (const Ref<GameObject>& child : contain.Children()) {
    const auto stone = std::make_shared<Stone>(*child);
    stone->Rest(widestAngle);
    AllStones[NumberAfter(child->name, "type_")].push_back(stone);
  }
}

std::shared_ptr<Stone> StoneField::Choose(int kind, int type, float angle, float widestAngle) {
  std::shared_ptr<Stone> chosen;
  for (const std::shared_ptr<Stone>& stone : AllStones[kind]) {
    const bool near = std::abs(stone->stoneObj->Position().z - kFieldZ) <= Stone::stoneRandomZ &&
                      std::abs(stone->rotate - angle) < kReach;
    // A visible diamond goes only to a grab that wins one. A plain stone suits any type, a diamond
    // too, which then bursts out of it on the way up.
    const bool fits = stone->m_iShowType != diamond || type == diamond;
    if (near && fits && !stone->isGrab && (!chosen || stone->rotate < chosen->rotate)) chosen = stone;
  }
  if (!chosen) chosen = Make(kind, type, angle, widestAngle);
  if (chosen) chosen->m_iType = type;
  return chosen;
}

std::shared_ptr<Stone> StoneField::Make(int kind, int type, float angle, float widestAngle) {
  const Ref<GameObject> object = AssetsUtil::Instantiate(fmt::format("type_{}_prefab", kind), m_objStoneContain);
  if (!object) return nullptr;
  object->name = fmt::format("type_{}", kind);
  // The reverse of the sum in `Rest`: 10 degrees of 25 put it 5 * 10 / 25 = 2 to the side.
  object->SetPosition(stonePos + Vec3(Stone::stoneRandomX * angle / widestAngle, 0, 0));
  const auto stone = std::make_shared<Stone>(*object);
  stone->Rest(widestAngle);
  if (type == diamond && Random::Range(0, 100) < caputreDiamondRate) stone->ShowDiamond();
  // Lowered only now that the constructor has stored `startPos`, so `HideAndReturn` puts it one
  // higher than it lies here.
  object->SetLocalPosition(stone->startPos - Vec3(0, 1, 0));
  AllStones[kind].push_back(stone);
  return stone;
}
