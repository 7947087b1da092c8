/*
 * Shows the rain of fire after a flame kylin's death, counts hits and gold, and pays the prize at
 * the end. OpenPanel starts the rain and schedules the closing; Update then runs the rhythm of
 * hits and explosions on m_fTimer. The closing goes step by step from PlayTween through
 * PlayHidePanelAni and ShowResultPanel to ShowSmallPanelAddGold, each scheduling or calling the
 * next. A tide, or a killer who has left, takes a short cut through ReadySettlement. m_iMainId is
 * nonzero while the panel is taken, and a further kill is then paid without rain.
 */
#include "room/bosses/kylin/ZQ_KirinUIPanel.h"

#include "app/effects/EffectUtil.h"
#include "app/sound/PlaySound.h"
#include "assets/OldGameObjectPool.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Layers.h"
#include "engine/widgets/UILabel.h"
#include "models/room/FishTypes.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/ZQ_GameMain.h"
#include "room/bonus/BonusEndings.h"
#include "room/bosses/PhaseEffects.h"
#include "room/fish/FishDrops.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/fish/hits/AreaBlast.h"
#include "room/fish/shoal/SpecialFishScoreRecorder.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/wins/ZQ_BaoFuPanel.h"
#include "ui/widgets/UILabelNumberAni.h"

using Common::UITool::UILabelNumberAni;

namespace {

constexpr float kPanelHeight = 120;

// Seconds
constexpr double kUntilHitsRise = 1;
constexpr double kBetweenFireballs = 0.075;
constexpr double kBetweenFallSounds = 0.4;
constexpr double kOfAFireball = 3;
constexpr double kFromRainToFlight = 3;
constexpr double kUntilEarlyFlight = 1;
constexpr double kAtSeat = 1;
constexpr double kOfHiding = 0.75;
constexpr double kOfBigWin = 2;

// The rhythm of the rain: the hits rise for two seconds of three, and each third begins with an explosion.
constexpr float kFirstExplosion = 1;
constexpr float kBetweenExplosions = 3;
constexpr float kOfRising = 2;

constexpr int kDensest = 4;
constexpr float kThinnerASecond = 2;
// Divided by the density: at 4 it gives 0.3 / 4 = 0.075, the interval the rain starts with.
constexpr double kBetweenFireballsAtOne = 0.3;
constexpr Vec2 kRainReach{15, 8};

constexpr int kVictims = 15;
constexpr int kEdge = 50;
constexpr int kFallSounds = 4;
constexpr Vec3 kRainInMarshAndBamboo{-1, 2, -2};  // before the camera

const std::string kFireball = "eff_huoqiu";

}  // namespace

void ZQ_KirinUIPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanelNew::Start();
  Init();
  Hide();
}

void ZQ_KirinUIPanel::OnDestroy() {
  show_.End();
  BasePanelNew::OnDestroy();
}

void ZQ_KirinUIPanel::Init() {
  REPLACEABLE(this);
  const Ref<GameObject> title = gameObject->Find("titleNode");
  for (int i = 0; i < COMBSTATE_NUM; ++i) {
    m_arrComboStateEffct[i] = title->Find(fmt::format("root/effctNode/eff_{}", i + 1));
  }
  ShowEffects({m_arrComboStateEffct.begin(), m_arrComboStateEffct.end()}, false);
  m_labHitNum = title->Find<UILabel>("root/labNum");
  m_fastTweenScale = m_labHitNum->gameObject->Get<ScaleTween>();
  m_labGoldNum = gameObject->Find<UILabel>("goldShowingPanel/GoldNum");
  m_aniPanel = gameObject->Get<ClipPlayer>();
  m_aniComboState = title->Get<ClipPlayer>();
  mTweenScale = gameObject->Get<ScaleTween>();
  mTweenPosition = gameObject->Get<PositionTween>();
  m_vecTweenPos = ZQ_GlobalData::GetPanelPos(kPanelHeight);

  m_effDead = ZQ_GameContain::Instance()->GetGameObject(DEAD_EFFECT_KEY);
  // Without the effect the panel still counts and pays; CreateHuoQiu checks for the missing
  // fireball.
  if (!m_effDead) return;
  EffectUtil::SetLayerAll(*m_effDead, LayerNamed("TopFish"));
  m_effStandby = m_effDead->Find("eff_Root/eff_huozhu");
  m_effHuoQiu = m_effDead->Find("eff_Root/huoqiu/eff_huoqiu");
  ShowEffects({m_effStandby, m_effHuoQiu}, false);
  // No key is given here, so the name of the object has to match kFireball, by which CreateHuoQiu
  // asks for it.
  OldGameObjectPool::AddPrefab(*m_effHuoQiu);
  m_effDead->SetParent(ZQ_GameMain::GetInstance()->m_topCamera->gameObject, Keep::World);
  const int room = GDUtil::GameGlobalParam()->m_iRoomType;
  if (room == ROOM_WATER_MARGIN || room == ROOM_PANDA) m_effDead->SetLocalPosition(kRainInMarshAndBamboo);
  m_effDead->SetActive(false);
}

