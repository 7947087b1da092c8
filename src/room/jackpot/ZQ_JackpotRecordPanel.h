#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "net/records/room/LotteryRecords.h"
#include "ui/framework/BasePanel.h"

class UIGrid;
class UILabel;
class UISprite;

// Who has won a pool of late, the latest first.
class ZQ_JackpotRecordPanel : public BasePanel {
 public:
  struct RecordItem {
    Ref<GameObject> go;
    Ref<UILabel> time;
    Ref<UISprite> vipIcon;
    Ref<UILabel> name;
    Ref<UISprite> awardSprite;
    Ref<UILabel> awardNum;
    Ref<UISprite> awardBg;

    void Init(GameObject& object);
    void InitData(const ServerJPRecordItem& record);
  };

  Ref<UISprite> btn_close;
  std::vector<ServerJPRecordItem> recordInfoList;
  std::vector<RecordItem> recordList;
  Ref<GameObject> recordPrefab;
  Ref<UIGrid> grid;
  int64_t lastRecordTick = 0;  // when the server last sent the records, in seconds

  void Start() override;
  void ShowRecord();
  void SendRecordReq();
  void CreateRecordInfo(const std::vector<ServerJPRecordItem>& records);
  void AddRecord(const ServerJPRecordItem& record);
  void ShowPanel();
  void OnClick(GameObject& go) override;

  static int CompareDate(const ServerJPRecordItem& a, const ServerJPRecordItem& b);
  // The minutes into the year, whose months all have 31 days.
  static int GetValue(const std::string& date);

 private:
  void FillRows();
  void MaskNames();
};
