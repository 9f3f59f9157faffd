#include "features/clones/CloneTexts.h"

#include "core/Clones.h"

bool cools(const CloneInfo& clone) { return clone.i32SummonCoolTimestamp >= 1; }
uint32_t nextChange(const CloneInfo& clone) {
  return uint32_t(cools(clone) ? clone.i32SummonCoolTimestamp : clone.i32SummonEndTimestamp);
}

int roleOf(const CloneSetting* setting) { return setting ? std::max(setting->i32CloneType - 1, 0) : 0; }
const char* roleIcon(int role) {
  static constexpr const char* icons[] = {"DecoyHuntingIcon", "DecoyPKIcon", "DecoyShiedIcon"};
  return size_t(role) < std::size(icons) ? icons[role] : "";
}

std::string bagText() { return fmt::format("{} / 100", GameMain::_Dic_CloneItemList.size()); }
std::string longClock(uint32_t seconds) {
  return fmt::format("{:02}:{:02}:{:02}", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

Gauge healthOf(const CloneInfo& clone) {
  if (clone.eCloneSummonState == ENUM_CLONE_SUMMON_STATE_DIE) return {};
  return {clone.i32CloneCurHP, clone.i32CloneMAXHP};
}
void showGauge(Widget& text, Widget& bar, Gauge gauge) {
  text = fmt::format("{} / {}", gauge.now, gauge.most);
  bar.fill(gauge.most < 1 ? 1 : float(gauge.now) / float(gauge.most));
}
