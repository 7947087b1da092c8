local pay = {}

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

function pay.awaitAlert(part)
  drive.await(function() return drive.shows("ZQ_AlertPanel") and drive.text("messageContent"):find(part, 1, true) end)
  drive.wait(0.5)
end

return pay
