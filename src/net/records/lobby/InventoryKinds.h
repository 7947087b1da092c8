#pragma once

// What request 8 asks for in `iGetPackageType`. A reply that replaces only a part names it in the same way.
namespace inventory {

enum Kind {
  kAll,
  kProps,
  kWeapons,
  kPropsAndMoney,
  kAllAndMoney,
  kOfThanksgiving,  // marks the page that changes it, after which `kPropsAndMoney` is asked for
};

}  // namespace inventory
