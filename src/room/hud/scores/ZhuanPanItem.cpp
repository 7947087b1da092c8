/*
 * Runs one seat's wheel from opening to hiding. ShowZhuanPan drops a win, queues it or opens the
 * wheel; Open clears what the last win left, and one of the forms then adds its parts. Tick first
 * moves the rolling number and, once that is idle, counts the display time; at its end the next
 * queued win is shown or Close begins, and Vanish hides the wheel shortly after. The status in
 * m_numAni decides whether the wheel is busy, and m_bShowHBR keeps other wins out while it is set.
 */
#include "room/hud/scores/ZhuanPanItem.h"

#include "app/TimerManager.h"
#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/rules/Guns.h"
#include "data/tables/FishPay.h"
#include "data/tables/TbFishBaseConfig.h"
#include "engine/core/Random.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "models/room/FishTypes.h"
#include "models/room/Me.h"
#include "models/room/ShownMoney.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/hud/scores/ScoreParts.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "room/net/ZQ_MusicMediator.h"

using namespace score_parts;

namespace {

// Multiples of the bet. A small win is praised, a good one names its fish, and a great one shows it too.
constexpr int kLeastSmallWin = 10;
constexpr int kLeastGoodWin = 50;
constexpr int kLeastGreatWin = 300;
constexpr int kLeastGreatWinOfHighRooms = 500;

constexpr int kPraises = 10;
constexpr int kSkipPercent = 60;
// While a win is waiting, the count starts from here instead of 0 once the roll is over, which
// shortens the wait by 200 ticks.
constexpr int kTicksCountedBeforeTheNext = 200;
constexpr int kFishWithoutRibbon[] = {FishTypes::g_iForestGoldenFatDragon, FishTypes::g_iForestGoldenGolbin,
                                      FishTypes::g_iForestGoldenFlyDragon, FishTypes::g_iForestGoldenTitan,
                                      FishTypes::g_iSmallFlySnakeFish,     FishTypes::g_iForestGourdFish};
constexpr Vec3 kRibbonOfPraise(0, -53, 0);
constexpr Vec3 kRibbonOfName(0, -60, 0);
constexpr float kSecondsToClose = 0.4f;
constexpr float kCoinLightVolume = 0.3f;

bool HasVariableWorth(int fishType) { return TbFishBaseConfig::Instance->IfHaveMaxGoldNumInProFiles(fishType); }

// Each step is a scale and its seconds.
void Bounce(GameObject& effect, std::initializer_list<std::pair<float, float>> steps) {
  // A bounce still running would fight the new one over the same scale.
  Tweens::Kill(&effect);
  Tween sequence = Tweens::Sequence().SetTarget(&effect);
  for (const auto& [scale, seconds] : steps) sequence.Append(Tweens::Scale(effect, Vec3(scale), seconds));
}

void EndWheelSounds() {
  MusicManage::StopAudioSource("ZhuanPanNum");
  StopStartSounds();
  PlaySound(kEndSound);
}

}  // namespace

void ZhuanPanItem::Init(ZQ_ZhuanpanPanel& panel, GameObject& wheel, int iPos) {
  REPLACEABLE(this, panel, wheel, iPos);
  zhuanPanPanel = &panel;
  mZhuanPanObj = &wheel;
  m_iPos = iPos;
  bg_spr = wheel.Find<UITexture>("root/bg_spr");
  lab_spr = wheel.Find<UISprite>("root/bg_spr/lab_spr");
  fish_name_lab = wheel.Find<UILabel>("root/bg_spr/fish_name_lab");
  fish_name_spr = wheel.Find<UISprite>("root/bg_spr/fish_name_spr");
  money_lab = wheel.Find<UILabel>("root/moneyNum");
  money_labself = wheel.Find<UILabel>("root/moneyNum_self");
  money_labself2 = wheel.Find<UILabel>("root/moneyNum_self2");
  baodian_self = wheel.Find("root/moneyNum_self/eff_ui_num_baodian");
  fish_spr = wheel.Find<UISprite>("root/speFish");
  weaponFunc_spr = wheel.Find<UISprite>("root/weaponFunc_spr");
  gunBasePart = wheel.Find("root/gunBase");
  gunBase_spr = gunBasePart->Find<UISprite>("gunBase_spr");
  gunBaseLabel_num = gunBasePart->Find<UILabel>("gunBase_des/gunBaseNum");
  eff_zhuanpan_jinbi_01 = wheel.Find("eff_zhuanpan_jinbi_01");
  eff_zhuanpan_jinbi_02 = wheel.Find("eff_zhuanpan_jinbi_02");

  // The number keeps a way back to its wheel, whose OnNumAniProcess reacts to the gears.
  m_numAni.m_zhuanpan = this;
  fish_name_lab->SetVisible(false);
  baodian_self->SetActive(false);
  eff_zhuanpan_jinbi_02->SetActive(false);
  ChooseCoins();
  ChooseAmountLabel();
  wheel.SetActive(false);
}

