local fields = {}
for _, name in ipairs { "Text_UserID", "Text_DataGoldNum", "Text_ViewGoldNum", "Toggle_EnableGoldLog",
                        "Toggle_isOutPutOriginalGoldData", "Button_Refresh", "Button_Close" } do
  fields[name] = "root/" .. name
end

local function figure(name, caption, y)
  return {
    label(name .. "_caption") { style = "dim", text = caption, pivot = "Left", at = { -150, y } },
    label(name) { style = "gold", fontSize = 22, text = "-", pivot = "Right", at = { 135, y } },
  }
end

return panel { depth = 40,
  component("PlayerDebugDataPanel", fields),
  card "root" { size = { 340, 230 }, at = { 440, 130 }, hit = true,
    figure("Text_UserID", "用户 ID", 84),
    figure("Text_DataGoldNum", "数据金币", 50),
    figure("Text_ViewGoldNum", "显示金币", 16),
    checkbox "Toggle_EnableGoldLog" { text = "记录变化", at = { -132, -32 } },
    checkbox "Toggle_isOutPutOriginalGoldData" { text = "原始数值", value = true, at = { -132, -78 } },
    button "Button_Refresh" { text = "刷新", look = "blue", size = { 110, 48 }, at = { 92, -70 } },
    closeButton "Button_Close" { size = 40, at = { 162, 108 } },
  },
}
