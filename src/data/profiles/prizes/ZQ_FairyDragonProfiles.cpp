/*
 * Supplies the scores on the wheel's layers and picks a combination of scores to show for a given
 * total award. Parsing fills ZQ_ConfGameData, ParseConf copies the tables once, and the getters
 * answer from the copies. The wheel's tables can also be replaced or extended while the game runs,
 * which has to happen after the first ParseConf, since that assigns them whole.
 */
#include "data/profiles/prizes/ZQ_FairyDragonProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "engine/core/Random.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"

namespace {

using Outcomes = std::vector<std::vector<int>>;

constexpr int kLayers = 3;
// First number, last number and step: the sections are 10, 20, 30 and so on up to 30000. The
// section number is the total award itself, so a total between two steps can't be configured.
constexpr SectionNumbers kWheelAwards{10, 30'000, 10};
constexpr SectionNumbers kThorAwards{50, 15'000, 50};
constexpr int kStandInWheelAward = 200;
constexpr int kStandInThorAward = 300;

// "1|2|3_4|5|6" are two outcomes.
void ReadOutcomes(std::string_view pattern, SectionNumbers awards, OrderedMap<int, Outcomes>& table) {
  // Skipping passes over a total without scores and goes on, where a plain stop would lose all the
  // larger totals behind the first gap.
  ForSections(pattern, awards, Skipping(StopAtEmpty("scores")), [&](const ConfSection& section) {
    Outcomes outcomes;
    for (const std::string& text : str::Split(section.Text("scores"), '_')) {
      std::vector<int>& outcome = outcomes.emplace_back();
      for (const std::string& score : str::Split(text, '|')) outcome.push_back(str::Parse<int>(score));
    }
    AddUnique(table, section.number, std::move(outcomes), pattern);
  });
}

std::vector<int> DrawOutcome(const OrderedMap<int, Outcomes>& table, int award, int standIn) {
  if (const Outcomes* outcomes = table.Find(award)) {
    const int count = outcomes->size();
    // A single outcome is taken directly, and a draw is made only where there is a choice.
    return ItemAt(*outcomes, count > 1 ? Random::Range(0, count) : 0);
  }
  Log::Error("当前分值不存在：{}", award);
  return ItemAt(FindCopy(table, standIn).value_or(Outcomes()), 0);
}

}  // namespace

void Stringutil::parseFairyDragonScoreInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  for (int layer = 0; layer < kLayers; ++layer) {
    // Layers are appended in order, so that a layer's position is its number, as GetList expects.
    data.m_listAllScores.push_back(ConfSection{"scores"}.ReadableInts("scores_" + std::to_string(layer)));
  }
  ReadOutcomes("score_{0}", kWheelAwards, data.m_dicAllScores);
  ReadOutcomes("thorScore_{0}", kThorAwards, data.m_dicThorScores);
}

bool ZQ_FairyDragonProfiles::ParseConf(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_dicThorScores = data.m_dicThorScores;
  m_dicAllScores = data.m_dicAllScores;
  m_listAllScores = data.m_listAllScores;
  return true;
}

std::vector<int> ZQ_FairyDragonProfiles::GetList(int level) {
  REPLACEABLE(level);
  if (level >= 0 && level < std::ssize(m_listAllScores)) return m_listAllScores[level];
  Log::Error("获取转盘分值错误：{}", level);
  // A level out of range, negative ones included, is answered with layer 0 after logging.
  return ItemAt(m_listAllScores, 0);
}

std::vector<int> ZQ_FairyDragonProfiles::GetGoldList(int totalGold) {
  REPLACEABLE(totalGold);
  return DrawOutcome(m_dicAllScores, totalGold, kStandInWheelAward);
}

std::vector<int> ZQ_FairyDragonProfiles::GetThorGoldList(int totalGold) {
  REPLACEABLE(totalGold);
  return DrawOutcome(m_dicThorScores, totalGold, kStandInThorAward);
}

void ZQ_FairyDragonProfiles::RefreshListAllScores(const std::vector<std::vector<int>>& listScores) {
  REPLACEABLE(listScores);
  m_listAllScores = listScores;
}

void ZQ_FairyDragonProfiles::AddDicAllScores(int totalGold, const std::vector<std::vector<int>>& listScores) {
  REPLACEABLE(totalGold, listScores);
  // A total that isn't in the table yet gets a new entry; for a known one the outcomes join those
  // already there and are drawn along with them.
  Append(m_dicAllScores[totalGold], listScores);
}
