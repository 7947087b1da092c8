// The means to keep an account, against the local server's rules.
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/rules/Limits.h"
#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/host/WebRequest.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "lobby/account/ZQ_LbExchangeCodePanel.h"
#include "lobby/account/binding/ZQ_LbBindTelphonePanel.h"
#include "lobby/account/binding/ZQ_LbIdentityModifyPanel.h"
#include "lobby/account/binding/ZQ_Perfectdata1Panel.h"
#include "lobby/account/binding/ZQ_PicVerificationCodePanel.h"
#include "lobby/account/safety/BindingForms.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/payments/ZQ_LbInfullPanel.h"
#include "localserver/economy/Grants.h"
#include "localserver/lobby/account/Phones.h"
#include "localserver/lobby/account/SmsCodes.h"
#include "localserver/lobby/safe/SecondPassword.h"
#include "localserver/pages/Credentials.h"
#include "localserver/pages/Web.h"
#include "login/ZQ_LoginIdentity.h"
#include "login/panels/ZQ_LbAccountCertificationPanel.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/ActivityRecords.h"
#include "net/records/lobby/ShopRecords.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "testing/InLobby.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/dialogs/ZQ_SimpleTipsPanel.h"
#include "ui/forms/PicVerificationCode.h"

namespace {

using namespace localserver;
using testing::HasSubstr;
using Type = ZQ_LbMsgType;

// The numbers below differ on purpose: a code sent to this phone must not work for the other one.
constexpr const char* kPhone = "13800000001";
constexpr const char* kOtherPhone = "13800000002";
constexpr const char* kOwner = "张三";
// In a resident identity number, digits 7 to 14 are the birth date, here 1949-12-31, so this owner
// is an adult. The last character is a check on the first 17: their weighted sum is 167, 167 % 11
// = 2, and a remainder of 2 is written X.
constexpr const char* kIdentity = "11010519491231002X";
// Born on 2019-01-01, so this is a minor until 2037. Its check digit is right (96 % 11 = 8 gives
// 4), so a refusal of this number can't come from its form.
constexpr const char* kChild = "110105201901010024";
constexpr const char* kCode = "1357";

// The tests work on both ends: they change the server's account directly, and call EnterLobby
// where the client's panels or replies are needed as well.
class Security : public BeforeLobby {
 protected:
  Security() {
    // With both codes fixed by settings, a test can type them without reading any message. It also
    // means that a code sent later has the same digits as the one before, so only its sending
    // tells them apart.
    Settings::Set("sms_code", kCode);
    Settings::Set("picture_code", "2468");
  }

  // The answer of a safety page: its result, and behind it the reason for a refusal.
  std::string Ask(const std::string& page, const std::string& query) {
    // The token is read from the user at each call, so a test that swaps user.token speaks as
    // another login. Values in the query must already be escaped.
    const auto request = WebRequest::Get(fmt::format("{}/safety/{}.do?userId={}&userToken={}&{}", server.Url(), page,
                                                     user.account.id, user.token, query));
    // A timeout fails the test but doesn't end it, so the caller's check then runs on whatever
    // body there is.
    EXPECT_TRUE(RunUntil([&] { return request->IsDone(); }, 5));
    return request->Body();
  }
  // Goes straight to the server's codes and not through a page, so a refusal arrives as a thrown
  // Refusal and the checks of the sending pages don't apply.
  void SendCode(int type, const std::string& phone = kPhone) {
    server.Get<SmsCodes>().Send(user.account, phone, type, server.chance.Of("sms codes"));
  }
  // Writes phone and identity without a code or a form. A test that needs another identity calls
  // KeepIdentity after this, as AMinorsAccountIsBoundAnewToAnAdult does.
  void BindPhoneOf(Account& account, const std::string& phone = kPhone) {
    account.Get<BoundPhone>() = {.number = phone, .isKnown = true};
    KeepIdentity(account, kOwner, kIdentity);
    server.ledger.Commit();
  }

