#pragma once
#include "engine/scene/Tween.h"
#include "ui/framework/UICon.h"

// A sum up to billions. It is exact; the slider beside it only points at it.
class SliderSum {
 public:
  SliderSum(Widget& slider, Widget& label) : slider_(slider), label_(label) {}
  void follow(std::function<void()> changed = {});  // when the view is built
  void ask(int64_t least, int64_t most);            // begins at the least
  void set(int64_t sum);
  int64_t value() const { return value_; }
  int64_t most() const { return most_; }

 private:
  Widget &slider_, &label_;
  std::function<void()> changed_;
  int64_t value_ = 0, least_ = 0, most_ = 0;
};

// A keypad for such a sum, beside the window that wants it.
class Control_InputDeclareCost : public UICon {
 public:
  struct Asked {
    int64_t least = 0, most = 0;
    const char* tooLittle = "";  // the text's key
    Ref<SceneObject> window;     // moves aside meanwhile
    std::function<void(int64_t sum)> entered;
  };
  static constexpr int64_t highest = 2'000'000'000;
  WIDGETS(Text_CurPrice, Image_Button)
  CLICKS(ClickPlus, ClickZero, ClickMax, Request_InputCost)
  CLICKS_EACH(10, ClickNum)
  void Open(Asked asked);
  using UICon::Open;
  void Close() override;
  void onFrame() override;  // digits of a keyboard
  void ClickNum(int digit);
  void ClickPlus(int step);
  void ClickZero() { SetPrice(0); }
  void ClickMax() { SetPrice(asked_.most); }
  void Request_InputCost();

 private:
  void SetPrice(int64_t price);
  void slide(float room);  // comes from the side, and the window makes room; or goes
  Asked asked_;
  Tween slides_;
  float aside_ = 0;
  int64_t price_ = 0;
};
