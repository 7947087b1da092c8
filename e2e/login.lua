-- From the start-up to the lobby and back, in each of the four ways, without an error.

local steps = require "steps"

local function user() return ZQ_GlobalData.g_szUserName end

steps.guest()
local guest = user()
assert(server.ledger(guest).gold > 0, "a new account has no gold")

steps.backToLogin()
assert(drive.text("account_lab") == guest)
steps.register("diver01", "coral123")
assert(user() == "diver01")

-- The guest's button finds the same guest again.
steps.backToLogin()
steps.guest()
assert(user() == guest)

-- By the keyboard alone, once the form is open.
steps.backToLogin()
drive.press("password_btn")
Input.FeedText("diver01")
drive.wait(0)
drive.key("Tab")
Input.FeedText("coral123")
drive.wait(0.5)
drive.key("Enter")
steps.awaitLobby()
assert(user() == "diver01")

steps.backToLogin()
drive.wait(0.5)
drive.key("Enter")
steps.awaitLobby()
assert(user() == "diver01")