void ZQ_KirinUIPanel::OpenPanel(int deadPos, int mainId, float duration, int lastPos) {
  REPLACEABLE(this, deadPos, mainId, duration, lastPos);
  if (m_iMainId != 0) return PayWithoutRain(mainId, lastPos);
  m_iDeadPos = deadPos;
  m_iMainId = mainId;
  m_fDuration = duration;
  m_iLastPos = lastPos;
  Reset();
  Show();
  // The rain falls at once, but m_fTimer stands still for this second. That is why the flight
  // below adds it: 12 + 1 + 3 = 16 seconds after opening.
  Later(&ZQ_KirinUIPanel::StartHitNumRise, kUntilHitsRise);
  m_targetPlayer = GDUtil::GameTableItem()->PlayerAt(deadPos);
  ShowEffect(m_effStandby, false);
  ShowEffect(m_effDead, true);
  createNum = kDensest;
  Repeat(&ZQ_KirinUIPanel::CreateHuoQiu, 0, kBetweenFireballs);
  Repeat(&ZQ_KirinUIPanel::PlayFallAudio, 0, kBetweenFallSounds);
  PlaySound("ql_start");
  // Released again in ShowResultPanel, under the same condition.
  if (ZQ_UIMediator::Instance()->IsOwnSeat(deadPos)) show_.CountAtSeat(deadPos);
  Later(&ZQ_KirinUIPanel::PlayTween, duration + kUntilHitsRise + kFromRainToFlight);
  ShowBgMask();
}

// The server pays by the explosions, so they are reported all the same. Its answers still need
// the kill's records, which go with the room.
void ZQ_KirinUIPanel::PayWithoutRain(int mainId, int seat) {
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  // Only the player's own client reports, one empty blast for each explosion the rain would have
  // had.
  for (int i = 0; i < TOTAL_BOMB_NUM && ui.IsOwnSeat(seat); ++i) AreaBlast::Report(mainId, 0, {});
  const auto kill = ZQ_FishContain::m_instance->GetPerformFishInfo(mainId);
  // A killer who has left gets no badge, but the show is ended for the kill in either case.
  if (kill && ZQ_FishContain::m_instance->KillerOf(mainId, seat)) {
    bonus_endings::PayWithBadge(kill->notice.iFishGold, seat, FishTypes::g_iFlameKirin);
  }
  ZQ_FishContain::m_instance->HandleSpecialFishShowEnd(FishTypes::g_iFlameKirin, mainId);
}

void ZQ_KirinUIPanel::Reset() {
  closing_ = m_bIsPlayerRemove = false;
  m_labHitNum->SetText("0");
  m_labGoldNum->SetText("0");
  m_totalGoldNum = 0;
  m_fTimer = 0;
  // It is raised before it is shown, so the first hit reads 0.
  m_iCurHitNum = -1;
  m_iCurBombCount = m_iCurShowBombCount = 0;
  ShowComboState(1);
  // Undoes the flight to the seat and the shrinking of the last show.
  gameObject->SetLocalPosition(Vec3(0));
  gameObject->SetLocalScale(Vec3(1));
  StopPulse();
}

