#include "ui/widgets/Display.h"

#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "engine/services/Device.h"
#include "engine/ui/BlurBehind.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/ScrollView.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "world/render/PostProcessManage.h"

void SystemInfoManager::SetSystemInfo(double averagePing) {
  UpdateBatteryUI();
  const Device::Network network = Services::get<Device>().network();
  if (network == Device::Network::None) return Image_Network.sprite("Wifi_01");
  const int grade = averagePing < 30 ? 5 : averagePing < 100 ? 4 : averagePing < 170 ? 3 : averagePing < 1000 ? 2 : 1;
  Image_Network.sprite((network == Device::Network::Carrier ? "LTE_0" : "Wifi_0") + std::to_string(grade));
}
void SystemInfoManager::UpdateBatteryUI() {
  using State = Device::Battery::State;
  const Device::Battery battery = Services::get<Device>().battery();
  const bool known = battery.level >= 0 && battery.state != State::Unknown;
  const bool plugged = known && (battery.state == State::Charging || battery.state == State::Full);
  const bool low = known && !plugged && battery.level < 0.15f;
  Image_BatteryCharging.shown(plugged);
  Image_BatteryBar.fill(!known || battery.state == State::Full ? 1 : battery.level);
  Image_BatteryBar.color(low ? colors::red : plugged ? colors::green : colors::white);
  Image_BatteryBorder.color(low ? colors::red : colors::white);
}

void MoreBelow::onFrame() {
  const ScrollView& list = *object().get<ScrollView>();
  constexpr float margin = 12;  // of what holds nothing to see
  const bool more = list.content().height() - object().height() - list.offset().y > margin;
  if (!sign_ && more) {
    sign_ = SceneObject::create("MoreBelow", &object());
    sign_->stretch();
    Layouts::buildFrom(R"({"children": [{"use": "more.below", "arrow": ")" + arrow + R"("}]})", *sign_);
  }
  if (sign_) sign_->setActive(more);
}

void PassingLight::onAnimate(float) {
  constexpr double every = 5;
  constexpr float width = 0.22f;  // of its way, from the upper left to the lower right
  const Vec2 at = object().position().xy(), whole = Screen::size();
  const float place = (at.x + whole.y - at.y) / (whole.x + whole.y);
  const float light = float(std::fmod(Clock::gameTime(), every) / every) * (1 + 2 * width) - width;
  const float near = clamp01(1 - std::fabs(light - place) / width);
  object().control->groupAlpha = lerp(least, 1, near * near * (3 - 2 * near));
}

void FitsHeight::onLateFrame() {
  const Vec2 around = object().parent()->size();
  if (needs > 0) object().setSize({around.x, std::max(around.y, needs)});
  const float room = std::min(1.0f, around.y / std::max(object().height(), 1.0f));
  object().localScale = {room, room, 1};
}
void UsesHeight::onLateFrame() {
  constexpr float phone = 1080;
  if (high > 0) object().setSize({object().width(), high + std::max(object().parent()->height() - phone, 0.0f)});
}

Vec2 ToolTip::SetPos(Vec2 pointer, float width, float offset, float minVertical) {
  const Vec2 screen = Screen::size();
  const bool nearEdge = offset > 0 ? pointer.y > screen.y - minVertical : pointer.y < minVertical;
  const float half = std::min(width, screen.x) / 2;
  return {std::clamp(pointer.x, half, screen.x - half), pointer.y + (nearEdge ? -offset : offset)};
}
void ToolTip::Open(const std::string& text, Vec2 pointer) {
  show();
  Text_Str = text;
  const float width = Text_Str.preferredWidth() + 40;
  object().setSize({width, object().height()});
  const Vec2 place = SetPos(pointer, width * object().scale().x, Offset.y, MinVertical);
  if (Canvas* canvas = Canvas::above(object())) {
    object().setParent(&canvas->object(), false);
    object().placement = {.pivot = {0.5f, place.y > pointer.y ? 0.0f : 1.0f},
                          .position = canvas->toLocal(place),
                          .size = object().size()};
  }
  run_.stop();
  run_ = start(hideSoon());
}
Routine ToolTip::hideSoon() {
  co_await seconds(1);
  hide();
}

void PinchZoom::onFrame() {
  const auto& touches = InputState::touches();
  if (touches.size() != 2) return void(fZomeSum = 0);
  const Vec2 now = touches[0].position - touches[1].position, before = now - (touches[0].delta - touches[1].delta);
  fZomeSum += before.length() - now.length();
  if (std::fabs(fZomeSum) <= fZomeCheck) return;
  ui::zoomWorldMap(fZomeSum > 0);
  for (const Touch& touch : touches) Pointer::dropClick(int(touch.id));  // the one that rested has chosen nothing
  fZomeSum = 0;
}

void BlurOnOff::BlurOn() {
  if (PostProcessManage::GetSideBlurCheck() || PostProcessManage::GetChromaticAberrationCheck()) return;
  PostProcessManage::SetConfirmUI(true);
  if (_bUIBlur) object().need<BlurBehind>().setEnabled(true);
  if (_bUIRemove) UIManager::UIInvisibleInut(object());
}
void BlurOnOff::BlurOff() {
  PostProcessManage::SetConfirmUI(false);
  if (const Ref<BlurBehind> windows = object().get<BlurBehind>()) windows->setEnabled(false);
  if (_bUIRemove) UIManager::UIInvisibleRemove(object());
}
