#pragma once

#include <vector>

#include "engine/scene/GameObject.h"

class UILabel;
class UISprite;

// The row of one server in the table chooser.
class ShowServerInfo : public Object {
 public:
  Ref<GameObject> ObjServerInfo;
  // Of each pair, the second is on the chosen look.
  Ref<UILabel> server_lab0;
  Ref<UILabel> server_lab1;
  Ref<UILabel> mingun_lab;
  Ref<UILabel> mingun_lab1;
  Ref<UILabel> server_no_choose_spr;
  Ref<UISprite> server_choose_spr;
  Ref<UISprite> state_spr;  // its load
  int m_iIndex = 0;
  int m_iSpecialIndex = 0;  // among the servers of its room type
  int m_roomType = 0;

  void Init(GameObject& go, int iIndex, int roomType, int iSpecialIndex, int iMinGunBet);
  // A room type without a name of its own keeps that of the template.
  void SetServerName(int tempRoomType);
  void SetInfo(int onlineNum);
  void Choose();
  void NotChoose();
  void RealeaseAllObjInfo();
};

// The card of one table there.
class ShowRoomInfo : public Object {
 public:
  Ref<GameObject> ObjRoomInfo;
  Ref<UILabel> room_lab;
  Ref<UILabel> person_lab;
  Ref<UILabel> person_num_lab;
  Ref<UILabel> vip_lv_num;
  Ref<GameObject> vipObj;
  std::vector<Ref<UISprite>> m_lisBarSprs;  // by seat: who sits there, and the empty seat below
  std::vector<Ref<UISprite>> m_lisBarBgSprs;
  int m_iIndex = 0;
  bool bIsVipSeat = false;

  void Init(GameObject& go, int iIndex, bool bIsVipSeat, int vipLV);
  void SetRoomInfo();
  // As the room-list socket last told.
  int PlayerCount() const;
};
