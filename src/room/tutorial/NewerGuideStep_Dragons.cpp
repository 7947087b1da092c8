// The steps 3 to 5: the fairy dragon, the higher bet and the gold dragon.

#include "app/sound/SoundManager.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/profiles/prizes/ZQ_FairyDragonProfiles.h"
#include "data/rules/Newcomers.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIEventListener.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/LogicGunStatus.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GameFishData.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/LogicRecords.h"
#include "room/ZQ_GameContain.h"
#include "room/bosses/fairydragon/ZQ_FairyDragonTurntablePanel.h"
#include "room/drops/OwnDrop.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/hud/scores/FishScorePanel.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/tips/ZQ_GameTipPanel.h"
#include "room/net/ZQ_MusicMediator.h"
#include "room/tutorial/Line_NewerGuide.h"
#include "room/tutorial/NewerGuideSteps.h"
#include "room/tutorial/Step_DialogBox.h"
#include "room/tutorial/Tutorial.h"

namespace Kelvaro::Common::GuidanceSystem {

namespace {

using Props = ZQ_PropManage;
using Wheels = ZQ_FairyDragonProfiles;
using tutorial::kSeat;

constexpr int kFairyDragon = 1507, kFairyDragonId = 56, kFairyDragonTrack = 23;
// Hits are compared with kGoldDragon, the type. kGoldDragonId is the main ID, under which the
// score panel and the list of dead fish refer to this dragon.
constexpr int kGoldDragon = 186, kGoldDragonId = 161, kGoldDragonTrack = 7122;
constexpr Vec2 kSkillButton{92, 92};

constexpr int kWheelPrize = 1000;
// The gold that a player is given when step 3 or step 4 is jumped instead of played.
constexpr int kGoldAfterWheel = 1006;
constexpr int kLessHelp = 5;
// One list for each wheel. The number in kSpins for a wheel must occur in its list: 245 is in the
// first, 305 in the second and 450 in the third.
const std::vector<std::vector<int>> kWheels = {
    {20, 25, 30, 35, 40, 45, 50, 245}, {45, 50, 60, 70, 80, 305}, {200, 250, 450}};
// These add up to kWheelPrize, 245 + 305 + 450 = 1000, so what the wheels show agrees with the
// gold that is paid.
const std::vector<int> kSpins = {245, 305, 450};

constexpr int kGemsGiven = 2;
constexpr int kGoldOfUnlock = 70;
constexpr int kAllGoldOfUnlocks = 3000;
constexpr Vec2 kUnlockButton{256, 92};
constexpr float kRightOfHandle = 0.25f;  // in the world: where its body folds out
constexpr Vec3 kPlaceWithoutButton{-649, 23, 0};

ZQ_UIMediator& Hud() { return *ZQ_UIMediator::Instance(); }

// What the dragon's wheel has won is still being counted when the next step darkens the room.
void LiftSeatWheels() {
  constexpr int kToBeforeTheMask = 140;
  for (const Ref<UIPanel>& panel : Hud().ZhuanpanPanel()->gameObject->GetAllBelow<UIPanel>(Search::All)) {
    // Raises the depth relative to its present value, so a second call would lift the panels by
    // another 140.
    panel->depth += kToBeforeTheMask;
  }
}

LogicGunStatus StatusOf(int status, int frames, int gunLevel = 0) {
  return {.iGunStatus = status, .iCurRemainFrame = frames, .iGunLevelMuch = gunLevel, .iCostOff = 100};
}

// The wheels of the tutorial stop where it wants them to, for as long as this lives.
class PreparedWheels {
 public:
  // The usual tables are copied here, before the body replaces them, so that the destructor can
  // put them back.
  PreparedWheels() : usual_(Wheels::m_listAllScores), ways_(Wheels::m_dicAllScores) {
    Wheels::RefreshListAllScores(kWheels);
    // Clears the usual ways to reach 1000, which leaves kSpins as the one way for that prize.
    Wheels::m_dicAllScores.erase(kWheelPrize);
    Wheels::AddDicAllScores(kWheelPrize, {kSpins});
  }
  ~PreparedWheels() {
    Wheels::RefreshListAllScores(usual_);
    Wheels::m_dicAllScores = ways_;
  }
  // A copy would restore the usual tables when it died, while the first object still needed the
  // prepared ones.
  PreparedWheels(const PreparedWheels&) = delete;

