/*
 * Arranges rows of small buttons, looked up by union type in a map. AddSmallBtn only hangs a
 * button into its row; RefreshBtnSort must follow an addition or a change of a button's active
 * state, as it sets the places, the background and whether the union shows. An unknown type makes
 * these calls do nothing.
 */
#include "room/hud/top/ZQ_SmallBtnContainer.h"

#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UISprite.h"

namespace {

constexpr float kButtonScale = 0.8f;
constexpr int kButtonStep = 78;
constexpr int kMargins = 10;
constexpr int kGapToUnionButton = 38;
// The background reaches further, to under the union's own button.
constexpr int kBackgroundOverhang = 35;
constexpr int kBackgroundShift = 15;

}  // namespace

std::shared_ptr<ZQ_SmallBtnContainer> ZQ_SmallBtnContainer::Instance() {
  // Made on first use. After ReleaseInstance the next call starts with an empty map, while a
  // holder of the old pointer keeps the old container.
  if (!g_sBtnContainer) g_sBtnContainer = std::make_shared<ZQ_SmallBtnContainer>();
  return g_sBtnContainer;
}

void ZQ_SmallBtnContainer::ReleaseInstance() {
  REPLACEABLE();
  g_sBtnContainer = nullptr;
}

// The map keeps ownership, so the pointer is good only while the entry stays in it.
ZQ_SmallBtnContainer::BtnUnionInfo* ZQ_SmallBtnContainer::UnionOf(int type) const {
  const auto found = m_dicUnionBtn.find(type);
  return found == m_dicUnionBtn.end() ? nullptr : found->second.get();
}

bool ZQ_SmallBtnContainer::CheckHasSmallBtnUnion(int btnType) const {
  REPLACEABLE(this, btnType);
  const BtnUnionInfo* group = UnionOf(btnType);
  // RefreshBtnSort sets this flag, so the answer is as of the last refresh.
  return group && group->m_unionContainer->Parent()->ActiveSelf();
}

Ref<GameObject> ZQ_SmallBtnContainer::AddSmallBtn(GameObject& obj, int unionType) {
  REPLACEABLE(this, obj, unionType);
  const BtnUnionInfo* group = UnionOf(unionType);
  if (!group) return nullptr;
  obj.SetLayerOfTree(kUILayer);
  obj.SetParent(group->m_unionBtnContainer, Keep::Local);
  obj.SetLocalScale(Vec3(kButtonScale));
  return &obj;
}

void ZQ_SmallBtnContainer::UpdateBtnRedDot(int unionType, int btnID, bool isOn) {
  REPLACEABLE(this, unionType, btnID, isOn);
  BtnUnionInfo* group = UnionOf(unionType);
  if (!group) return;
  // The state is kept for each button, because the shared dot may go out only when the last button
  // with news is cleared.
  group->m_dicRedDot[btnID] = isOn;
  group->m_redDot->SetVisible(std::ranges::any_of(group->m_dicRedDot, [](const auto& dot) { return dot.second; }));
}

void ZQ_SmallBtnContainer::RefreshBtnSort(int unionType) {
  REPLACEABLE(this, unionType);
  const BtnUnionInfo* group = UnionOf(unionType);
  if (!group) return;
  std::vector<Ref<GameObject>> buttons = group->m_unionBtnContainer->Children();
  // An inactive button takes no place in the row. ActiveSelf is the button's own flag, so a hidden
  // union doesn't keep its buttons from being counted.
  std::erase_if(buttons, [](const Ref<GameObject>& button) { return !button->ActiveSelf(); });
  const int count = buttons.size();
  // Centres the row on zero: two buttons stand at -39 and 39, three at -78, 0 and 78.
  for (int i = 0; i < count; ++i) buttons[i]->SetLocalPosition({(i - (count - 1) / 2.f) * kButtonStep, 0, 0});

  const int width = count * kButtonStep + kMargins;
  const int side = group->m_posType == BtnUnionInfo::kToTheRight  ? 1
                   : group->m_posType == BtnUnionInfo::kToTheLeft ? -1
                                                                  : 0;
  // Three buttons make a width of 244, so the row's centre lies at 122 + 38 = 160 to the right, at
  // -160 to the left, or at 0 when centred.
  group->m_unionContainer->SetLocalPosition({side * (width / 2 + kGapToUnionButton), 0, 0});
  group->m_unionBtnBg->SetWidth(width + kBackgroundOverhang);
  // For a row on the right or left, the shift moves the wider background back towards the union's
  // button.
  group->m_unionBtnBg->gameObject->SetLocalPosition({side > 0 ? -kBackgroundShift : kBackgroundShift, -5, 0});
  group->m_unionContainer->Parent()->SetActive(count > 0);
}
