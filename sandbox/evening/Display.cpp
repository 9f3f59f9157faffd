#include "sandbox/evening/Display.h"

#include "engine/Engine.h"
#include "engine/draw/Input.h"
#include "engine/services/Device.h"
#include "engine/ui/Canvas.h"
#include "sandbox/evening/Evening.h"

namespace {
// This machine, with another display.
class Phone : public Device {
 public:
  Insets taken;

  Facts facts() const override { return rest_->facts(); }
  Battery battery() const override { return rest_->battery(); }
  Network network() const override { return rest_->network(); }
  Orientation orientation() const override { return rest_->orientation(); }
  Insets insets() const override { return taken; }
  std::optional<std::string> phoneNumber() const override { return rest_->phoneNumber(); }
  bool openAddress(const std::string&) override { return true; }
  void openSettings() override {}
  void restart() override { rest_->restart(); }

 private:
  const std::unique_ptr<Device> rest_ = Device::plain();
};

struct Shape {
  int width, height, notch;
};
constexpr Shape shapes[] = {{1600, 900, 0}, {2400, 1080, 90}, {2316, 904, 0}, {2176, 1812, 0}, {1280, 960, 0}};
}  // namespace

void display::change(Evening& his) {
  const Shape& now = his.oneOf(shapes);
  const bool isTurned = his.happens(50);  // the notch is on the other side
  his.did(fmt::format("--- the display is {} x {} now", now.width, now.height));
  auto phone = std::make_unique<Phone>();
  (isTurned ? phone->taken.right : phone->taken.left) = now.notch;
  Services::use<Device>(std::move(phone));
  his.finger.frame();  // what his window has told of itself is older
  Engine::painter()->resize(now.width, now.height);
  Input::feed({.kind = InputKind::Resized, .position = {float(now.width), float(now.height)}});
}
