/*
 * Asks the server to open gold boxes and books and shows the gold of its reply. Display either
 * requests one box at once or lets the player choose a number first. OpenBoxes notes the number
 * and the mode, and ParseReceiveData relies on both when the reply comes: the number is taken off
 * the player's boxes, and the mode picks the staged show or the plain sum. They must therefore
 * stay as they are between request and reply.
 */
#include "lobby/boxes/ZQ_LbCoinBoxPanel.h"

#include <numeric>

#include "app/sound/MusicManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UISlider.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/PropRecords.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "ui/kit/RollSounds.h"
#include "ui/widgets/UILabelNumberAni.h"

namespace {

constexpr int kFewestToChooseFrom = 10;
constexpr const char* kOpening = "4";  // the box's animation
constexpr float kStage = 0.3f;         // the share of the award that each of the first two stages adds
// Seconds taken off m_fGoldJumpTime: with 1.5, the first rise lasts 1.
constexpr float kFirstRiseIsShorter = 0.5f;

void ShowAward(const GetAwardStruct& award) { ZQ_LbMainMediator::Instance()->GetAwardPanel()->Display(award); }

}  // namespace

void ZQ_LbCoinBoxPanel::Start() {
  REPLACEABLE(this);
  // A second start would add OnSlide to the slider again.
  if (std::exchange(bInit, true)) return;
  singlePanel = gameObject->Find("singlePanel");
  multiplePanel = gameObject->Find("multiplePanel");
  m_animBox = singlePanel->Find<SkeletonPlayer>("bx/baoxiang");
  // ShowEff picks from these by stage, 0 to 2, and `at` throws if there are fewer than three.
  m_listEffCoins = singlePanel->Find("top")->Children();
  BasePanelNew::Start();
  slider_num->onChange.Add({this, &ZQ_LbCoinBoxPanel::OnSlide});
  Hide();
}

void ZQ_LbCoinBoxPanel::Display(int boxNum) {
  REPLACEABLE(this, boxNum);
  m_animBox->SetAnimationName("");
  m_animBox->SetAnimationName(kOpening);
  winNum->SetText("0");
  const bool single = boxNum < kFewestToChooseFrom;
  singlePanel->SetActive(single);
  multiplePanel->SetActive(!single);
  // The panel itself is not shown yet; ParseReceiveData does that when there is an award.
  if (single) return OpenBoxes(1, true);
  // Needed before SetChooseBoxNum, which divides by this number less one. Here it is at least 10,
  // so the divisor is never zero.
  m_iBoxNum = boxNum;
  slider_num->numberOfSteps = boxNum;
  box_num_lab->SetText(boxNum);
  SetChooseBoxNum(boxNum);
  Show();
}

void ZQ_LbCoinBoxPanel::OpenBoxes(int count, bool single) {
  m_iNowChooseBoxNum = count;
  m_bIsOpenSingle = single;
  ZQ_LbHttpMsgReq::SentOpenBoxReq(OpenBoxReq::kCoinBox, ZQ_PropManage::m_sc_iCoinBoxID, count);
}

void ZQ_LbCoinBoxPanel::SetChooseBoxNum(int num) {
  REPLACEABLE(this, num);
  m_iNowChooseBoxNum = num;
  lab_openNum->SetText(num);
  // Spreads 1 to m_iBoxNum over 0 to 1: box 10 of 37 is 9/36 = 0.25.
  slider_num->SetValue((num - 1) / (m_iBoxNum - 1.f));
}

void ZQ_LbCoinBoxPanel::OnSlide() {
  // The way back from SetChooseBoxNum: 0.25 of 37 boxes is 0.25 * 36 + 1 = 10. Rounding, not
  // cutting off, keeps a value just under a step from losing one box.
  m_iNowChooseBoxNum = std::lround(slider_num->GetValue() * (m_iBoxNum - 1)) + 1;
  lab_openNum->SetText(m_iNowChooseBoxNum);
}

void ZQ_LbCoinBoxPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(btn_up) && m_iNowChooseBoxNum < m_iBoxNum) SetChooseBoxNum(m_iNowChooseBoxNum + 1);
  if (pressed.Is(btn_down) && m_iNowChooseBoxNum > 1) SetChooseBoxNum(m_iNowChooseBoxNum - 1);
  if (pressed.Is(btn_confirm)) OpenBoxes(m_iNowChooseBoxNum, false);
  // Confirming closes the panel without waiting; the sum later appears in the award panel.
  if (pressed.Is(btn_confirm) || pressed.Is(btn_close)) Hide();
}

