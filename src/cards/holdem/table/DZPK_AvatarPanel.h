#pragma once

#include <string>

#include "cards/holdem/table/DZPK_AniClock.h"
#include "ui/framework/BasePanel.h"

class UILabel;
class UISprite;

// A player at a seat: head, name line, gold and clock.
class DZPK_AvatarPanel : public BasePanel {
 public:
  int m_iUserId = 0;
  int m_iMarritID = 0;  // which head
  int m_iTablePos = 0;
  int m_iMoney = 0;
  std::string m_szNickName;  // what the name line says

  Ref<DZPK_AniClock> m_aniClock;
  Ref<UISprite> m_pSpribk;
  Ref<UISprite> m_pSpribkHead;
  Ref<UISprite> m_pSpriFrameBg;
  Ref<UISprite> m_pSpriIcon;
  Ref<UISprite> m_pSpriteMoneyIcon;
  Ref<UILabel> m_pLableNickName;
  Ref<UILabel> m_pLabelLeftMoney;
  Ref<GameObject> m_aniWinEffectLayer;

  void GameInit(int iUserId, int iMarritID, int iTablePos);
  void OnInit();
  int GetUserId() const { return m_iUserId; }
  void SetHeadID(int headID) { m_iMarritID = headID; }

  void SetIconFrameBg();
  void SetAvatar();
  // Gives the icon the name of the seat's downloaded head, and leaves it hidden.
  void RushPlayerHead();
  void SetWinEffectVisible(bool bVisible);
  void SetPosition(int posX, int posY) { gameObject->SetLocalPosition({posX, posY, 0}); }
  void SetScale(Vec3 scale) { gameObject->SetLocalScale(scale); }

  void InitClockConfig(int clockTime, DZPK_AniClock::EndCallback cb);
  void StartCountDown();

  // The line shows the user's id, not the name.
  void ShowPlayerNickName(bool bVisible, const std::string& szNickName, int iUserID);
  // A negative amount leaves the line as it is.
  void ShowPlayerMoney(bool bVisible, int iMoney, bool bRolling);

 private:
  void MakeRoomForHand(const GameObject& frame);
};
