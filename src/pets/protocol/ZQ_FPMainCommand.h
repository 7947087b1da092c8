#pragma once

#include <string>

#include "engine/core/Object.h"
#include "net/IGameLogic.h"

class RecordReader;

// Writes the aquarium's replies into the player model, before the mediators see them. It also asks for the scene's
// first data, and reports the player's feeding and harvesting every ten seconds.
class ZQ_FPMainCommand : public Object, public IGameLogicCommand {
 public:
  static constexpr const char* ON_GET_INIT_DATA = "onGetInitData";
  static constexpr const char* ON_ADD_NEW_PET = "onGetNewPet";  // this and the next carry a `FishPetInfoDef`
  static constexpr const char* ON_REMOVE_PET = "onRemovePet";
  // Carries: the kind of purchase, whether it is a pet, id, number, new to the collection, went to the warehouse.
  static constexpr const char* AQUARIUM_SHOP_AWARD = "aquariumShopAward";
  static constexpr const char* ON_GET_NEW_SHIP_TASK = "onGetNewShipTask";

  int m_iTimeCount = 0;  // ticks since the last report

  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void UpdateFiftyMs() override;

 private:
  // Each tells whether the reply was a success and whole. One that wasn't has changed nothing.
  bool OnGetAquariumInfo(RecordReader& reply);
  bool OnGetPropAndFishInfo(RecordReader& reply);
  bool OnShop(RecordReader& reply);
  bool OnFishOperation(RecordReader& reply);
  bool OnFishMove(RecordReader& reply);
  bool OnExpand(RecordReader& reply);
  bool OnQuit(RecordReader& reply);
  bool OnGetShipTask(RecordReader& reply);
  bool OnShipTaskFinish(RecordReader& reply);
  bool OnShipTaskRefresh(RecordReader& reply);
  bool OnGetFriendFish(RecordReader& reply);
  bool OnFriendOperation(RecordReader& reply);
  bool OnRank(RecordReader& reply);
  bool OnFriendlyLott(RecordReader& reply);
  bool OnGetFriendRecord(RecordReader& reply);

  void OnLinked();
  void OnErrorBlock(int type, const Bytes& block);
  void OnExpired(int type);
  void OnFailed(int type);
  static void CountStartReply();
  void ShowVisit();

  int askedAgainFor_ = 0;  // a ranked player without pets is asked for once more, as a friend
};
