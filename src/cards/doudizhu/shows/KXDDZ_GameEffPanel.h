#pragma once

#include "cards/SingletonPanel.h"
#include "cards/doudizhu/rules/Terms.h"

class AudioSource;
class SkeletonPlayer;
class TweenGroup;
class UISprite;
class UITexture;
class UIWidget;

// The voice of each play and the effect of a big one, during which the next messages are held back.
class KXDDZ_GameEffPanel : public SingletonPanel<KXDDZ_GameEffPanel> {
 public:
  enum Effect { kPoliceCar, kExplosion, kBomb, kSuperBomb };  // in `eff_list`

  Ref<UISprite> x2Spr, x4Spr;
  Ref<UIWidget> left, right, top, middle, bottom;
  Ref<UITexture> Texture;  // the effects are drawn just over it
  Ref<UISprite> feiji;     // the plane
  Ref<UISprite> bomp;
  Ref<UITexture> huoche, doublehuoche;  // the trains
  Ref<SkeletonPlayer> huojian;          // the rocket
  Ref<TweenGroup> x4Spr_playTween;
  Ref<AudioSource> m_audioSource;
  std::vector<Ref<GameObject>> eff_list;
  bool bPlayedEff = false;  // the present play has an effect
  float lockMsgTime = 0;

  void InitBase() override;

  // `iCardId` is the play's weight; `bOver` says that it ends the game.
  void PlayAnimAndSound(int type, int pos, int iCardId, bool bOver);
  // The end of a hold.
  void AnimAndSound();
  // Cuts off the voice that is speaking.
  void PlayPeopleSound(const std::string& path);
  void SetPeopleVolume(float volume);

  void PlayStraightAnim();
  void PlayDoubleStraightAnim();
  void PlayPlaneAnim();
  void PlayRocketAnim();
  void PlayBoomAnim(int pos);
  void PlaySuperBoomAnim();
  void PlayPairTimesAnim();
  void PlayFourTimesAnim();
  // The warning that somebody is about to go out. It holds nothing back.
  void PlayCarAnim();

 private:
  Ref<GameObject> MakeEffect(const std::string& key);
  void Play(KXDDZ::HandShow show, int pos);
  void BeginEffect(KXDDZ::HandShow show, const std::string& sound);
  void Cross(GameObject& vehicle, bool toTheLeft, Vec2 margin, float seconds);
  void ShowNewMultiple();
};
