-- The phrases beside the expressions of ZQ_ChatPanel. Only a phrase's number travels, never its text.
local PHRASES = { "大家好，一起打鱼！", "好厉害，佩服佩服！", "这条大鱼是我的！", "就差一点点……", "恭喜发财！", "我先走啦，再见！" }

local function send(panel, id)
  if not panel:CheckUseExpression() then return end
  GDUtil.GamePlayerNode():SendNewChatReq(id)
  panel:Rest()
end

local function fillPanel()
  local panel = ZQ_UIMediator.Instance():ChatPanel()
  for id, phrase in ipairs(PHRASES) do
    local button = panel.gameObject:FindDeep("phrase_" .. id)
    button:Find("Label"):GetComponent("UILabel"):SetText(phrase)
    UIEventListener.Get(button).onClick:Set(function() send(panel, id) end)
  end
end

-- `message` is a NewChatInfo.
local function hear(message)
  local seat, id = message:byte(2, 3)
  if PHRASES[id] then ZQ_UIMediator.Instance():PlaneInfoPanel():ShowChat(seat, PHRASES[id]) end
end

return { SitDown = fillPanel, hears = { [ZQ_GameUdpMsgType.UDP_NEW_CHAT_REQ] = hear } }
