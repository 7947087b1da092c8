/*
 * Holds the table, parameter and player models of each scene by its name, and converts seat
 * numbers between the server's and the screen's order. A call of init makes the active scene
 * current and creates or keeps its models; the accessors then look them up under
 * _strLastSceneName. The reset functions build fresh models of the classes that init last
 * remembered. The seat conversions need a current player and table.
 */
#include "net/session/GDUtil.h"

#include "engine/core/Maths.h"
#include "engine/scene/Scene.h"

namespace {

constexpr int kOwnClientSeat = 1;

template <class Model>
Model* Find(const GDUtil::ByScene<Model>& models, const std::string& scene) {
  const auto found = models.find(scene);
  return found == models.end() ? nullptr : found->second.get();
}

template <class Model>
void Provide(GDUtil::ByScene<Model>& models, const std::string& scene, ModelType<Model> type, bool keep) {
  const Model* old = Find(models, scene);
  // The class must match exactly: a kept model of a derived class is replaced too.
  if (!keep || !old || !type.IsExactly(*old)) models[scene] = type.Create();
}

int AroundTable(int seat) {
  const int seats = GDUtil::tableItem()->GetMaxPlayerNum();
  // The second remainder folds a negative seat back into the range from 0 to seats - 1: with 4
  // seats, -2 becomes 2 and 5 becomes 1.
  return (Remainder(seat, seats) + seats) % seats;
}

}  // namespace

std::string GDUtil::_strLastSceneName;

// Never destroyed: models may reach for other statics when they go.
GDUtil::ByScene<FactoryTableItem>& GDUtil::_dicTableItem = *new ByScene<FactoryTableItem>;
GDUtil::ByScene<FactoryGlobalParams>& GDUtil::_dicGlobalParams = *new ByScene<FactoryGlobalParams>;
GDUtil::ByScene<FactoryPlayerNode>& GDUtil::_dicPlayerNode = *new ByScene<FactoryPlayerNode>;

void GDUtil::init(ModelType<FactoryPlayerNode> player, ModelType<FactoryTableItem> table,
                  ModelType<FactoryGlobalParams> params, bool bSaveOtherScreen) {
  // Set first, because the models below are filed under this name.
  _strLastSceneName = Scene::ActiveName();
  // Also for models that stay: the types of the scene before would otherwise make this scene's other players.
  tableItemClass = table;
  playerClass = player;
  Provide(_dicTableItem, _strLastSceneName, table, bSaveOtherScreen);
  Provide(_dicGlobalParams, _strLastSceneName, params, bSaveOtherScreen);
  Provide(_dicPlayerNode, _strLastSceneName, player, bSaveOtherScreen);
}

Ref<FactoryTableItem> GDUtil::tableItem() { return Find(_dicTableItem, _strLastSceneName); }
Ref<FactoryGlobalParams> GDUtil::globalParams() { return Find(_dicGlobalParams, _strLastSceneName); }
Ref<FactoryPlayerNode> GDUtil::myPlay() { return Find(_dicPlayerNode, _strLastSceneName); }
void GDUtil::myPlay(std::shared_ptr<FactoryPlayerNode> node) { _dicPlayerNode[_strLastSceneName] = std::move(node); }

std::shared_ptr<FactoryPlayerNode> GDUtil::SharedMyPlay() {
  // The check comes first because at() throws for a scene without an entry.
  return myPlay() ? _dicPlayerNode.at(_strLastSceneName) : nullptr;
}

// The scene's name and the remembered classes stay, so the reset functions can still refill the
// current scene.
void GDUtil::ForgetModels() {
  _dicTableItem.clear();
  _dicGlobalParams.clear();
  _dicPlayerNode.clear();
}

void GDUtil::ResetTableItem() { _dicTableItem[_strLastSceneName] = tableItemClass.Create(); }
void GDUtil::ResetMyPlay() { myPlay(playerClass.Create()); }

int DealPlayerDataUtil::SChangeC(int iServerSeat) {
  const int own = GDUtil::myPlay()->m_iTableNumExtra;
  // With the own player on server seat 3 of 4, server seat 0 gives 0 - 3 + 1 = -2 and so screen
  // seat 2. CChangeS reverses it: 2 + 3 - 1 = 4 wraps to 0.
  return iServerSeat == own ? kOwnClientSeat : AroundTable(iServerSeat - own + kOwnClientSeat);
}

int DealPlayerDataUtil::CChangeS(int iClientSeat) {
  const int own = GDUtil::myPlay()->m_iTableNumExtra;
  return iClientSeat == kOwnClientSeat ? own : AroundTable(iClientSeat + own - kOwnClientSeat);
}
