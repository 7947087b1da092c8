-- An action of the scripts that native code can name by its module: a class with a method `Execute`.
Command = {}

function Command.Execute(commandClass, ...)
  return new(commandClass.className):Execute(...)
end

return Command
