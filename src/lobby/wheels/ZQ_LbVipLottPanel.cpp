/*
 * Runs one draw of the wheel from the click to the award. The sectors live in the player's data,
 * where `GetLottAwardList` lays them out and `ReplaceRandomProp` puts in the day's crystal; their
 * order is also the order around the wheel. `Draw` checks what the player may do and sends the
 * request, and the answer comes back through `OnLottSucess`, which turns the wheel.
 * `ShowChooseEff`, `ShowAwardInfo` and `OnLottOver` then follow one another. `m_bRotating` keeps
 * the crystal from changing in between.
 */
#include "lobby/wheels/ZQ_LbVipLottPanel.h"

#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "data/config/Stringutil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PropSlots.h"

using namespace lobby;

namespace {

using Props = ZQ_PropManage;

// Ten sectors make the full 360 degrees, so the list below must keep ten entries.
constexpr int kSectorDegrees = 36;
constexpr double kClosingSeconds = 1;
constexpr double kSkipDelay = 0.1;
constexpr double kAwardDelay = 1;
constexpr const char* kSoundSource = "Turntable";

// The position in this list gives the angle in `OnLottSucess`. Some props stand here twice with
// different counts.
const std::vector<LottAwardInfo> kDefaultSectors = {
    {Props::g_iRedGemID, 100},          {Props::g_iVoskPoint, 200'000},
    {Props::m_sc_iBlueCrystal, 10},  // the crystal of the day
    {Props::m_sc_iLockFishCardID, 100}, {Props::m_sc_iGoldGunBase, 1},
    {Props::g_iRedGemID, 200},          {Props::m_sc_iNukeCardID, 1},
    {Props::m_sc_iGourdID, 100},        {Props::m_sc_iLockScreenCardID, 50},
    {Props::m_sc_iGoldGunBase, 10},
};

std::string PictureOf(int propId) { return fmt::format("prop_{}", propId); }

// Null when no sector holds a crystal.
LottAwardInfo* CrystalSector() {
  auto& sectors = Player().m_lisVipLottAwards;
  const auto found = std::ranges::find_if(sectors, [](const LottAwardInfo& sector) {
    return sector.iAwardID >= Props::m_sc_iBlueCrystal && sector.iAwardID <= Props::m_sc_iPurpleCrystal;
  });
  return found == sectors.end() ? nullptr : &*found;
}

}  // namespace

// Each sector takes the first entry with its prop and removes it, so that two sectors with the
// same prop get different entries: of two red gem entries, the first goes to sector 0 and the
// second to sector 5. A sector without an entry keeps its default count. The crystal is blue again
// afterwards, until `ReplaceRandomProp` runs.
void ZQ_LbVipLottPanel::GetLottAwardList(std::vector<LottAwardInfo> awardList) {
  REPLACEABLE(awardList);
  Player().m_lisVipLottAwards = kDefaultSectors;
  for (LottAwardInfo& sector : Player().m_lisVipLottAwards) {
    const auto found = std::ranges::find(awardList, sector.iAwardID, &LottAwardInfo::iAwardID);
    if (found == awardList.end()) continue;
    sector.iAwardNum = found->iAwardNum;
    awardList.erase(found);
  }
}

void ZQ_LbVipLottPanel::ReplaceRandomProp() {
  REPLACEABLE(this);
  LottAwardInfo* sector = CrystalSector();
  if (!sector || m_bRotating) return;  // a turning wheel keeps what has been drawn from it
  sector->iAwardID = Player().m_iVipLottRandomPropId;
  ShowPropPicture(*random_prop_spr, PictureOf(sector->iAwardID));
}

void ZQ_LbVipLottPanel::Start() {
  REPLACEABLE(this);
  if (!StartWheel()) return;
  // The factor is for display only: `Draw` compares the plain cost with the player's gold.
  cost_lab->SetText(Stringutil::Long2Str(ZQ_GlobalData::m_iVipLottCostMoney * ZQ_GlobalData::CLIENT_BET));
  const Ref<GameObject> table = gameObject->Find("turn_table/zhuanpan_all");
  eff_wait = table->Find("eff_zhuanpan/eff_zp_btn_ct");
  eff_xuanzhong = table->Find("eff_zhuanpan/eff_zp_zj");
  eff_choujiang = table->Find("eff_zhuanpan/eff_zp_btn_dj");
  eff_zhuanpan = gameObject->Find("turn_table/zhuanpan_all/eff_zhuanpan_light");
  for (const auto& effect : {eff_wait, eff_xuanzhong, eff_choujiang}) effect->SetActive(false);
  eff_zhuanpan->SetActive(true);
  gameObject->Get<ClipPlayer>()->Stop();
  Hide();
}

void ZQ_LbVipLottPanel::ShowPanel() {
  REPLACEABLE(this);
  RefreshTimes();
  if (const LottAwardInfo* sector = CrystalSector()) ShowPropPicture(*random_prop_spr, PictureOf(sector->iAwardID));
  const auto& sectors = Player().m_lisVipLottAwards;
  // The shorter of the two lists sets the end, as the sectors may still be empty.
  for (size_t i = 0; i < std::min(sectors.size(), awardLabs.size()); ++i)
    awardLabs[i]->SetText("x" + Props::getItemNumText(sectors[i].iAwardID, sectors[i].iAwardNum));
  skip_btn->SetVisible(false);
  PrizeWheelPanel::ShowPanel();
}

// What the level allows less what is used: 3 allowed and 1 used leave 2. The number has a label of
// its own, hidden along with the caption that has a gap for it.
void ZQ_LbVipLottPanel::RefreshTimes() {
  REPLACEABLE(this);
  const int level = Player().getVipLevel();
  m_iLeftTimes = ZQ_VipProfiles::GetVipLottTimes(level) - Player().m_iVipLottTimes;
  remain_times_lab->SetVisible(level > 0);
  remain_times_lab->SetText(m_iLeftTimes);
  vip_tips_lab->SetText(level > 0 ? "今日剩余   次" : "VIP用户才可以抽奖");
}

void ZQ_LbVipLottPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  // Comes before the busy check, because skipping makes sense only during a turn.
  if (pressed.Is(skip_btn)) return Skip();
  if (IsBusy(ZQ_LbMsgType::HANDLE_VIP_LOTTERY)) return;
  if (pressed.Is(lott_btn)) Draw();
  if (!pressed.Is(close_btn)) return;
  gameObject->Get<ClipPlayer>()->Play("eff_LbVipLott_xs");
  Close(kClosingSeconds);
}

