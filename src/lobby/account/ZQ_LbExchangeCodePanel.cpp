/*
 * Takes a typed code and decides what it is for. Start finds the children and leaves the panel
 * hidden, and init then settles the layout once. Submit sends a code to the log viewer, to the
 * question about moving an account, or straight to the server as a request. While moves are on
 * offer, Display also keeps a timer of one second running, which asks for a new bind code when the
 * old one has expired.
 */
#include "lobby/account/ZQ_LbExchangeCodePanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "engine/core/Files.h"
#include "engine/core/Regex.h"
#include "engine/core/Strings.h"
#include "engine/draw/Screen.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIEventListener.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIRoot.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "lobby/account/BindCode.h"
#include "lobby/account/binding/AccountBinding.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/panels/CopyInLobby.h"
#include "lobby/panels/ZQ_LbTipsPanel.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "platform/PlatformAPI.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"

using namespace lobby;

namespace {

constexpr int kMigrationOpen = 1;
// The limit itself is refused: 19 is the longest length that passes Submit, 20 is already too
// long.
constexpr int kTooLong = 20;
constexpr std::string_view kLogCode = "outLog";
constexpr const char* kSure = "确认";

// Nothing else that is typed may become a path.
std::optional<std::string> LogFileOf(const std::string& code) {
  // Both anchors are needed, so that the digits must be the whole rest of the code and no
  // separator can reach the file name. "outLog20300102" gives "outLog_2030-01-02.txt".
  static const Regex kDay("^outLog([0-9]{4})([0-9]{2})([0-9]{2})$");
  const auto day = kDay.Find(code);
  if (!day) return std::nullopt;
  return fmt::format("outLog_{}-{}-{}.txt", day->groups.at(1), day->groups.at(2), day->groups.at(3));
}

// A copy on the SD card wins over the one in the data folder. If there is no card, or the file
// can't be read from it, the data folder is tried, and the text for a failure names that second
// path.
std::string ReadLog(const std::string& code) {
  const std::optional<std::string> file = LogFileOf(code);
  if (!file) return "文件不存在：" + code;
  const auto inFolder = files::DataFolder() / "logs" / *file;
  if (PlatformAPI::IsSDCardExist()) {
    if (const auto onCard = files::Read(std::filesystem::path(PlatformAPI::GetSDCardRootPath()) / *file))
      return *onCard;
  }
  return files::Read(inFolder).value_or("文件不存在：" + inFolder.string());
}

}  // namespace

// The log viewer starts with the same margin on all sides: on a screen of 1280 by 720 it begins at
// 20, 20 and measures 1240 by 680.
ZQ_LbExchangeCodePanel::ZQ_LbExchangeCodePanel()
    : windowRect{margin, margin, Screen::Size().x - 2 * margin, Screen::Size().y - 2 * margin} {}

void ZQ_LbExchangeCodePanel::Start() {
  REPLACEABLE(this);
  // The mediator calls Start itself, so a repeated call must stop here. Otherwise it would add the
  // handlers again and hide a panel that is in use.
  if (!StartOnce(Grow{.from = 0.01f}, Fade{})) return;
  totalObj = gameObject->Find("totalObj");
  lumiogzh = gameObject->Find("lumiogzh");
  exchange_title = gameObject->Find<UILabel>("exchange_title");
  log_ = gameObject->Find("log");
  AddClick(log_->Find("log_close"));
  // Drag distances count upwards in y, while windowRect counts downwards from the top of the
  // screen, hence the minus. A drag of (10, 5) adds 10 to x and takes 5 from y.
  UIEventListener::Get(*log_->Find("titleBar")).onDrag.Set({this, [this](GameObject&, Vec2 pixels) {
                                                              windowRect.x += pixels.x;
                                                              windowRect.y -= pixels.y;
                                                              PlaceLog();
                                                            }});
  Hide();
}

// Needs exchange_title, totalObj and lumiogzh, so Start must have run. A nonzero switch keeps the
// template's layout and fills in the account name if there is one. With zero, the parts about
// moving go and the rest closes up around the input.
void ZQ_LbExchangeCodePanel::init() {
  REPLACEABLE(this);
  if (ZQ_GlobalData::isOpenExchangeFunc != 0) {
    const std::string& account = ZQ_GlobalInfoProfiles::m_strLumioName;
    if (!account.empty()) lumioname->SetText(account);
    return;
  }
  totalObj->SetActive(false);
  lumiogzh->SetActive(false);
  alert_bg_spr->SetHeight(400);
  alert_bg_spr->gameObject->SetLocalPosition({0, 135, 0});
  exchange_code_input->gameObject->SetLocalPosition({-60, 149, 0});
  confirm_btn->gameObject->SetLocalPosition({0, 35, 0});
  gameObject->SetLocalPosition({-3, -91, 0});
  close_btn->gameObject->SetLocalPosition({235, 290, -2});
  title_spr->gameObject->SetLocalPosition({0, 300, 0});
  tip_lab_20_gem->SetVisible(false);
  tip_lab_50_gem->SetVisible(false);
  tip_title_gem->SetVisible(false);
  exchange_title->SetVisible(true);
}

