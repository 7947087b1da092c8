/*
 * Counts up the gains in four rounds, driven by timers, with curStep as the shared position.
 * startGo shows a round's sprite and a second later has realGo run; when number and bar are both
 * done, CheckNextStep books the glow and the icon's flight, and hideGo leads back to startGo.
 * After the fourth round startShow lights the dimmed rounds again and brings up the confirm
 * button. Display resets the state for each opening. Hide cancels whatever is still booked and
 * sends gems and gold flying to the counters.
 */
#include "lobby/binding/ZQ_LbBindAccountVipBetAwardPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "data/rules/Money.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/drops/ZQ_LbDropPanel.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/home/ZQ_LbStartPanel_H5.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/InventoryKinds.h"
#include "requests/ZQ_LbHttpMsgReq.h"

using namespace lobby;

namespace {

constexpr double kTick = 0.01;
constexpr float kPast = 0.3f;  // the alpha of a round that is over

}  // namespace

void ZQ_LbBindAccountVipBetAwardPanel::Start() {
  REPLACEABLE(this);
  m_bIncludeInactive = true;
  if (!StartOnce(Fade{0.4f})) return;
  const auto glow = [this](Round round, const char* name) {
    return SpriteOf(round).gameObject->Find(fmt::format("round1/{}", name));
  };
  growGem = glow(kGems, "eff_glow_1");
  growMoney = glow(kGold, "eff_glow_1");
  growShowBet = glow(kBet, "eff_glow_1_big");
  growShowVip = glow(kVip, "eff_glow_1_big");
  smallGrowVip = glow(kVip, "eff_glow_1");
  // Not Hide, which in this class also requests the props and starts the flights to the counters.
  SetVisible(false);
}

void ZQ_LbBindAccountVipBetAwardPanel::Display(int addVip, int oldVipLevel, int addBet, int oldBet,
                                               const std::vector<MonsterGameAwardInfo>& awardList) {
  REPLACEABLE(this, addVip, oldVipLevel, addBet, oldBet, awardList);
  // Steps still booked by an earlier opening would otherwise go on moving curStep during this one.
  CancelAllLater();
  upgrate_spr->SetVisible(true);
  upgratefinish_spr->SetVisible(false);
  for (const auto& glow : {growGem, growMoney, growShowBet, growShowVip, smallGrowVip}) glow->SetActive(false);
  for (int round = kGems; round <= kVip; ++round) SpriteOf(round).SetVisible(false);
  for (const auto& dot : {dot0, dot1, dot2}) dot->SetVisible(false);
  confirm_btn->SetVisible(false);
  EnterScene();

  aL = awardList;
  addVipInt = addVip;
  oldVipPt = oldVipLevel;
  addBetInt = addBet;
  oldBetInt = oldBet;
  curStep = curShowDot = curVipLev = curNeedMoney = 0;
  // Both amounts are recharge totals in hundredths, despite the second one's name, and are added
  // before dividing so that their fractions count together: 250 and 350 make 6 points, not 5. The
  // sum has to fit an int.
  toVipLev = ZQ_VipProfiles::GetVipLevel((addVip + oldVipLevel) / rules::kHundredths);
  needMoney = ZQ_VipProfiles::GetCrgeNum(1);
  vip_lab->SetText(0);
  // The comparison serves as the amount: 1, a full bar, if the first level takes nothing, else 0.
  vip_bar->SetFillAmount(needMoney == 0);
  bet_lab->SetText(0);
  bet_bar->SetFillAmount(0);
  money_lab->SetText("+0");
  gem_lab->SetText("+0");
  if (addBet > 0) {
    Lobby().ChooseScenePanel()->reflashBet();
    Lobby().LbStartPanelH5()->reflashBet();
  }
  Later(&ZQ_LbBindAccountVipBetAwardPanel::startGo, 0.5);
  Repeat(&ZQ_LbBindAccountVipBetAwardPanel::updateDot, 1, 0.8);
}

// An award that is not in the list counts as 0. If an ID came twice, only its first entry would
// count.
int ZQ_LbBindAccountVipBetAwardPanel::CountOf(int awardId) const {
  const auto award = std::ranges::find(aL, awardId, &MonsterGameAwardInfo::iAwardID);
  return award == aL.end() ? 0 : award->iAwardNum;
}

void ZQ_LbBindAccountVipBetAwardPanel::Play(int round, const std::string& clip) const {
  SpriteOf(round).gameObject->Get<ClipPlayer>()->Replay(clip);
}

void ZQ_LbBindAccountVipBetAwardPanel::startGo() {
  REPLACEABLE(this);
  // Returns before the dimming below, so the VIP sprite, last of the four, keeps its full alpha
  // and startShow need not touch it.
  if (curStep == kAllShown) {
    showIndex = 3;
    return Repeat(&ZQ_LbBindAccountVipBetAwardPanel::startShow, kTick, kTick);
  }
  // The first round has none before it to dim. The particles stopped here are started again by
  // BrightenTo.
  if (curStep > kGems) {
    SpriteOf(curStep - 1).SetAlpha(kPast);
    SpriteOf(curStep - 1).gameObject->GetBelow<ParticleSystem>(Search::All)->Stop();
  }
  SpriteOf(curStep).SetVisible(true);
  SpriteOf(curStep).SetAlpha(1);
  Play(curStep, "eff_icon_cx");
  Later(&ZQ_LbBindAccountVipBetAwardPanel::realGo, 1);
}

