/*
 * Gathers what each pet has eaten and yielded and turns it into one text for the server. Food is
 * merged into a pet's newest record, and a harvest opens a new one. CheckRecord sends the oldest
 * record of each pet as far as they fit and removes them at once; while a request is in flight the
 * records wait.
 */
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ZQ_FPHttpMsgReq.h"

namespace {

constexpr size_t kLongestReport = 120;

std::string TextOf(int petId, const PetOperationRecord& record) {
  std::string text = fmt::format("{}_{}_", petId, record.iHarvestNum);
  for (size_t i = 0; i < record.listFeedFoodIds.size(); ++i) {
    text += fmt::format("{}_{}_", record.listFeedFoodIds[i], record.listFeedFoodNums.at(i));
  }
  return text;
}

}  // namespace

void ZQ_FPPlayerNode::AddFeedRecord(int iFeedFishSeqId, int iFeedFoodId, int iFeedFoodNum) {
  std::vector<PetOperationRecord>& records = m_dicPetOperationRecords[iFeedFishSeqId];
  PetOperationRecord& record = records.empty() ? records.emplace_back() : records.back();
  const size_t place = std::ranges::find(record.listFeedFoodIds, iFeedFoodId) - record.listFeedFoodIds.begin();
  if (place == record.listFeedFoodIds.size()) {
    record.listFeedFoodIds.push_back(iFeedFoodId);
    // A new food starts at 0 in both branches' common path, which keeps the two lists equally
    // long.
    record.listFeedFoodNums.push_back(0);
  }
  record.listFeedFoodNums.at(place) += iFeedFoodNum;
}

// A record says "harvested, then fed", so food that came before a harvest needs a record of its own.
void ZQ_FPPlayerNode::AddHarvestRecord(int iFeedFishSeqId) {
  if (m_dicPetOperationRecords.contains(iFeedFishSeqId)) CheckRecord();
  m_dicPetOperationRecords[iFeedFishSeqId].push_back({.iHarvestNum = 1});
}

bool ZQ_FPPlayerNode::CheckRecord() {
  if (m_bSendingMessage) return true;
  std::string report;
  int count = 0;
  // The keys are a copy, because the loop erases pets that have no record left.
  for (const int petId : KeysOf(m_dicPetOperationRecords)) {
    std::vector<PetOperationRecord>& records = m_dicPetOperationRecords.at(petId);
    const std::string text = TextOf(petId, records.at(0));
    // The first record goes in whatever its length, or one that is too long would hold up the
    // queue for good.
    if (count > 0 && report.size() + text.size() > kLongestReport) break;
    report += text + "|";
    ++count;
    records.erase(records.begin());
    if (records.empty()) m_dicPetOperationRecords.erase(petId);
  }
  if (count == 0) return false;
  ZQ_FPHttpMsgReq::SendAquariumFishOpreationReq(count, report);
  m_bSendingMessage = true;
  return true;
}
