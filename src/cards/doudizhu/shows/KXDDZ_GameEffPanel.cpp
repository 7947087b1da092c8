/*
 * Plays the voice and the big show for each hand laid on the table, and holds the next messages
 * back meanwhile. PlayAnimAndSound is the way in: it takes the hold, speaks, starts the show that
 * ShowOf picks, and releases after lockMsgTime. Each show goes through BeginEffect, which sets
 * that time, and then moves its pictures with tweens and delayed steps. Bombs and rockets end with
 * a badge, after which the new multiple and the faster music come in. The police car runs apart
 * from all this and holds nothing.
 */
#include "cards/doudizhu/shows/KXDDZ_GameEffPanel.h"

#include "app/GlobalData.h"
#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "cards/doudizhu/KXDDZ_GameAssetPath.h"
#include "cards/doudizhu/KXDDZ_Tools.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/model/KXDDZ_GameGlobalParams.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "cards/doudizhu/rules/KXDDZ_JudgeCard.h"
#include "cards/doudizhu/rules/Terms.h"
#include "cards/doudizhu/shows/KXDDZAnimManage.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "engine/audio/AudioSource.h"
#include "engine/motion/TweenGroup.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/widgets/UITexture.h"
#include "script/CustomTweenCurve.h"
#include "script/ValueTweenTools.h"
#include "ui/effects/SZUIRenderQueueToWidget.h"

using namespace KXDDZ;

namespace {

using Judge = KXDDZ_JudgeCard;
using Sounds = KXDDZ_GameAssetPath;
using Times = KXDDZAnimManage;

constexpr float kTrainSeconds = 1.5f;
constexpr float kRocketSeconds = 2;
constexpr float kSecondsUntilTheBadge = 0.85f;
constexpr float kCarScale = 0.7f;
constexpr int kLocalSpace = 0;

// A voice for a range of types, both ends included. The ranges don't overlap, so their order is
// free.
struct Call {
  int firstType;
  int lastType;
  int voice;
};
constexpr Call kCalls[] = {
    {Judge::TYPE_TRIAD_CARDS, Judge::TYPE_TRIAD_CARDS, 15},
    {Judge::TYPE_TRIAD_CARDS_SINGLE, Judge::TYPE_TRIAD_CARDS_SINGLE, 16},
    {Judge::TYPE_TRIAD_CARDS_PAIR, Judge::TYPE_TRIAD_CARDS_PAIR, 17},
    {Judge::TYPE_SINGLE_SEQUENCE_CARDS, Judge::TYPE_SINGLE_SEQUENCE_TWELVE, 18},
    {Judge::TYPE_PAIR_SEQUENCE_CARDS, Judge::TYPE_PAIR_SEQUENCE_TEN, 19},
    {Judge::TYPE_BOMB_CARD, Judge::TYPE_BOMB_CARD, 20},
    {Judge::TYPE_TRIAD_SEQUENCE_CARDS, Judge::TYPE_TRIAD_SEQUENCE_SIX, 21},
    {Judge::TYPE_PLANE_TWO_WING_SIGLE, Judge::TYPE_PLANE_FIVE_WING_SIGLE, 22},
    {Judge::TYPE_PAIR_CARDS, Judge::TYPE_PAIR_CARDS, 23},
    {Judge::TYPE_ROCKET_CARD, Judge::TYPE_ROCKET_CARD, 24},
    {Judge::TYPE_FOUR_WITH_SINGLE, Judge::TYPE_FOUR_WITH_SINGLE, 25},
    {Judge::TYPE_FOUR_WITH_PAIR, Judge::TYPE_FOUR_WITH_PAIR, 26},
    {Judge::TYPE_SUPER_BOMB_CARD, Judge::TYPE_SUPER_BOMB_CARD, 27},
};

// Empty for cards that are no hand.
std::string VoiceOf(int type, int pos, int weight) {
  // A single card is called by its value, so it needs its weight; other hands have one call for
  // the whole range.
  if (type == Judge::TYPE_SINGLE_CARDS) return Sounds::GetSingleSoundPath(pos, weight);
  for (const Call& call : kCalls) {
    if (type >= call.firstType && type <= call.lastType) return Sounds::GetNonSingleSoundPath(pos, call.voice);
  }
  return "";
}

void Glide(GameObject& object, Vec3 from, Vec3 to, float seconds) {
  object.SetActive(true);
  object.SetLocalPosition(from);
  // Keeps the movement on scaled game time, so that it slows or stops together with the game.
  PositionTween::Begin(object, seconds, to)->ignoreTimeScale = false;
}

// Where a bomb is thrown from: the lower middle for the player, otherwise the right or left side.
Vec3 ThrowerAt(int pos) { return pos == kOwnPos ? Vec3(-150, -100, 0) : Vec3(pos == kRightPos ? 350 : -350, 100, 0); }

}  // namespace

