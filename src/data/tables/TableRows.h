#pragma once

#include <map>
#include <memory>
#include <string>
#include <variant>
#include <vector>

class ByteBuf;
class BinaryTableBase;

// The tables of one container by their cross-reference names.
using TableMap = std::map<std::string, std::weak_ptr<BinaryTableBase>>;

enum class Performance { Extreme = 1, High, Middle, Low, ExtremelyLow };

// A row of a binary table: its stored fields end to end.
struct TableRow {
  struct StoredField {
    const char* name;
    std::variant<int*, bool*, float*, std::string*, Performance*> value;
  };

  virtual ~TableRow() = default;

  virtual int GetTypeId() const = 0;
  // In their stored order; the first is the key.
  virtual std::vector<StoredField> StoredFields() = 0;

  void Deserialize(ByteBuf& bytes);
  void Serialize(ByteBuf& bytes);
  std::string ToString();
};

// One kind of fish.
struct FishBaseConfig : TableRow {
  int ID = 0;
  std::string Name;
  std::string Describe;
  int ConvertAnimTime = 0;  // steps of 50 ms after which it leaves its swim animation
  int AnimSpeed = 0;        // 0 means 0.5
  int Score = 0;            // the multiple of the bet that it pays
  int MaxScore = 0;         // above 0: its score varies up to this
  int OrderLayer = 0;
  int SwimLayer = 0;  // by sign: bottom, middle, top
  int PerformLayer = 0;
  int OldLayer = 0;  // the older fish class's layer
  bool IsSpecial = false;
  int FishKind = 0;  // a `FishKindEnum`
  bool IsGroup = false;
  int DeadMusicRate = 0;  // the chance of its death sound, in percent
  bool RotateWithModelAxis = false;
  bool KeepRotationAngle = false;
  bool LocalTrackFish = false;
  bool IsPerformFish = false;
  bool IsUIFish = false;
  int NeedChangeBgm = 0;
  float DelayCreateTime = 0;  // seconds, for the first of its type in a room
  int LockScore = 0;          // what the lock-on goes by

  int Key() const { return ID; }
  int GetTypeId() const override { return -1738608993; }
  std::vector<StoredField> StoredFields() override;
  void Resolve(const TableMap& tables) {}
};

// A fish whose arrival is announced.
struct FishComingConfig : TableRow {
  int ID = 0;
  int MaxBet = 0;  // shown when above 0
  std::shared_ptr<FishBaseConfig> ID_Ref;

  int Key() const { return ID; }
  int GetTypeId() const override { return 1118548879; }
  std::vector<StoredField> StoredFields() override;
  void Resolve(const TableMap& tables);
};

// How fast a graphics chip is.
struct DeviceInfo : TableRow {
  std::string GpuType;
  ::Performance Performance = {};
  int Level = 0;

  const std::string& Key() const { return GpuType; }
  int GetTypeId() const override { return -247323078; }
  std::vector<StoredField> StoredFields() override;
  void Resolve(const TableMap& tables) {}
};
