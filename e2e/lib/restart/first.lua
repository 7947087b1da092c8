local steps = require "steps"

steps.register("diver01", "coral123")
server.set_gold("diver01", 4321)
drive.wait(0.1)

local secrets = { "coral123", steps.ID_NUMBER, ZQ_GlobalData.g_szPwd, ZQ_GlobalData.m_szUserToken }
assert(io.open(os.getenv("SECRETS"), "w")):write(table.concat(secrets, "\n")):close()
assert(drive.errors() == 0)
