#pragma once

#include <array>
#include <string>

#include "data/Records.h"

struct ZQ_ConfGameData;

struct ActiveSkillAttribute {
  int m_iSkillType = 0;
  std::string m_strSkillName;
  std::vector<std::string> m_listDes;
  std::vector<int> m_lisCdTime;         // milliseconds; the room uses the first
  std::vector<int> m_lisPrice;          // diamonds; the room uses the first
  std::vector<int> m_upgrateNeedLevel;  // what learning each of the books takes
  std::vector<int> m_upgrateNeedBet;
  std::vector<int> m_books;  // prop ids; no text fills them
  std::vector<std::string> m_listGameDes;
  int m_iTimeGain = 0;  // the percentage by which time gain lengthens the cool-down
};

// The lists hold a value for each level, from 1.
struct PassiveSkillAttribute {
  int m_iSkillType = 0;
  std::string m_strSkillName;
  std::vector<int> m_listAddMaxHp;
  std::vector<int> m_listAddSkillTime;
  std::vector<int> m_listShotReboundAddSpeed;
  std::vector<int> m_listAddImmuneRate;
  std::vector<std::string> m_listDes;
};

// The skills of the rooms by their kind.
class ZQ_SkillProfiles {
 public:
  enum ActiveSkill : int {
    SKILL_STORM = 15,
    SKILL_LOCKFISH = 100,
    SKILL_FREEZE = 101,
    SKILL_PENETRATE = 102,
    SKILL_ADD_SEED = 103,
    SKILL_TWO_SHOT = 104,
    SKILL_THREE_SHOT = 105,
    SKILL_VIOLENT_ONE = 106,
    SKILL_VIOLENT_TWO = 107,
    SKILL_LIGHT = 112,
    SKILL_LASER = 113,
    SKILL_FREE_TWO_SHOT = 114,
    SKILL_FREE_VIOLENT_ONE = 115,
  };
  enum PassiveSkill : int { SKILL_REBOUND_ADD_SPEED = 201 };

  static inline RecordMap<int, ActiveSkillAttribute> m_dicActiveSkillAttri;
  static inline RecordMap<int, PassiveSkillAttribute> m_dicPassiveSkillAttri;  // no text fills it

  static bool ParseConfig(ZQ_ConfGameData& data);

  static std::shared_ptr<ActiveSkillAttribute> GetActiveSkillAttri(int iSkillType);
  static std::shared_ptr<PassiveSkillAttribute> GetPassiveSkillAttri(int iSkillType);
  // The skill that the book teaches and the book's number from 1, or twice -1.
  static std::array<int, 2> GetLearnFishSkillByBookId(int bookID);

 private:
  static inline bool _loaded = false;
};