void KXDDZ_GameEffPanel::InitBase() {
  REPLACEABLE(this);
  SingletonPanel::InitBase();
  // Must come before SetPeopleVolume, which writes straight to this source.
  m_audioSource = gameObject->Get<AudioSource>();
  SetPeopleVolume(GlobalData::GetEffectVolume());  // the voices are as loud as the player has chosen
  x4Spr_playTween = x4Spr->gameObject->Get<TweenGroup>();
  huojian = gameObject->Find<SkeletonPlayer>("huojian");
  for (Component* part : std::initializer_list<Component*>{x2Spr, x4Spr, feiji, huoche, bomp, doublehuoche, huojian}) {
    part->SetVisible(false);
  }
  // The order matters: kPoliceCar, kExplosion, kBomb and kSuperBomb are indices into this list.
  eff_list = {MakeEffect("eff_jingche_prefab"), MakeEffect("eff_zhadan_boom_prefab"), MakeEffect("eff_zhadan_prefab"),
              MakeEffect("eff_cjzhadan_prefab")};
  // Has to follow MakeEffect, which resets the local position.
  eff_list[kExplosion]->SetLocalPosition({0, 120, 0});
  Display();
}

Ref<GameObject> KXDDZ_GameEffPanel::MakeEffect(const std::string& key) {
  const Ref<GameObject> effect = AssetsUtil::Instantiate(key, gameObject);
  effect->SetActive(false);
  effect->ResetLocal();
  SZUIRenderQueueToWidget& sorter = *effect->Add<SZUIRenderQueueToWidget>();
  sorter.rendererQOffset = 1;
  sorter.IsChangeShareMaterial = true;
  sorter.IsInfectChildren = true;
  sorter.widget = Texture;
  return effect;
}

void KXDDZ_GameEffPanel::PlayAnimAndSound(int type, int pos, int iCardId, bool bOver) {
  REPLACEABLE(this, type, pos, iCardId, bOver);
  Tools().LockMainMsg();
  if (const std::string voice = VoiceOf(type, pos, iCardId); !voice.empty()) PlayPeopleSound(voice);
  // Cleared first because a hand without a show leaves it alone. The hold then ends after 0
  // seconds, or after 1 if this was the last play.
  lockMsgTime = 0;
  Play(ShowOf(type), pos);
  if (bPlayedEff && (pos == kLeftPos || pos == kRightPos)) PlayPanel().PlayOthAction(pos, KXDDZAnimType::smile, false);
  if (bOver) lockMsgTime += kLastPlayExtraSeconds;
  // Each hold taken above is released by this one call, whether or not there was a show. A bomb
  // that ends the game holds for 1.68 + 1 = 2.68 seconds.
  Later(&KXDDZ_GameEffPanel::AnimAndSound, lockMsgTime);
}