 private:
  const decltype(Wheels::m_listAllScores) usual_;
  const decltype(Wheels::m_dicAllScores) ways_;
};

// The scripts' column of activities has it, or else the room itself.
Ref<GameObject> UnlockButtonOfScripts() {
  return Hud().m_centerAnchor->Find("ZQ_GameLeftActPanel/root/ContentPanel/Content/activityBtn_20/control");
}

Ref<GameObject> UnlockButton() {
  if (const Ref<GameObject> button = UnlockButtonOfScripts()) return button;
  const Ref<ZQ_LockBetPanel> panel = Hud().LockBetPanel();
  // Gives null when neither place has the button, and step 4 then points at a fixed spot.
  return panel && panel->control ? panel->control->gameObject : nullptr;
}

Routine PlayBossMusic() {
  constexpr int kWeight = 1;
  SoundManager& sounds = SoundManager::GetInstance();
  sounds.PlayMusic(ZQ_MusicMediator::BOSS_FISH_INTRO, kWeight);
  co_await Wait::RealSeconds(2);
  // The loop starts before the intro is stopped, so the room doesn't fall silent between them.
  sounds.PlayMusic(ZQ_MusicMediator::BOSS_FISH_LOOP, kWeight);
  sounds.StopMusic(ZQ_MusicMediator::BOSS_FISH_INTRO);
}

}  // namespace

// Teaches the lock: brings the fairy dragon, has the player press the lock button, then waits for
// the kill and for the end of the wheel. The hit listeners are exchanged on the way, so that the
// dragon dies when the script wants it to.
Routine NewerGuideStep_3::Guide() {
  // For a player who knows the game, the step passes after one frame, with no reward given and no
  // progress stored by it.
  if (m_Line->JumpNewerGuide) {
    co_await Wait::NextFrame();
    co_return;
  }
  // Chance must not kill the dragon early. From here until CheckFairyDragonHit is added, the
  // line's random kills are off.
  Line_NewerGuide::sActOnFishHit.Remove({m_Line, &Line_NewerGuide::CheckAttackFish});
  tutorial::BringFish(kFairyDragon, kFairyDragonId, kFairyDragonTrack);
  co_await Wait::Seconds(2);
  // The guns rest while the text is read and resume after the press.
  tutorial::PauseFire(true);
  Say("您已经学会了捕鱼，来了一个神龙转盘，让我们使用锁定来捕获他", "NewerGuide_2");
  co_await AwaitPress(Hud().OperationPanel()->GetLockBtnPos(), kSkillButton);
  tutorial::PauseFire(false);
  m_StepDialogBox->Hide();
  UseCard(Props::m_sc_iLockFishCardID);
  Hud().OperationPanel()->UpdatePropCdTime(Props::m_sc_iLockFishCardID);
  tutorial::GiveStatus(*m_PlayerNode, StatusOf(ZQ_GameGlobalParam::GUNBASE_LOCKFISH_STATUS, 400));
  // Gives the player five seconds to watch the lock at work before a hit may kill the dragon.
  co_await Wait::Seconds(5);

  // Must exist before the kill that awards the wheel, and lives to the end of this routine, so the
  // prepared tables hold until the wheel has closed.
  const PreparedWheels wheels;
  Line_NewerGuide::sActOnFishHit.Add({this, &NewerGuideStep_3::CheckFairyDragonHit});
  co_await Wait::Until([this] { return m_IsDead; });
  Line_NewerGuide::sActOnFishHit.Remove({this, &NewerGuideStep_3::CheckFairyDragonHit});
  // The wheel has made the player richer, so the random kills come back at 5 in 99 instead of 30.
  m_Line->killBet = kLessHelp;
  Line_NewerGuide::sActOnFishHit.Add({m_Line, &Line_NewerGuide::CheckAttackFish});
  m_IsDead = false;
  // Has to be listening before the wheel's panel closes, or the wait below would never end.
  Hud().FairyDragonTurntablePanel()->OnClose.Add({this, &NewerGuideStep_3::CheckZhuanPanEnd});
  co_await Wait::Until([this] { return m_ZhuanPanEnd; });
  Hud().FairyDragonTurntablePanel()->OnClose.Remove({this, &NewerGuideStep_3::CheckZhuanPanEnd});
  LiftSeatWheels();
  tutorial::StoreStep(3);
  tutorial::Report(tutorial::kWheelDone);
}

void NewerGuideStep_3::CheckFairyDragonHit(Ref<IFishEntity> fish) {
  REPLACEABLE(this, fish);
  // Other fish are ignored. The prize is paid and the wait in Guide released only if the kill
  // succeeds.
  if (fish->GetFishEntityData().FishID != kFairyDragon || !tutorial::Kill(*fish, kWheelPrize)) return;
  m_PlayerNode->AddMoney(kWheelPrize);
  m_IsDead = true;
}

void NewerGuideStep_3::CheckZhuanPanEnd() {
  REPLACEABLE(this);
  m_ZhuanPanEnd = true;
}

void NewerGuideStep_3::JumpGuide() {
  REPLACEABLE(this);
  tutorial::StoreStep(3);
  // Spends the card that PrepareTable handed out, as the played step would have done.
  m_PlayerNode->UseProp(Props::m_sc_iLockFishCardID, 1);
  tutorial::SetGold(*m_PlayerNode, kGoldAfterWheel);
}

// Teaches the higher bet: gives the gems it costs, waits for a press on the unlock button, then
// takes the gems back as payment and shows the new bet.
Routine NewerGuideStep_4::Guide() {
  if (m_Line->JumpNewerGuide) {
    co_await Wait::NextFrame();
    co_return;
  }
  m_PlayerNode->m_iNextBetValue = 2;
  m_PlayerNode->m_iNextBetAwardGold = kGoldOfUnlock;
  // The price is lowered from what PrepareTable set to the two gems given next, so the player can
  // pay it exactly.
  m_PlayerNode->m_iNextBetRedGemValue = kGemsGiven;
  GiveGems();
  co_await Wait::Seconds(2);
  tutorial::PauseFire(true);
  Say("真是太厉害了，您已经是捕鱼之神了。刚刚还获得了钻石，快来升级炮倍吧", "NewerGuide_3");
  // The finger is shared with the other steps, so its scale is put back to 1 after the press.
  m_FingerPanel->SetLocalScale(tutorial::kHandFromBelow);
  if (const Ref<GameObject> button = UnlockButton()) {
    // The button's place is in the world, while the fixed one below is local and therefore passes
    // false.
    co_await AwaitPress(button->Position() + Vec3(kRightOfHandle, 0, 0), kUnlockButton);
  } else {
    co_await AwaitPress(kPlaceWithoutButton, kUnlockButton, false);
  }
  m_FingerPanel->SetLocalScale(Vec3(1));
  tutorial::PauseFire(false);
  m_StepDialogBox->Hide();
  PayForBet();
  ShowBet();
  Hud().LockBetPanel()->BetSuccess(kGoldOfUnlock);
  // Looked up again rather than kept from before the press, because the waits in between leave
  // time for the button to change.
  if (const Ref<GameObject> button = UnlockButtonOfScripts()) UIEventListener::Get(*button).onClick(*button);
  tutorial::StoreStep(4);
  tutorial::Report(tutorial::kBetDone);
  co_await Wait::Seconds(3);
}

void NewerGuideStep_4::GiveGems() {
  const std::shared_ptr<PropGeneralInfo> drop = NewOwnDrop(Props::g_iRedGemID, kGemsGiven, Vec3(0));
  drop->m_bIsFromInfull = true;
  ZQ_GameContain::Instance()->AddPropGeneralInfo(drop);
  m_PlayerNode->AddGem(kGemsGiven);
}

// Takes the two gems that GiveGems added and pays 70 gold, so the step as a whole leaves the gems
// as they were.
void NewerGuideStep_4::PayForBet() {
  m_PlayerNode->m_bSpendingRedGem = false;
  m_PlayerNode->ReduceGem(kGemsGiven);
  m_PlayerNode->AddMoney(kGoldOfUnlock);
  m_PlayerNode->ListGain(kGoldOfUnlock);
  Hud().PlayMainPanel()->ReductionGem(kGemsGiven, kSeat);
}

// Shared by the played and the jumped step, so it moves no gems or spendable gold. The player's
// values are set first and the panels told afterwards, so that they find the new bet.
void NewerGuideStep_4::ShowBet() {
  m_PlayerNode->m_iCurMaxBetValue(2);
  m_PlayerNode->m_iNextBetValue = 3;
  // Undoes the lowered price: the step after bet 2 costs what PrepareTable had set.
  m_PlayerNode->m_iNextBetRedGemValue = tutorial::kPriceOfNextBet;
  m_PlayerNode->m_iNextBetAwardGold = rules::kGoldOfFirstUnlock;
  m_PlayerNode->m_activeTime = RoomNowMs();
  m_PlayerNode->m_iAddMoneyLockBetTotal += kAllGoldOfUnlocks;
  Hud().PlaneInfoPanel()->OnChangeBet(2, kSeat);
  ZQ_OperationPanel::FoldWarheadsIn();
  Hud().PlaneInfoPanel()->HidePoCan();
  Hud().GameTipPanel()->OnTipOperation(ZQ_GameTipPanel::kUnlockedBet);
  Hud().AwardPoolPanel()->UpdateNewerTaskProgess();
  ZQ_GunContain::m_Instance->ChangeBet(kSeat);
}

void NewerGuideStep_4::JumpGuide() {
  REPLACEABLE(this);
  tutorial::StoreStep(4);
  // Sets a fixed sum in place of the gems and gold that the played step moves.
  tutorial::SetGold(*m_PlayerNode, kGoldAfterWheel);
  ShowBet();
}

// Stages the gold dragon: introduces it with music, has the player press the violent skill, waits
// for the kill and then pays out in three blasts that bring the gold to playerGoldMax.
Routine NewerGuideStep_5::Guide() {
  if (m_Line->JumpNewerGuide) {
    co_await Wait::NextFrame();
    co_return;
  }
  m_IsDead = false;
  tutorial::BringFish(kGoldDragon, kGoldDragonId, kGoldDragonTrack);
  // As in step 3, the random kills are switched off so that they can't end the dragon early. This
  // step doesn't switch them on again.
  Line_NewerGuide::sActOnFishHit.Remove({m_Line, &Line_NewerGuide::CheckAttackFish});
  co_await PlayBossMusic();
  // With the two seconds inside PlayBossMusic, the dragon has about five to swim in before the
  // guns are paused.
  co_await Wait::Seconds(3);
  tutorial::PauseFire(true);
  Say("哇，您强大的表现，引出了金龙。金龙非常强大，您需要使用“狂暴”技能进行攻击。", "NewerGuide_4");
  co_await AwaitPress(Hud().OperationPanel()->GetViolentBtnPos(), kSkillButton);
  m_StepDialogBox->Hide();
  tutorial::PauseFire(false);
  UseCard(Props::m_sc_iNewPlayerViolentCard);
  Hud().OperationPanel()->UpdateSkillCdTime(ZQ_SkillProfiles::SKILL_FREE_VIOLENT_ONE);
  m_PlayerNode->m_iLastLockFishMainId.at(1) = 0;
  tutorial::GiveStatus(*m_PlayerNode, StatusOf(ZQ_GameGlobalParam::GUNBASE_HIGHT_LOCKFISH_STATUS, 600));
  tutorial::GiveStatus(*m_PlayerNode, StatusOf(ZQ_GameGlobalParam::GUNBASE_VIOLENT_TWO_STATUS, 600, 2));
  // The skill shows for five seconds before CheckBoSaiDongHit is added and the next hit can kill.
  co_await Wait::Seconds(5);

  Line_NewerGuide::sActOnFishHit.Add({this, &NewerGuideStep_5::CheckBoSaiDongHit});
  co_await Wait::Until([this] { return m_IsDead; });
  Line_NewerGuide::sActOnFishHit.Remove({this, &NewerGuideStep_5::CheckBoSaiDongHit});
  // With the guns resting, shots can't change the gold between the sum below and the blasts. Fire
  // isn't resumed within this step.
  tutorial::PauseFire(true);
  // What the player lacks up to playerGoldMax. This also evens out whatever was won, lost or lent
  // earlier in the tutorial.
  const int64_t bombGold = playerGoldMax - m_PlayerNode->getMoney();
  // The last blast takes the rest, so rounding loses nothing: 1003 splits into 200, 200 and 603.
  const int64_t onceGold = bombGold / 5, lastGold = bombGold - 2 * onceGold;
  co_await Wait::Seconds(7);
  // The panel just displays the three amounts. Without it the blasts still pay the gold.
  if (const Ref<FishScorePanel> score = Hud().BombFishPanel()->GetFishPanel(kGoldDragonId)) {
    score->m_iBetValue = 1;
    score->InitBombData({static_cast<int>(onceGold), static_cast<int>(onceGold), static_cast<int>(lastGold)});
  }
  Explode(15, onceGold);
  co_await Wait::Seconds(3);
  Explode(20, onceGold);
  co_await Wait::Seconds(4);
  Explode(20, lastGold);
  co_await Wait::Seconds(10);
  SoundManager::GetInstance().StopMusic(ZQ_MusicMediator::BOSS_FISH_INTRO);
  tutorial::StoreStep(5);
  tutorial::Report(tutorial::kDragonDone);
}

// The fish that it kills only illustrate it: the gold is fixed.
void NewerGuideStep_5::Explode(int limit, int64_t gold) {
  std::vector<LogicFishDeadInfo>& dead = m_Table->m_lisLastDeadFishInfo;
  // The list belongs to the table and outlives the call, so the fish of the previous blast must go
  // first.
  dead.clear();
  int count = 0;
  for (const auto& fish : ZQ_FishContain::m_instance->m_lisFishs) {
    // Fish that are already dying are passed over and don't use up the limit.
    if (fish->Status() == DEAD_FISH_STATUS) continue;
    if (++count > limit) break;
    const FishEntityData who = fish->GetFishEntityData();
    dead.push_back({.iMainID = who.MainID,
                    .iSubID = who.SubID,
                    .iFishType = who.FishID,
                    .uiNumbFishMainID = kGoldDragonId,
                    .bIsKilledBySpeFish = true});
    m_Table->m_fishSpeStatusData->RemoveFishAllSpeStatus(who.MainID, who.SubID);
  }
  Hud().BombFishPanel()->GetGoldOver(kGoldDragonId, count);
  m_PlayerNode->AddMoney(gold);
  m_Table->AddNetExplosionGold(m_Table->m_iLastShotId, gold);
  // The kills come in a second pass over the collected list, so whatever FishDead does to
  // m_lisFishs can't disturb the loop above.
  for (const LogicFishDeadInfo& fish : dead) {
    ZQ_FishContain::m_instance->FishDead(fish.iMainID, fish.iSubID, fish.iFishType, 0, fish.bDoubleMatchScore, 0);
  }
}

void NewerGuideStep_5::CheckBoSaiDongHit(Ref<IFishEntity> fish) {
  REPLACEABLE(this, fish);
  // The type is tested first, so Kill isn't tried on any other fish.
  if (fish->GetFishEntityData().FishID == kGoldDragon && tutorial::Kill(*fish)) m_IsDead = true;
}

void NewerGuideStep_5::JumpGuide() {
  REPLACEABLE(this);
  tutorial::StoreStep(5);
  // The same sum that the three blasts lead to, so the next step starts alike either way.
  tutorial::SetGold(*m_PlayerNode, playerGoldMax);
}

}  // namespace Kelvaro::Common::GuidanceSystem
