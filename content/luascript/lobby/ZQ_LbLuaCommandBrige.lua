-- The second look at the lobby's replies, and the only one at its inside messages. A script that defines
-- `HandleNetMsg` or `HandleInsideMsg` here before a scene binds it consumes a message by answering true.
return {}
