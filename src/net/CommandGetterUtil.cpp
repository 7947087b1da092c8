#include "net/CommandGetterUtil.h"

#include "engine/core/Strings.h"
#include "engine/reflect/ClassInfo.h"

namespace {

template <class Receiver>
std::vector<std::shared_ptr<Receiver>> MakeAll(std::string_view namespacePart) {
  std::vector<std::shared_ptr<Receiver>> receivers;
  for (const ClassInfo* type : ClassInfo::All()) {
    const std::string_view name = type->name;
    const size_t namespaceEnd = name.rfind("::");
    if (namespaceEnd == name.npos || !type->construct || !type->IsA(typeid(Receiver))) continue;
    // Scripts write namespaces with dots.
    if (!str::Contains(name.substr(0, namespaceEnd), str::Replace(namespacePart, ".", "::"))) continue;
    const std::shared_ptr<void> made = type->MakeShared();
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
