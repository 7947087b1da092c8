-- Covers the login screen while the server is being asked.
return class("ZQ_LoginWaitPanel", LuaPanel)
