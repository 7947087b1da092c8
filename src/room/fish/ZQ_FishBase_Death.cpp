/*
 * Takes a fish from its killing shot through its death clip to its drops. Dead first copies the
 * details of the last shot and kill into the fish, then either sets a delay and returns or goes on
 * to HandleDead. HandleDead starts the death animation, or the stone form if ShowStoneDead was
 * called before, and drops gold and items when bMan is set. The drop methods work from the copied
 * details, so RecordDeadInfo has to come first.
 */
#include <algorithm>

#include "app/sound/PlaySound.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishTypes.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/BonusGameRecords.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/FishDrops.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/render/FishRenderer.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/net/ZQ_MusicMediator.h"

namespace {

// The types of the fish that die in a way of their own.
constexpr int kCutShort = FishTypes::g_iSmallCornucopia;
// Outside the stone form, this type gets no "dead0" when it dies.
constexpr int kWithoutDeathClip = FishTypes::g_iCornucopiaPlus;

// Taken off the death time of kCutShort, so that fish is done before its clip has run out.
constexpr int kCutSteps = 50;
// How much of the death time is left when a statue appears.
constexpr int kStoneSteps = 24;
constexpr float kStoneClipSpeed = 0.2f;
constexpr int kOwnSoundSteps = 42;  // for which props wait when the fish has a sound of its own

}  // namespace

// The values must be unpacked before the count, which is capped by how many there are: a message
// announcing 8 with 5 values gives 5.
void ZQ_FishBase::InitPerformData(const KillSpecialFishDetailhNoticeDef& msg) {
  REPLACEABLE(this, msg);
  performPerTimeValues = BurstValuesOf(msg);
  performBombCount = std::min<int>(msg.iFishValues1[0], performPerTimeValues.size());
  m_iPerformGold = msg.iFishGold;
  m_iTotalBet = msg.iTotalBet;
  m_ShotBet = msg.iShotBet;
}

void ZQ_FishBase::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  RecordDeadInfo(bMan, iExtraMoney);
  // The flag lets the cameras switch once, however often Dead is called. The swim layer is given
  // up before the perform layer is taken, and nothing is sent when the two are the same.
  if (!std::exchange(m_havedead, true) && GetSwimLayer() != GetPerformLayer()) {
    CameraEvent(false, true);
    CameraEvent(true, false);
  }
  // With a delay, neither the clip nor the drop starts here. RecordDeadInfo has already stored
  // what HandleDead needs for later.
  if (iDeadDelay > 0) {
    m_fishStatus = SPASTICITY_FISH_STATUS;
    m_iDeadDelay = iDeadDelay;
    return;
  }
  ChangeFishStatus(DEAD_FISH_STATUS);
  m_iDeadDelay = 0;
  // Passes the stored amounts, not the arguments, because RecordDeadInfo may have set the extra
  // money to 0.
  HandleDead(m_bMan, m_iExtraMoney);
  static const std::string kSound = "game_com_fishdead_M";
  if (ZQ_MusicMediator::IsCanPlayDropMusic()) PlaySound(kSound);
}

void ZQ_FishBase::RecordDeadInfo(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  const ZQ_GameTableItem& table = *tableItem;
  // The table describes the last shot, so its values are copied into the fish, and the drop
  // methods read those copies.
  m_iLastPos = m_iDeadPos = table.m_iLastPos;
  m_iLastBetValue = table.m_iLastBetValue;
  m_iShotID = table.m_iLastShotId;
  m_bLastMatchShot = table.m_bLastMatchShot;
  m_deadInfo = fish_drops::LastKillOf(m_iMainID, m_iSubID);

  TbFishBaseConfig& catalogue = *TbFishBaseConfig::Instance;
  m_bMan = bMan;
  // For these fish the extra money is zeroed so the drop doesn't include it; g_iTaiyi is the
  // exception and keeps it.
  const bool panelPays = catalogue.IsUIFish(m_iFishType) && m_iFishType != FishTypes::g_iTaiyi;
  m_iExtraMoney = panelPays ? 0 : iExtraMoney;
  // Without the free-tax flag, m_iGold keeps the value it had.
  if (table.m_bIsLastFreeTax) m_iGold = catalogue.GetFishGoldNumWithoutTax(m_iFishType);
}

void ZQ_FishBase::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ShowState(FishRendererStates::Normal);
  PlayDeadAni();
  if (bMan) HandleDrop(iExtraMoney);
}

void ZQ_FishBase::PlayDeadAni() {
  REPLACEABLE(this);
  StopFollowingTrack();
  // Worked out at the first death of a type and reused after that. A slower clip lasts longer: 2
  // seconds at speed 0.5 take 4 seconds, which are then turned into room steps.
  if (!m_iTotalDeadTimes.contains(m_iFishType)) {
    const int steps = ToInt(Animations().GetAnimTime(*this, "dead0") / m_fAniSpeed * kRoomStepsASecond);
    m_iTotalDeadTimes[m_iFishType] = m_iFishType == kCutShort ? steps - kCutSteps : steps;
  }
  // Has to come before TurnToStone, which may move the count forward.
  m_iCurDeadTime = 0;
  if (m_bStoneDead) return TurnToStone();
  if (m_iFishType != kWithoutDeathClip) Animations().Play(*this, "dead0");
}