// Number and bar end separately, and only the later of the two gets past the first line. The flags
// are not cleared here, so they must be lowered before the next round, or a further call would
// skip one.
void ZQ_LbBindAccountVipBetAwardPanel::CheckNextStep() {
  REPLACEABLE(this);
  if (!numAniEnd || !fillAmoundAniEnd) return;
  constexpr std::array kFlightDelays{0.9, 0.9, 1.2, 1.1};
  Later(&ZQ_LbBindAccountVipBetAwardPanel::ShowGlow, 0.2);
  // The flight has to follow the glow at 0.2 seconds, because hideGo puts glows out. The delay is
  // looked up before curStep moves on.
  Later(&ZQ_LbBindAccountVipBetAwardPanel::hideGo, kFlightDelays[curStep]);
  // From here on curStep names the coming round, so ShowGlow and hideGo subtract 1. After the gems
  // it is 1: ShowGlow lights glow 0, hideGo plays "eff_icon_fly_1", and startGo then shows the
  // gold.
  ++curStep;
}

// Of the round that has just ended.
void ZQ_LbBindAccountVipBetAwardPanel::ShowGlow() {
  std::array{growGem, growMoney, growShowBet, growShowVip}[curStep - 1]->SetActive(true);
  if (curStep - 1 == kBet) Play(kBet, "eff_icon_fd");
}

void ZQ_LbBindAccountVipBetAwardPanel::hideGo() {
  REPLACEABLE(this);
  growMoney->SetActive(false);
  growGem->SetActive(false);
  if (curStep - 1 == kBet) growShowBet->SetActive(false);
  Play(curStep - 1, fmt::format("eff_icon_fly_{}", curStep));
  Later(&ZQ_LbBindAccountVipBetAwardPanel::startGo, 1);
}

void ZQ_LbBindAccountVipBetAwardPanel::Brighten(int round, float step) const {
  if (SpriteOf(round).Alpha() < 1) SpriteOf(round).SetAlpha(SpriteOf(round).Alpha() + step);
}

// Reports true on the tick that reaches the goal and starts the particles then. The caller must
// move on at that point, or they would be started again on each tick.
bool ZQ_LbBindAccountVipBetAwardPanel::BrightenTo(int round, float goal) const {
  SpriteOf(round).SetAlpha(SpriteOf(round).Alpha() + 0.02f);
  if (SpriteOf(round).Alpha() < goal) return false;
  SpriteOf(round).gameObject->GetBelow<ParticleSystem>(Search::All)->Play();
  return true;
}

// The rounds light up again, the last of them first.
void ZQ_LbBindAccountVipBetAwardPanel::startShow() {
  REPLACEABLE(this);
  // Twice the step of BrightenTo, so earlier rounds catch up. From 0.3 a round needs about 10
  // ticks to 0.5, when the next one begins. The gems take about 35 ticks to reach 1, time enough
  // for bet and gold to get there too.
  constexpr float kFaster = 0.04f;
  switch (showIndex) {
    case 3:
      if (BrightenTo(kBet, 0.5f)) showIndex = 2;
      break;
    case 2:
      Brighten(kBet, kFaster);
      if (BrightenTo(kGold, 0.5f)) showIndex = 1;
      break;
    case 1:
      Brighten(kBet, kFaster);
      Brighten(kGold, kFaster);
      if (BrightenTo(kGems, 1)) showIndex = 0;
      break;
    default:
      // The repetition does not end by itself. Only this branch shows the confirm button, so the
      // player cannot close the panel with it before all rounds are lit.
      CancelLater(&ZQ_LbBindAccountVipBetAwardPanel::startShow);
      confirm_btn->SetVisible(true);
      upgratefinish_spr->SetVisible(true);
      upgrate_spr->SetVisible(false);
  }
}

void ZQ_LbBindAccountVipBetAwardPanel::updateDot() {
  REPLACEABLE(this);
  const std::array dots{dot0, dot1, dot2};
  if (curShowDot == 0) {
    for (const auto& dot : dots) dot->SetVisible(false);
  } else {
    dots[curShowDot - 1]->SetVisible(true);
  }
  // Runs through four states: all dots off, then one, two and three of them lit. State 0 clears
  // them, which is why the index above is one less.
  curShowDot = (curShowDot + 1) % 4;
}

void ZQ_LbBindAccountVipBetAwardPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (!pressed.Is(confirm_btn)) return;
  // Called while the panel is still in the scene and before Hide starts the request and the
  // flights.
  CloseCallBack();
  Hide();
}

void ZQ_LbBindAccountVipBetAwardPanel::Hide() {
  REPLACEABLE(this);
  // The dots repeat without an end of their own, so this is what stops them.
  CancelAllLater();
  LeaveScene();
  ZQ_LbMainMediator::needUpdateMoney = false;  // the flights below raise the counters
  ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kWeapons);
  if (ZQ_GlobalData::s_bNeedNewerGuide) Lobby().PlayMainPanel()->SetMoney(Player().m_iStartMoney);
  FlyToCounters();
}

void ZQ_LbBindAccountVipBetAwardPanel::FlyToCounters() {
  ZQ_LbDropPanel& layer = *ZQ_LbDropPanel::Instance();
  // Pairs each award with the sprite it flies from. Bet and VIP level have no flight, and an award
  // with a count of 0 is left out.
  const std::pair<const UISprite*, int> gains[] = {{round1spr.Get(), ZQ_PropManage::g_iRedGemID},
                                                   {round2spr.Get(), ZQ_PropManage::g_iVoskPoint}};
  for (const auto& [round, award] : gains) {
    if (CountOf(award) > 0) layer.AddProp(layer.PlaceOf(*round->gameObject), award, CountOf(award));
  }
}
