#pragma once

#include <array>
#include <map>
#include <memory>

#include "room/net/RoomModels.h"
#include "ui/framework/BasePanel.h"

class PlayMainSubContain;
class UILabel;
class UISprite;

// The gold and gems of the four seats, by display position; and the watch over a silent server and an idle player.
class ZQ_PlayMainPanel : public BasePanel, public RoomModels {
 public:
  Ref<UILabel> version_num_lab;
  Ref<UISprite> widge1;
  Ref<UISprite> widge2;
  Ref<UISprite> widge3;
  Ref<UISprite> widge4;
  std::array<std::shared_ptr<PlayMainSubContain>, 4> contains;
  std::map<int, bool> m_dicNotFireTips;  // the warnings that were given, by their second
  std::map<int, bool> m_dicNetDelayTips;
  bool m_bFirstAddRedGem = true;
  bool m_bAlreadyAdjustPos = false;  // the seats are mirrored
  bool bStarted = false;

  void Start() override;
  void Init();
  void AddPlay(int iPos, int iDisplayPos);
  void RemovePlay(int iPos);
  void AdjustPlayMain();

  // Gains are counted up in turn; all else shows at once.
  void AddMoney(int64_t moneyNum, int iDisplayPos);
  void RefreshMoney(int64_t moneyNum, int iDisplayPos);  // a gain too, which calls no mermaid
  void ReductionMoney(int moneyNum, int iDisplayPos);
  void ResetMoney(int64_t moneyNum, int iDisplayPos);
  void ClearMoney(int iDisplayPos, int money);
  void SetFreeMatchShotNum(int iShotNum, int iDisPlayPos);
  void AddGem(int gemNum, int iDisplayPos);
  void ReductionGem(int gemNum, int iDisplayPos);
  void ResetGem(int gemNum, int iDisplayPos);
  void UpdateMagic(int iMagicNum, int iDisplayPos);  // does nothing unless a script replaces it

  void MatchAdjust();
  void FastMatchAdjust();
  void FreeMatchAdjust();
  void PveAdjust();
  void PowerAdjust();

  void updateRender();
  void JudgeNetDelay();
  void JudgeNotFire();

 private:
  enum class Stray { Noted, Error };

  // Null for a number that is no position.
  PlayMainSubContain* ReadoutAt(int position, const char* caller, Stray stray) const;
  bool IsOwnPosition(int position) const;
  bool IsHiddenByGuide(int position) const;
  void PlaceAtCorners();
  void PlaceInRow();
  void CallMermaid(int64_t gain, int position);
  void ShowGain(PlayMainSubContain& readout, int64_t gain, int position);
  void RaiseBetForMatch();
};