void ZQ_LbExchangeCodePanel::Display() {
  REPLACEABLE(this);
  // Only a hidden panel is cleared and brought in. A second Display on an open one leaves the
  // typed code alone, but still renews the bind code and the timer below.
  if (!gameObject->ActiveSelf()) {
    Refresh();
    EnterScene();
    exchange_code_input->SetSelected(true);
    PlayPanelOpenSound();
  }
  if (ZQ_GlobalData::isOpenExchangeFunc != kMigrationOpen) return;
  // Without this, each further Display would leave one more timer running.
  CancelLater(&ZQ_LbExchangeCodePanel::RefreshCountDown);
  Repeat(&ZQ_LbExchangeCodePanel::RefreshCountDown, 1, 1);
  // Checks at once instead of waiting for the first tick. It has to follow Repeat, because for an
  // expired code it also cancels the timer that was just started.
  RefreshCountDown();
  bind_pwd_lab->SetText(BindCodeText(Player().m_szBindCode));
  HideLog();
}

void ZQ_LbExchangeCodePanel::Refresh() {
  REPLACEABLE(this);
  exchange_code_input->SetValue("");
}

void ZQ_LbExchangeCodePanel::RefreshCountDown() {
  REPLACEABLE(this);
  if (!HasBindCodeExpired()) return;
  // The timer stops before the request goes out, so an expired code is asked for once and not
  // every second. The next Display starts it again.
  CancelLater(&ZQ_LbExchangeCodePanel::RefreshCountDown);
  ZQ_LbHttpMsgReq::SendBindCodeReq();
}

void ZQ_LbExchangeCodePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(confirm_btn)) Submit(exchange_code_input->GetValue());
  if (pressed.Is(copyBindCode)) CopyInLobby(Player().m_szBindCode);
  if (pressed.Is(copyLUMIO)) CopyInLobby(lumioname->Text());
  if (pressed.Is(paste)) {
    exchange_code_input->SetValue(PlatformAPI::CopyTextFromClipboard());
    Lobby().TipsPanel()->DisplayMainTips("粘贴成功");
  }
  if (pressed.Is(log_->Find("log_close"))) HideLog();
  // What follows belongs to the close button alone. The timer has to end with the panel, or it
  // would go on asking for bind codes behind the lobby.
  if (!pressed.Is(close_btn)) return;
  CancelLater(&ZQ_LbExchangeCodePanel::RefreshCountDown);
  PlayPanelCloseSound();
  LeaveScene();
}

void ZQ_LbExchangeCodePanel::Submit(const std::string& code) {
  const std::string& migration = ZQ_GlobalData::agentSwitchFlag;
  // The prefix is tested first, so that such a text never goes to the server as a reward code. A
  // malformed one opens the viewer too, which then shows that there is no such file.
  if (code.starts_with(kLogCode)) return ShowLog(code);
  if (code.empty() || str::Length(code) >= kTooLong) return ShowAlert("请输入正确的兑换码");
  // Every string starts with the empty one, so without the first test an unset flag would turn
  // each code into a move.
  if (!migration.empty() && code.starts_with(migration)) return AskToMigrate(code);
  ZQ_LbHttpMsgReq::SendExchangeCodeReq(code);
}

void ZQ_LbExchangeCodePanel::AskToMigrate(const std::string& code) {
  // A guest is sent to bind an account first, and the code isn't kept: it has to be typed again
  // afterwards.
  if (!IsAccountBound()) {
    CancelLater(&ZQ_LbExchangeCodePanel::RefreshCountDown);
    LeaveScene();
    ShowAlert(
        "必须绑定账号才能进行迁移哦",
        {.caption = kSure, .confirmed = {Lobby().LeftMenuPanel(), &ZQ_LbLeftMenuPanel::OnBindAccount}, .seconds = 0});
    return;
  }
  // Closing it is the only way to say no, and what a move clears doesn't come back.
  ShowAlert(fmt::format("您即将进行《{}》游戏账号迁移操作，迁移成功后您的账号数据将变更为原游戏昵称，而当前游戏昵称的"
                        "记录将清除，是否继续？",
                        ZQ_GlobalData::agentSwitchGameName),
            {.caption = kSure,
             .confirmed = [code] { ZQ_LbHttpMsgReq::SendExchangeCodeReq(code); },
             .closable = true,
             .seconds = 0});
}

void ZQ_LbExchangeCodePanel::ShowLog(const std::string& code) {
  logEnable = true;
  log_->Find<UILabel>("list/text")->SetText(ReadLog(code));
  log_->SetActive(true);
  PlaceLog();
}

void ZQ_LbExchangeCodePanel::PlaceLog() {
  // The viewer is placed by its middle, measured from the middle of the screen, with y turned
  // upwards and pixels turned into UI units. The initial rectangle on 1280 by 720 has its middle
  // at 640, 360 and so lands on 0, 0. Dragged 10 pixels to the right, it lands 10 times
  // UnitsPerPixel to the right.
  const Vec2 middle(windowRect.x + windowRect.width / 2, windowRect.y + windowRect.height / 2);
  const Vec2 place = (middle - Screen::Size() / 2.f) * Vec2(1, -1) * UIRoot::UnitsPerPixel();
  log_->SetPosition(gameObject->Parent()->PointToWorld(Vec3(place, 0)));
}

void ZQ_LbExchangeCodePanel::HideLog() {
  logEnable = false;
  log_->SetActive(false);
}
