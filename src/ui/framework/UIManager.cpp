/*
 * Looks up the scene's root, camera and anchor on demand and builds panels on canvases of their
 * own. A lookup that succeeds is kept until Clean, and one that fails is tried again at the next
 * call. A panel's way goes from its template to the anchor, then to the layer, the canvas and the
 * scaler, and GetLuaUIPanel adds the script component last. Update runs each frame but lets
 * LogicUpdate through only when a step of 50 ms is due.
 */
#include "ui/framework/UIManager.h"

#include "app/motion/TransUtil.h"
#include "assets/AssetsUtil.h"
#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIAtlas.h"

namespace {

constexpr int kLogicStepMs = 50;
constexpr Vec2 kDefaultResolution{1920, 1080};

// A resolution that is not empty needs two values, because at(1) throws on a single one.
void SetUpScaler(UICanvasScaler& scaler, const UIPanelInfo& info) {
  const std::vector<int>& own = info.m_resolution;
  scaler.referenceResolution = own.empty() ? kDefaultResolution : Vec2(own.at(0), own.at(1));
  scaler.matchWidthOrHeight = info.m_match < 0 ? 1 : info.m_match;
  scaler.Apply();
}

}  // namespace

Ref<GameObject> UIManager::UI_ROOT() {
  if (!m_uirootGo) m_uirootGo = Scene::Find("UIRoot");
  return m_uirootGo;
}

Ref<Camera> UIManager::UI_CAMERA() {
  if (m_uiCamera || !UI_ROOT()) return m_uiCamera;
  m_uiCamera = m_uirootGo->GetBelow<Camera>();
  if (!m_uiCamera) return nullptr;
  m_uiCamera->clears = false;
  // With this one bit set, the camera sees a panel only because LoadPanelGameObject moves its
  // whole tree to kUILayer.
  m_uiCamera->cullingMask = 1 << kUILayer;
  return m_uiCamera;
}

Ref<GameObject> UIManager::ANCHOR() {
  if (!m_anchor && UI_ROOT()) m_anchor = TransUtil::GetChild(*m_uirootGo, "Anchor");
  return m_anchor;
}

void UIManager::SetAllAlphas(float alpha) {
  for (const Ref<UIBasePanel>& panel : m_panelList) {
    if (panel) panel->SetAlpha(alpha);
  }
}

Ref<GameObject> UIManager::LoadPanelGameObject(const UIPanelInfo& info) {
  const auto source = AssetsUtil::GetAsset<Template>(info.m_assetKey);
  if (!source) throw std::runtime_error("Load Panel Error : " + info.m_assetKey + " not found!");
  const Ref<GameObject> object = source->Instantiate(ANCHOR());
  object->SetLayerOfTree(kUILayer);

  const Ref<UICanvas> canvas = object->GetOrAdd<UICanvas>();
  canvas->worldCamera = UI_CAMERA();
  canvas->useSortingOrder = true;
  canvas->sortingOrder = info.m_order * ClipPanel::kOrderStep;
  SetUpScaler(*object->GetOrAdd<UICanvasScaler>(), info);
  return object;
}

Ref<LuaUIPanel> UIManager::GetLuaUIPanel(const UIPanelInfo& info) {
  try {
    const Ref<GameObject> object = LoadPanelGameObject(info);
    object->name = info.m_assetKey;
    const Ref<LuaUIPanel> panel = object->Add<LuaUIPanel>();
    panel->TakeOrderAndMask(info);
    return panel;
  } catch (const std::exception&) {
    // An exception from a later step, such as the scaler's, also leaves as this message.
    throw std::runtime_error(info.m_assetKey + " not found!");
  }
}

void UIManager::RequestAtlas(const std::string& tag, UILateAtlas::Answer callback) {
  Log::Info("RequestAtlas:{}", tag);
  // The callback runs before RequestAtlas returns; the tag "icons" asks for "icons_spriteatlas".
  callback(AssetsUtil::GetAsset<UIAtlas>(tag + "_spriteatlas"));
}

// At most one step a frame: after a slow one, the next frames catch up.
void UIManager::Update() {
  const int64_t now = Clock::SteadyMs();
  if (m_nextLogicUpdateTime == 0) {
    m_nextLogicUpdateTime = now;
  } else if (now <= m_nextLogicUpdateTime) {
    return;
  }
  // Counting from the due time, not from now, keeps the average rate. A first call at 1000 sets
  // 1050; a frame at 1050 still returns, and one at 1051 steps and sets 1100.
  m_nextLogicUpdateTime += kLogicStepMs;
  LogicUpdate();
}

void UIManager::LogicUpdate() {
  // The loop walks a copy, since a panel's step may make or destroy panels and so change
  // m_panelList.
  for (const Ref<UIBasePanel>& panel : std::vector(m_panelList)) {
    if (panel) panel->LogicUpdate();
  }
}

void UIManager::Clean() {
  m_uirootGo = m_anchor = nullptr;
  m_uiCamera = nullptr;
  m_panelList.clear();
  m_showPanelList.clear();
}

void UIManager::OnEnable() { UILateAtlas::Requested().Add({this, &UIManager::RequestAtlas}); }

void UIManager::OnDisable() { UILateAtlas::Requested().Remove({this, &UIManager::RequestAtlas}); }