bool ZhuanPanItem::IsNormalRoom() { return !ZQ_GlobalData::IsSuperRoom() && !ZQ_GlobalData::IsEnergyRoom(); }

void ZhuanPanItem::ChooseCoins() {
  const std::string coins = ZQ_GlobalData::IsEnergyRoom()         ? "magic"
                            : ZQ_GlobalData::IsNotGoldMatchRoom() ? "fast"
                                                                  : "jinbi";
  for (const char* variant : {"jinbi", "fast", "magic"})
    eff_zhuanpan_jinbi_01->Find(variant)->SetActive(variant == coins);
  // The shaking part belongs to the chosen variant, so it has to be looked up after the choice.
  cameraShakeEff = eff_zhuanpan_jinbi_01->Find(coins + "/zp");
  mZhuanPanObj->Find("root/bg_spr/jinbi")->SetActive(coins == "jinbi");
}

void ZhuanPanItem::ChooseAmountLabel() {
  // The label used last time is hidden too, since a change of seat can make another one the right
  // one.
  for (const Ref<UILabel>& label : {money_lab, money_labself, money_labself2}) label->SetVisible(false);
  const bool own = m_iPos == room::OwnSeat();
  // The rolling number writes to the same label as the fixed amounts, so both references change
  // together. The player's own seat has a label for energy rooms and one for the others; other
  // seats share the plain one.
  m_numAni.m_labl = gold_lab = !own ? money_lab : ZQ_GlobalData::IsEnergyRoom() ? money_labself2 : money_labself;
  m_tweenScaleMoney = gold_lab->gameObject->Get<ScaleTween>();
}

void ZhuanPanItem::ShowZhuanPan(int64_t iGoldNum, int64_t iShotBet, int iFishType, int iGunBaseID, bool isWeaponFunc,
                                bool onlyShow) {
  REPLACEABLE(this, iGoldNum, iShotBet, iFishType, iGunBaseID, isWeaponFunc, onlyShow);
  if (m_bShowHBR) return;
  gold_lab->gameObject->SetLocalScale(Vec3(1));
  // A God of Wealth show may have left its own time here.
  zhuanpanShowTime = kUsualTicks;
  if (SkipForSkills(iGoldNum)) return;
  // A roll isn't interrupted. In normal rooms a variable fish of 300 or more waits its turn,
  // elsewhere one of 500 or more; other wins are dropped. Once the number is idle, a new win
  // replaces the open one at once.
  if (m_numAni.m_iStatus != NumAni::kIdle) {
    const bool great = iGoldNum >= (IsNormalRoom() ? kLeastGreatWin : kLeastGreatWinOfHighRooms);
    if (great && HasVariableWorth(iFishType)) m_lisZhuanpanInfo.push_back({iGoldNum, iShotBet, iFishType});
    return;
  }

  Open();
  // The order matters: a bare show comes before props, and props before the fish, whose type
  // needn't mean anything for them.
  if (onlyShow) return OnlyShowZhuanPan();
  if (iGunBaseID > 0 && isWeaponFunc) return SetShowZhuanPanWithWeaponFunc(iGoldNum, iGunBaseID);
  if (iGunBaseID > 0) return SetNormalShowZhuanPan(iGoldNum, iGunBaseID);
  if (HasVariableWorth(iFishType)) return ShowFloatFishZhuanPan(iGoldNum, iShotBet, iFishType);
  // The multiple becomes an amount here: 50 at a bet of 100 is 5000. The multiple itself is still
  // passed on, because it decides the size of the show.
  const int64_t total = AsShown(iGoldNum * iShotBet);
  IsNormalRoom() ? NormalRoomSetting(total, iGoldNum, iFishType)
                 : SuperRoomEnergyRoomSetting(total, iGoldNum, iFishType);
}

void ZhuanPanItem::ShowHBRZhuanPan(int64_t iGoldNum, int HBRLevel) {
  REPLACEABLE(this, iGoldNum, HBRLevel);
  m_IfContoin = true;
  m_numAni.m_iStatus = NumAni::kIdle;  // or it would roll on over this amount
  Open();
  zhuanpanShowTime = kGodOfWealthTicks;
  SetHBRZhuanPan(iGoldNum * ZQ_GlobalData::CLIENT_BET, HBRLevel);
  // From now on ShowZhuanPan refuses wins, until the wheel closes or a queued one takes over. The
  // queue itself is kept.
  m_bShowHBR = true;
}

