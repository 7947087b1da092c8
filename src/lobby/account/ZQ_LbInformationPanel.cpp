/*
 * Fills the player's card from the lobby's player node and the global data, and leads from it to
 * the panels where things can be changed. Start must come before Display, since it finds the two
 * backgrounds that Display switches. Display reads everything afresh each time it is called.
 * OnClick passes each button on to its panel, and the safe box goes through checks of its own
 * first.
 */
#include "lobby/account/ZQ_LbInformationPanel.h"

#include "app/CenterServerManage.h"
#include "data/config/Stringutil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_GameLevelProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UISlider.h"
#include "lobby/account/ZQ_LbChooseImagePanel.h"
#include "lobby/account/ZQ_LbSetNickNamePanel.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/panels/CopyInLobby.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "platform/ZQ_PlatformAPI_Android_Extra.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"

using namespace lobby;

namespace {

constexpr int kSafeBoxVipLevel = 10;
constexpr int kAgentsWithoutNicknames[] = {231, 232};
// Where the bets begin, behind the short caption and behind the long one.
constexpr float kGunBetX = 73;
constexpr float kGunAndRobeBetX = 133;

// Bets are kept in raw units and multiplied only for the text. CheckGunLabel compares the raw
// values.
std::string BetText(int bet) { return Stringutil::GetNumText(bet * ZQ_GlobalData::CLIENT_BET, true); }

void OpenSecurity() {
  // Both switches must be 1 for the SDK's account center. In all other cases the lobby's own
  // password form opens.
  const bool isPublishers = CenterServerManage::m_iIsUsingConvellSdk == 1 && ZQ_GlobalData::m_iPublishSdkLogin == 1;
  if (isPublishers) return ZQ_PlatformAPI_Android_Extra::ConvellSdkAccountCenter();
  Lobby().LbTopMenuPanel()->changePwd(false);
}

}  // namespace

void ZQ_LbInformationPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{0.2f, kLinear, 0.01f}, Fade{0.2f})) return;
  SetVisible(false);
  btn_setnickname->SetVisible(false);
  objInfullBg1 = gameObject->Find("download_panel/bg_spr/bg1");
  objInfullBg2 = gameObject->Find("download_panel/bg_spr/bg2");
  objInfullBg1->SetActive(false);
  objInfullBg2->SetActive(false);
  btn_anquan->SetVisible(ZQ_GlobalData::isChangePwdBtnShow != 0);
}

void ZQ_LbInformationPanel::Display() {
  REPLACEABLE(this);
  ChooseImageSpr1->SetSpriteName(Player().PortraitName());
  ShowNickname();
  ShowLevel();
  idTf->SetText(ZQ_GlobalData::m_iUserId);
  UpdateMonthTime();
  SetVIPSprite();
  CheckGunLabel();
  objInfullBg1->SetActive(ZQ_GlobalData::g_iInfullBgId == 1);
  objInfullBg2->SetActive(ZQ_GlobalData::g_iInfullBgId == 2);
  EnterScene();
}

void ZQ_LbInformationPanel::Hide() {
  REPLACEABLE(this);
  // Closing the card also gives up a safe box check that is under way. Whoever sets this flag must
  // therefore not call Hide afterwards.
  waitForOpen = false;
  PlayPanelCloseSound();
  LeaveScene();
}

// An account that came through a channel has never been asked for a nickname.
void ZQ_LbInformationPanel::ShowNickname() {
  // For user 1234 the usual name is "vz_1234". A channel account with that name, or with none,
  // counts as unnamed. With no name at all it shows the usual one as it is, while other names go
  // through MaskWork.
  const std::string nickname = Stringutil::ReduceSurplus(Player().m_szNickName);
  const std::string usualName = fmt::format("vz_{}", ZQ_GlobalData::m_iUserId);
  const bool isOfChannel = ZQ_GlobalData::CheckIsUseAgentLogin() || ZQ_GlobalData::checkIsMarrit();
  const bool isUnnamed = isOfChannel && (nickname.empty() || nickname == usualName);
  // For the listed agents only the button stays away. The name is still chosen by the same rule.
  btn_setnickname->SetVisible(isUnnamed &&
                              !std::ranges::count(kAgentsWithoutNicknames, CenterServerManage::m_iAgentID));
  nameTf->SetText(isUnnamed && nickname.empty() ? usualName : ZQ_GlobalData::MaskWork(nickname));
}

