/*
 * Keeps a list of one group of pets and deals it out over the cards page by page; the two
 * subclasses differ in which of the player's dictionaries Listed() reads.
 */
#pragma once

#include <array>

#include "pets/bowl/PetInfo.h"

// The pets of the bowl or of the warehouse, four to a page.
class PetListManage : public PagedPart {
 public:
  static constexpr int kCards = 4;

  Ref<UILabel> none_lab;
  std::array<PetInfo, kCards> petInfos;
  std::vector<std::shared_ptr<FishPetInfoDef>> m_lisPetInfo;

  void Init(GameObject& obj);
  void RefreshData();
  void ShowPetInfo() { ShowPage(); }

 private:
  virtual std::vector<std::shared_ptr<FishPetInfoDef>> Listed() const = 0;
  // Counts the list taken by the last RefreshData(), not the player's current pets, so paging and
  // cards agree.
  int EntryCount() const override { return m_lisPetInfo.size(); }
  void ShowCard(int card, int entry) override;
};

class AquariumManage : public PetListManage {
 public:
  void RefreshShowTime();

 private:
  std::vector<std::shared_ptr<FishPetInfoDef>> Listed() const override;
};

class StoreManage : public PetListManage {
 private:
  std::vector<std::shared_ptr<FishPetInfoDef>> Listed() const override;
};
