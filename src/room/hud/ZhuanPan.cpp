/*
 * Shows a seat's wheel with one reward on it: an amount of gold, a number of props or the picture
 * of a fish. Play and PlaySpeFish only prepare it: they restart the clock, let CheckEff choose the
 * look for the seat's gun, switch the parts on or off and replay the tweens through Spin. The
 * wheel appears and goes in Update, which takes the status from WAITING to SHOWING to ENDED, so a
 * prepared wheel stays hidden until that is called.
 */
#include "room/hud/ZhuanPan.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "assets/ZQ_GunRes.h"
#include "engine/motion/WidgetTween.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "models/room/Me.h"
#include "models/room/RoomClock.h"
#include "models/room/ShownMoney.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/hud/scores/ScoreParts.h"
#include "room/net/ZQ_MusicMediator.h"

using namespace score_parts;

namespace {

constexpr int kLongestLifeMs = 10'000;
constexpr int kStepMs = 50;
constexpr float kUsualScale = 0.325f;
constexpr int kUsualMs = 2000;
constexpr float kAwardScale = 0.368f;
constexpr int kAwardDelayMs = 1000;
constexpr int kAwardMs = 2300;
constexpr int kFishPictureDepth = 6;

}  // namespace

ZhuanPan::ZhuanPan(GameObject& go, int iPos) : m_go(&go), m_iPos(iPos) {
  const Ref<GameObject> wheel = go.Find("zhuanpan");
  money_num = wheel->Find<UILabel>("moneyNum");
  money_num_self = wheel->Find<UILabel>(GDUtil::GameGlobalParam()->IsPowerRoom() ? "moneyNum_self2" : "moneyNum_self");
  zp = wheel->Find<UITexture>("zp");
  gunBase = wheel->Find("gunBase");
  gunBase_spr = gunBase->Find<UISprite>("gunBase_spr");
  gunBaseNum = go.FindDeep("gunBaseNum")->Get<UILabel>();
  speFish = go.FindDeep("speFish");

  const bool isOwn = iPos == room::OwnSeat();
  money_num->SetVisible(!isOwn);
  money_num_self->SetVisible(isOwn);
  label = isOwn ? money_num_self : money_num;
  m_lisTween = {wheel->Get<ScaleTween>(), gunBase->Get<RotationTween>(), zp->gameObject->Get<RotationTween>(),
                label->gameObject->Get<RotationTween>()};

  // The look for type 0 is made at once, to agree with m_iCurEffType, which starts at 0.
  Eff = m_dicEff[0] = MakeHidden(GunSkinEffectKey(0), go);
  go.SetActive(false);
}

bool ZhuanPan::bEnd() const {
  REPLACEABLE(this);
  return m_iStatus == ENDED;
}

bool ZhuanPan::bSelf() const {
  REPLACEABLE(this);
  return m_bSelf;
}

void ZhuanPan::CloseNoUseCompent() { REPLACEABLE(this); }

bool ZhuanPan::CheckEff() {
  REPLACEABLE(this);
  if (!GDUtil::GameTableItem()->PlayerAt(m_iPos)) return false;
  const int gun = GunOfSeat(m_iPos);
  // A gun without a wheel of its own counts as type 0.
  if (const int type = HasOwnWheel(gun) ? gun : 0; type != m_iCurEffType) UseEffectOf(type);
  // The previous gun's effect is hidden first, or it would show under the new one.
  if (Eff) Eff->SetActive(false);
  Eff = m_dicEff[m_iCurEffType];
  if (Eff) Eff->SetActive(true);
  return true;
}

void ZhuanPan::UseEffectOf(int type) {
  const std::shared_ptr<Texture> picture = ZQ_GunRes::GetGunZhuanPanTex(type);
  // Picture and effect change together or not at all: if either is missing, m_iCurEffType keeps
  // its value and the previous look stays.
  if (!picture || !AssetsUtil::ContainsKey(GunSkinEffectKey(type))) return;
  zp->SetMainTexture(picture);
  if (!m_dicEff[type]) m_dicEff[type] = MakeHidden(GunSkinEffectKey(type), *m_go);
  m_iCurEffType = type;
}

