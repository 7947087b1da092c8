#pragma once

// One prize of a package.
struct PackageAttribute {
  int iPropID = 0;
  int iPropNum = 0;
};