void ZQ_LbInformationPanel::ShowLevel() {
  const int64_t experience = Player().m_iKelvoExperience;
  const int needed = ZQ_GameLevelProfiles::GetUpExperience(Player().m_iKelvoLevel);
  levTf->SetText(Player().m_iKelvoLevel);
  // A level without a positive requirement shows 0 and avoids a division by zero. Multiplying
  // before dividing keeps the whole percent: 150 of 400 gives 37% here and 0.375 on the slider.
  exp_lab->SetText(fmt::format("{}%", needed < 1 ? 0 : experience * 100 / needed));
  exp_slider->SetValue(needed < 1 ? 0 : static_cast<float>(experience) / needed);
}

void ZQ_LbInformationPanel::SetVIPSprite() {
  REPLACEABLE(this);
  vip_spr->SetSpriteName(fmt::format("lw_com_VIPicon{}", Player().getVipLevel()));
  // Takes the size from the sprite just chosen, so it has to follow the new name. The scale then
  // shrinks the icon to 80%.
  vip_spr->MakePixelPerfect();
  vip_spr->gameObject->SetLocalScale(Vec3(0.8f));
}

void ZQ_LbInformationPanel::CheckGunLabel() {
  REPLACEABLE(this);
  // The robe counts from the highest bet that can be bought, that value included. The caption then
  // grows, the text shows both bets with a slash between them, and the text moves from 73 to 133
  // to make room.
  const bool hasRobe = Player().m_iGunBetValue >= ZQ_GlobalData::m_maxBetValueCanBuy;
  gun_spr->SetText(hasRobe ? "炮台/法袍：" : "炮台：");
  gunTf->SetText(BetText(Player().m_iGunBetValue) + (hasRobe ? "/" + BetText(Player().m_iCloakBetValue) : ""));
  Vec3 place = gunTf->gameObject->LocalPosition();
  place.x = hasRobe ? kGunAndRobeBetX : kGunBetX;
  gunTf->gameObject->SetLocalPosition(place);
}

void ZQ_LbInformationPanel::UpdateMonthTime() {
  REPLACEABLE(this);
  time_lab->SetText(fmt::format("{} 天", Player().m_iMonthCardRemainDays));
}

void ZQ_LbInformationPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  // Leaves before the button sound, because Hide plays the closing sound.
  if (pressed.Is(exit_go)) return Hide();
  PlayButtonSound();
  if (pressed.Is(btn_confirm) || pressed.Is(ChooseImageSpr1)) {
    Lobby().ChooseImagePanel()->Display();
    Hide();
  } else if (pressed.Is(btn_setnickname)) {
    ZQ_LbSetNickNamePanel::GetInstance()->Display();
    Hide();
  } else if (pressed.Is(btnCopy)) {
    CopyInLobby(std::to_string(ZQ_GlobalData::m_iUserId));
  } else if (pressed.Is(btn_look_vip)) {
    ZQ_VipPanel::GetInstance()->Display(Player().m_iTotalInfullNumYuan, {});
  } else if (pressed.Is(btn_anquan)) {
    OpenSecurity();
  } else if (pressed.Is(btn_look_month)) {
    // The card hides here, so it hands over its own Display as the way back.
    ZQ_AristocraticGiftPanel::GetInstance()->Display(Player().m_iMonthCardRemainDays, Player().m_iTotalInfullNumYuan,
                                                     {this, &ZQ_LbInformationPanel::Display}, false);
    Hide();
  } else if (pressed.Is(btn_bxx)) {
    OpenSafeBox();
  }
}

void ZQ_LbInformationPanel::OpenSafeBox() {
  // Level 10 itself gets in; level 9 is told why not.
  if (Player().getVipLevel() < kSafeBoxVipLevel) {
    ShowAlert("VIP10及以上才可以使用保险箱");
    Hide();
  } else if (Player().m_bNeedPresentPwd) {
    // Both flags are set before the request, so that they stand when the reply comes. The card
    // stays open in this branch, because Hide would clear waitForOpen again.
    waitForOpen = true;
    Player().m_bWaitPresent = true;
    ZQ_LbHttpMsgReq::SendBindCodeReq();
  } else {
    ZQ_LbHttpMsgReq::GetYinhInfoReq();
    Hide();
  }
}
