#include "data/TableRegistry.h"

namespace {
bool anyTableUsed = false;

std::vector<tables::Entry>& entries() {
  static std::vector<tables::Entry> entries;
  return entries;
}
}  // namespace

bool TextDataHolder::InstanceCheck() { return anyTableUsed; }

void tables::noteUse() { anyTableUsed = true; }

tables::Registration::Registration(Entry entry) { entries().push_back(entry); }

const std::vector<tables::Entry>& tables::all() { return entries(); }

bool tables::read(const Asset& asset) {
  const auto& all = entries();
  const auto entry = std::find_if(all.begin(), all.end(), [&](const Entry& e) { return e.asset == asset.name; });
  if (entry == all.end()) return false;
  entry->clear();
  entry->read(asset);
  return true;
}

void tables::clearAll() {
  for (const Entry& entry : entries()) entry.clear();
}
