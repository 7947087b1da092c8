#pragma once

#include <string>

#include "pets/scene/GuideMessage.h"
#include "ui/framework/PopUpPanel.h"

class AudioSource;
class UILabel;
class UISprite;
class UIWidget;

// Leads a newcomer through the aquarium with a dialogue box and a spotlight, and blocks everything else meanwhile. It
// works the scene only by guide messages, and keeps no progress: each guide starts from the state of the player model.
class ZQ_FPNewGuiderPanel : public PopUpPanel {
 public:
  enum Guide : int { kNone, kHarvest, kExpand, kBuyPet, kFeed, kInfo, kRareProp, kShip, kExchange };

  static constexpr const char* NEW_GUIDE = pets::kGuideMessage;

  Ref<UISprite> collider_spr;  // the blocker; a click on it turns the page
  Ref<UIWidget> leave_area;    // lies over the aquarium's way back, which works all the same
  Ref<UISprite> bg_spr;
  Ref<UILabel> tip_lab;
  Ref<AudioSource> m_audioSource;
  Ref<UISprite> hand_spr;
  Ref<UISprite> mouse_spr;

  // The round spotlight; a click in it does what it points at.
  Ref<GameObject> mask_obj;
  Ref<UISprite> mask_spr;
  Ref<ScaleTween> m_maskTween;

  // The square one only shows something.
  Ref<GameObject> square_mask;
  Ref<UISprite> square_mask_spr;
  Ref<UISprite> square_frame_spr;
  Ref<UISprite> up_mask_spr, down_mask_spr, left_mask_spr, right_mask_spr;
  Ref<ScaleTween> m_squareMaskTween;

  int m_iCurGuideType = kNone;
  int m_iCurStep = 0;
  int m_iCurPetSeqId = 0;  // under the spotlight
  std::string m_szGuideContent;
  int m_iGuideContentIndex = 0;       // the characters that have been typed
  int m_iCheckExchangeGuideTime = 0;  // how often it has waited for the moonstone to land

  void Start() override;
  void Init();

  // These two tell whether the guide was due.
  bool CheckHarvestGuide();
  bool CheckFeedGuide();
  // Points at the next ripe pet, or ends the harvest.
  void GuideHarvset();
  void ExchangeGuide();
  void ExpandGuide();
  void BuyPetGuide();
  void OnCancelFeedGuide();
  void AquariumInfoGuide();
  void ShipTaskGuide();
  void CanExchangeGuide();

  void ShowMaskObj(Vec2 vShowPos);
  void ShowSquareMask(Vec2 vShowPos, Vec2 vShowArea);
  void ShowGuideContent(const std::string& szGuideContent);
  void CheckContentText();
  void PlayDialogue(const std::string& szMusicPath);
  void BeginGuiderMusic();
  void EndGuiderMusic();

  void OnClick(GameObject& pressed) override;

 private:
  // What is said, and its voice if it has one.
  struct Line {
    std::string text;
    const char* voice = nullptr;
  };

  bool IsAt(Guide guide, int step) const { return m_iCurGuideType == guide && m_iCurStep == step; }
  void Begin(Guide guide, Vec2 spot, Line line);
  void Say(Line line);
  void ClearScreen();  // of all but the blocker
  void Finish();

  void RunHarvestStep();
  void ResumeHarvest();
  void OnBlockerClick();
  void OnSpotlightClick();
  void OnRarePropClick();
  void OnBuyPetClick();
  void OnFeedClick();
  void OnExchangeClick();
};