void ZQ_LbCoinBoxPanel::ParseReceiveData(const OpenBoxRes& msg, const std::string& json) {
  REPLACEABLE(this, msg, json);
  if (msg.iResult != 0) {
    Log::Error("{}", json);
    return Hide();
  }
  if (msg.iReqType != OpenBoxReq::kCoinBox) return;
  // Emptied first, so that a text that does not parse cannot credit the previous award again.
  boxInfo = {};
  Guarded("a coin box", [&] { boxInfo = ParseJson<OpenBoxInfo>(json); });
  // The boxes are taken off even if the text could not be read, since the server has reported
  // success.
  GDUtil::LobbyPlayerNode()->UseProp(ZQ_PropManage::m_sc_iCoinBoxID, m_iNowChooseBoxNum);
  if (boxInfo.propNums.empty()) return Hide();
  if (!m_bIsOpenSingle) return ShowSum();
  Show();
  StartRoutine(ShowAnim(boxInfo.propNums.front()));
}

void ZQ_LbCoinBoxPanel::ShowSum() {
  const std::vector<int>& counts = boxInfo.propNums;
  // The 64-bit start value makes the whole sum 64-bit; with a plain 0 it would be added up as int.
  GDUtil::LobbyPlayerNode()->AddMoney(std::accumulate(counts.begin(), counts.end(), int64_t{0}));
  ShowAward({.type = GetAwardStruct::kGift, .awardId = boxInfo.propIds, .awardNum = counts});
}

// Each wait lasts as long as the rise before it, so a burst comes when its amount is reached. The
// gold is booked only at the end, just before the award panel opens.
Routine ZQ_LbCoinBoxPanel::ShowAnim(int award) {
  MusicManage::Play2DEffMusic("baoxiang_luodi");
  MusicManage::Play2DEffMusic("baoxiang_dakai", 1);
  // Cut to a whole number: an award of 101 climbs to 30, 60 and then 101. The last rise goes to
  // the award itself, so nothing is lost by the cutting.
  const int stage = award * kStage;
  co_await Wait::Seconds(m_fWaitTime);
  const float firstRise = m_fGoldJumpTime - kFirstRiseIsShorter;
  GoldRise(stage, firstRise);
  co_await Wait::Seconds(firstRise);
  ShowEff(0);
  co_await Wait::Seconds(m_fWaitTime);
  GoldRise(2 * stage, m_fGoldJumpTime);
  co_await Wait::Seconds(m_fGoldJumpTime);
  ShowEff(1);
  co_await Wait::Seconds(m_fWaitTime);
  GoldRise(award, m_fGoldJumpTime);
  co_await Wait::Seconds(m_fGoldJumpTime);
  ShowEff(2);
  co_await Wait::Seconds(m_fWaitTime);
  GDUtil::LobbyPlayerNode()->AddMoney(award);
  ShowAward({.awardId = {ZQ_PropManage::g_iVoskPoint}, .awardNum = {award}});
  Hide();
}

void ZQ_LbCoinBoxPanel::GoldRise(int targetGold, float durationTime) {
  REPLACEABLE(this, targetGold, durationTime);
  Common::UITool::UILabelNumberAni::Add(*winNum, targetGold * ZQ_GlobalData::CLIENT_BET, durationTime, true);
  BeginRollSound();
  // The sound is ended by a timer of the same length as the rise, not by the counter.
  Reschedule(&ZQ_LbCoinBoxPanel::GoldShowPanelAniStop, durationTime);
}

void ZQ_LbCoinBoxPanel::GoldShowPanelAniStop() {
  REPLACEABLE(this);
  EndRollSound();
}

void ZQ_LbCoinBoxPanel::ShowEff(int index) {
  REPLACEABLE(this, index);
  m_listEffCoins.at(index)->Restart();
}

void ZQ_LbCoinBoxPanel::Hide() {
  REPLACEABLE(this);
  // Bursts left on would be seen at the next opening.
  for (const Ref<GameObject>& burst : m_listEffCoins) burst->SetActive(false);
  singlePanel->SetActive(false);
  multiplePanel->SetActive(false);
  BasePanelNew::Hide();
}
