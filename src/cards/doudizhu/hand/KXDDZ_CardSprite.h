#pragma once

#include "cards/doudizhu/rules/KXDDZ_CardManage.h"
#include "engine/scene/Component.h"

class UISprite;

// One card on the screen, which can show any card number with a large or a small face. Until `SetCardInfo` it shows its
// back.
class KXDDZ_CardSprite : public Component {
 public:
  int iCardNum = KXDDZ::kNoCard;
  bool bSelected = false;

  // The large face: paper, rank, small and large suit mark, court picture, and a joker's picture and lettering.
  Ref<UISprite> bBack, bNum, bsColor, bbColor, bOverTen, bJoker, bJokerColor;
  Ref<UISprite> sBack, sNum, sColor, sJoker;
  Ref<UISprite> bShadow;  // while it is under the finger
  Ref<UISprite> bHide;    // its back
  Ref<UISprite> landflag;
  Ref<GameObject> sCardTf, bCardTf, sNormal;

  void Assignment();
  void SetCardInfo(bool bSmall, bool land);

  // Whether it is raised. A change has the play button checked anew.
  bool BSelected() const { return bSelected; }
  void BSelected(bool selected);

  void ShowSmallOrBig(bool bSmall);
  void OnMagic();
  void OnNormalCard();
  void OnOverTen();
  void OnJoker();

  // Adds to the depths of its parts.
  void SetDepth(int index);
  void ResetDepth();

 private:
  enum class Look { Normal, Court, Joker, Wildcard };

  void SetLook(Look look);
  void ShowRank(int face, int suit);
  void ShowJoker(int face);
};
