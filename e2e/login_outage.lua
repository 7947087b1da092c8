-- A server that is missing, silent or dying at each step of the login.

local steps = require "steps"

local function awaitAlert(part)
  drive.await(function() return drive.shows("AlertPanel") end, 70)
  assert(drive.text("LabelAlertContent"):find(part, 1, true), drive.text("LabelAlertContent"))
end

server.stop()
awaitAlert("连接服务器失败")

server.start()
server.delay(30)
drive.press("BtnAlertConfirm")
awaitAlert("连接服务器失败")

server.delay(0)
drive.press("BtnAlertConfirm")
drive.await(function() return drive.text("LabelLoadDes"):find("40%%") end)
server.stop()
awaitAlert("更新资源版本失败！")

server.start()
drive.key("Enter")
steps.toLoginScreen()

server.delay(40)
drive.press("guest_btn")
drive.wait(1)
assert(drive.shows("ZQ_LoginWaitPanel"))
assert(steps.dismissAlert(nil, 25) == "网络连接错误")
server.stop()
server.delay(0)
drive.press("guest_btn")
assert(steps.dismissAlert(nil, 1) == "网络连接错误")

server.start()
steps.guest()

assert(drive.take_errors() > 0)
