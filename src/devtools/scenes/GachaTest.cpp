#include "devtools/scenes/GachaTest.h"

#include "devtools/scenes/Stage.h"
#include "engine/base/Clock.h"
#include "features/draws/screen/UICon_Gacha.h"
#include "startup/OwnPictures.h"

TOOL("Tool_Gacha", "뽑기 결과", Content) {
  drawOwnPictures();
  devtools::panel<GachaTest>(devtools::stage(devtools::meadow));
}

void GachaTest::Open(int kind) {
  constexpr GachaType kinds[] = {GachaType::SUHO, GachaType::TRANSFORM, GachaType::ZODIAC, GachaType::MAPAE};
  const std::vector<int> all = cardKind(kinds[kind]).all();
  if (all.empty()) return void(Text_Time = "콘텐츠가 없습니다.");
  std::vector<int> drawn;
  for (size_t i = 0; i < 11; ++i) drawn.push_back(all[i * all.size() / 11]);
  time_ = 0, runs_ = true;
  UIManager::Confirm_Gacha({}, kinds[kind], SummonType::Summon, FakeType::Yes, GoodsType_Shop::None, drawn, 0, 0, 1, 1,
                           1);
}
void GachaTest::ShowAlone() {
  Open(0);
  alone_ = runs_;
}
void GachaTest::onFrame() {
  if (!runs_) return;
  time_ += Clock::frameTime();
  Text_Time = fmt::format("{:.2f}", time_);
  const auto* screen = shown<UICon_Gacha>();
  if (!screen || !screen->_ResultCon->activeSelf()) return;
  GachEnd();
  const CardKind& beasts = cardKind(GachaType::SUHO);
  if (std::exchange(alone_, false)) screen->_ResultCon->ShowAlone(beasts, beasts.all().front());
}