void ZQ_KirinUIPanel::AddCallBack(Action action) {
  REPLACEABLE(this, action);
  // A callback that is still waiting is run rather than lost, so whoever set it can count on being
  // called.
  std::exchange(CallBack, std::move(action))();
}

void ZQ_KirinUIPanel::OnRemovePlayer(int removePos) {
  REPLACEABLE(this, removePos);
  // Only noted here: ChangeTime settles early after the last explosion, and ShowSmallPanelAddGold
  // leaves out the payment.
  if (removePos == m_iDeadPos) m_bIsPlayerRemove = true;
}

void ZQ_KirinUIPanel::HandleFishTide() {
  REPLACEABLE(this);
  ReadySettlement();
}

int ZQ_KirinUIPanel::BombCount(float t) {
  REPLACEABLE(t);
  // None up to second 1, one just after it, two from second 4, three from second 7. ChangeTime
  // caps the number.
  return t <= kFirstExplosion ? 0 : ToInt((t - kFirstExplosion) / kBetweenExplosions) + 1;
}

bool ZQ_KirinUIPanel::IsRise(float t) {
  REPLACEABLE(t);
  // Hits rise between seconds 1 and 3, rest until 4, rise until 6, and so on.
  return t > kFirstExplosion && std::fmod(t - kFirstExplosion, kBetweenExplosions) < kOfRising;
}

void ZQ_KirinUIPanel::CreateHuoQiu() {
  REPLACEABLE(this);
  if (!m_effHuoQiu) return;
  const Ref<GameObject> fireball = OldGameObjectPool::GetGameObject(kFireball, m_effHuoQiu->Parent());
  fireball->SetLocalPosition(
      {Random::Range(-kRainReach.x, kRainReach.x), 0, Random::Range(-kRainReach.y, kRainReach.y)});
  fireball->SetActive(true);
  PlaySound("ql_hit");
  Later({this,
         [fireball] {
           // The fireball may have been destroyed in its three seconds.
           if (!fireball) return;
           fireball->SetActive(false);
           OldGameObjectPool::ReturnGameObject(kFireball, fireball);
         }},
        kOfAFireball);
}

void ZQ_KirinUIPanel::PlayFallAudio() {
  REPLACEABLE(this);
  // The upper bound is left out of the range, so the + 1 lets the fourth sound be drawn.
  PlaySound(fmt::format("ql_fall{}", Random::Range(1, kFallSounds + 1)));
}

void ZQ_KirinUIPanel::StartHitNumRise() {
  REPLACEABLE(this);
  m_bHitNumRise = true;
}

void ZQ_KirinUIPanel::Update() {
  if (!m_bHitNumRise) return;
  m_fTimer += Clock::Delta();
  ChangeTime();
  if (!m_bHitNumRise) return;  // settled early
  ThinOutRain();
  if (m_fTimer >= m_fDuration) EndRain();
}

void ZQ_KirinUIPanel::ThinOutRain() {
  const int density = std::max(ToInt((m_fDuration - m_fTimer) * kThinnerASecond), 0);
  // An unchanged density must not restart the repetition in every frame. With 1.8 seconds left,
  // 1.8 * 2 gives 3 and a fireball every 0.1 seconds; in the last half second it is 0, and a
  // single fireball ends the rain.
  if (density >= kDensest || density == createNum) return;
  createNum = density;
  CancelLater(&ZQ_KirinUIPanel::CreateHuoQiu);
  if (density == 0) return CreateHuoQiu();
  Repeat(&ZQ_KirinUIPanel::CreateHuoQiu, 0, kBetweenFireballsAtOne / density);
}

void ZQ_KirinUIPanel::EndRain() {
  // A settlement may come within the first second, and this call would then set the counter going
  // again after the end.
  CancelLater(&ZQ_KirinUIPanel::StartHitNumRise);
  CancelLater(&ZQ_KirinUIPanel::PlayFallAudio);
  CancelLater(&ZQ_KirinUIPanel::CreateHuoQiu);
  ShowEffect(m_effDead, false);
  HideBgMask();
  m_bHitNumRise = false;
  StopPulse();
}

