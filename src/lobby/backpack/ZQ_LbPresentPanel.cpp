/*
 * Lets the player choose how many pieces of one prop to hand over, then either stores them or
 * starts a gift to another account. Display and DisplayType copy the prop from the player model
 * through TakeProp, which for a prop without a UUID also sets picture, name and count. The flag
 * m_isSafe, set on opening, decides which way the confirm button goes. Holding plus or minus
 * repeats ChangePropNum until release, or until confirm or close is clicked. A deposit is
 * requested from here, while a gift only leaves receiver and count in the player model and asks
 * for the receiver's nickname.
 */
#include "lobby/backpack/ZQ_LbPresentPanel.h"

#include "app/sound/PlaySound.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/PropCodes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "lobby/backpack/ZQ_LbBackPackPanel.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/PresentRecords.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/PropSlots.h"

using namespace catalogue;
using namespace lobby;
using global_data::IsOneOf;

namespace {

using Props = ZQ_PropManage;

// Lies below the largest int, 2,147,483,647, so a count that passes the check in Deposit can be
// cast to int without loss.
constexpr int kMostInADeposit = 2'000'000'000;
constexpr double kSecondsAStep = 0.1;

bool IsBattleCard(int id) { return IsOneOf(id, {Props::m_sc_iViolentCard, Props::m_sc_iAvatarCard}); }
// Either sign is enough: the present type or the global flag. Here it only picks the wording,
// "mail" or "give".
bool IsMailed() { return Player().m_iPresentType == SendPresentReqDef::kAsMail || ZQ_GlobalData::bMailOrPresentSend; }
bool GoesSingly(int type) { return type == kGunSeat || type == kSingle; }

}  // namespace

void ZQ_LbPresentPanel::Start() {
  REPLACEABLE(this);
  if (StartOnce(Grow{0.2f, kLinear, 0.01f}, Fade{0.2f})) Hide();
}

// The lookup comes first, so an unknown prop gives -1 even before the battle cards are considered.
// Battle cards are tested before the type, which therefore cannot change their batch.
int ZQ_LbPresentPanel::getSingleTime(int propId) {
  REPLACEABLE(propId);
  const auto prop = Props::GetPropDes(propId);
  if (!prop) return -1;
  if (IsBattleCard(propId)) return kBatch;
  if (prop->iPropType == kOwnBatch) return ZQ_LbBackPackPanel::GetSendCount(propId);
  return GoesSingly(prop->iPropType) ? 1 : kBatch;
}

// The prop's own batch is tested before the common one. With an own batch of 50 and 30 held the
// answer is 50; with 50 held the first test passes and only kBatch can still be missing. Props
// that go singly never lack a batch.
int ZQ_LbPresentPanel::MissingBatch(const PropDescription& prop, int held) {
  const int ownBatch = prop.iPropType == kOwnBatch ? ZQ_LbBackPackPanel::GetSendCount(prop.iPropID) : 0;
  if (held < ownBatch) return ownBatch;
  return held < kBatch && !GoesSingly(prop.iPropType) ? kBatch : 0;
}

bool ZQ_LbPresentPanel::IsNumeric(const std::string& number) {
  REPLACEABLE(number);
  return str::TryParse<int>(number).has_value();
}

void ZQ_LbPresentPanel::Display() {
  REPLACEABLE(this);
  m_isSafe = false;
  sociaty_title_spr->SetVisible(false);
  userid_input->SetVisible(true);
  userid_input->SetValue("");
  TakeProp(fmt::format("prop_{}", Player().m_iPresentPropID));
  present_lab->SetText(IsMailed() ? "邮寄给" : "赠送给");
  EnterScene();
  userid_input->SetSelected(true);
  PlayPanelOpenSound();
}

void ZQ_LbPresentPanel::DisplayType(int iType) {
  REPLACEABLE(this, iType);
  m_isSafe = iType == kDeposit;
  sociaty_title_spr->SetVisible(true);
  userid_input->SetVisible(false);
  TakeProp(BagPicture(Player().m_iPresentPropID));
  Log::Info("DisplaySocitaym_iGoodsID{}m_iMinProp{}", m_iGoodsID, m_iMinProp);
  EnterScene();
  PlayPanelOpenSound();
  if (ZQ_GlobalData::G_PLAY_OLD_SOUND) PlaySound("zq_popup");
}

