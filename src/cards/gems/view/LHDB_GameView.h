#pragma once

#include <optional>

#include "cards/SingletonPanel.h"
#include "cards/gems/board/LHDB_StoneLogic.h"
#include "engine/core/Value.h"
#include "engine/motion/Tween.h"
#include "net/session/Gold.h"

class LHDB_BetMoneyList;
class LHDB_GamePlayerNode;
class LHDB_Main;
class LHDB_Result;
class LHDB_WdtWinRecord;
class UIButton;
class UILabel;
class UISprite;
class UIWidget;

namespace lhdb {
struct OpenBaoheResDef;
struct StartGameResDef;
}  // namespace lhdb

// The gem game's screen, and the conductor of its plays: it asks for one, has the stone logic replay it, turns what
// that reports into wins, and leads through the three levels to the treasure box. The gold is credited before a replay
// begins; the label only catches up with it.
class LHDB_GameView : public SingletonPanel<LHDB_GameView>, public IGCTimerEvent, public LHDB_IStLogicListener {
 public:
  enum TM_ID { TM_AUTO_START, TM_UNLOCK_MSG };

  // By stone type, from 1.
  static constexpr std::array m_tailColors{Color::Rgb(0x64bd36), Color::Rgb(0x106def), Color::Rgb(0xf39b01),
                                           Color::Rgb(0xe63639), Color::Rgb(0xbd36ff)};

  Ref<UIButton> btn_start;
  Ref<UIButton> btn_guaji;  // auto-play
  Ref<UIButton> btn_cancel_guaji;
  Ref<UIButton> btn_guaji_z;  // stands in for the start button meanwhile
  Ref<UIButton> btn_big_win;
  Ref<UIButton> btn_buy_money;
  Ref<UIButton> btn_quit;
  Ref<UIButton> btn_music_0;  // while the sound is on
  Ref<UIButton> btn_music_1;
  Ref<UIButton> btn_help;
  Ref<UILabel> money_num;
  Ref<UIWidget> wdt_win_record;
  Ref<UIWidget> wdt_carom_num;
  Ref<UIWidget> wdt_stone;
  Ref<UIWidget> wdt_ore;
  Ref<UISprite> waiting_spr;  // while the server is slow to answer

  Ref<GameObject> game_bg;
  int m_iBgType = 0;  // the level of the background
  Ref<LHDB_Main> m_gameMain;
  Ref<LHDB_WdtStone> m_scriptWdtStone;
  Ref<LHDB_WdtOre> m_scriptWdtOre;
  Ref<LHDB_StoneLogic> m_scriptStoneLogic;
  Ref<LHDB_WdtWinRecord> m_scriptWdtWinRecord;
  Ref<LHDB_BetMoneyList> m_scrpBetMoneyList;
  Ref<LHDB_Result> m_dlgResult;
  Ref<GCTimer> m_GCTimer;
  std::shared_ptr<Template> m_prefbWinMoneyTip01;
  std::shared_ptr<Template> m_prefbWinMoneyTip02;
  std::shared_ptr<Template> m_effFlyStoneTail;
  int64_t m_iShowMoney = 0;
  Tween rollTween;

  void InitBase() override;
  void Start() override;
  bool HasStarted() const { return m_iBgType != 0; }
  void InitGameScene();
  void OnClick(GameObject& pressed) override;
  void OnBtnQuit();
  void OnBtnSound(int iType) { SetSoundOpen(iType == 1); }
  void FlushUserInfo();
  void SetMoneyNum(Gold iMoney, float fAnimTime);
  void HideUIAnim(bool bHide);

  // A play
  // Whether the screen is in a state for a play from the server. If not, the player is sent to the lobby.
  bool MayPlay() const;
  void RefusePlay();
  void HandleStartGameRes(const lhdb::StartGameResDef& pMsgRes);
  void OnTimer(int iTimerID) override;
  void CallBackDispeLine(int iStoneType, int iLineNum, int iCurDispeCnt) override;
  void CallBackDispeKill(int iNum) override;
  void CallBackPlayEnd() override;
  void CallBackPassLevel() override;

  // The treasure box
  void HandleOpenBaoheRes(const lhdb::OpenBaoheResDef& pMsgRes);
  void CallBackBaoHeGameEnd(int iPropID, int64_t iPropNum);

 private:
  static LHDB_GamePlayerNode& Me();
  void Ask(int type, const Value& request);
  void Update() override;
  void CleanGameView();
  void ShowGameLevel(int iLevel);
  void PlayBgMusic();
  void SetMoneyShow(int64_t amount);
  void SetSoundOpen(bool bOpen);
  void HoldVolumes(float music, float effects);
  void SwitchSoundOn();
  void OnBtnBuyMoney();
  void RecrgeEvent();
  void OnBtnHelp();
  void OfferToLeave(const std::string& question);

  void OnBtnStart();
  void EnableStart(bool enable);
  void OnBtnGua();
  void OnBtnCancleGua();
  void ShowAutoPlay(bool on);
  void AwaitAutoStart();
  void TryAutoStart();
  void LockMsg();
  void UnLockMsg();
  void FlyRecord(int stoneType, int stones, int pay, int64_t amount);
  void ShowWinTip(int pay, int64_t amount);
  void ShowResult();
  void RollToGold();
  void OnGameEnd();

  void ChangeLevel();
  void CallBackAnimChangeLvClosed();
  void CallBackAnimChangeLvEnd();
  bool IsBoxOwed() const;
  void OnPassAll();
  void OnBtnOpenBaoHe();

  std::optional<double> askedAt_;  // until the server has answered
  int64_t autoPlayStoppedAt_ = 0;  // in steady milliseconds
};