void KXDDZ_GameEffPanel::Play(HandShow show, int pos) {
  switch (show) {
    case HandShow::None:
      return;
    case HandShow::Train:
      return PlayStraightAnim();
    case HandShow::TwoTrains:
      return PlayDoubleStraightAnim();
    case HandShow::Plane:
      return PlayPlaneAnim();
    case HandShow::Bomb:
      return PlayBoomAnim(pos);
    case HandShow::Rocket:
      return PlayRocketAnim();
    case HandShow::SuperBomb:
      return PlaySuperBoomAnim();
  }
}

void KXDDZ_GameEffPanel::AnimAndSound() {
  REPLACEABLE(this);
  Tools().UnLockMsg();
}

void KXDDZ_GameEffPanel::PlayPeopleSound(const std::string& path) {
  REPLACEABLE(this, path);
  // There is one source for all voices, so a new call cuts off the one before.
  m_audioSource->Stop();
  m_audioSource->clip = AssetsUtil::GetAsset<AudioClip>(path);
  m_audioSource->volume = KXDDZ_GameGlobalParams::g_f2DManVolum;
  m_audioSource->loop = false;
  m_audioSource->Play();
}

void KXDDZ_GameEffPanel::SetPeopleVolume(float volume) {
  REPLACEABLE(this, volume);
  // Stored as well as applied: a voice now playing changes at once, and PlayPeopleSound sets the
  // stored volume again for the next.
  m_audioSource->volume = KXDDZ_GameGlobalParams::g_f2DManVolum = volume;
}

void KXDDZ_GameEffPanel::BeginEffect(HandShow show, const std::string& sound) {
  PlaySound(sound);
  bPlayedEff = true;
  // PlayAnimAndSound reads this right after Play returns, so a show must call BeginEffect directly
  // and not from a delayed step.
  lockMsgTime = SecondsOf(show);
  PlayPanel().HideSeatMarks();
}

// From `margin.x` beyond one side of the screen to as far beyond the other, at the height `margin.y`.
void KXDDZ_GameEffPanel::Cross(GameObject& vehicle, bool toTheLeft, Vec2 margin, float seconds) {
  const Vec3 leftEnd = PlaceOf(*left) + Vec3(-margin.x, margin.y, 0);
  const Vec3 rightEnd = PlaceOf(*right) + Vec3(margin, 0);
  // With the right edge at x 640 and a margin of 512, a vehicle going left starts at 1152, well
  // out of sight.
  Glide(vehicle, toTheLeft ? rightEnd : leftEnd, toTheLeft ? leftEnd : rightEnd, seconds);
  // Glide has to run first, since it is what begins the PositionTween fetched here.
  vehicle.Get<PositionTween>()->finished.Add([&vehicle] { vehicle.SetActive(false); });
}

void KXDDZ_GameEffPanel::PlayStraightAnim() {
  REPLACEABLE(this);
  BeginEffect(HandShow::Train, Sounds::s_music_shunzi);
  Cross(*huoche->gameObject, true, {512, -50}, kTrainSeconds);
}

void KXDDZ_GameEffPanel::PlayDoubleStraightAnim() {
  REPLACEABLE(this);
  // Sound and holding time come from the single train. Both shows last 1.5 seconds in SecondsOf; a
  // new figure for TwoTrains alone would have no effect here.
  PlayStraightAnim();
  Cross(*doublehuoche->gameObject, false, {512, 200}, kTrainSeconds);
}

void KXDDZ_GameEffPanel::PlayPlaneAnim() {
  REPLACEABLE(this);
  BeginEffect(HandShow::Plane, Sounds::s_music_plane);
  Cross(*feiji->gameObject, true, {190, 100}, Times::EFF_PLANE_MOVE_TIME);
}

void KXDDZ_GameEffPanel::PlayRocketAnim() {
  REPLACEABLE(this);
  BeginEffect(HandShow::Rocket, Sounds::s_music_rocket);
  huojian->SetVisible(true);
  huojian->SetAnimation(0, "huojian", false);
  const auto end = [this] {
    huojian->SetVisible(false);
    PlayPairTimesAnim();
  };
  // The badge follows at 2 seconds and takes 0.83, so all is over at 2.83, within the hold of 3.5.
  Later(end, kRocketSeconds);
}

