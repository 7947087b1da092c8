#pragma once

#include <map>

#include "app/util/GCTimer.h"
#include "cards/gems/board/LHDB_WdtStone.h"

class LHDB_WdtOre;
class Template;

class LHDB_IStLogicListener {
 public:
  virtual ~LHDB_IStLogicListener() = default;
  // The group is still on the board. The count includes it.
  virtual void CallBackDispeLine(int iStoneType, int iLineNum, int iCurDispeCnt) = 0;
  virtual void CallBackDispeKill(int iNum) = 0;
  // Every play ends in one of these two.
  virtual void CallBackPlayEnd() = 0;
  virtual void CallBackPassLevel() = 0;
};

// Replays the stones of one play: fill, kill, clear and fall, until no group is left. Each state does its work, names
// the next and waits for a timer. Its object, the board and the ores must share one origin.
class LHDB_StoneLogic : public Component, public IGCTimerEvent {
 public:
  enum STATE {
    ST_STOP,
    ST_FILL,
    ST_CLEAN_ANIM,  // throws the last play's stones off
    ST_CLEAN,
    ST_MARK_DISPE,  // looks for groups
    ST_DISPE_KILL,
    ST_DISPE_ANIM,  // never entered
    ST_DISPE,       // clears the groups one by one
    ST_RESET_POS,   // lets the stones fall
    ST_LV_END1,
    ST_LV_END2,
  };
  enum TIME { TM_WAIT_ANIM_END, TM_BOMB_ANIM_END, TM_ORE_DISPE_ANIM_END, TM_DispeLineAnim2_sche_1 };
  enum StepResult { kOutOfStones = -1, kLocked, kStepped };

  Ref<LHDB_WdtStone> m_pStoneLable;
  Ref<LHDB_WdtOre> m_pOreLable;
  Ref<LHDB_IStLogicListener> m_listener;
  std::vector<uint8_t> m_vcStones;           // those that have yet to enter
  std::vector<DispeLineDef> m_vcDispeLines;  // the first is being cleared
  DispeLineDef m_dispeKill;
  STATE m_iState = ST_STOP;
  bool m_bLockStep = false;
  int m_iCurLevel = 1;
  int m_iCurDispeCnt = 0;
  int m_iDispeiLineWinTimes = 0;  // the pay of the group that is being cleared
  Ref<GCTimer> m_GCTimer;
  std::map<std::string, std::shared_ptr<Template>> m_effectCache;

  void Start() override;
  void Init(LHDB_WdtStone* scriptStone, LHDB_WdtOre* scriptwdtOre);
  void SetListener(LHDB_IStLogicListener* listener) { m_listener = listener; }
  void StartNewLv(int iNewLevel, int iOreLastNum, int iDispelMinNum);
  // Ignored while a play runs.
  void StartPlay(const std::vector<uint8_t>& vcStone);
  void SetStones(const std::vector<uint8_t>& vcStone) { m_vcStones = vcStone; }
  StepResult Step();
  STATE GetState() const { return m_iState; }
  // In the world: the stone of the present group that has the most neighbours in it.
  Vec3 GetCurDispeLinePosWork() const;
  void LockWaitAnim(float fWaitAnimTime) { LockUntil(TM_WAIT_ANIM_END, fWaitAnimTime); }
  void OnTimer(int iTimerID) override;

 private:
  void LockUntil(TIME timer, float seconds);
  void GoOn(STATE next, float seconds = 0);
  StepResult FillBoard();
  void ThrowStonesOff(STATE next);
  void FindGroups();
  void ClearNextGroup();
  void CallBackBombAnimEnd();
  void CallBackDispeOreAnimEnd();
  void OnDispeLine();
  void OnDispeKill(int iNum);
  void OnStop();
  void OnPassLevel();
  bool IsBigClear() const;

  // The shows
  void FlyKillStone();
  void ExplodeKillStone(LHDB_Stone& stone);
  void DispeLineAnim1();
  void DispeLineAnim2();
  void LightStone(LHDB_Stone& stone);
  void CallBackShowHighBg(LHDB_Stone* pSender);
  void CallDispeLineAnim2_sche_1();
  bool HasGroupToShow() const;
  std::shared_ptr<Template> GetEffKillBombPrefab(int iCurLv);
  std::shared_ptr<Template> GetEffStoneBombPrefab(int iCurLv, int iStoneType);
  std::shared_ptr<Template> Effect(const std::string& key);
  Ref<GameObject> ShowEffect(const std::shared_ptr<Template>& effect, Vec3 place);
};