void ZQ_LbVipLottPanel::Draw() {
  if (Player().getVipLevel() < 1) return ShowAlert("您还不是VIP，VIP用户才可以抽奖哦！");
  // A negative count would make `m_iLeftTimes` too high: 3 - (-1) is 4. So this asks for the count
  // again, and the player has to press once more.
  if (Player().m_iVipLottTimes < 0) return ZQ_LbHttpMsgReq::SendGetVipLottInfoReq();  // the last answer was lost
  if (Player().m_iMoney.gold < ZQ_GlobalData::m_iVipLottCostMoney) return ShowAlert("金币不足");
  if (m_iLeftTimes < 1) return ShowAlert("今日VIP抽奖次数已用完！");
  PlaySound("zq_research");
  OnLott();
}

void ZQ_LbVipLottPanel::OnLott() {
  REPLACEABLE(this);
  ZQ_LbHttpMsgReq::SendVipLottReq();
}

void ZQ_LbVipLottPanel::OnLottSucess(int iAwardID, int iAwardNum) {
  REPLACEABLE(this, iAwardID, iAwardNum);
  // Set before all else, so that the crystal stays as it was drawn until the award has been shown.
  m_bRotating = true;
  RefreshTimes();
  m_iAwardID = iAwardID;
  m_iAwardNum = iAwardNum;
  // `Find` gets only the list, so the award must be in the members by now.
  const int sector = Find(Player().m_lisVipLottAwards);
  if (sector < 0) return TellNoSector();
  skip_btn->SetVisible(true);
  // Sector 0 turns to -36 degrees and sector 9 to -360.
  TurnTo(-kSectorDegrees * (sector + 1));
  MusicManage::PlayWithAudioSource(kSoundSource, "other/lobby_zhuanpan", ZQ_GlobalData::g_f2DEffVolum, false);
}

// Once the result shows, there is nothing left to skip.
void ZQ_LbVipLottPanel::Skip() {
  if (!m_bRotating || !IsTurning()) return;
  // Otherwise the tween would go on moving the wheel away from the angle set next.
  m_awardTableTween->SetEnabled(false);
  award_table_tex->gameObject->SetLocalEuler(Vec3(0, 0, m_iTargetAngle));
  MusicManage::StopAudioSource(kSoundSource);
  ShowResultAfter(kSkipDelay);
}

void ZQ_LbVipLottPanel::ShowChooseEff() {
  REPLACEABLE(this);
  PrizeWheelPanel::ShowChooseEff();
  ShowAwardAfter(kAwardDelay);
}

void ZQ_LbVipLottPanel::ShowAwardInfo() {
  REPLACEABLE(this);
  // The draw ends by this callback, not by a timer.
  ZQ_LbMainMediator::Instance()->GetAwardPanel()->Display({.awardId = {m_iAwardID}, .awardNum = {m_iAwardNum}},
                                                          {this, &ZQ_LbVipLottPanel::OnLottOver});
}

void ZQ_LbVipLottPanel::OnLottOver() {
  REPLACEABLE(this);
  // Must come before `ReplaceRandomProp`, which does nothing while `m_bRotating` is set.
  PrizeWheelPanel::OnLottOver();
  skip_btn->SetVisible(false);
  ReplaceRandomProp();  // it may have turned over midnight
}