void ZhuanPan::Play(int64_t iGoldNum, int iGunBaseID) {
  REPLACEABLE(this, iGoldNum, iGunBaseID);
  RestartClock();
  if (!CheckEff()) return;
  const bool isAward = iGunBaseID != 0;
  speFish->SetActive(false);
  label->SetVisible(!isAward);
  gunBase->SetActive(isAward);
  // With a prop, iGoldNum is a count: Play(5, 607) shows the sprite prop_607_2 with the text x5,
  // one second after the call and for 2.3 seconds.
  if (isAward) {
    gunBase_spr->SetSpriteName(fmt::format("prop_{}_2", iGunBaseID));
    gunBaseNum->SetText(fmt::format("x{}", iGoldNum));
    Spin(kAwardScale, kAwardDelayMs, kAwardMs);
  } else {
    label->SetText(AsShown(iGoldNum));
    Spin(kUsualScale, 0, kUsualMs);
  }
}

void ZhuanPan::PlaySpeFish(int fishType) {
  REPLACEABLE(this, fishType);
  for (const auto& [type, other] : m_dicSpeFish) {
    if (other) other->SetActive(false);
  }
  if (!m_dicSpeFish.contains(fishType)) {
    // An empty result is kept as well, so a missing prefab is tried only once per wheel.
    m_dicSpeFish[fishType] = MakeHidden(fmt::format("zhuanpan_{}_prefab", fishType), *speFish);
  }
  const Ref<GameObject> picture = m_dicSpeFish[fishType];
  // Without a picture the clock is left alone, so a spin already under way ends at its own time.
  if (!picture) return;
  if (const Ref<UITexture> texture = picture->Find<UITexture>("Texture")) texture->SetDepth(kFishPictureDepth);

  RestartClock();
  if (!CheckEff()) return;
  picture->SetActive(true);
  speFish->SetActive(true);
  gunBase->SetActive(false);
  label->SetVisible(false);
  Spin(kUsualScale, 0, kUsualMs);
}

void ZhuanPan::RestartClock() {
  m_iStatus = WAITING;
  m_lTime = RoomNowMs();
  m_lDestroyTime = m_lTime + kLongestLifeMs;
}

void ZhuanPan::Spin(float wheelScale, int delay, int shownFor) {
  zp->gameObject->SetLocalScale(Vec3(wheelScale));
  m_delay_dispaly = delay;
  // Both times are the same, so m_bSelf makes no difference to the length of a spin.
  m_self_display = m_other_display = shownFor;
  for (const Ref<WidgetTween>& tween : m_lisTween) tween->Replay();
}

void ZhuanPan::Update() {
  REPLACEABLE(this);
  const int64_t now = RoomNowMs();
  // This cap ends even a wheel that never got to show. With no delay it falls 9,950 ms after the
  // restart, with the award's delay of 1,000 ms at 10,950; with regular updates a spin is over
  // long before, at about 2,000 or 3,300.
  if (now - m_lDestroyTime > m_delay_dispaly - kStepMs) return End();

  if (m_iStatus == WAITING && now - m_lTime > m_delay_dispaly) {
    m_iStatus = SHOWING;
    // The shown time counts from here and not from the restart, so a late first update doesn't
    // shorten it.
    m_lTime = now;
    m_go->SetActive(true);
    if (ZQ_MusicMediator::IsCanPlayDropMusic()) PlaySound("CoinLightMove");
  } else if (m_iStatus == SHOWING && now - m_lTime > (m_bSelf ? m_self_display : m_other_display)) {
    End();
  }
}

void ZhuanPan::End() {
  m_iStatus = ENDED;
  m_go->SetActive(false);
}
