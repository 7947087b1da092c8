/*
 * Finds command and mediator classes through reflection and makes a new object of each match on
 * every call. Both getters share `MakeAll` and differ only in the interface they ask for.
 */
#include "net/CommandGetterUtil.h"

#include "engine/core/Strings.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/scene/Component.h"

namespace {

// In small letters and with dots, as scripts write it.
std::string NamespaceOf(const ClassInfo& type) {
  // `Lobby::Command::Foo` gives "lobby.command", and so does a class outside any namespace in the
  // folder "lobby/command".
  const std::string_view name = type.name;
  const size_t end = name.rfind("::");
  return str::Lower(end == name.npos ? str::Replace(type.folder, "/", ".")
                                     : str::Replace(name.substr(0, end), "::", "."));
}

template <class Receiver>
std::vector<std::shared_ptr<Receiver>> MakeAll(std::string_view namespacePart) {
  std::vector<std::shared_ptr<Receiver>> receivers;
  for (const ClassInfo* type : ClassInfo::All()) {
    // A component can't live without an object, and the interface itself receives nothing.
    const bool isReceiver =
        type->IsA(typeid(Receiver)) && *type->id != typeid(Receiver) && !type->IsA(typeid(Component));
    // The text may match anywhere in the namespace, so "lobby" also takes in "lobby.command".
    // Types that can't be constructed are passed over.
    if (!isReceiver || !type->construct || !str::Contains(NamespaceOf(*type), str::Lower(namespacePart))) continue;
    const std::shared_ptr<void> made = type->MakeShared();
    // The pointer to the interface shares ownership with `made`. The whole object is thus released
    // as the type it was made as, even if the interface lies at another address within it.
    receivers.emplace_back(made, Instance{type, made.get()}.As<Receiver>());
  }
  return receivers;
}

}  // namespace

CommandList CommandGetterUtil::GetCommand(const std::string& strClassNameSpace) {
  return MakeAll<IGameLogicCommand>(strClassNameSpace);
}

MediatorList CommandGetterUtil::GetMediator(const std::string& strClassNameSpace) {
  return MakeAll<IGameLogicMediator>(strClassNameSpace);
}
