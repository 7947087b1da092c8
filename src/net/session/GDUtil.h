#pragma once

#include <map>
#include <memory>

#include "net/session/FactoryGlobalParams.h"
#include "net/session/FactoryTableItem.h"

class ZQ_GameGlobalParam;
class ZQ_GamePlayerNode;
class ZQ_GameTableItem;
class ZQ_LBGlobalParam;
class ZQ_LbPlayerNode;

// Names one class of model. The default one names `Base` itself.
template <class Base>
class ModelType {
 public:
  template <class Model>
  static ModelType Of() {
    ModelType type;
    type.id_ = &typeid(Model);
    type.create_ = &Make<Model>;
    return type;
  }

  std::shared_ptr<Base> Create() const { return create_(); }
  bool IsExactly(const Base& model) const { return typeid(model) == *id_; }

 private:
  template <class Model>
  static std::shared_ptr<Base> Make() {
    return std::make_shared<Model>();
  }

  const std::type_info* id_ = &typeid(Base);
  std::shared_ptr<Base> (*create_)() = &Make<Base>;
};

// The three models of every scene that has been visited, by the scene's name. The current ones are those of the scene
// that last called `init`; before any has, they are empty.
//   GDUtil::init<CardPlayer, CardTable, CardParams>(true);
//   GDUtil::myPlay().As<CardPlayer>()->...
class GDUtil {
 public:
  template <class Model>
  using ByScene = std::map<std::string, std::shared_ptr<Model>>;

  // With `bSaveOtherScreen`, the models of an earlier visit stay if they are of exactly these classes.
  static void init(ModelType<FactoryPlayerNode> player, ModelType<FactoryTableItem> table,
                   ModelType<FactoryGlobalParams> params, bool bSaveOtherScreen);
  template <class Player = FactoryPlayerNode, class Table = FactoryTableItem, class Params = FactoryGlobalParams>
  static void init(bool bSaveOtherScreen) {
    init(ModelType<FactoryPlayerNode>::Of<Player>(), ModelType<FactoryTableItem>::Of<Table>(),
         ModelType<FactoryGlobalParams>::Of<Params>(), bSaveOtherScreen);
  }

  static Ref<FactoryTableItem> tableItem();
  static Ref<FactoryGlobalParams> globalParams();
  static Ref<FactoryPlayerNode> myPlay();
  static void myPlay(std::shared_ptr<FactoryPlayerNode> node);
  // The own player, for a seat to hold.
  static std::shared_ptr<FactoryPlayerNode> SharedMyPlay();

  // Each is empty when the current model is of another class.
  static Ref<ZQ_GamePlayerNode> GamePlayerNode();
  static Ref<ZQ_GameGlobalParam> GameGlobalParam();
  static Ref<ZQ_GameTableItem> GameTableItem();
  static Ref<ZQ_LbPlayerNode> LobbyPlayerNode();
  static Ref<ZQ_LBGlobalParam> LobbyGlobalParam();
  // The lobby's player from wherever one is; empty before the first lobby.
  static Ref<ZQ_LbPlayerNode> KeptLobbyPlayer();

  static ByScene<FactoryTableItem>& tableItemAll() { return _dicTableItem; }
  static ByScene<FactoryGlobalParams>& globalParamsAll() { return _dicGlobalParams; }
  static ByScene<FactoryPlayerNode>& myPlayAll() { return _dicPlayerNode; }

  // Those of all scenes.
  static void ForgetModels();

  static ModelType<FactoryPlayerNode> getPlayerType() { return playerClass; }
  static void ResetTableItem();
  static void ResetMyPlay();

 private:
  static ByScene<FactoryTableItem>& _dicTableItem;
  static ByScene<FactoryGlobalParams>& _dicGlobalParams;
  static ByScene<FactoryPlayerNode>& _dicPlayerNode;
  static inline ModelType<FactoryPlayerNode> playerClass;
  static inline ModelType<FactoryTableItem> tableItemClass;
  static std::string _strLastSceneName;
};

// Seats in the server's order and in the screen's, where the own player has seat 1.
class DealPlayerDataUtil {
 public:
  static int SChangeC(int iServerSeat);
  static int CChangeS(int iClientSeat);
};