void ZQ_LbPresentPanel::TakeProp(const std::string& picture) {
  // Copied on opening, so that the dialog keeps to its prop even if the player model is pointed at
  // another one meanwhile.
  m_iGoodsID = Player().m_iPresentPropID;
  m_iUUID = Player().m_iPresentUUID;
  Log::Info("m_iGoodsID{}", m_iGoodsID);
  if (m_iUUID != 0) return;

  const bool isBook = Props::isBook(m_iGoodsID);
  // A book shows a shared base picture with its level written over it by skill_lab, so the picture
  // passed in is ignored for books.
  ShowPropPicture(*goods_spr, isBook ? Props::getBookBaseSprite(m_iGoodsID) : picture);
  goods_spr->MakePixelPerfect();
  skill_lab->SetVisible(isBook);
  skill_lab->SetText(Props::getBookLevel(m_iGoodsID));
  if (const auto prop = Props::GetPropDes(m_iGoodsID)) goods_name_lab->SetText(prop->GetPropName());
  LimitCount();
}

// What is counted in tens starts there. Battle cards go by ten, single things one by one, and the rest in batches.
void ZQ_LbPresentPanel::LimitCount() {
  const auto prop = Props::GetPropDes(m_iGoodsID);
  // An unknown prop is treated like one with its own batch, which keeps inTens false and the plus
  // button off.
  const int type = prop ? prop->iPropType : kOwnBatch;
  const bool inTens = !IsBattleCard(m_iGoodsID) && type != kOwnBatch && !GoesSingly(type);
  // The maximum turns the -1 of an unknown prop into 1, so the count never starts below one piece.
  m_iMinProp = m_iCurPropNum = std::max(getSingleTime(m_iGoodsID), 1);
  m_iMaxPropNum = Player().GetPropNum(m_iGoodsID);
  prop_num_lab->SetText(m_iCurPropNum);
  minus_btn->SetInteractable(false);
  plus_btn->SetInteractable(inTens);
}

// One step is made at once, and further ones follow every 0.1 seconds while the button is held.
// Both press and release first cancel the running repetition, so two presses in a row cannot leave
// two of them counting together. Other buttons return before that and do not disturb it.
void ZQ_LbPresentPanel::OnPress(GameObject& object, bool down) {
  REPLACEABLE(this, object, down);
  const bool isPlus = object.Is(plus_btn);
  if (!isPlus && !object.Is(minus_btn)) return;
  StopCounting();
  if (!down) return;
  // The repeated method takes no argument, so the direction is left in this field for it.
  m_iPropChangeNum = isPlus ? 1 : -1;
  ChangePropNum();
  Repeat(&ZQ_LbPresentPanel::ChangePropNum, kSecondsAStep, kSecondsAStep);
}

void ZQ_LbPresentPanel::ChangePropNum() {
  REPLACEABLE(this);
  SetCount(m_iCurPropNum + m_iPropChangeNum, *minus_btn, *plus_btn);
  prop_num_lab->SetText(m_iCurPropNum);
}

void ZQ_LbPresentPanel::StopCounting() { CancelLater(&ZQ_LbPresentPanel::ChangePropNum); }

void ZQ_LbPresentPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(confirm_btn)) {
    // The count must stand still before it is read from the label below.
    StopCounting();
    m_isSafe ? Deposit() : AskForReceiver();
  } else if (pressed.Is(close_btn)) {
    StopCounting();
    PlayPanelCloseSound();
    LeaveScene();
  }
}

void ZQ_LbPresentPanel::Deposit() {
  // Read as 64 bits, so that a number too large for an int still reaches the limit check and its
  // message.
  const auto count = str::TryParse<int64_t>(prop_num_lab->Text());
  if (!count || *count < 1) return;
  if (*count >= kMostInADeposit) return ShowAlert("单次最多存入20亿！");
  ZQ_LbHttpMsgReq::SaveYinhPropReq(m_iGoodsID, static_cast<int>(*count));
  LeaveScene();
}

void ZQ_LbPresentPanel::AskForReceiver() {
  const auto receiver = str::TryParse<int>(userid_input->GetValue());
  if (!receiver) return ShowAlert("您输入的账号ID不存在");
  Player().m_iPresentUserID = *receiver;
  if (*receiver == ZQ_GlobalData::m_iUserId) {
    return ShowAlert(fmt::format("不能{}给自己，请输入他人的账号ID", IsMailed() ? "邮寄" : "赠送"));
  }
  // The request below carries only the receiver, so the count has to wait in the player model. A
  // label that cannot be read counts as 0.
  Player().m_iPresentPropNum = str::TryParse<int>(prop_num_lab->Text()).value_or(0);
  ZQ_LbHttpMsgReq::SendGetNickNameReq(*receiver);
  Hide();
  PlayPanelCloseSound();
}
