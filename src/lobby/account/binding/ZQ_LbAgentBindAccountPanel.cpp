#include "lobby/account/binding/ZQ_LbAgentBindAccountPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/dialogs/ZQ_SimpleTipsPanel.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/PanelSounds.h"

namespace {

constexpr int kSecondsToChannelLogin = 3;

void OpenChannelLogin() {
  ZQ_InfullManager& channel = ZQ_InfullManager::GetInstance();
  ZQ_GlobalData::CheckIsZarrowSelf() ? channel.SDKCallBack("bindAccount") : channel.Login();
}

}  // namespace

Ref<ZQ_LbAgentBindAccountPanel> ZQ_LbAgentBindAccountPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_LbAgentBindAccountPanel", .anchors = {"CenterAnchor"}}.Instance(m_instance);
}

void ZQ_LbAgentBindAccountPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{}, Fade{.method = kLinear})) return;
  num_gold = gameObject->Find<UILabel>("award_gold/num_gold");
  num_gem = gameObject->Find<UILabel>("award_gem/num_gem");
}

void ZQ_LbAgentBindAccountPanel::Display(MessageCallBack closeCallBack) {
  REPLACEABLE(this, closeCallBack);
  num_gem->SetText(ZQ_GlobalData::g_fillAwardGem);
  num_gold->SetText(ZQ_PropManage::getItemNumText(ZQ_PropManage::g_iVoskPoint, ZQ_GlobalData::g_fillAwardGold));
  EnterScene();
  closeCb = closeCallBack;
}

void ZQ_LbAgentBindAccountPanel::Hide() {
  REPLACEABLE(this);
  LeaveScene();
}

void ZQ_LbAgentBindAccountPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(btn_confirm)) GoToChannelLogin();
  if (!pressed.Is(btn_quit)) return;
  PlayPanelCloseSound();
  Hide();
  closeCb();
}

void ZQ_LbAgentBindAccountPanel::GoToChannelLogin() {
  PlayButtonSound();
  Hide();
  ZQ_GlobalData::m_bIfWaitBindAccount = true;
  ZQ_SimpleTipsPanel::GetInstance()->Display(
      fmt::format("即将为您跳转{0}系统，请注册或登录您的{0}以完成绑定", ZQ_GlobalData::agentName()), &OpenChannelLogin,
      kSecondsToChannelLogin, true);
}
