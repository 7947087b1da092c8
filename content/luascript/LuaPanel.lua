-- The base of the scripts' panels. Panel X is the template X_prefab and the class that the module X declares.
-- The widgets that its `m_compsDes` lists are in `m_comps` by the time that its `Init` runs.
LuaPanel = class "LuaPanel"

function LuaPanel:ctor()
  self.m_comps = {}
  self.clickHandlers = {}
end

function LuaPanel:Show() self.this:Show() end
function LuaPanel:Hide() self.this:Hide() end
function LuaPanel:Close()
  SoundManager.GetInstance():PlayAudioItem "panle_close"
  self:Hide()
end
function LuaPanel:IsShown() return self.this:IsShown() end
function LuaPanel:Destroy() self.gameObject:Destroy() end

-- `handler(self, object)` takes the clicks on a listed widget.
function LuaPanel:OnClick(name, handler)
  assert(self.m_comps[name], name .. " is not in m_compsDes")
  self.clickHandlers[self.m_comps[name].gameObject.name] = handler
end

function LuaPanel:OnClickGo(object)
  local handler = self.clickHandlers[object.name]
  if handler then handler(self, object) end
end

local panels = {}

local function nameOf(panelClass)
  return type(panelClass) == "table" and panelClass.className or panelClass
end

-- The one panel of a class, given as itself or by name, if it exists.
function WidgetManager.FindPanel(panelClass)
  local panel = panels[nameOf(panelClass)]
  return panel and IsAlive(panel.gameObject) and panel or nil
end

-- The same, made when it is missing. A new panel hides itself unless it is shown in the same frame.
function WidgetManager.GetPanel(panelClass)
  local name = nameOf(panelClass)
  panels[name] = WidgetManager.FindPanel(name) or WidgetManager.GetInstance():LoadLuaPanel(name)
  return panels[name]
end

-- A draw panel's sorters are listed beside it.
for _, operation in ipairs { "addUISort", "removeUISort", "updateUISort" } do
  UIPanel[operation] = function(panel, ...)
    local sorters = UIPanelSorters.Of(panel)
    sorters[operation](sorters, ...)
  end
end

return LuaPanel