  // The second leaves time for the server's reply and for the panels to react before the next
  // check.
  static void PressAndWait(std::string_view name) {
    Press(name);
    RunSeconds(1);
  }
};

TEST_F(Security, ACodeIsGoodOnceForItsAccountPhoneAndPurpose) {
  SmsCodes& codes = server.Get<SmsCodes>();
  // Spending is the only way to ask, so an answer of true also uses the code up, and a false one
  // counts as a miss when the digits are wrong.
  const auto isGood = [&](const Account& account, const std::string& phone, int type, const std::string& digits) {
    try {
      codes.Spend(account, phone, type, digits);
      return true;
    } catch (const Refusal&) {
      return false;
    }
  };
  const auto later = [](int seconds) { Clock::SetWallMs(Clock::WallMs() + seconds * 1000); };
  Account& other = server.NewUser("other01").account;

  // A number with a letter is refused before anything is sent, so it leaves no wait behind and the
  // next line can send at once.
  EXPECT_THROW(SendCode(kCodeToBindPhone, "1380000000a"), Refusal);
  SendCode(kCodeToBindPhone);
  // A second code for the same purpose has to wait; 60 seconds later it is sent.
  EXPECT_THROW(SendCode(kCodeToBindPhone), Refusal);
  EXPECT_THAT(files::Read(files::DataFolder() / "sms" / "13800000001.txt").value(), HasSubstr(kCode));
  // Wrong account, wrong phone and wrong purpose each fail, but none of them uses the code up: it
  // still works for the right combination, and then only once.
  EXPECT_FALSE(isGood(other, kPhone, kCodeToBindPhone, kCode));
  EXPECT_FALSE(isGood(user.account, kOtherPhone, kCodeToBindPhone, kCode));
  EXPECT_FALSE(isGood(user.account, kPhone, kCodeToUnbindPhone, kCode));
  EXPECT_TRUE(isGood(user.account, kPhone, kCodeToBindPhone, kCode));
  EXPECT_FALSE(isGood(user.account, kPhone, kCodeToBindPhone, kCode));

  later(60);
  SendCode(kCodeToBindPhone);
  // Five wrong tries void the code, so that even the right digits fail afterwards.
  for (int miss = 0; miss < 5; ++miss) EXPECT_FALSE(isGood(user.account, kPhone, kCodeToBindPhone, "0000"));
  EXPECT_FALSE(isGood(user.account, kPhone, kCodeToBindPhone, kCode));

  later(60);
  SendCode(kCodeToBindPhone);
  // One second past ten minutes, so the code is too old although nobody has tried it.
  later(601);
  EXPECT_FALSE(isGood(user.account, kPhone, kCodeToBindPhone, kCode));
  later(-3600);  // a clock that is put back bars nobody
  // Three codes have gone out by now, at the start and after each wait of 60 seconds. Seven more,
  // for sent = 3 to 9, make ten. The clock moves on after the last of them too, so the refusal
  // below comes from the number of codes and not from the wait.
  for (int sent = 3; sent < 10; ++sent) {
    SendCode(kCodeToBindPhone);
    later(60);
  }
  EXPECT_THROW(SendCode(kCodeToBindPhone), Refusal);
}

// Each of these lacks one thing, and a code is at hand for all of them.
TEST_F(Security, ThePagesRefuseWhoLacksAProof) {
  BindPhoneOf(user.account);
  // Makes the second phone one that is bound elsewhere, which the first sendMessageCodeB row needs
  // to be refused.
  server.NewUser("other01").account.Get<BoundPhone>().number = kOtherPhone;
  const Account before = user.account;
  // The name isn't ASCII, so it has to be escaped to pass through a query.
  const std::string owner = fmt::format("realName={}&identityCard={}", WebRequest::Escape(kOwner), kIdentity);
  const std::string passwords = "password=secret1&confirmPassword=secret1";
  const std::string coded = fmt::format("phone={}&messageCode={}", kPhone, kCode);
  // Page, query and a part of the expected reason. This test has sent no code yet, so only the
  // first row, right in all else, gets as far as the code; the other reasons show checks that come
  // earlier. The number ending in 0011 is well formed, so it fails as not the owner's. The
  // password 123456 is refused in spite of its six characters, while second2 gets past that check
  // to the one of the phone.
  const std::tuple<std::string, std::string, const char*> refusals[] = {
      {"modPwd", "oldPassword=secret&" + passwords + "&" + coded, "验证码已失效"},
      {"modPwd", "oldPassword=wrong&" + passwords + "&" + coded, "旧密码错误"},
      {"modPwd", "oldPassword=secret&password=short&confirmPassword=short&" + coded, "6-16位"},
      {"modPwd", "oldPassword=secret&password=secret1&confirmPassword=Secret1&" + coded, "不一致"},
      {"sendMessageCodeB", "codeType=325&phone=13800000002", "已绑定的手机号"},
      {"sendMessageCodeB", "codeType=327&phone=13800000001", "类型错误"},
      {"bindUserInfo", owner + "&phone=13800000003&messageCode=1357", "请先解绑"},
      {"unBindUserInfo", "identityCard=110105194912310011&" + coded, "不符"},
      {"handlePresentPassword", "presentPwd=123456&" + coded, "6-16位"},
      {"handlePresentPassword", "presentPwd=second2&phone=13800000002&messageCode=1357", "不符"},
      {"checkIdentity", "realName=x&identityCard=" + std::string(kIdentity), "不符"},
      {"checkPhone", "phone=13800000002&messageCode=1357", "不符"},
      {"dAccount", "", "请先完成身份验证"},
  };
  for (const auto& [page, query, reason] : refusals) EXPECT_THAT(Ask(page, query), HasSubstr(reason)) << page;

  // The identity alone isn't enough for an account with a phone, and a new login starts afresh.
  EXPECT_THAT(Ask("checkIdentity", owner), HasSubstr("\"resultType\":2"));
  // Result 2 means that the phone is still to be proved, so the account can't be closed yet.
  EXPECT_THAT(Ask("dAccount", ""), HasSubstr("请先完成身份验证"));
  SendCode(kCodeToBindPhone);
  EXPECT_THAT(Ask("checkPhone", coded), HasSubstr("\"resultType\":1"));
  // The exchange puts the new login's token in place and hands back the old one. Both proofs were
  // given under the old login, so they don't count for the new one.
  const std::string token = std::exchange(user.token, server.LogIn(user.account));
  EXPECT_THAT(Ask("dAccount", ""), HasSubstr("请先完成身份验证"));
  user.token = token;
  // The old login holds the proofs, but the newer one has ended it. No token is left that could
  // close the account.
  EXPECT_THAT(Ask("dAccount", ""), HasSubstr("登录已失效"));
  // After all the refusals the name, phone and password must be as they were.
  EXPECT_EQ(user.account.name, before.name);
  EXPECT_EQ(user.account.Get<BoundPhone>().number, kPhone);
  EXPECT_TRUE(server.ledger.IsPassword(user.account, "secret"));
}

TEST_F(Security, AFormThatComesAgainIsGrantedUntilAnotherCodeIsSent) {
  BindPhoneOf(user.account);
  const std::string code =
      fmt::format("&phone={}&messageCode={}&codeType={}", kPhone, kCode, int{kCodeToChangePassword});
  // After the first grant the password is secret1, so the old password in this form is wrong from
  // then on. The repeated form succeeds only because it is recognized as the one already granted.
  const std::string form = "oldPassword=secret&password=secret1&confirmPassword=secret1" + code;
  SendCode(kCodeToChangePassword);
  EXPECT_THAT(Ask("modPwd", form), HasSubstr("\"resultType\":1"));
  EXPECT_THAT(Ask("modPwd", form), HasSubstr("\"resultType\":1"));
  Clock::SetWallMs(Clock::WallMs() + 60'000);
  // Dropping the leading & leaves a query with the phone and the type, which is what the sending
  // page needs. The new code ends the memory of the granted form, so the same text is judged
  // afresh and fails on its old password.
  Ask("sendMessageCodeM", code.substr(1));
  EXPECT_THAT(Ask("modPwd", form), HasSubstr("旧密码错误"));
}

TEST_F(Security, WhoCantProveAnythingIsToldWhy) {
  const std::string owner = fmt::format("realName={}&identityCard={}", WebRequest::Escape(kOwner), kIdentity);
  EXPECT_THAT(Ask("checkIdentity", owner), HasSubstr("还没有实名认证"));
  // Now there is an owner but still no phone, so the next refusals concern the phone and the
  // owner.
  KeepIdentity(user.account, kOwner, kIdentity);
  const auto askForResetCode = [&](const std::string& idNumber) {
    return Ask("sendMessageCodeF", fmt::format("nickName={}&phone={}&identityCard={}&codeType={}", user.account.name,
                                               kPhone, idNumber, int{kCodeToResetPassword}));
  };
  EXPECT_THAT(askForResetCode(kIdentity), HasSubstr("没有绑定手机号"));
  // The identity is checked before the phone; the other way round, anybody with a name could find
  // out whether the account has a phone.
  EXPECT_THAT(askForResetCode(kChild), HasSubstr("不符")) << "only its owner learns that";
}

TEST_F(Security, AResetPasswordIsGoodAtOnceAlsoAfterTooManyWrongGuesses) {
  BindPhoneOf(user.account);
  // Five wrong guesses lock the account, so the sixth try is refused even with the right password.
  for (int guess = 0; guess < 5; ++guess) EXPECT_THROW(CheckPassword(server, user.account, "wrong", ""), Refusal);
  EXPECT_THROW(CheckPassword(server, user.account, "secret", ""), Refusal) << "the account is locked";
  SendCode(kCodeToResetPassword);
  EXPECT_THAT(Ask("forgetp", fmt::format("nickName={}&realName={}&identityCard={}&password=newer22&"
                                         "confirmPassword=newer22&phone={}&messageCode={}",
                                         user.account.name, WebRequest::Escape(kOwner), kIdentity, kPhone, kCode)),
              HasSubstr("\"resultType\":1"));
  // The reset has to lift the lock as well as change the password, or the owner would still be
  // kept out.
  EXPECT_NO_THROW(CheckPassword(server, user.account, "newer22", ""));
}

// As the warning of the play time asks of an account with a phone.
TEST_F(Security, AMinorsAccountIsBoundAnewToAnAdult) {
  BindPhoneOf(user.account);
  // Replaces the adult identity that BindPhoneOf has just kept.
  KeepIdentity(user.account, kOwner, kChild);
  const std::string coded = fmt::format("&phone={}&messageCode={}", kPhone, kCode);
  SendCode(kCodeToUnbindPhone);
  EXPECT_THAT(Ask("unBindUserInfo", "identityCard=" + std::string(kChild) + coded), HasSubstr("\"resultType\":1"));
  // Giving up the phone doesn't make the account an adult's; only the binding with the other
  // identity does.
  EXPECT_FALSE(IsAdult(user.account));
  // This code, for another purpose, goes out right after the first without the clock being moved
  // on.
  SendCode(kCodeToBindPhone);
  EXPECT_THAT(Ask("bindUserInfo", "realName=parent&identityCard=" + std::string(kIdentity) + coded),
              HasSubstr("\"resultType\":1"));
  EXPECT_TRUE(IsAdult(user.account));
}

// What the player types on the way through a completion, in all that the program writes.
TEST_F(Security, NoLogAndNoFileHoldsASecret) {
  // The server's account and the client's global must carry the same name before the lobby is
  // entered. The completion then replaces it by captain77.
  user.account.name = ZQ_GlobalData::g_szUserName = "qp_10001";
  EnterLobby();
  SendCode(kCodeToJoinPhone);
  ZQ_LbHttpMsgReq::SendFillAccountReq("深海船长", "passW0rd", kOwner, kIdentity, kCode, kPhone, "captain77");
  // The request runs in the background, so the new name can be checked only after the reply.
  AwaitReplies();
  EXPECT_EQ(user.account.name, "captain77");
  SendCode(kCodeToChangePassword);
  EXPECT_THAT(
      Ask("modPwd", fmt::format("oldPassword=passW0rd&password=newPassW0rd&confirmPassword=newPassW0rd&phone={}&"
                                "messageCode={}",
                                kPhone, kCode)),
      HasSubstr("\"resultType\":1"));
  EXPECT_TRUE(server.ledger.IsPassword(user.account, "newPassW0rd"));

  // The search is exact, and newPassW0rd doesn't contain passW0rd because of its capital P, so
  // both passwords have to be listed.
  const std::string secrets[] = {"passW0rd", "newPassW0rd", kIdentity};
  for (const std::string& secret : secrets) EXPECT_FALSE(Logged(secret));
  // The code is looked for in the log alone: the message file under sms holds it by design.
  EXPECT_FALSE(Logged(kCode) || Logged(user.token));
  for (const auto& file : std::filesystem::recursive_directory_iterator(files::DataFolder())) {
    if (!file.is_regular_file()) continue;
    const std::string bytes = files::Read(file.path()).value();
    for (const std::string& secret : secrets) EXPECT_FALSE(str::Contains(bytes, secret)) << file.path();
  }
}

TEST_F(Security, AMistypedPhoneIsNotKeptAndTheBindingPaysOnceAndMakesAVip) {
  // Another account owns the second phone, so typing it here is a mistake that only the server can
  // notice.
  BindPhoneOf(server.NewUser("other01").account, kOtherPhone);
  user.account.rechargeTotal = 600;
  EnterLobby();
  const Account before = user.account;
  Mediator().LeftMenuPanel()->OnBindAccount();
  PressAndWait("btn_queren");
  EXPECT_EQ(AlertText(), "手机号不能为空!");
  AnswerAlert();
  // A code left half typed must be gone when the panel is opened again.
  Type("bd_code", "12");
  PressAndWait("btn_close");
  Mediator().LeftMenuPanel()->OnBindAccount();
  EXPECT_EQ(Find<UIInput>("bd_code")->GetValue(), "");
  Type("bd_tel", kOtherPhone);
  PressAndWait("btn_queren");
  EXPECT_THAT(AlertText(), HasSubstr("已绑定其他账号"));
  AnswerAlert();
  // The global keeps a phone only after the server has accepted it. Stored earlier, the refused
  // number would pass for the bound one.
  EXPECT_EQ(ZQ_GlobalData::g_fillPhoneNum, "");

  Type("bd_tel", kPhone);
  PressAndWait("btn_yzm");
  EXPECT_THAT(TextOf("codeTip_lab"), HasSubstr("重新获取("));
  Strike(Key::Back);
  EXPECT_TRUE(Shows("ZQ_LbBindTelphonePanel")) << "it only leaves the code's field, which has the keyboard";
  Type("bd_code", kCode);
  SavePicture("phone_binding");
  PressAndWait("btn_queren");
  SavePicture("phone_binding_reward");
  EXPECT_EQ(ZQ_GlobalData::g_fillPhoneNum, kPhone);
  EXPECT_FALSE(Shows("ZQ_LbBindTelphonePanel"));
  // The server's gold grows by 30,000, and the client must show the same sum without entering the
  // lobby again.
  EXPECT_EQ(user.account.gold, before.gold + 30'000);
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
  EXPECT_EQ(Player().m_iTotalInfullNum, user.account.rechargeTotal);
  EXPECT_EQ(ZQ_GlobalData::g_iTotalInfullNum, user.account.rechargeTotal) << "which a room hands back";
  EXPECT_EQ(Player().getVipLevel(), 1);
  // The relief count follows the new VIP level, so it must be renewed along with it.
  EXPECT_EQ(Player().m_iRemainReceiveTimes, rules::ReliefsADay(1));
  EXPECT_TRUE(Mediator().LeftMenuPanel()->vip_lott_btn->gameObject->ActiveSelf());
}

// The client counts the points of a completion twice, and keeps its multiple when the reply names none that it knows.
TEST_F(Security, VipPointsAndMultiplesOfTheReplies) {
  EnterLobby();
  // A known total and no inherited points, set again before the second reply so that its sum
  // doesn't depend on the first.
  Player().SetTotalRecharge(50);
  ZQ_GlobalData::iInheritVipInfullNum = 0;
  const int multiple = Player().m_iGunBetValue;
  const int64_t gold = Player().m_iMoney.gold;
  // The awards follow the fixed fields as plain records, so awardSize in both replies must be the
  // length of this list.
  const std::vector<MonsterGameAwardInfo> awards = {{kGold, 500}, {kGems, 2}};
  Receive(Type::FILL_ACCOUNT,
          XConvert::ToByte(
              FillAccountMsgResDef{
                  .addVipPt = 100, .bet = 9999, .bindUserId = 10001, .showNickName = "深海船长", .awardSize = 2},
              awards));
  // The 100 points of a completion lead from 50 to 200, the same 100 of a binding from 50 to 150.
  EXPECT_EQ(Player().m_iTotalInfullNum, 200);
  // No multiple has the index 9999, so the old one stays. The binding's index 3 does exist and is
  // taken from the list.
  EXPECT_EQ(Player().m_iGunBetValue, multiple);
  EXPECT_EQ(Player().m_iMoney.gold, gold + 500);

  Player().SetTotalRecharge(50);
  ZQ_GlobalData::iInheritVipInfullNum = 0;
  Receive(Type::HANDLE_BIND_TELPHONE, XConvert::ToByte(BindTelphoneRes{.bet = 3, .bindUserId = 10001, .awardSize = 2},
                                                       awards, BindTelphone_VipPt{100}));
  EXPECT_EQ(Player().m_iTotalInfullNum, 150);
  EXPECT_EQ(Player().m_iGunBetValue, ZQ_GlobalInfoProfiles::m_listAllBets.at(3));
  // The gold isn't reset in between, so the two awards of 500 add up.
  EXPECT_EQ(Player().m_iMoney.gold, gold + 1000);
}

TEST_F(Security, ACertificationResumesTheRecharge) {
  ZQ_InfullManager::GetInstance().Init();
  // Without permission to recharge, the purchase leads to an alert and from there to the
  // certification.
  ZQ_GlobalData::canInfull = 0;
  EnterLobby();
  constexpr int kSixPoints = 12201;
  Mediator().InfullPanel()->OnInfull(kSixPoints);
  AnswerAlert();
  RunSeconds(0.5);
  SavePicture("certification");
  Type("name_input", kOwner);
  // The adult's number with 1 in place of its check character X, so it fails by its form.
  Type("id_input", "110105194912310021");
  PressAndWait("btn_commit");
  EXPECT_THAT(AlertText(), HasSubstr("身份证号码不符合规则"));
  AnswerAlert();
  Type("id_input", kIdentity);
  PressAndWait("btn_commit");
  EXPECT_EQ(AlertText(), "认证成功！");
  EXPECT_TRUE(IsIdentity(server, user.account, kOwner, kIdentity));
  EXPECT_EQ(ZQ_GlobalData::canInfull, 1);
  AnswerAlert();
  RunSeconds(2);
  // The payment goes on by itself after the alert, with no second press on the goods.
  EXPECT_TRUE(Shows("ZQ_QRcodePanel"));
}

TEST_F(Security, AMinorsNumberEndsThePlayTimesCheckButIsntTakenInPlaceOfAnother) {
  EnterLobby();
  // The check is open; a certification must end it even when it shows a minor.
  ZQ_GlobalData::needFCM = 1;
  ZQ_LbAccountCertificationPanel::GetInstance()->Display();
  RunSeconds(0.5);
  Type("name_input", kOwner);
  Type("id_input", kChild);
  PressAndWait("btn_commit");
  EXPECT_EQ(AlertText(), "认证成功！");
  EXPECT_FALSE(IsAdult(user.account));
  EXPECT_EQ(ZQ_GlobalData::needFCM, 0);
  AnswerAlert();

  // Opened again by hand to show that the reply to a completion ends it too.
  ZQ_GlobalData::needFCM = 1;
  Receive(Type::FILL_ACCOUNT, XConvert::ToByte(FillAccountMsgResDef{.showNickName = "深海船长"}));
  EXPECT_EQ(ZQ_GlobalData::needFCM, 0);
  AnswerAlert();

  Mediator().IdentityModifyPanel()->Show();
  RunSeconds(0.5);
  Type("old_name_input", kOwner);
  Type("old_idnumber_input", kChild);
  Type("new_name_input", "李四");
  Type("new_idnumber_input", kChild);
  // Several panels have a confirm_btn, so the panel's name goes in front to press the right one.
  PressAndWait("ZQ_LbIdentityModifyPanel/confirm_btn");
  EXPECT_THAT(AlertText(), HasSubstr("未满18周岁，不能更换"));
  EXPECT_TRUE(IsIdentity(server, user.account, kOwner, kChild));
}

// As by a client that has missed the answer.
TEST_F(Security, AnOwnerWhoIsNamedAgainIsAcceptedAndAnotherIsnt) {
  constexpr int kRefused = 255;
  const auto isAccepted = [&](int type, const auto& form) {
    // The first four bytes of a reply are its result, so one test fits both kinds of form.
    return XConvert::ToObject<int32_t>(server.Ask(type, XConvert::ToByte(form), user.account.id, user.token)) !=
           kRefused;
  };
  const auto certifies = [&](const char* name) {
    return isAccepted(Type::FILL_ACCOUNT, FillAccountMsgReqDef{.realName = name, .idCard = kChild});
  };
  EXPECT_TRUE(certifies(kOwner));
  EXPECT_TRUE(certifies(kOwner));
  // The same number under another name is another owner, so it is refused.
  EXPECT_FALSE(certifies("李四"));

  const auto changesTo = [&](const char* name) {
    return isAccepted(
        Type::HANDLE_REBIND_IDCRAD,
        ReBindIdCardReq{.oldRealName = kOwner, .oldIdCrad = kChild, .newRealName = name, .newIdCrad = kIdentity});
  };
  EXPECT_TRUE(changesTo("李四"));
  // The old owner in this form no longer matches the account. It is accepted because the new owner
  // is already the one on record; a third name has neither in its favour.
  EXPECT_TRUE(changesTo("李四"));
  EXPECT_FALSE(changesTo("王五"));
  EXPECT_TRUE(IsIdentity(server, user.account, "李四", kIdentity));
}

TEST_F(Security, ACompletionThatComesAgainIsGrantedOnlyWithItsPassword) {
  constexpr int kRefused = 255;
  user.account.name = "qp_10001";
  SendCode(kCodeToJoinPhone);
  const auto isCompletedWith = [&](const char* password) {
    const FillAccountMsgReqDef form{.nickName = "深海船长",
                                    .pwd = password,
                                    .realName = kOwner,
                                    .idCard = kIdentity,
                                    .mobileNode = kCode,
                                    .moboleNum = kPhone,
                                    .account = "captain77"};
    const Bytes reply = server.Ask(Type::FILL_ACCOUNT, XConvert::ToByte(form), user.account.id, user.token);
    return XConvert::ToObject<int32_t>(reply) != kRefused;
  };
  EXPECT_TRUE(isCompletedWith("secret1"));
  // The code was spent and the account renamed by the first form, so this one can only pass as a
  // repetition.
  EXPECT_TRUE(isCompletedWith("secret1"));
  EXPECT_FALSE(isCompletedWith("secret2")) << "a success would have the player log in with it";
}

TEST_F(Security, CodesAreExchangedOnceAndReadNoOtherFile) {
  // A code, then pairs of kind and amount joined by x. 0x20000 is therefore kind 0, 20,000 times,
  // and not a hexadecimal number, as the gold below shows.
  Settings::Set("exchange_codes", "ocean2025:0x20000,1x20");
  EnterLobby();
  const Account before = user.account;
  const auto submit = [](const std::string& code) {
    Type("exchange_code_input", code);
    PressAndWait("ZQ_LbExchangeCodePanel/confirm_btn");
  };
  // Gives the panel a code that is still valid for 600 seconds before it opens.
  Receive(Type::BIND_CODE, XConvert::ToByte(BindCodeResDef{.szBindCode = "a2b3", .iBindCodeLeftTime = 600}));
  Mediator().ExchangeCodePanel()->Display();
  RunSeconds(1);
  SavePicture("exchange");
  for (const auto& [code, complaint] :
       {std::pair("12345678901234567890", "请输入正确的兑换码"), std::pair("nothing", "兑换码不存在")}) {
    submit(code);
    EXPECT_THAT(AlertText(), HasSubstr(complaint));
    AnswerAlert();
  }
  submit("ocean2025");
  SavePicture("exchange_award");
  PressAndWait("ZQ_NewGetAwardPanel/confirm_btn");
  // The label shows its prompt again, so the field has been emptied after the award.
  EXPECT_EQ(TextOf("exchange_code_input/Label"), "请输入兑换码");
  submit("ocean2025");
  EXPECT_THAT(AlertText(), HasSubstr("已经使用过"));
  AnswerAlert();
  EXPECT_EQ(user.account.gold, before.gold + 20'000);
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
  EXPECT_EQ(Player().m_iIntegral(), user.account.gems);

  // A move can still be declined.
  submit("old7seas");
  EXPECT_THAT(AlertText(), HasSubstr("必须绑定账号"));
  AnswerAlert();
  PressAndWait("btn_close");
  // With a bound account the same code gets as far as a question. Declining it must leave the gold
  // alone.
  ZQ_GlobalData::bindUserId = user.account.id;
  Mediator().ExchangeCodePanel()->Display();
  RunSeconds(1);
  submit("old7seas");
  EXPECT_THAT(AlertText(), HasSubstr("是否继续"));
  AnswerAlert("alert_cance_top_btn");
  EXPECT_EQ(user.account.gold, before.gold + 20'000);

  // The digits typed after outLog are a date: 20250604 names the file with 2025-06-04. A name with
  // a path in it finds no file.
  ASSERT_TRUE(files::Write(files::DataFolder() / "logs" / "outLog_2025-06-04.txt", "a line of the log"));
  submit("outLog20250604");
  SavePicture("exchange_log");
  EXPECT_EQ(TextOf("log/list/text"), "a line of the log");
  PressAndWait("log_close");
  EXPECT_FALSE(Shows("log/list/text"));
  submit("outLog/../../../x");
  EXPECT_THAT(TextOf("log/list/text"), HasSubstr("文件不存在"));
}

TEST_F(Security, ABindCodeIsRenewedOnceWhenItsTimeIsUp) {
  EnterLobby();
  const auto isAskedFor = [] { return ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(Type::BIND_CODE); };
  ZQ_LbExchangeCodePanel& panel = *Mediator().ExchangeCodePanel();
  Receive(Type::BIND_CODE, XConvert::ToByte(BindCodeResDef{.szBindCode = "a2B3", .iBindCodeLeftTime = 600}));
  panel.Display();
  // Small letters and digits get a colour each, and the capital B doesn't appear.
  EXPECT_EQ(panel.bind_pwd_lab->Text(), "[ff880f]a[-][ffff00]2[-][ffff00]3[-]");
  EXPECT_FALSE(isAskedFor());
  Clock::SetWallMs(Clock::WallMs() + 601'000);
  panel.RefreshCountDown();
  EXPECT_TRUE(isAskedFor());
  // The countdown stops once it has asked, so a slow answer doesn't lead to a query at every tick.
  EXPECT_FALSE(panel.IsPending(&ZQ_LbExchangeCodePanel::RefreshCountDown));
}

TEST_F(Security, ABindCodeThatIsRefusedForAPresentStillOpensTheExchangePanelLater) {
  EnterLobby();
  Player().m_bWaitPresent = true;
  // A refusal must also clear the waiting present, or the next code would open the password panel
  // in place of the exchange.
  ZQ_LbHttpMsgReq::OnRefused(Type::BIND_CODE);
  ZQ_LbHttpMsgReq::SendBindCodeReq();
  AwaitReplies();
  EXPECT_TRUE(Shows("ZQ_LbExchangeCodePanel"));
}

// An answer belongs to whoever waits, and to nobody when the query has been given up.
TEST_F(Security, ABindCodeServesThePresentThatWaitsForItAndALateOneNothing) {
  BindPhoneOf(user.account);
  // The password panel is for an account with a phone and a second password, so both are set
  // before the lobby is entered.
  user.account.Get<SecondPassword>().Set("second1");
  EnterLobby();
  const auto askForPresent = [&](double delay) {
    server.DelayAnswers(delay);
    Player().m_bWaitPresent = true;
    ZQ_LbHttpMsgReq::SendBindCodeReq();
  };
  const auto giveUp = [] {
    // The client gives up within 21 seconds, so answers delayed by 23 or 25 come too late. A
    // failed ASSERT leaves only this lambda, not the test.
    ASSERT_TRUE(RunUntil([] { return !AlertText().empty(); }, 21));
    AnswerAlert();
  };
  const auto shown = [] { return std::pair(Shows("ZQ_LbPresentPwdPanel"), Shows("ZQ_LbExchangeCodePanel")); };
  const std::pair nothing{false, false}, password{true, false};

  askForPresent(25);
  giveUp();
  RunSeconds(5);
  EXPECT_EQ(shown(), nothing);

  askForPresent(23);
  giveUp();
  // The late answer to the first query and the one to this query arrive close together; the
  // present must be served by one and the exchange panel opened by neither.
  askForPresent(3);
  RunSeconds(5);
  EXPECT_EQ(shown(), password);
  PressAndWait("close1_btn");

  server.Stop();
  askForPresent(0);
  giveUp();
  TakeErrors();
  server.Start();
  // A query that died with the server gets no late answer. If the client still expected one, it
  // would throw this good answer away.
  askForPresent(0);
  RunSeconds(1);
  EXPECT_EQ(shown(), password) << "the answer before never came";
}

TEST_F(Security, TheServiceKnowsItsPlayerByASignedAddress) {
  // The keys are sorted, so os comes before userName whatever the order given. Escapes are in
  // small hex digits and a space becomes +; the signature depends on this exact text.
  const std::string signedText = ZQ_LoginIdentity::Sign({{"userName", "深 A"}, {"os", "a/b"}});
  EXPECT_THAT(signedText, testing::StartsWith("os=a%2fb&userName=%e6%b7%b1+A&sign="));

  EnterLobby();
  Press("setup_btn");
  RunSeconds(1);
  Press("custom_service_btn");
  RunSeconds(0.5);
  const std::string page = openedPages.at(0);
  const auto open = [&](const std::string& url) {
    const auto request = WebRequest::Get(url);
    EXPECT_TRUE(RunUntil([&] { return request->IsDone(); }, 5));
    return request->Status();
  };
  EXPECT_EQ(open(page), 200);
  // One changed value no longer fits the signature, so the page is refused.
  EXPECT_EQ(open(str::Replace(page, "platform=1", "platform=2")), 403);
}

TEST_F(Security, TheCheckOfAChannelsBinding) {
  EnterLobby();
  const std::string label = ZQ_GlobalData::agentName();
  // A failed call ignores the content, and a code other than 1 shows the server's message. With
  // code 1 the result decides, and 0 and 5 stay silent.
  const std::tuple<bool, TouristBindAgentAccountResDef, std::string> answers[] = {
      {false, {}, "网络异常"},
      {true, {.code = 0, .message = "x"}, "x"},
      {true, {.iResult = 0, .code = 1}, ""},
      {true, {.iResult = 2, .code = 1}, "您的账号已经绑定了其他" + label + "！"},
      {true, {.iResult = 3, .code = 1}, "该" + label + "已被其他游戏账号绑定，请换个" + label + "再试！"},
      {true, {.iResult = 5, .code = 1}, ""},
  };
  for (const auto& [result, content, text] : answers) {
    ZQ_LbMainCommand::OnSdkBindCheck(result, content);
    EXPECT_EQ(AlertText(), text);
    if (!text.empty()) AnswerAlert();
  }
  // Result 1 is the success: the gold promised for a completion becomes the gold of the binding.
  ZQ_GlobalData::g_fillAwardGold = 700;
  ZQ_LbMainCommand::OnSdkBindCheck(true, {.iResult = 1, .code = 1});
  EXPECT_EQ(ZQ_GlobalData::m_iBindAccountGold, 700);
  EXPECT_TRUE(Shows("ZQ_SimpleTipsPanel"));
}

TEST_F(Security, ALostAnswerLeavesAFormThatCanBeClosed) {
  EnterLobby();
  ZQ_LbSetBindPanel& form = *ZQ_LbSetBindPanel::GetInstance();
  form.ShowPanel();
  Type("ZQ_LbSetBindPanel/name_input", kOwner);
  Type("id_number_input", kIdentity);
  Type("phone_number_input", kPhone);
  Type("verfication_code_input", kCode);
  // Stopped only after the form is filled, so that the confirmation itself is what gets no answer.
  server.Stop();
  PressAndWait("ZQ_LbSetBindPanel/confirm_btn");
  EXPECT_NE(AlertText(), "");
  AnswerAlert();
  PressAndWait("ZQ_LbSetBindPanel/dialog/alert_cancel_btn");
  EXPECT_FALSE(Shows("ZQ_LbSetBindPanel"));
}

TEST_F(Security, ALostPictureCodeIsAskedForAgainByAPress) {
  EnterLobby();
  server.Stop();
  const Ref<ZQ_PicVerificationCodePanel> panel = ZQ_PicVerificationCodePanel::GetInstatnce();
  panel->Display({}, {});
  // The flag is shared, and it must fall after a failure too, not just when a picture arrives.
  EXPECT_TRUE(RunUntil([] { return !PicVerificationCode::Shared().bGettingServerCode; }, 60));
  EXPECT_FALSE(panel->pic_verification_code->MainTexture());
  TakeErrors();
  RunSeconds(1);
  PressAndWait("ZQ_AlertPanel/alert_confirm_btn");

  server.Start();
  // The empty picture is itself the button that asks again.
  PressAndWait("pic_verification_code");
  EXPECT_TRUE(panel->pic_verification_code->MainTexture());
}

TEST_F(Security, TheSmallerRepliesAreBooked) {
  EnterLobby();
  ZQ_LbPlayerNode& player = Player();
  const int64_t gold = player.m_iMoney.gold;
  // The first fields are the result, the days left and whether a yield can be taken; the last one
  // is the same question for the big investment.
  Receive(Type::INVEST_INFO, XConvert::ToByte(InvestInfoResDef{0, 4, 1, 6, 0}));
  EXPECT_TRUE(player.m_iMoneyInvestLeftDays == 4 && player.m_bReceiveMoneyInvest && !player.m_bReceiveBigInvest);
  Receive(Type::INVEST, XConvert::ToByte(InvestResDef{0, 3000}));
  EXPECT_TRUE(player.m_iMoneyInvestLeftDays == 10 && !player.m_bReceiveMoneyInvest);
  Receive(Type::RECEIVE_YIELD, XConvert::ToByte(ReceiveYieldResDef{0, 500}));
  // 3000 paid in and 500 received make 2500 less.
  EXPECT_EQ(player.m_iMoney.gold, gold - 2500);

  player.AddProp(311, 3, 0, 0);
  Receive(Type::EXCHANGE_VB_REQ, XConvert::ToByte(ExchangeVBResMsg{0, 310, 5}));
  // The exchange uses up one of the three.
  EXPECT_EQ(player.GetPropNum(311), 2);
  EXPECT_EQ(player.GetPropNum(310), user.account.PropCount(310));
}

}  // namespace
