-- Starts the login screen's script, which also listens to the keyboard.
return node { component "LuaMonoBehaviour" { code = "ZQ_LoginMain_bytes" } }
