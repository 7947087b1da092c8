/*
 * Shows up to two goods from the operation profile and passes the purchase of one fixed package to
 * a callback. `Start` fills the slots and installs the panel's own `Infull`, so `Init` must come
 * after it or its callback is overwritten. `Display` then stores the close callback and brings the
 * panel in.
 */
#include "trade/shop/ZQ_FirstCrgePanel.h"

#include "data/profiles/ZQ_OperationProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"

namespace {

constexpr float kPoppingSeconds = 0.1f;

void ShowRow(size_t index, GameObject& slot, UISprite& picture, UILabel& count) {
  const auto& rows = ZQ_OperationProfiles::m_lisFirstCrgeAttri;
  // With one row in the profile the second slot is hidden, and its widgets are left unfilled.
  slot.SetActive(index < rows.size());
  if (index >= rows.size()) return;
  picture.SetSpriteName(fmt::format("prop_{}", rows[index]->iPropID));
  count.SetText(rows[index]->iPropNum);
}

}  // namespace

void ZQ_FirstCrgePanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{kPoppingSeconds, kLinear, 0.01f}, Fade{kPoppingSeconds})) return;
  singleGoods0 = gameObject->Find("singleGoods0");
  singleGoods1 = gameObject->Find("singleGoods1");
  popup = gameObject->Find("popup");
  ShowRow(0, *singleGoods0, *goods0_spr, *goods_num0_lab);
  ShowRow(1, *singleGoods1, *goods1_spr, *goods_num1_lab);
  Hide();
  InfullFun = {this, &ZQ_FirstCrgePanel::Infull};
}

void ZQ_FirstCrgePanel::Init(MessageCallBackWithParam infullFunc) {
  REPLACEABLE(this, infullFunc);
  // An empty callback is ignored and the one already installed stays.
  if (infullFunc) InfullFun = infullFunc;
}

void ZQ_FirstCrgePanel::Display(MessageCallBack afterCloseFunc) {
  REPLACEABLE(this, afterCloseFunc);
  OnCloseFunc = afterCloseFunc;
  EnterScene();
}

void ZQ_FirstCrgePanel::Infull(int iInfullNum) { REPLACEABLE(this, iInfullNum); }

void ZQ_FirstCrgePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  // Buying leaves without `OnCloseFunc`; only the close button calls it.
  if (pressed.Is(confirm_btn)) {
    InfullFun(ZQ_PropManage::g_iOneYuanPackage);
    LeaveScene();
  } else if (pressed.Is(close_btn)) {
    LeaveScene();
    OnCloseFunc();
  }
}
