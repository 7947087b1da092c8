#pragma once

#include <algorithm>
#include <vector>

#include "app/MonoSingleton.h"
#include "events/EventTables.h"

// What the managers of `ClipPanel`s share: the list of all panels, that of the shown ones, and the four events that the
// manager names. They go to the framework's common handler, with the panel as a `Ref`.
template <class Manager, class Panel>
class PanelManager : public MonoSingleton<Manager> {
 public:
  // By ascending `SORT_ORDER`.
  const std::vector<Ref<Panel>>& GetShowPanelList() {
    DropDestroyed();
    return m_showPanelList;
  }

  void OnPanelAwake(Ref<Panel> panel) {
    DropDestroyed();
    m_panelList.push_back(panel);
  }
  void OnPanelShow(Ref<Panel> panel) { NoteShown(panel, Manager::EVENT_PANEL_SHOW); }
  void OnPanelShowInstant(Ref<Panel> panel) { NoteShown(panel, Manager::EVENT_PANEL_SHOW_INSTANT); }
  void OnPanelHide(Ref<Panel> panel) { NoteHidden(panel, Manager::EVENT_PANEL_HIDE); }
  void OnPanelHideInstant(Ref<Panel> panel) { NoteHidden(panel, Manager::EVENT_PANEL_HIDE_INSTANT); }

 protected:
  std::vector<Ref<Panel>> m_panelList;  // oldest first
  std::vector<Ref<Panel>> m_showPanelList;

 private:
  void NoteShown(Ref<Panel> panel, const char* event) {
    DropDestroyed();
    if (panel && std::ranges::count(m_showPanelList, panel.Get(), &Ref<Panel>::Get) == 0) {
      m_showPanelList.push_back(panel);
      std::ranges::stable_sort(m_showPanelList, {}, [](const Ref<Panel>& shown) { return shown->SORT_ORDER; });
    }
    Announce(panel, event);
  }
  void NoteHidden(Ref<Panel> panel, const char* event) {
    std::erase(m_showPanelList, panel.Get());
    Announce(panel, event);
  }
  void DropDestroyed() {
    std::erase(m_panelList, nullptr);
    std::erase(m_showPanelList, nullptr);
  }
  static void Announce(Ref<Panel> panel, const char* event) {
    Framework::EventSystem::EventManager::GetInstance().COMMON_HANDLER().TriggerEvent(event, panel);
  }
};