void KXDDZ_GameEffPanel::PlayBoomAnim(int pos) {
  REPLACEABLE(this, pos);
  BeginEffect(HandShow::Bomb, Sounds::s_music_zhadan);
  bomp->SetVisible(true);
  // The bomb flies from the thrower to the middle in 0.35 seconds, the same time after which the
  // explosion starts.
  ValueTweenTools::DOCurve(*bomp->gameObject, ThrowerAt(pos), Vec3(0), Vec3(0), {0, -20, 0}, Times::EFF_BOOM_MOVE_TIME,
                           CustomTweenCurve::kCubic, kLocalSpace, {}, {}, 0, Ease::Linear, false,
                           ValueTweenTools::CreateAnimationCurve(3, {0, 0.9f, 1}, {0, 1.02f, 1}));
  const auto explode = [this] {
    eff_list[kExplosion]->Restart();
    eff_list[kBomb]->SetActive(false);
    bomp->SetVisible(false);
  };
  const auto end = [this] {
    eff_list[kExplosion]->SetActive(false);
    PlayPairTimesAnim();
  };
  Later(explode, Times::EFF_BOOM_MOVE_TIME);
  // The badge starts at 0.85 and lasts 0.83 seconds, which adds up to the 1.68 that SecondsOf
  // gives a bomb. Change one of them and the others must follow.
  Later(end, kSecondsUntilTheBadge);
}

// This explosion is left to fade by itself.
void KXDDZ_GameEffPanel::PlaySuperBoomAnim() {
  REPLACEABLE(this);
  BeginEffect(HandShow::SuperBomb, Sounds::s_music_zhadan);
  Glide(*eff_list[kSuperBomb], PlaceOf(*top) + Vec3(0, 240, 0), PlaceOf(*middle), Times::EFF_SUPERBOOM_MOVE_TIME);
  const auto land = [this] {
    eff_list[kSuperBomb]->SetActive(false);
    PlayFourTimesAnim();
  };
  // The bomb is hidden at 0.85 seconds, shortly before its fall of 1 second ends, and the
  // explosion comes at 1. The badge ends at 0.85 + 1.5 = 2.35, inside the hold of 2.5.
  Later(land, kSecondsUntilTheBadge);
  Later([this] { eff_list[kExplosion]->Restart(); }, Times::EFF_SUPERBOOM_MOVE_TIME);
}

void KXDDZ_GameEffPanel::PlayPairTimesAnim() {
  REPLACEABLE(this);
  x2Spr->SetVisible(true);
  x2Spr->gameObject->Get<ClipPlayer>()->Play();
  // The multiple at the top changes only when the badge has finished, so the player sees the
  // reason before the result.
  const auto end = [this] {
    ShowNewMultiple();
    x2Spr->SetVisible(false);
  };
  Later(end, Times::EFF_TWOTIMES_MOVE_TIME);
}

void KXDDZ_GameEffPanel::PlayFourTimesAnim() {
  REPLACEABLE(this);
  Replay(*x4Spr_playTween);
  Later(&KXDDZ_GameEffPanel::ShowNewMultiple, Times::EFF_FOURTIMES_MOVE_TIME);
}

// The common end of both badges, for twice and four times.
void KXDDZ_GameEffPanel::ShowNewMultiple() {
  StartPanel().RefreshTopPoint(true);
  PlayMusic(Sounds::s_music_quickBg);
}

void KXDDZ_GameEffPanel::PlayCarAnim() {
  REPLACEABLE(this);
  PlaySound(Sounds::s_music_jingche);
  PlayMusic(Sounds::s_music_quickBg);
  GameObject& car = *eff_list[kPoliceCar];
  // Set on each run, because MakeEffect leaves the car with its scale and rotation reset.
  car.SetLocalScale(Vec3(kCarScale));
  car.SetLocalEuler(Vec3(0));
  Cross(car, false, {160, -60}, Times::EFF_CAR_MOVE_TIME);
}