void ZQ_KirinUIPanel::StopPulse() {
  m_fastTweenScale->SetEnabled(false);
  // The pulse may be stopped halfway, which would leave the number at an odd size.
  m_labHitNum->gameObject->SetLocalScale(Vec3(1));
}

void ZQ_KirinUIPanel::ChangeTime() {
  REPLACEABLE(this);
  GoldRise();
  const bool rises = IsRise(m_fTimer);
  if (rises) {
    m_labHitNum->SetText(++m_iCurHitNum);
    PlayFastTween();
  } else {
    StopPulse();
  }
  // At most one explosion a frame, so after a long frame the missed ones follow in the next
  // frames.
  if (m_iCurBombCount < std::min(BombCount(m_fTimer), TOTAL_BOMB_NUM)) {
    RestartEffect(m_effStandby);
    PlaySound("ql_roar");
    SerialExplosion();
    if (++m_iCurBombCount == TOTAL_BOMB_NUM && m_bIsPlayerRemove) return ReadySettlement();
  }
  // The combo changes only while the hits rest, up to two seconds after its explosion.
  if (!rises && m_iCurShowBombCount < m_iCurBombCount) ShowNextCombo();
}

void ZQ_KirinUIPanel::ShowNextCombo() {
  constexpr const char* kClips[] = {"eff_ui_QL_qh", "eff_ui_QL_qh_1", "eff_ui_QL_qh_2"};
  // Reset has already shown the first state, so the first explosion is merely counted. The second
  // plays clip 0, the fourth clip 2; more explosions would need more clips.
  if (const int shown = m_iCurShowBombCount++; shown > 0) {
    m_aniComboState->Replay(kClips[shown - 1]);
    ShowComboState(m_iCurBombCount);
  }
}

void ZQ_KirinUIPanel::ShowComboState(int number) {
  ShowEffects({m_arrComboStateEffct.begin(), m_arrComboStateEffct.end()}, false);
  // States count from 1, and at() throws on a number outside the array.
  ShowEffect(m_arrComboStateEffct.at(number - 1), true);
}

void ZQ_KirinUIPanel::PlayFastTween() {
  REPLACEABLE(this);
  // Called in every frame of rising; a pulse under way is left to finish.
  if (!m_fastTweenScale->Enabled()) m_fastTweenScale->Replay();
}

void ZQ_KirinUIPanel::GoldRise() {
  REPLACEABLE(this);
  if (m_iCurBombCount < TOTAL_BOMB_NUM) {
    const int64_t gold = ZQ_FishContain::m_instance->GetNowSpecialFishGold(m_iMainId, m_iCurBombCount);
    // Until there is gold for this explosion, the record made at the kylin's death is shown.
    m_totalGoldNum = gold > 0 ? gold : SpecialFishScoreRecorder::GetRecord(m_iMainId);
  } else {
    m_totalGoldNum = ZQ_FishContain::m_instance->PrizeOf(m_iMainId);
    // Set anew in each frame after the last explosion, so the flight stays three seconds behind
    // the end of the rain: at 10.5 of 12 seconds it is 1.5 + 3 = 4.5 seconds away.
    Reschedule(&ZQ_KirinUIPanel::PlayTween, m_fDuration - m_fTimer + kFromRainToFlight);
  }
  UILabelNumberAni::ContinueAdd(*m_labGoldNum, m_totalGoldNum * ZQ_GlobalData::CLIENT_BET, m_fDuration, true);
}

void ZQ_KirinUIPanel::SerialExplosion() {
  REPLACEABLE(this);
  // Every client shows the rain, but only the killer's own reports blasts; otherwise the same one
  // would be reported several times.
  if (!ZQ_UIMediator::Instance()->IsOwnSeat(m_iDeadPos)) return;
  const auto victims = AreaBlast{.centre = AreaBlast::MiddleOfTable(), .radius = m_iRadius, .most = kVictims}.Victims();
  // Coins fill up for missing victims: with 6 fish hit, they scatter at 9 places.
  for (int i = std::ssize(victims); i < kVictims; ++i) SetPropInfo();
  AreaBlast::Report(m_iMainId, 0, victims);
}

