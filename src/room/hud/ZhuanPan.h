#pragma once

#include <map>
#include <vector>

#include "engine/scene/GameObject.h"

class UILabel;
class UISprite;
class UITexture;
class WidgetTween;

// The reward wheel over a seat. Times are those of `RoomNowMs`.
class ZhuanPan : public Object {
 public:
  enum Status : int { WAITING, SHOWING, ENDED };

  Ref<GameObject> m_go;
  Ref<UILabel> money_num;
  Ref<UILabel> money_num_self;
  Ref<UITexture> zp;
  Ref<GameObject> gunBase;
  Ref<GameObject> speFish;
  Ref<UISprite> gunBase_spr;
  Ref<UILabel> label;  // whichever of the two amounts this seat uses
  Ref<GameObject> Eff;
  std::vector<Ref<WidgetTween>> m_lisTween;
  std::map<int, Ref<GameObject>> m_dicEff;  // by the gun that has its own; 0 for all others
  Ref<UILabel> gunBaseNum;
  int m_iPos = 0;
  int64_t m_lTime = 0;         // when this status began
  int64_t m_lDestroyTime = 0;  // when it ends in any case
  int m_iStatus = WAITING;
  bool m_bSelf = false;
  int m_iCurEffType = 0;
  int m_delay_dispaly = 0;
  int m_self_display = 3300;
  int m_other_display = 3300;
  std::map<int, Ref<GameObject>> m_dicSpeFish;  // by fish type; empty for one without a picture

  ZhuanPan(GameObject& go, int iPos);

  // An amount of gold, or with `iGunBaseID` so many of that prop.
  void Play(int64_t iGoldNum, int iGunBaseID);
  void PlaySpeFish(int fishType);
  // Every frame, until it has ended.
  void Update();

  bool bEnd() const;
  bool bSelf() const;
  // False when nobody sits there.
  bool CheckEff();
  void CloseNoUseCompent();  // does nothing unless a script replaces it

 private:
  void RestartClock();
  void UseEffectOf(int type);
  void Spin(float wheelScale, int delay, int shownFor);
  void End();
};
