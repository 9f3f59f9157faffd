#include "features/castle/Sums.h"

#include "core/Numbers.h"
#include "core/Texts.h"
#include "engine/InputState.h"
#include "ui/Toasts.h"

void SliderSum::follow(std::function<void()> changed) {
  changed_ = std::move(changed);
  slider_.onChange([this](float part) { set(least_ + std::llround(double(part) * double(most_ - least_))); });
}
void SliderSum::ask(int64_t least, int64_t most) {
  most_ = std::max<int64_t>(most, 0);
  least_ = std::min(least, most_);
  slider_.range(0, 1);
  set(least_);
}
void SliderSum::set(int64_t sum) {
  value_ = std::clamp(sum, least_, most_);
  slider_.setQuietly(most_ > least_ ? float(double(value_ - least_) / double(most_ - least_)) : 0.f);
  label_ = grouped(value_);
  if (changed_) changed_();
}

void Control_InputDeclareCost::Open(Asked asked) {
  asked_ = std::move(asked);
  UICon::Open();
  slide(300);
  SetPrice(0);
}
void Control_InputDeclareCost::Close() {
  slide(0);
  UICon::Close();
}
void Control_InputDeclareCost::slide(float room) {
  slides_.stop();
  if (!asked_.window) return;
  slides_ = tween(object(), asked_.window->placement.position.x, room, 0.18, [this](float now) {
              if (asked_.window) asked_.window->placement.position.x = now;
              const float aside = 0.2f * (now - 300);  // by less than half a key: a fast finger finds its own
              object().placement.position.x += aside - std::exchange(aside_, aside);
              object().need<Control>().groupAlpha = now / 300;
            }).ease(Ease::OutQuad);
}
void Control_InputDeclareCost::onFrame() {
  for (int digit = 0; digit <= 9; ++digit)
    if (InputState::wentDown(Key('0' + digit))) ClickNum(digit);
}
void Control_InputDeclareCost::SetPrice(int64_t price) {
  price_ = price;
  Text_CurPrice = grouped(price_);
  Image_Button.dimmed(price_ < asked_.least);  // a tap says why
}
void Control_InputDeclareCost::ClickNum(int digit) {
  if (digit < 0 || digit > 9) return;
  const int64_t price = price_ * 10 + digit;
  if (price > highest) toast(tr(price > INT32_MAX ? "UI.EXCHANGE.ERROR.MSG.15" : "UI.PROCLAMATION.MAX.GOODS"));
  SetPrice(std::min(price, highest));
}
void Control_InputDeclareCost::ClickPlus(int step) {
  const int64_t price = price_ + step;
  if (price < 0) return;
  if (price > INT32_MAX) return toast(tr("UI.EXCHANGE.ERROR.MSG.15"));
  if (price > highest) toast(tr("UI.PROCLAMATION.MAX.GOODS"));
  SetPrice(std::min(price, highest));
}
void Control_InputDeclareCost::Request_InputCost() {
  if (price_ < asked_.least) return toast(tr(asked_.tooLittle));
  asked_.entered(price_);
  Close();
}
