local steps = require "steps"

local pay = {}

local TABS = { gold = 1, gems = 2, points = 3, guns = 4, wings = 5 }

-- Objects that share their name get one of their own for the press.
function pay.press(object)
  local name = object.name
  object.name = "pressed"
  local pressed, failure = pcall(drive.press, "pressed")
  object.name = name
  assert(pressed, failure)
end

-- Drags the cards to the left.
local function swipe()
  for x = 1000, 400, -100 do drive.pointer(x, 420, true) end
  drive.pointer(400, 420, false)
  drive.wait(0.6)
end

-- In the shop, which is open, presses a button of the card at that place of the tab.
function pay.chooseCard(tab, place, button)
  local strip = ZQ_ShopPanel.GetInstance().shopItems[TABS[tab]]
  pay.press(strip.gameObject)
  drive.wait(0.6)
  steps.picture("shop_" .. tab)
  local card = strip.CommodityList[place][button or "BuyButton"]
  for _ = 1, 4 do
    if pcall(pay.press, card) then return end
    swipe()
  end
  pay.press(card)
end

-- Does what the player's browser would: opens the page that the QR code holds, and presses its button.
function pay.code()
  drive.await(function() return drive.shows("ZQ_QRcodePanel") end)
  local address = ZQ_QRcodePanel.m_instance.m_qxQRStr
  local function load(request)
    drive.await(function() return request:IsDone() end)
    return request:Body()
  end
  local page, fields = load(WebRequest.Get(address)), {}
  for name, value in page:gmatch 'name="(%w+)" value="(%w+)"' do fields[#fields + 1] = name .. "=" .. value end
  local target = address:match "^http://[^/]+" .. page:match 'action="(.-)"'
  assert(load(WebRequest.Post(target, table.concat(fields, "&"))):find("支付成功"), "the provider refused the payment")
end

return pay
