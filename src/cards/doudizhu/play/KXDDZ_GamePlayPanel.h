#pragma once

#include "cards/SingletonPanel.h"
#include "cards/doudizhu/model/Enums.h"
#include "cards/doudizhu/play/Prop.h"
#include "engine/motion/Tween.h"

class SkeletonPlayer;
class TweenGroup;
class UIButton;
class UIWidget;

// The table during a game: the buttons of a turn, what each seat has said and played, the base cards, the props and the
// card reader, and the two other players. A number in a widget's name is a position.
class KXDDZ_GamePlayPanel : public SingletonPanel<KXDDZ_GamePlayPanel> {
 public:
  enum ShowType { kShowCardsOut = 1, kShowCardsPlayed = 2 };  // of the card reader

  Ref<UIButton> zeroBtn, onePointBtn, twoPointBtn, threePointBtn;
  Ref<UISprite> onePointSpr, twoPointSpr;
  Ref<UIButton> tipsBtn, passBtn, dealBtn;
  Ref<UISprite> tipsSpr, passSpr, dealSpr;
  Ref<UISprite> point0Spr, point1Spr, point2Spr;  // a seat's bid, or its pass
  Ref<UISprite> noBiggerSpr;
  Ref<UISprite> hostSpr;
  Ref<UISprite> dizhuSpr;       // the landlord's hat, which flies to its seat
  Ref<UISprite> againdizhuSpr;  // and the one that is simply there when the player comes back
  Ref<UISprite> readySpr0, readySpr1, readySpr2;
  Ref<UISprite> offlineSpr0, offlineSpr2;
  Ref<UISprite> cardReader;
  Ref<UIButton> yichu_btn, weichu_btn;
  Ref<UILabel> leftRemainLab, rightRemainLab;  // the only place where the others' counts are kept
  Ref<UISprite> leftflag, rightflag;
  Ref<UIWidget> left_center, left_bottom, right_center;
  Ref<UISprite> manbg, womanbg;

  Ref<GameObject> PlayerHand, DeskHand, baseCardTf;
  Ref<GameObject> pos0Tf, pos1Tf, pos2Tf;  // each has one child of its own, then the clock and the played cards
  Ref<GameObject> clock;
  Ref<GameObject> proplist;
  Ref<GameObject> richman, richwoman;
  Ref<SkeletonPlayer> richmanAnimation, richwomanAnimation;
  Ref<TweenGroup> landlord_playTween;
  Action m_lordAnimEndCallBack;

  static inline int tipsIndex = 0;  // the next hint
  std::vector<std::shared_ptr<KXDDZ::Prop>> m_listProp;
  Ref<KXDDZ::Prop> pCurClickProp;
  bool bPress = false;  // that prop is being held
  float timer_count = 0;
  std::vector<Ref<UILabel>> m_listleftNumLab;  // the card reader's cells, from the three up
  int m_iShowType = kShowCardsOut;
  bool bSetCardValue = false;  // the base cards have their faces
  bool bChange = true;         // the characters go from one idle animation to the next
  bool bStartGame = false;     // a deal has come since the player sat down

  void InitBase() override;
  void OnClick(GameObject& go) override;

  // A turn.
  void OpenClock(int pos, float seconds);
  void SetRobPointBtnVisible(bool bVisible);
  void SetRobPointBtnEnable(int lastPoint);
  void SetSendCardBtnVisible(bool bVisible);
  void SetSendCardBtnStatus();
  void SetDealBtnEnable();
  // Nothing in the hand beats the table.
  bool IsTipsPass();
  void PointbtnClickCallBack(int8_t point);
  void TipsbtnClickCallBack();
  void PassbtnClickCallBack();
  void DealbtnClickCallBack();

  // The seats. A point of -1 hides the marks of all three.
  void ShowLandPoint(int pos, int point);
  void ShowPass(int pos);
  void BlankSeatMark(int pos);
  void HideSeatMarks() { ShowLandPoint(KXDDZ::kLeftPos, -1); }
  void NoticeLandAnim(bool again);
  void LordAnimEndCallBack();
  // Showing the own mark starts the wait for company, after which computers are asked for.
  void UpdateReadyVisible(int delayTime, int iPos, bool bShow);
  void PVPWaitTimeOut();
  void EndWaitForCompany();
  void UpdateOffLineVisible(int iPos, bool bShow);

  // The cards.
  Ref<GameObject> GetTransformByPos(int pos);
  bool HasCards() const;
  void ClearSendCardsByPos(int pos);
  void ClearDesk();
  void PlayDealCardAnim();
  void AgainLoginCreatCard();

  // The base cards, the card reader and the others' counts: KXDDZ_GamePlayPanel_Counts.cpp
  void CreatBaseCards();
  void AgainCreatBaseCards();
  void ShowBaseCards(bool bAddBaseCard);
  void PeedCardEvent();
  void OnUpdateRotate(float value);
  // Gives them to the landlord, and releases the messages.
  void AddBaseCards();
  void BaseCardMoveToTop();
  void InitCardReader();
  void RefreshCardReader();
  void CardReaderEvent(bool bUse);
  void RefreshPCRemainNum(int pos, int num);
  // So few that the table is warned.
  static bool AreFew(int cards) { return cards >= 1 && cards <= 5; }

  // The prop bar: KXDDZ_GamePlayPanel_Props.cpp
  void InitProp();
  void SetPropCanClick(bool b);
  void SetPropInfo();
  void SetPropVisible(int index, bool b);
  void SetBiddingPropsVisible(bool visible);
  void OfferCardReader();
  void PropClickCallBack(KXDDZ::Prop& prop);
  void PropPressCallBack(KXDDZ::Prop& prop);
  void PropReleaseCallBack(KXDDZ::Prop& prop);

  // The woman at the left, who is role 0, and the man at the right: KXDDZ_GamePlayPanel_Characters.cpp
  void SetModelVisible(bool bVisible);
  void ToFirstAction();
  void PlayOthAction(int role, KXDDZ::KXDDZAnimType setType, bool bLoop);
  std::string RandomIdleAction(SkeletonPlayer& animation);
  void SkeletonManCompleteEvent(const std::string& entry);
  void SkeletonWomanCompleteEvent(const std::string& entry);
  void SkeletonNull(const std::string& entry);
  void JudgeAndSetAnimOnEnd();

 private:
  void Update() override;
  void FindParts();
  void InitCharacters();
  void HideAllMarks();
  Ref<UISprite> SeatMark(int pos) const;
  Vec3 PlaceOfLandlordMark() const;
  void CentreBaseCardsAtTop();
  void GoOnIdling(SkeletonPlayer& character);

  Vec3 baseRowHome_{0};
  Tween baseCardsFlip_;
};
