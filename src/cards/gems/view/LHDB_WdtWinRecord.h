#pragma once

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class ActManager;
class UILabel;
class UISprite;

// One cleared group: a row of the strip, or the stone that flies there from the board.
class LHDB_RecordIterm : public Component {
 public:
  enum Kind : uint8_t { kInStrip, kFlying };

  Ref<UILabel> m_lbNumLine;
  Ref<UISprite> m_spriStone;
  Kind m_cType = kInStrip;
  int m_iStoneType = 0;
  int m_iLineNum = 0;
  int m_iWinTimes = 0;
  int64_t m_iWinMoney = 0;
  Ref<GameObject> m_effFlyStoneTail;
  Ref<ActManager> m_actManager;

  void Awake() override;
  // A big group is written in the style of `font`, if there is one.
  void SetRecordInfo(int iCurLv, int iStoneType, int iLineNum, int iWinTimes, int64_t iWinMoney, Kind cType,
                     const UILabel* font);
  void ResetDepth(int iDepth);
};

// The strip of the groups that this play has cleared, the newest on top, and their count.
class LHDB_WdtWinRecord : public Component {
 public:
  static constexpr int MAX_SHOW_ITERM = 6;  // so many are one too many

  Ref<GameObject> m_objRecordIterm;  // the model of the rows, in the place of the top one
  Ref<GameObject> m_objCaromNum;
  std::vector<Ref<LHDB_RecordIterm>> m_listShow;
  Ref<UILabel> m_pCaromNum;
  int m_iCaromCnt = 0;
  Ref<UILabel> m_fontNum12;

  void Start() override;
  void AddRecord(int iCurLv, int iStoneType, int iLineNum, int64_t iWinMoney, int iWinTimes);
  void Clean(bool bAnim);
  void SetCaromNum(int iNum);
  Vec3 GetNewItermShowPosWord() const { return m_objRecordIterm->Position(); }
  // An active copy of the model.
  Ref<LHDB_RecordIterm> NewRecord(GameObject& parent) const;

 private:
  void StartRoll();
};
