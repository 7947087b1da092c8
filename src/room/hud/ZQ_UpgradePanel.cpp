/*
 * Puts the presents of a new level on a card and gets them to the player in one of two ways.
 * Display fills the card from two parallel arrays and starts a clock of kPatience seconds. A press
 * on confirm_btn stops that clock and lets PlayProp send the presents off one after another;
 * without a press, StopWaiting closes the card and HandOverUnflown credits them at once. Both ways
 * share m_lisPropGeneralInfo and m_iCurPlayIndex: entries before the index have flown, those from
 * it on are still owed.
 */
#include "room/hud/ZQ_UpgradePanel.h"

#include "app/sound/PlaySound.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Log.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UIWindow.h"
#include "engine/widgets/controls/UIButton.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/OwnDrop.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/shows/ClearOfShows.h"

namespace {

constexpr int kGold = ZQ_PropManage::g_iVoskPoint;
constexpr int kGems = ZQ_PropManage::g_iRedGemID;

// The times of the flights, in seconds.
constexpr double kFirstFlight = 0.5;
constexpr double kBetweenFlights = 0.05;

constexpr double kBetweenLooks = 0.5;

// Pays a present that won't fly, as the end of its flight would have.
void HandOver(const PropGeneralInfo& present) {
  ZQ_GamePlayerNode& me = room::Me();
  const Ref<ZQ_PlayMainPanel> counters = ZQ_UIMediator::Instance()->PlayMainPanel();
  if (present.iPropId == kGold) {
    // Only the counter moves here, since AppearGold has credited the gold itself when the card was
    // filled; crediting it again would count it twice.
    if (counters) counters->AddMoney(present.iPropNum, me.m_iDisplayPos);
  } else if (present.iPropId == kGems) {
    me.AddGem(present.iPropNum);
    if (counters) counters->AddGem(present.iPropNum, me.m_iDisplayPos);
  } else {
    me.AddProp(present.iPropId, present.iPropNum, 0, 0);
    ZQ_UIMediator::Instance()->OperationPanel()->UpdatePropNum();
  }
}

}  // namespace

void ZQ_UpgradePanel::Start() {
  REPLACEABLE(this);
  if (StartOnce(Grow{.seconds = 0.5f, .method = kLinear, .from = 0.01f}, Fade{.seconds = 0.3f, .method = kLinear}))
    Hide();
}

void ZQ_UpgradePanel::Display(const std::vector<uint16_t>& iPropIds, const std::vector<uint16_t>& iPropNums) {
  REPLACEABLE(this, iPropIds, iPropNums);
  DiplayUnlockGun(iPropIds, iPropNums);
  PlaySound("zq_com_lvup");
}

void ZQ_UpgradePanel::DiplayUnlockGun(const std::vector<uint16_t>& iPropIds, const std::vector<uint16_t>& iPropNums) {
  REPLACEABLE(this, iPropIds, iPropNums);
  // Flights still due from the last card are dropped and their presents paid, or they would take
  // their turns on the new list and send its presents off unconfirmed.
  CancelAllLater();
  HandOverUnflown();
  this->iPropIds = iPropIds;
  this->iPropNums = iPropNums;
  for (size_t i = 0; i < std::min(iPropIds.size(), iPropNums.size()); ++i) {
    // A present of zero gets no slot, so slots and array indices can differ: ids {0, 607} with
    // counts {0, 2} put 607 in slot 0, while its flight starts from the position for index 1.
    if (iPropNums[i] != 0) ChangeAppear(i);
  }
  FillSlots();
  if (m_status == LEAVEING_SCREEN) Hide();
  EnterScene();
  Later(&ZQ_UpgradePanel::StopWaiting, kPatience);
  Repeat(&ZQ_UpgradePanel::WaitForShow, 0, kBetweenLooks);
}

