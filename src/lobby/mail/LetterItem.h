#pragma once

#include <string>
#include <vector>

#include "engine/scene/GameObject.h"
#include "net/records/lobby/MailRecords.h"

class UILabel;
class UISprite;

// One row of the mailbox. It shows a letter of either tab, and is filled anew by each list.
class LetterItem : public Object {
 public:
  static constexpr int kSystemLetter = 0;
  static constexpr int kAwardLetter = 1;

  int type = kSystemLetter;
  std::vector<int> awardIds;
  std::vector<int> awardNums;
  Ref<GameObject> mObj;
  Ref<UILabel> content_lab;
  Ref<UILabel> time_lab;
  Ref<UILabel> title_lab;
  Ref<UISprite> receive_spr;
  Ref<UISprite> receive_text_spr;
  SystemDataItem systemData;
  AwardDataItem awardData;

  void InitObj(GameObject& row);
  void InitSystemData(const SystemDataItem& data);
  void InitAwardData(const AwardDataItem& data);
  void SetCanGetAward(bool canGet);
  // The address that claims its award. It holds the token: never log it.
  std::string GetAwardString() const;
  void Show();
  void Hide();
};
