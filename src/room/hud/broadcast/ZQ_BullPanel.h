#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "ui/framework/BasePanel.h"

class BullMessage;
class UILabel;
class UISprite;
class UITexture;
struct NewBullMessage;

// The room's broadcast bar. Every half minute it shows one text, and hands one very great win to the award card. The
// server's texts queue up; the player's own wins, which the client announces itself, go to the front.
class ZQ_BullPanel : public BasePanel {
 public:
  Ref<UILabel> word_lab;
  Ref<UISprite> mask_collider;  // keeps presses from the bar below while a tide comes
  Ref<UITexture> bull_bg_spr;
  Ref<UISprite> horn_spr;
  Ref<UISprite> vip_spr;
  Ref<UILabel> notice_lab;

  int64_t m_bullEdgeValue = 10'000'000;  // the least gold that gets a card
  bool m_bDisplayBull = false;           // the server's texts are taken
  bool m_bIsOnDisPlay = false;
  std::vector<std::shared_ptr<BullMessage>> m_listMsgPool;
  std::vector<std::shared_ptr<NewBullMessage>> m_newListMsgPool;
  std::shared_ptr<BullMessage> m_curMsg;
  std::shared_ptr<NewBullMessage> m_newCurMsg;
  bool bStarted = false;

  void Start() override;
  void TollGate(bool bTollGate);
  void SetDisplayBull(bool bDisplayBull);
  void OnClick(GameObject& pressed) override;

  // The server's bulletins
  void Display(int iType, int iVipType, const std::string& content);
  bool ifAddNewBull(int iType, int iVipType, const std::string& content);
  void ReplaceName(std::string& content) const;
  void AddBullDlay(std::shared_ptr<BullMessage> bullMsg);

  // The player's own: a kill (of gold, `awardNum` is the multiple), the last bet unlocked, a lottery's prize, a wheel's
  void Display(int64_t bet, int fishType, int awardId, int64_t awardNum, bool floatDelay);
  void Display(int bet);
  void Display(int lott, int awardId, int awardNum);
  void DisplayJackpotLott(int type, int64_t awardNum);
  void addMyBull(const std::string& content, bool bReplace, bool floatDelay);
  // What so many warheads are worth in gold.
  static int64_t getValue(int awardId, int64_t awardNum);

  void CheckBull();
  void ShowNewBull();
  void DelayShowNewBull();
  void DelayCancelNewBull();
  void ShowBull();
  void DelayCancelBull();
  std::string OnPlayerNotice() const;
  std::string OnSystemNotice() const;
  void AdjustDisplayContent();
  void AdjustPlayerInfo(Vec3 anchor);

  // Filters the words of a text, but not its guests' names.
  static std::string MaskWordEx(const std::string& text);
  static std::string MaskWork(const std::string& text);

 private:
  static bool IsSwitchedOn();
  void AnnounceOwnItem(int fishType, int awardId, int64_t awardNum, bool floatDelay);
  void AnnounceOwnGold(int64_t bet, int fishType, int64_t multiple, bool floatDelay);
  void AfterItsDelay(const BullMessage& message, Action enqueue);
  void ShowText(const std::string& text);
};
