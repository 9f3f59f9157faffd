#pragma once
#include <string>

#include "engine/base/Later.h"
#include "engine/content/ContentPackage.h"

// The content packages that the device has fetched, by name and version.
namespace PackageCache {
void open(const std::string& folder);  // where they lie is a setting of the program
bool ready();

struct Delivery {
  Package package;       // one for all who ask; it goes when the last of them lets go
  std::string error;     // why there is none
  bool damaged = false;  // it came, but is no whole package
};
// A version that is here costs no traffic. A download comes into the cache only when it is whole and can be opened.
// The address may also be a file of this device, which is read where it lies.
Later<Delivery> request(const std::string& name, const std::string& address, int version);

bool has(const std::string& name, int version);        // on the device; whether it is whole shows when it is opened
void dropOlder(const std::string& name, int version);  // all versions of this package below
void clear();
}  // namespace PackageCache
