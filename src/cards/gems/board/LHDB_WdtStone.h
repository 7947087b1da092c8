#pragma once

#include "cards/gems/LHDB_Msg.h"
#include "cards/gems/board/StoneGrid.h"
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class ActManager;
class UISprite;

// A stone of the board. It keeps its type, and is used again for a whole level.
class LHDB_Stone : public Component, public GridStone {
 public:
  enum State { kFree, kInUse };

  State m_cState = kFree;
  Ref<GameObject> m_objEffectLight;  // its glow, while a big group is lit
  Ref<ActManager> m_actManager;

  void Awake() override;
  virtual void SetStoneType(int typeID, int iCurLv);
  virtual int GetStoneType() const { return m_typeID; }
  Ref<UISprite> Sprite() const;
};

using DispeLineDef = StoneGrid<Ref<LHDB_Stone>>::Group;

// The board: it shows the grid's stones, and lets them fall and fly. It has no timing of its own; what starts a motion
// tells how many seconds that takes.
class LHDB_WdtStone : public Component, public StoneGrid<Ref<LHDB_Stone>> {
 public:
  static constexpr int MAX_LEVEL = lhdb::kLevels;
  static constexpr int STONE_NORMA_NO = 0;
  static constexpr int STONE_NORMAL_MIN = 1;  // the types that select a picture
  static constexpr int STONE_NORMAL_MAX = 99;

  int m_iCurLevel = 1;
  std::vector<Ref<LHDB_Stone>> m_vcStoneCache;  // in use or free
  Vec2 m_sizeGrid{70, 70};
  float m_fPosXBegin = 0;
  float m_fPosYBegin = 0;
  float m_fPosYTop = 230;
  float m_fDownSpeed = 2000;
  std::array<Ref<UISprite>, kMostCells> m_pStoneBg;
  std::array<Ref<UISprite>, kMostCells> m_pStoneBgHigh;
  float m_fDropSoundTime = 0;  // until another landing may sound

  void ResetLevel(int iCurLevel, int iDispelMinNum);
  int GetCurLevel() const { return m_iCurLevel; }

  // As `Fill`, from the front of the queue.
  int FillStone(const std::vector<uint8_t>& vcStones);
  int GetStoneNum(bool bWithTop) const { return Stones(bWithTop).size(); }
  int GetFillNeedStoneNum(bool bWithTop) const;

  float ResetStoneUIPos(bool bMoveAnim);
  float ResetTopStoneUIPos(bool bMoveAnim, float fDelayTimeBase);
  void CallBackDropAnimEnd(GameObject& sender);
  // Throws every stone off the screen. Their places stay taken until `CleanStone`.
  float CleanStoneAnim();

  Ref<LHDB_Stone> GetNewStone(int iTypeID, int iRow, int iCol);
  Ref<LHDB_Stone> NewStone(int iTypeID, int iCurLevel);
  void ReleaseStone(const Ref<LHDB_Stone>& pStone) override;
  void DeleteStoneCache();
  int GetStoneCacheNum() const { return m_vcStoneCache.size(); }

  void ResetStoneBg();
  void ShowHighStoneBg(int iRow, int iCol, bool bHigh);
  void RemoveAllHighStoneBg();

  Vec3 GetPosByRowCol(int iRow, int iCol) const;
  Vec3 GetPosByIndex(int iIndex) const;
  Vec3 GetTopPosByIndex(int iIndex) const;
  void GetRowColByIndex(int iIndex, int& iRow, int& iCol) const;

 private:
  void Update() override;
  std::vector<Ref<LHDB_Stone>> Stones(bool withTop) const;
  float Drop(LHDB_Stone& stone, Vec3 target, bool animated, float delay);
};
