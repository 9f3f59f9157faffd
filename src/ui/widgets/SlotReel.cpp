#include "ui/widgets/SlotReel.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"

void SlotReel::SetSpriteArray(const std::vector<std::string>& sprites) {
  for (size_t i = 0; i < std::min(sprites.size(), Items.size()); ++i) Items[i].sprite(sprites[i]);
}
void SlotReel::SetSpriteOne(int index, const std::string& sprite, int Rank) {
  Items[size_t(index)].sprite(sprite);
  ItemsBg[size_t(index)].sprite(TextDataHolder::GetTextData_ItemInfo().GetClassBgName(Rank));
}
void SlotReel::Init(int _winindex, CallOnReelEnds _callReelEnds) {
  run_.stop();
  winIndex = _winindex;
  callOnReelEnds = std::move(_callReelEnds);
  Items[itemCount - 1].sprite(Items[0].spriteName());
  ItemsBg[itemCount - 1].sprite(ItemsBg[0].spriteName());
  itemHeight = std::max(ItemsBg[0].object().height(), 1.0f);
  place(0);
}
void SlotReel::place(double travelled) {
  Reel.object().placement.position = {0, -itemHeight / 2 - float(std::fmod(travelled, loop()))};
}
void SlotReel::DirectWinReel() {
  run_.stop();
  place(itemHeight * float(winIndex));
}

void SlotReel::StartReel(int type) {
  run_.stop();
  const float longer = Random::between(1.0f, 1.3f);
  run_ = start(type == 1 ? specialSpin(SReelTime * longer) : spin(ReelTime * longer));
}
// Slows down, runs a little too far and comes back.
Routine SlotReel::spin(float time) {
  constexpr double beyond = 50;
  const double way = itemHeight * winIndex + loop() * ReelTimes;
  for (double t = 0; t < time;) {
    t = std::min(t + Clock::frameTime(), double(time));
    place((way + beyond) * (1 - std::pow(1 - t / time, 2)));
    co_await nextFrame;
  }
  for (double t = 0; t < 0.2;) {
    t = std::min(t + Clock::frameTime(), 0.2);
    place(way + beyond * (1 - t / 0.2));
    co_await nextFrame;
  }
  end();
}
Routine SlotReel::specialSpin(float time) {
  const double way = itemHeight * winIndex + loop() * SReelTimes;
  for (double t = 0; t < 2;) {
    t = std::min(t + Clock::frameTime(), 2.0);
    place(4 * loop() * (1 - (2 - t) / 3));
    co_await nextFrame;
  }
  for (double t = 0; t < time;) {
    t = std::min(t + Clock::frameTime(), double(time));
    place(way * (1 - std::pow(1 - t / time, 4)));
    co_await nextFrame;
  }
  end();
}
void SlotReel::end() {
  const CallOnReelEnds tell = callOnReelEnds;  // it may prepare the next spin
  if (tell) tell();
}

void SlotReel::test(int type) {
  SetSpriteArray(CreateTestSprite());
  Init(ResultIndex, {});
  StartReel(type);
}
std::vector<std::string> SlotReel::CreateTestSprite() {
  return {"ITEM00001", "ITEM00007", "ITEM00010", "ITEM00013", "ITEM00016",
          "ITEM00019", "ITEM00022", "ITEM00025", "ITEM00031", "ITEM00001"};
}
