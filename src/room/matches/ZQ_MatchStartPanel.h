#pragma once

#include "ui/framework/BasePanel.h"

class ClipPlayer;
class ParticleSystem;
class UISprite;

// A banner that says that the match begins, once for each sign-up. Only scripts show it: the room counts down instead.
class ZQ_MatchStartPanel : public BasePanel {
 public:
  Ref<UISprite> start;
  Ref<ClipPlayer> m_animation;
  Ref<GameObject> eff;
  Ref<ParticleSystem> start_particle;
  Ref<GameObject> start_sg;  // the gloss that passes over the banner

  void Start() override;
  void ShowPanel();
  void PlayMusic();
  void Hide() override;

 private:
  void Update() override;
};