// While the player uses skills small wins come thick and fast, so only some of them are shown, at any seat.
bool ZhuanPanItem::SkipForSkills(int64_t iGoldNum) {
  m_IfContoin = true;
  // Multiples from 10 to 49 can be skipped; smaller and greater ones pass.
  if (iGoldNum < kLeastSmallWin || iGoldNum >= kLeastGoodWin) return false;
  const ZQ_GamePlayerNode& me = room::Me();
  if (me.bUsingAllSkill()) {
    m_IfContoin = false;
    // With all skills in use about 60 in 100 are skipped.
    return Random::Range(0, 100) < kSkipPercent;
  }
  // With a single skill the test is reversed, and about 40 in 100 are skipped.
  return me.bUsingSkill() && Random::Range(0, 100) >= kSkipPercent;
}

// Starts bare, and each form adds its own parts. The player may have changed seats since the last time.
void ZhuanPanItem::Open() {
  // A wheel that is just closing has a Vanish pending, which would hide the new win.
  TimerManager::GetInstance().CancelEvent(m_iCloseAniEventId);
  // This also switches off the disc of the last gun, which may not be the one used next.
  Vanish();
  zhuanPanPanel->SetZhuanPanItemPos();
  ChooseAmountLabel();
  for (const Ref<UISprite>& sprite : {lab_spr, fish_name_spr, fish_spr, weaponFunc_spr}) sprite->SetVisible(false);
  for (const Ref<GameObject>& part : {gunBasePart, eff_zhuanpan_jinbi_01, eff_zhuanpan_jinbi_02})
    part->SetActive(false);
  bg_spr->SetVisible(false);
  // The new win gets its full time, however long the last one had been up.
  m_iFrameIndex = 0;
  mZhuanPanObj->SetActive(true);
}

void ZhuanPanItem::Vanish() {
  mZhuanPanObj->SetActive(false);
  if (m_curEff) m_curEff->SetActive(false);
  // No closing is pending any more.
  m_iCloseAniEventId = 0;
}

void ZhuanPanItem::OnlyShowZhuanPan() {
  REPLACEABLE(this);
  CheckZpEff();
  PlayStartSounds();
}

void ZhuanPanItem::SetShowZhuanPanWithWeaponFunc(int64_t iGoldNum, int iGunBaseID) {
  REPLACEABLE(this, iGoldNum, iGunBaseID);
  OnlyShowZhuanPan();
  // For a prop the number is its count, so no bet is applied.
  ShowAmount(iGoldNum);
  ShowPropPicture(*weaponFunc_spr, iGunBaseID);
  ShowLabel(fmt::format("lab_{}", iGunBaseID));
}

void ZhuanPanItem::SetNormalShowZhuanPan(int64_t iGoldNum, int iGunBaseID) {
  REPLACEABLE(this, iGoldNum, iGunBaseID);
  OnlyShowZhuanPan();
  gunBasePart->SetActive(true);
  ShowPropPicture(*gunBase_spr, iGunBaseID);
  gunBaseLabel_num->SetText(fmt::format("x{}", iGoldNum));
}

void ZhuanPanItem::ShowFloatFishZhuanPan(int64_t iGoldNum, int64_t iShotBet, int iFishType) {
  REPLACEABLE(this, iGoldNum, iShotBet, iFishType);
  CheckZpEff();
  // The number starts from 0, and the roll writes the later values.
  ShowAmount(0);
  m_tweenScaleMoney->SetEnabled(false);
  m_numAni.ShowNumEx(iGoldNum, iShotBet, iFishType);
  // The picture is shown whatever the multiple, since the outcome is still open. Name and picture
  // are those of the original fish type.
  ShowCatch(fish_pay::OriginalOf(iFishType), true);
  ShowLargeBurst();
  // It needs the disc that CheckZpEff has started above.
  PlayCoinLight();
}

void ZhuanPanItem::NormalRoomSetting(int64_t total, int64_t iGoldNum, int iFishType) {
  REPLACEABLE(this, total, iGoldNum, iFishType);
  ShowAmount(total);
  SetGoldEffLevel(iGoldNum, iFishType);
  // This comes last, because the praise and the catch both switch the ribbon on, and some fish
  // must go without.
  SpecialCaseSetting(iFishType);
}

