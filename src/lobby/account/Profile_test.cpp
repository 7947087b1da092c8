/*
 * Plays through the player's own profile in a running lobby against a test server: the card,
 * portrait, nickname, log upload and one agent's exchange button. Tests set the model directly,
 * press buttons by name, let game time pass, and then read texts, alerts or the server's own
 * account. Many steps build on the panel that the step before left open, so their order matters.
 */
#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_GameLevelProfiles.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "engine/core/Files.h"
#include "engine/host/Application.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/account/ZQ_LbChooseImagePanel.h"
#include "lobby/account/ZQ_LbInformationPanel.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "testing/InLobby.h"

namespace {

using testing::HasSubstr;

constexpr const char* kCard = "ZQ_LbInformationPanel";

class OwnProfile : public BeforeLobby {
 protected:
  static ZQ_LbInformationPanel& Card() { return *Mediator().InformationPanel(); }

  // Lets 0.7 seconds of the game run, so that what the press set off can take effect before the
  // next check.
  static void PressAndWait(std::string_view name) {
    Press(name);
    RunSeconds(0.7);
  }
};

TEST_F(OwnProfile, TheCardShowsTheModelAndGuardsTheSafeBox) {
  EnterLobby();
  Player().m_iKelvoLevel = 3;
  // One point short of the next level has to read 99%, never a full 100%.
  Player().m_iKelvoExperience = ZQ_GameLevelProfiles::GetUpExperience(3) - 1;
  Player().m_iGunBetValue = ZQ_GlobalData::m_maxBetValueCanBuy;
  // 万 is ten thousand, so 20,000 is shown as 2万.
  Player().m_iCloakBetValue = 20'000;
  ZQ_GlobalData::g_iInfullBgId = 2;
  PressAndWait("player_spr");
  SavePicture("card_with_robe");
  EXPECT_EQ(TextOf("exp_lab"), "99%");
  EXPECT_THAT(TextOf("gunTf"), testing::EndsWith("/2万"));
  EXPECT_TRUE(Shows("bg_spr/bg2") && !Shows("bg_spr/bg1"));
  PressAndWait("btnCopy");
  EXPECT_EQ(Application::Clipboard(), std::to_string(user.account.id));

  PressAndWait("btn_bxx");
  EXPECT_EQ(AlertText(), "VIP10及以上才可以使用保险箱");
  // The refusal also closes the card, which is why it is opened again further down.
  EXPECT_FALSE(Shows(kCard));
  AnswerAlert();

  Player().m_iKelvoLevel = 100'000;
  // Gives the last profile the level that the alert asked for, and the next line a total meant to
  // reach it.
  ZQ_VipProfiles::m_lisVipAttribute.back()->iVipLevel = 10;
  Player().m_iTotalInfullNumYuan = 10'000'000;
  Player().m_bNeedPresentPwd = true;
  ZQ_GlobalData::g_iInfullBgId = 1;
  PressAndWait("player_spr");
  EXPECT_EQ(TextOf("exp_lab"), "0%");
  // Called directly, without waiting, so that the request can still be seen under way in the next
  // check.
  Card().OnClick(*Find("btn_bxx"));
  EXPECT_TRUE(ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(ZQ_LbMsgType::BIND_CODE));
  EXPECT_TRUE(ZQ_LbInformationPanel::waitForOpen);
  Card().Hide();
  // The flag is static and would outlive the card, so hiding the card has to clear it.
  EXPECT_FALSE(ZQ_LbInformationPanel::waitForOpen);
}

TEST_F(OwnProfile, AnUnnamedAccountOfAChannelIsOfferedANickname) {
  EnterLobby();
  ZQ_GlobalData::agentAccountType = 1;
  // The name an account goes by until it picks its own, built from its id.
  const std::string usual = fmt::format("vz_{}", user.account.id);
  const std::tuple<std::string, int, std::string, bool> cases[] = {
      {"", 1, usual, true}, {usual, 1, usual, true}, {usual, 231, usual, false}, {"深海船长", 1, "深海船长", false}};
  for (const auto& [nickname, agent, shown, isOffered] : cases) {
    Player().m_szNickName = nickname;
    CenterServerManage::m_iAgentID = agent;
    Card().Display();
    RunSeconds(0.3);
    EXPECT_EQ(TextOf("nameTf"), shown);
    EXPECT_EQ(Shows("btn_setnickname"), isOffered) << nickname << agent;
    // Runs the base class's Hide and not the card's own, so that each round only closes the panel.
    Card().BasePanel::Hide();
  }
}

TEST_F(OwnProfile, APortraitIsSentOnlyWhenAnotherIsPicked) {
  EnterLobby();
  ZQ_LbChooseImagePanel& chooser = *Mediator().ChooseImagePanel();
  // -1 and 6 have no portrait to light up, while 2 lights index 5. Confirming without a new pick
  // must send nothing in all three rounds.
  for (const int type : {-1, 6, 2}) {
    Player().m_iGender = type;
    chooser.Display();
    RunSeconds(0.5);
    EXPECT_EQ(chooser.curLightIndex, type == 2 ? 5 : -1);
    chooser.OnClick(*chooser.btn_confirm->gameObject);
    EXPECT_FALSE(ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(ZQ_LbMsgType::CHANGE_ICON));
    RunSeconds(0.5);
  }
  PressAndWait("player_spr");
  // Goes the way a player would: from the card to the chooser, another picture, then confirm. The
  // lobby's own portrait has to follow.
  PressAndWait("ZQ_LbInformationPanel/download_panel/portrait/ChooseImageSpr1");
  PressAndWait("icon1/ChooseImageSpr1");
  PressAndWait("ZQ_LbChooseImagePanel/download_panel/btn_confirm");
  EXPECT_EQ(Find<UISprite>("player_spr")->SpriteName(), "lw_icon_woman01");

  ZQ_LbHttpMsgReq::SendChangeIconReq(6);
  AwaitReplies();
  // The number sent and the one kept differ: 6 is stored as 3, just as 2 lit index 5 above.
  EXPECT_EQ(Player().m_iGender, 3);
}

TEST_F(OwnProfile, ARefusedNicknameLeavesThePanelUsable) {
  // A second account already holds the name, which makes the last refusal below come about.
  server.NewUser("other01").account.nickName = "深海船长";
  EnterLobby();
  PressAndWait("player_spr");
  PressAndWait("btn_setnickname");
  const std::pair<std::string, std::string> refusals[] = {
      {"", "昵称不能设置为空！"}, {"captain", "不符合规则"}, {"深海船长", "已被使用"}};
  for (const auto& [nickname, complaint] : refusals) {
    if (!nickname.empty()) Type("nickname_input", nickname);
    PressAndWait("btn_commit");
    EXPECT_THAT(AlertText(), HasSubstr(complaint));
    AnswerAlert();
  }
  // The button is blocked after the last refusal, and the five seconds that follow must free it
  // again.
  EXPECT_FALSE(CanPress("btn_commit"));
  RunSeconds(5);
  Type("nickname_input", "浅海船长");
  PressAndWait("btn_commit");
  EXPECT_EQ(AlertText(), "昵称修改成功！");
  EXPECT_EQ(user.account.nickName, "浅海船长");
  EXPECT_FALSE(Shows("ZQ_LbSetNickNamePanel"));
}

// Asks the server without the panel, so the client's own checks can't step in. Each request has
// one defect: forbidden characters, a line break, or a wrong token with a good name.
TEST_F(OwnProfile, TheServerRepeatsTheRuleAndWantsASession) {
  const std::pair<std::string, std::string> requests[] = {
      {"../../x", user.token}, {"深海\n船长", user.token}, {"深海船长", "wrong"}};
  for (const auto& [nickname, token] : requests) {
    const Bytes request = XConvert::ToByte(FillAccountMsgReqDef{.nickName = nickname});
    server.Ask(ZQ_LbMsgType::FILL_ACCOUNT, request, user.account.id, token);
    // The nickname still equals the account's name, so nothing was stored.
    EXPECT_EQ(user.account.nickName, user.account.name);
  }
}

TEST_F(OwnProfile, ALogIsUploadedWithADescriptionAndNotTwiceInTwoMinutes) {
  EnterLobby();
  const std::string confirm = "ZQ_LbUploadLogPanel/dialog/confirm_btn";
  // Presses confirm, keeps the alert's text before answering removes it, and gives the answer a
  // second to work.
  const auto ask = [&] {
    PressAndWait(confirm);
    const std::string text = AlertText();
    AnswerAlert();
    RunSeconds(1);
    return text;
  };
  PressAndWait("setup_btn");
  PressAndWait("upload_btn");
  EXPECT_EQ(ask(), "请描述您出现的问题");
  Type("issue_input", "炮台不见了");
  // Answering this question is what starts the upload, so the report can be read right after.
  EXPECT_EQ(ask(), "确认上传客户端日志");
  const std::string report =
      files::Read(files::DataFolder() / "uploads" / fmt::format("{}.txt", user.account.id)).value();
  EXPECT_THAT(report, HasSubstr("炮台不见了"));
  // The log must not give away the session token.
  EXPECT_THAT(report, testing::Not(HasSubstr(user.token)));

  // An alert may still be open and the settings may be closed; both are put right so that the next
  // press finds its button.
  if (!AlertText().empty()) AnswerAlert();
  if (!CanPress("upload_btn")) PressAndWait("setup_btn");
  PressAndWait("upload_btn");
  EXPECT_EQ(ask(), "请不要频繁上传客户端日志");
  // Moves the clock on by 120,000 milliseconds, the two minutes of the limit, without waiting for
  // them.
  Clock::SetWallMs(Clock::WallMs() + 120'000);
  EXPECT_EQ(ask(), "确认上传客户端日志");
}

TEST_F(OwnProfile, OneAgentsExchangeButtonShowsTheSocialAccount) {
  EnterLobby();
  // For this agent id the exchange button opens a panel with the social account, and its confirm
  // button closes it.
  CenterServerManage::m_iAgentID = 506;
  Mediator().LbTopMenuPanel()->OnClick(*Mediator().LbTopMenuPanel()->exchange_btn->gameObject);
  RunSeconds(0.5);
  SavePicture("social_account");
  PressAndWait("ZQ_LbLumioPanel/dialog/confirm_btn");
  EXPECT_FALSE(Shows("ZQ_LbLumioPanel"));
}

}  // namespace