void ZQ_KirinUIPanel::SetPropInfo() {
  REPLACEABLE(this);
  if (!m_targetPlayer) return;
  // Positions are measured from the middle of the screen: a width of 1280 gives -590 to 590.
  const int right = Screen::Width() / 2 - kEdge;
  const int top = Screen::Height() / 2 - kEdge;
  fish_drops::ScatterCoins({.at = {Random::Range(-right, right), Random::Range(-top, top), 0},
                            .seat = m_iDeadPos,
                            .shotId = m_targetPlayer->m_iNowShotMainID},
                           m_targetPlayer->m_iCurBetValue, m_iMainId);
}

// The counter gets the whole prize in the end, so the server must have paid every explosion by then.
void ZQ_KirinUIPanel::ReadySettlement() {
  REPLACEABLE(this);
  // Once the panel is flying to the seat, everything has been reported and a new schedule would
  // start the flight again.
  if (!gameObject->ActiveSelf() || closing_) return;
  for (; m_iCurBombCount < TOTAL_BOMB_NUM; ++m_iCurBombCount) SerialExplosion();
  EndRain();
  UILabelNumberAni::Stop(*m_labGoldNum);
  Reschedule(&ZQ_KirinUIPanel::PlayTween, kUntilEarlyFlight);
}

void ZQ_KirinUIPanel::PlayTween() {
  REPLACEABLE(this);
  // From here on a tide changes nothing.
  closing_ = true;
  UILabelNumberAni::Stop(*m_labGoldNum);
  mTweenScale->Replay();
  mTweenPosition->from = Vec3(0);
  mTweenPosition->to = m_vecTweenPos.at(m_iDeadPos);
  mTweenPosition->Replay();
  Later(&ZQ_KirinUIPanel::PlayHidePanelAni, mTweenPosition->duration + kAtSeat);
}

void ZQ_KirinUIPanel::PlayHidePanelAni() {
  REPLACEABLE(this);
  m_aniPanel->Replay("eff_ui_js_xs");
  Later(&ZQ_KirinUIPanel::ShowResultPanel, kOfHiding);
}

void ZQ_KirinUIPanel::ShowResultPanel() {
  REPLACEABLE(this);
  Hide();
  // Read again, because gold may have come in since the counter last asked.
  m_totalGoldNum = ZQ_FishContain::m_instance->PrizeOf(m_iMainId);
  const bool own = ZQ_UIMediator::Instance()->IsOwnSeat(m_iDeadPos);
  if (own) {
    show_.ReleaseSeat();
    show_.End();
    ZQ_UIMediator::Instance()->BaoFuPanel()->ShowPanel(m_totalGoldNum, 0);
  }
  // The small payment waits until the big win has been shown. Other seats see no such panel, so
  // theirs follows at once.
  if (own && m_totalGoldNum >= ZQ_GameGlobalParam::g_iBaofuMinGoldNum) {
    Later(&ZQ_KirinUIPanel::ShowSmallPanelAddGold, kOfBigWin);
  } else {
    ShowSmallPanelAddGold();
  }
  std::exchange(CallBack, {})();
}

void ZQ_KirinUIPanel::ShowSmallPanelAddGold() {
  REPLACEABLE(this);
  if (!m_bIsPlayerRemove) bonus_endings::PayWithBadge(m_totalGoldNum, m_iLastPos, FishTypes::g_iFlameKirin);
  // Frees the panel for the next kill. It comes last, so that a kill during the closing can't
  // overwrite the numbers still in use.
  const int mainId = std::exchange(m_iMainId, 0);
  ZQ_FishContain::m_instance->ForgetPerformance(mainId);
  ZQ_FishContain::m_instance->HandleSpecialFishShowEnd(FishTypes::g_iFlameKirin, mainId);
}

void ZQ_KirinUIPanel::ShowBgMask() {
  REPLACEABLE(this);
  // Given back in EndRain, which both the full rain and an early settlement pass through.
  darkened_.Take(m_mask = MaskShare::OfSea());
}

void ZQ_KirinUIPanel::HideBgMask() {
  REPLACEABLE(this);
  darkened_.GiveBack();
}