// Just sets the flag that PlayDeadAni reads, so it has no effect on a death clip that is already
// playing.
void ZQ_FishBase::ShowStoneDead() {
  REPLACEABLE(this);
  m_bStoneDead = true;
}

// Type 12 looks for "12_s"; null means no body or no statue.
Ref<GameObject> ZQ_FishBase::StoneNode() const {
  return m_pFishBodyInfo ? m_pFishBodyInfo->Find(std::to_string(m_iFishType) + "_s") : nullptr;
}

void ZQ_FishBase::ShowAnimatedNode(bool shown) const {
  if (m_pAnimation) {
    m_pAnimation->SetVisible(shown);
  } else if (m_pAnimator) {
    m_pAnimator->SetVisible(shown);
  }
}

// A fish that has no statue of itself dies under a net of stone.
void ZQ_FishBase::TurnToStone() {
  if (const Ref<GameObject> statue = StoneNode()) {
    ShowAnimatedNode(false);
    statue->SetActive(true);
    const Ref<ClipPlayer> player = statue->Get<ClipPlayer>();
    if (player && player->Has("dead0")) player->State("dead0")->speed = kStoneClipSpeed;
    // Starts the count near its end: with DeathSteps() at 100 it begins at 76, leaving 24 steps
    // for the statue.
    m_iCurDeadTime = DeathSteps() - kStoneSteps;
    return;
  }
  Animations().Play(*this, "dead0");
  const Ref<GameObject> net = life.Own(ZQ_GameContain::Instance()->GetGameObject("eff_627_net_prefab"));
  if (!net) return;
  net->name = "eff_627_net";
  net->SetParent(m_pFishBodyInfo, Keep::World);
  // Set after parenting, so that zero means the body's origin and not the origin of the world.
  net->SetLocalPosition(Vec3(0));
  // Puts the net on the fish's layer, so the cameras that draw the fish draw the net as well.
  if (m_pFishBodyInfo) net->SetLayerOfTree(m_pFishBodyInfo->layer);
  net->SetActive(true);
}

// Reverses the statue case; a fish without a statue had its animated node left visible and needs
// nothing here.
void ZQ_FishBase::UndoStone() {
  const Ref<GameObject> statue = StoneNode();
  if (!statue) return;
  statue->SetActive(false);
  ShowAnimatedNode(true);
}

// A player's own kill is counted, while someone else's is announced if the type is a wheel fish.
// The two cases exclude each other.
void ZQ_FishBase::HandleRealDead() {
  REPLACEABLE(this);
  if (IsKilledByMe()) {
    fish_drops::CountOwnKill(m_iFishType);
  } else if (IfShowSpeFishZhunpan()) {
    fish_drops::TellOfWheelFish(m_iLastPos, m_iFishType);
  }
}

bool ZQ_FishBase::IfShowSpeFishZhunpan() {
  REPLACEABLE(this);
  return fish_drops::IsWheelFish(m_iFishType);
}

void ZQ_FishBase::AddExtraDrop(const LogicFishExtraDropInfo& drop) {
  REPLACEABLE(this, drop);
  m_lisExtraDropInfo.push_back(drop);
}

Vec3 ZQ_FishBase::GetDropPosition() {
  REPLACEABLE(this);
  return fish_drops::ScreenPointOf(m_pFishBodyInfo);
}

// Gold and items start from one canvas point, computed once.
void ZQ_FishBase::HandleDrop(int64_t iExtraMoney) {
  REPLACEABLE(this, iExtraMoney);
  const Vec3 at = fish_drops::CanvasPoint(GetDropPosition());
  fish_drops::DropGold(m_deadInfo, {at, m_iLastPos, m_iShotID, m_iFishType}, m_iLastBetValue, m_iGold, iExtraMoney,
                       IsGoldShownByKiller());
  DropItems(at);
}

// The special fish whose blast killed it may count the gold on a panel of its own.
bool ZQ_FishBase::IsGoldShownByKiller() const {
  const auto killer = ZQ_FishContain::m_instance->GetPerformFishInfo(m_deadInfo.uiNumbFishMainID);
  // Without a known killer there is no panel to show the gold, so the fish's own drop does.
  if (!killer) return false;
  if (ZQ_FishContain::m_instance->IsPaidByItsKillersShow(m_deadInfo)) return true;
  return m_deadInfo.bIsKilledBySpeFish && ZQ_UIMediator::Instance()->BombFishPanel()->GetFishPanel(killer->fishType);
}

void ZQ_FishBase::DropItems(Vec3 at) {
  int delay = GetExtraDealyTime();
  // A negative delay means none was given. A fish with a sound then waits 42 steps, one without
  // passes the negative value on, and 0 counts as a real delay.
  if (delay < 0 && ZQ_GameGlobalParam::IsFishNeedSound(m_iFishType)) delay = kOwnSoundSteps;
  const fish_drops::Source source{at, m_iLastPos, m_iShotID, m_iFishType, delay};
  // The exchange empties the list, so a second drop can't hand out the same extras again.
  fish_drops::DropItems(m_deadInfo, std::exchange(m_lisExtraDropInfo, {}), source, m_iLastBetValue);
}

void ZQ_FishBase::LateHandleDrop() { REPLACEABLE(this); }

int ZQ_FishBase::GetExtraDealyTime() {
  REPLACEABLE(this);
  return -1;
}