void ZhuanPanItem::SetGoldEffLevel(int64_t iGoldNum, int iFishType) {
  REPLACEABLE(this, iGoldNum, iFishType);
  if (iGoldNum < kLeastSmallWin) return;
  // The last win may have been larger, and a praise has no loop sound of its own to replace it.
  StopSound(kLoopSound);
  if (iGoldNum < kLeastGoodWin) return ShowPraise();
  CheckZpEff();
  ShowCatch(iFishType, iGoldNum >= kLeastGreatWin);
  ShowLargeBurst();
}

// Differs from the normal rooms in that small wins get the disc as well, and that the fish's
// picture needs a multiple of 500: at 300 the fish is merely named.
void ZhuanPanItem::SuperRoomEnergyRoomSetting(int64_t total, int64_t iGoldNum, int iFishType) {
  REPLACEABLE(this, total, iGoldNum, iFishType);
  CheckZpEff();
  ShowAmount(total);
  if (iGoldNum >= kLeastGoodWin) {
    ShowCatch(iFishType, iGoldNum >= kLeastGreatWinOfHighRooms);
    ShowLargeBurst();
    PlayCoinLight();
  } else if (iGoldNum >= kLeastSmallWin) {
    ShowPraise();
  } else {
    eff_zhuanpan_jinbi_01->SetActive(true);
    // The coins come without the shake, which an earlier large burst may have left on.
    cameraShakeEff->SetActive(false);
  }
  SpecialCaseSetting(iFishType);
}

void ZhuanPanItem::SetHBRZhuanPan(int64_t amount, int HBRLevel) {
  REPLACEABLE(this, amount, HBRLevel);
  OnlyShowZhuanPan();
  ShowAmount(amount);
  ShowLabel(fmt::format("lab_caishen_{}", HBRLevel));
}

void ZhuanPanItem::SpecialCaseSetting(int iFishType) {
  REPLACEABLE(this, iFishType);
  bg_spr->SetVisible(std::ranges::count(kFishWithoutRibbon, iFishType) == 0);
}

// The disc behind the amount, in the look of the seat's gun.
void ZhuanPanItem::CheckZpEff() {
  REPLACEABLE(this);
  const int gun = GunOfSeat(m_iPos);
  if (gun == 0) return;
  // Kept by gun and not by skin, so two guns without an effect of their own each get a copy of the
  // first gun's.
  Ref<GameObject>& effect = m_dicEff[gun];
  if (!effect) {
    const int skin = AssetsUtil::ContainsKey(GunSkinEffectKey(gun)) ? gun : rules::kFirstGun;
    effect = MakeGunSkinEffect(GunSkinEffectKey(skin), gun, *mZhuanPanObj);
    // The entry stays empty, so the next win tries again.
    if (!effect) return;
    // The disc gets a panel of its own at the wheels' depth. It is added once, when the effect is
    // created.
    effect->Add<UIPanel>()->depth = zhuanPanPanel->gameObject->Get<UIPanel>()->depth;
  }
  m_curEff = effect;
  m_iCurEffType = gun;
  // It starts from nothing, so it can't flash at full size before the bounce.
  effect->SetLocalScale(Vec3(0));
  effect->Restart();
  // The disc overshoots to 1.9, falls back to 0.9, swells to 1.3 and settles at 1, in 0.43 seconds
  // altogether.
  Bounce(*effect, {{1.9f, 0.09f}, {0.9f, 0.1f}, {1.3f, 0.11f}, {1, 0.13f}});
}

void ZhuanPanItem::ShowAmount(int64_t amount) {
  gold_lab->SetVisible(true);
  gold_lab->gameObject->SetLocalPosition(m_goldNumPoint);
  // The gears of an earlier roll leave the label larger than 1.
  gold_lab->gameObject->SetLocalScale(Vec3(1));
  gold_lab->SetText(amount);
}

void ZhuanPanItem::ShowLabel(const std::string& spriteName) {
  bg_spr->SetVisible(true);
  lab_spr->SetVisible(true);
  lab_spr->SetSpriteName(spriteName);
  // The size depends on the sprite, so the name must be set before.
  lab_spr->MakePixelPerfect();
}

void ZhuanPanItem::ShowPraise() {
  ShowLabel(fmt::format("lab_{}", Random::Range(0, kPraises)));
  bg_spr->gameObject->SetLocalPosition(kRibbonOfPraise);
  // A praise uses the smaller coin effect and its own sound, without the loop.
  eff_zhuanpan_jinbi_02->SetActive(true);
  PlaySound("game_bar_show");
}

