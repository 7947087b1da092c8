-- Refused terms end in a question, a taken name and a wrong password in a tip, and the next try works. Enter and Escape
-- reach the dialog in front alone.

local steps = require "steps"

drive.await(function() return drive.shows("refuse_btn") end, 60)
drive.wait(0.3)
drive.press("refuse_btn")
steps.awaitAlert "您确定要拒绝"
drive.key "Back"
drive.press "agree_btn"

drive.press "password_btn"
drive.type("user_input", "diver01")
drive.key "Enter"
assert(drive.find("password_input"):GetComponent("UIInput"):IsSelected(), "Enter doesn't lead on to the password")
drive.press "forgot_btn"
drive.wait(0.5)
drive.key "Enter"
steps.awaitAlert()
drive.key "Enter"
drive.wait(0.5)
drive.key "Back"
drive.wait(0.5)
assert(not drive.shows "ZQ_LbResetPassWordPanel" and drive.shows "ZQ_AccountLoginPanel")
drive.key "Back"

steps.register("diver01", "coral123")
steps.backToLogin()

steps.sendRegistration("DIVER01", "other456")
assert(steps.dismissAlert() == "该账号已被注册，请换一个")
drive.key("Back")

for _, wrong in ipairs { { "diver01", "other456" }, { "nobody1", "coral123" } } do
  steps.sendLogin(table.unpack(wrong))
  assert(steps.dismissAlert() == "账号或密码错误")
  assert(drive.text("password_input") == "" and not drive.find("submit_btn"):GetComponent("UIButton"):IsInteractable())
end

steps.login("diver01", "coral123")
