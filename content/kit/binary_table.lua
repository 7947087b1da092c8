-- The index and the data of one binary table, as the members of a family. A row's absent fields are 0, false or empty.
return function(module, name, rowClass, rows)
  local source = { rowClass = rowClass, rows = rows }
  return {
    [("GameConfig_ByteIndex_%s.%s.index"):format(module, name)] = source,
    [("GameConfig_Bytes_%s.%s.rows"):format(module, name)] = source,
  }
end
