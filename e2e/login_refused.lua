-- A taken name and a wrong password end in a tip, and the next try works.

local steps = require "steps"

steps.register("diver01", "coral123")
steps.backToLogin()

steps.sendRegistration("DIVER01", "other456")
assert(steps.dismissTip() == "该账号已被注册，请换一个")
drive.key("Back")

for _, wrong in ipairs { { "diver01", "other456" }, { "nobody1", "coral123" } } do
  steps.sendLogin(table.unpack(wrong))
  assert(steps.dismissTip() == "账号或密码错误")
  assert(drive.text("password_input") == "")
end

steps.login("diver01", "coral123")
assert(drive.errors() == 0)