void ZQ_UpgradePanel::FillSlots() {
  const std::array icons{item_icon_0, item_icon_1, item_icon_2};
  const std::array counts{item_num_0, item_num_1, item_num_2};
  for (size_t slot = 0; slot < icons.size(); ++slot) {
    const bool filled = slot < m_lisPropGeneralInfo.size();
    icons[slot]->gameObject->Parent()->SetActive(filled);  // with the slot's frame
    if (!filled) continue;
    icons[slot]->SetSpriteName(fmt::format("prop_{}", m_lisPropGeneralInfo[slot]->iPropId));
    counts[slot]->SetText(m_lisPropGeneralInfo[slot]->iPropNum);
  }
}

void ZQ_UpgradePanel::ChangeAppear(int iIndex) {
  REPLACEABLE(this, iIndex);
  iPropIds.at(iIndex) == kGold ? AppearGold(iIndex) : AppearProp(iIndex);
}

void ZQ_UpgradePanel::AppearGold(int iIndex) {
  REPLACEABLE(this, iIndex);
  PropGeneralInfo& drop = AddDrop(iIndex);
  Log::Info("AddPropGeneralInfo ZQ_UpgradePanel AppearGold");
  // An item credits the seat when it is picked up, but coins only ever raise its counter.
  ZQ_GamePlayerNode& me = room::Me();
  me.AddRealGold(drop.iPropNum);
  me.ListGain(drop.iPropNum);
}

void ZQ_UpgradePanel::AppearProp(int iIndex) {
  REPLACEABLE(this, iIndex);
  AddDrop(iIndex);
}

PropGeneralInfo& ZQ_UpgradePanel::AddDrop(int index) {
  return *m_lisPropGeneralInfo.emplace_back(NewOwnDrop(iPropIds.at(index), iPropNums.at(index), GetVecPos(index)));
}

Vec3 ZQ_UpgradePanel::GetVecPos(int iIndex) const {
  REPLACEABLE(this, iIndex);
  if (iIndex == 0) return item_icon_0->gameObject->LocalPosition() + Vec3(-40, 0, 0);
  if (iIndex == 1) return item_icon_1->gameObject->LocalPosition();
  if (iIndex == 2) return item_icon_2->gameObject->LocalPosition() + Vec3(80, 0, 0);
  return Vec3(0);
}

void ZQ_UpgradePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (!pressed.Is(confirm_btn)) return;
  LeaveScene();
  CancelAllLater();
  for (size_t i = 0; i < m_lisPropGeneralInfo.size(); ++i) {
    // Three presents leave 0.5, 0.55 and 0.6 seconds after the press. These calls have to come
    // after CancelAllLater, which would remove them too.
    Later(&ZQ_UpgradePanel::PlayProp, kFirstFlight + kBetweenFlights * i);
  }
}

void ZQ_UpgradePanel::PlayProp() {
  REPLACEABLE(this);
  if (m_iCurPlayIndex >= std::ssize(m_lisPropGeneralInfo)) return;
  ZQ_GameContain::Instance()->AddPropGeneralInfo(m_lisPropGeneralInfo.at(m_iCurPlayIndex++));
}

// The player doesn't see this window while a show runs or another window is open, so its time begins anew.
void ZQ_UpgradePanel::WaitForShow() {
  // The last look that finds the card covered comes at most half a second before the view clears,
  // so the card then stays for 9.5 to 10 seconds.
  if (ClearOfShows::IsShowRunning() || UIBackdrop::CoversScene()) Reschedule(&ZQ_UpgradePanel::StopWaiting, kPatience);
}

void ZQ_UpgradePanel::StopWaiting() {
  // The looks go on until cancelled, and one that found a show would start the clock of a closed
  // card again.
  CancelLater(&ZQ_UpgradePanel::WaitForShow);
  LeaveScene();
  HandOverUnflown();
}

void ZQ_UpgradePanel::HandOverUnflown() {
  // List and index are reset before anything is paid, so a second call finds nothing to pay. With
  // index 1 of three presents, the first has flown and the other two are paid here.
  const auto presents = std::exchange(m_lisPropGeneralInfo, {});
  for (size_t i = std::exchange(m_iCurPlayIndex, 0); i < presents.size(); ++i) {
    HandOver(*presents[i]);
    ZQ_GameContain::Instance()->ReturnPropGeneral(presents[i]);
  }
}