void ZhuanPanItem::ShowCatch(int iFishType, bool withPicture) {
  bg_spr->SetVisible(true);
  bg_spr->gameObject->SetLocalPosition(kRibbonOfName);
  ShowFishName(*fish_name_spr, iFishType);
  if (withPicture) ShowFishPicture(*fish_spr, iFishType);
}

void ZhuanPanItem::ShowLargeBurst() {
  // Switched on again here, since a small win in the high rooms turns it off.
  cameraShakeEff->SetActive(true);
  eff_zhuanpan_jinbi_01->SetActive(true);
  PlayStartSounds();
}

void ZhuanPanItem::PlayCoinLight() const {
  // The sound accompanies a visible disc; an empty seat or a missing effect has none.
  if (!ZQ_MusicMediator::IsCanPlayDropMusic() || !m_curEff || !m_curEff->ActiveSelf()) return;
  SoundManager::GetInstance().PlayAudioItemChangeVolume("CoinLightMove", kCoinLightVolume);
}

void ZhuanPanItem::Tick() {
  if (!mZhuanPanObj->ActiveSelf()) {
    // Its player has left in the middle of a roll.
    if (m_numAni.m_iStatus != NumAni::kIdle) Log::Warning("status:{}", m_numAni.m_iStatus);
    // If the number stayed busy on a hidden wheel, later wins would be queued or dropped and the
    // wheel would not open again.
    m_numAni.m_iStatus = NumAni::kIdle;
    return;
  }
  m_numAni.Tick();
  if (!m_lisZhuanpanInfo.empty() && m_numAni.m_iStatus == NumAni::kHolding) m_iFrameIndex = kTicksCountedBeforeTheNext;
  // The time is counted while the number is idle. The test is for equality, so it fires once:
  // during the closing the count runs past the limit and doesn't start another Close.
  if (m_numAni.m_iStatus != NumAni::kIdle || ++m_iFrameIndex != zhuanpanShowTime) return;
  if (m_lisZhuanpanInfo.empty()) return Close();

  // A copy, because the entry is erased before it is used.
  const ZhuanPanInfo next = m_lisZhuanpanInfo.front();
  m_lisZhuanpanInfo.erase(m_lisZhuanpanInfo.begin());
  m_bShowHBR = false;  // it would refuse the payout, and then never close
  // A queued win has a multiple of at least 300, so SkipForSkills lets it through, and the idle
  // number keeps it from being queued again.
  ShowZhuanPan(next.m_iGoldNum, next.m_iShotBet, next.m_iFishType, 0, false, false);
}

void ZhuanPanItem::OnNumAniProcess(int curGear, int MaxGear) {
  REPLACEABLE(this, curGear, MaxGear);
  // Each gear makes the label jump and shrink back to slightly more than before, as 1.5 × 0.69 =
  // 1.035: from 1 it jumps to 1.5 and ends at 1.035, and the next gear starts from there.
  m_tweenScaleMoney->from = gold_lab->gameObject->LocalScale() * 1.5f;
  m_tweenScaleMoney->to = m_tweenScaleMoney->from * 0.69f;
  m_tweenScaleMoney->Replay();
  // At the last gear the loop ends with the roll, not with the closing of the wheel.
  if (curGear >= MaxGear) EndWheelSounds();
  StopSound(kGearSound);
  PlaySound("com_number_roll_stop_b_M");
  // The sound rises with the gear: gear 3 plays numpause2.
  PlaySound(fmt::format("numpause{}", std::min(curGear - 1, MaxGear)));
}

void ZhuanPanItem::Close() {
  REPLACEABLE(this);
  EndWheelSounds();
  StopSound(kGearSound);
  mZhuanPanObj->Get<ClipPlayer>()->Play("ZQ_ZhuanpanPanel_xs");
  // A win that comes during the closing is accepted, and Open then cancels the pending Vanish.
  m_bShowHBR = false;
  // The disc swells briefly and shrinks to nothing in 0.3 seconds, so it is done before Vanish at
  // 0.4.
  if (m_curEff && m_curEff->ActiveSelf()) Bounce(*m_curEff, {{1.07f, 0.1f}, {0, 0.2f}});
  TimerManager& timers = TimerManager::GetInstance();
  // A player may leave while the wheel is closing already; the second Close then replaces the
  // timer instead of adding one.
  timers.CancelEvent(m_iCloseAniEventId);
  m_iCloseAniEventId = timers.AddEvent({this, &ZhuanPanItem::Vanish}, kSecondsToClose);
}
