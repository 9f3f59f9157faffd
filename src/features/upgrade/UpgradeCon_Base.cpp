#include "features/upgrade/UICon_Upgrade.h"

namespace {
std::map<UpgradeTab, upgrades::TabKind>& kinds() {
  static std::map<UpgradeTab, upgrades::TabKind> all;
  return all;
}
}  // namespace

void upgrades::define(UpgradeTab tab, TabKind kind) { kinds().emplace(tab, kind); }
const upgrades::TabKind* upgrades::kindOf(UpgradeTab tab) {
  const auto kind = kinds().find(tab);
  return kind == kinds().end() ? nullptr : &kind->second;
}
UpgradeCon_Base* upgrades::shownTab() {
  const auto* screen = UICon_Upgrade::now();
  return screen ? &screen->tab() : nullptr;
}

UICon_Upgrade& UpgradeCon_Base::screen() const { return above<UICon_Upgrade>(*this); }
