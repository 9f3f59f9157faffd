#include "devtools/ingame/MemoryTest.h"

#include <fstream>

#include "engine/scene/Scenes.h"
#include "engine/services/Device.h"
#include "world/effects/GOPoolManager.h"
#include "world/objects/FieldObjectManage.h"

namespace {
constexpr int64_t MB = 1 << 20;

struct Memory {              // bytes; 0 where the system doesn't tell
  int64_t all = 0, own = 0;  // its addresses, and what no other program shares
};
Memory used() {
  constexpr int64_t page = 4096;
  std::ifstream pages("/proc/self/statm");
  int64_t all = 0, resident = 0, shared = 0;
  pages >> all >> resident >> shared;
  return {all * page, (resident - shared) * page};
}
void bring(const char* effect, int count, int& shown, Widget& label) {
  Clickable* const me = FieldObjectManage::me();
  for (; me && count > 0; --count) shown += me->show(effect) != nullptr;
  label = shown;
}
// Gives how many may show from now on.
size_t allow(int more) {
  const Ref<GOPoolManager> effects = Scenes::findComponent<GOPoolManager>();
  if (!effects) return 0;
  return effects->MaxLive = size_t(std::max(int(effects->MaxLive) + more, 0));
}
}  // namespace

void MemoryTest::onEnabled() {
  EffectMaxCountText = allow(0);
  cancelCalls("CheckMemory");
  callEvery("CheckMemory", 0, 1, [this] {
    const Memory now = used();
    Text_Memory = fmt::format("Memory : {} / {}", now.own, now.all);
  });
}
void MemoryTest::onFrame() {
  const Memory now = used();
  const double device = Services::get<Device>().facts().memory;  // MB
  MemoryText = fmt::format("Memory Use\n{}MB({:.1f}%)\n{:.1f}GB", now.all / MB,
                           100 * double(now.own) / double(std::max(now.all, MB)), device / 1024);
}
void MemoryTest::LeftButtonClick() { EffectMaxCountText = allow(-25); }
void MemoryTest::RightButtonClick() { EffectMaxCountText = allow(25); }
void MemoryTest::ClickEff1() { bring("EFF_Coin", 101, eff1Cnt, Text_Eff1_Cnt); }
void MemoryTest::ClickEff2() { bring("EFF_Form_Change", 1, eff2Cnt, Text_Eff2_Cnt); }
void MemoryTest::ClickEff3() { bring("EFF_LVUP", 1, eff3Cnt, Text_Eff3_Cnt); }
