#pragma once

#include <string>

#include "engine/scene/GameObject.h"

class UIButton;
class UILabel;
class UISprite;
class UITexture;
struct AquariumRank;
struct FriendInfoDetail;

// The owner of an aquarium, as the lists and the visit's panel show one.
struct AquariumOwner {
  int userId = 0;
  std::string shortName;
  int level = 0;
  int charm = 0;  // never below 0
  std::string portraitUrl;

  static AquariumOwner Of(const FriendInfoDetail& known);
  static AquariumOwner Of(const AquariumRank& ranked);
  // Today. It is below 0 if the server has counted more helps than are allowed.
  static int HelpsLeftFor(const FriendInfoDetail& known);
};

// A row of the list of friends, or of the ranking by charm. It keeps the first portrait that it gets.
class ShowRankInfo : public Object {
 public:
  Ref<GameObject> ObjRankInfo;
  Ref<UILabel> lv_lab;
  Ref<UILabel> charm_lab;
  Ref<UILabel> name_lab;
  Ref<UILabel> help_lab;
  Ref<UISprite> help_spr;
  Ref<UITexture> portrait_tex;
  Ref<UIButton> visit_btn;
  Ref<UILabel> icon_lab;
  Ref<UISprite> icon_spr;
  Ref<UISprite> charm_spr;
  Ref<UISprite> charm_tips_spr;
  Ref<UISprite> help_tips_spr;
  int m_iIndex = 0;

  void Init(GameObject& go, int iIndex);
  // With null, both hide the row.
  void SetFriendInfo(const FriendInfoDetail* friendInfo);
  void SetCharmRankInfo(const AquariumRank* aquariumRank);
  void OnHover(const GameObject& object, bool over);
  void HideTips();
  void RealeaseAllObjInfo() { ObjRankInfo->Destroy(); }

 private:
  void Show(const AquariumOwner& owner);
};
