#include "ui/widgets/Cooldowns.h"

#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"

namespace {
constexpr float nothing = 0.05f;  // a fill this thin counts as empty

Ref<Control> below(const Component& own, std::string_view name) {
  const Ref<SceneObject> found = own.object().descendant(name);
  return found ? found->need<Control>() : Ref<Control>();
}
void write(const Ref<Control>& label, std::string text) {
  if (label) label->setText(std::move(text), true);
}
}  // namespace

std::string coolText(double seconds) { return fmt::format("{:.{}f}", seconds, seconds < 1 ? 1 : 0); }

void CoolUIManager::onAttached() {
  RayCastTargetImage = object().need<Control>();
  Image_Cool = below(*this, "Image_Cool");
}
void CoolUIManager::CoolStart(float fTime) {
  fCoolTime = fTime;
  fEndTime = Clock::gameTime() + fTime;
  cooling = true;
  if (RayCastTargetImage) RayCastTargetImage->touchable = false;
  if (Image_Cool) Image_Cool->show();
  onFrame();
}
void CoolUIManager::ExchangeCoolStart() {
  CoolStart(TextDataHolder::GetTextData_Define().number<float>("ExchangeListRefreshTime", 5));
}
void CoolUIManager::ActiveSet() {
  cooling = false;
  if (RayCastTargetImage) RayCastTargetImage->touchable = true;
  if (!Image_Cool) return;
  Image_Cool->fill = 0;
  Image_Cool->hide();
}
void CoolUIManager::onFrame() {
  if (!cooling) return;
  const double left = fEndTime - Clock::gameTime();
  if (left <= 0) return ActiveSet();
  if (Image_Cool) Image_Cool->fill = float(left) / fCoolTime;
}

void SimpleVerticalCool::ActiveSet(float current, float max) {
  fOriginCool = std::max(max, 0.01f);
  Image_Cool->fill = fStart = clamp01(current / fOriginCool);
  fTime = 1 - fStart;
}
void SimpleVerticalCool::onFrame() {
  if (Image_Cool->fill <= 0) return;
  fTime += Clock::frameTime() / fOriginCool;
  const float part = fStart > 0 ? clamp01((fTime - (1 - fStart)) / fStart) : 1;
  Image_Cool->fill = lerp(fStart, fEnd, part);
  if (Image_Cool->fill <= nothing) Image_Cool->fill = 0;
}

void SimpleVerticalCoolManager::onAttached() {
  Image_Cool = below(*this, "Image_Cool");
  TimeOff();
}
void SimpleVerticalCoolManager::CoolStart() {
  if (!Image_Cool || Image_Cool->activeSelf()) return;
  fEndTime = Clock::realTime() + fCoolTime;
  Image_Cool->fill = 1;
  Image_Cool->show();
}
void SimpleVerticalCoolManager::TimeOff() {
  if (!Image_Cool) return;
  Image_Cool->fill = 0;
  Image_Cool->hide();
}
void SimpleVerticalCoolManager::onFrame() {
  if (!Image_Cool || !Image_Cool->activeSelf()) return;
  const double left = fEndTime - Clock::realTime();
  left <= 0 ? TimeOff() : void(Image_Cool->fill = float(left) / fCoolTime);
}

void CoolTimeCon::onAttached() {
  Image_Cool = below(*this, "Image_Cool");
  _Text_Cool = below(*this, "Text_Cool");
}
void CoolTimeCon::SetCool(float fCool) {
  write(_Text_Cool, "");
  if (!Image_Cool) Image_Cool = object().control;
  if (!Image_Cool) return;
  fRemainCool = full = fCool;
  Image_Cool->show();
  drawCool();
}
void CoolTimeCon::drawCool() {
  if (fRemainCool > 0) {
    Image_Cool->fill = fRemainCool / full;
    return write(_Text_Cool, coolText(fRemainCool));
  }
  fRemainCool = Image_Cool->fill = 0;
  write(_Text_Cool, "");
  Image_Cool->hide();
}
void CoolTimeCon::SetPkCool(uint32_t ui32TimeTick) {
  PKrefreshTime = Clock::gameTime() + ui32TimeTick / 1000.0;
  drawPk();
}
void CoolTimeCon::drawPk() {
  const int left = std::max(int(std::ceil(PKrefreshTime - Clock::gameTime() - 1e-6)), 0);
  write(_Text_Cool, left > 0 ? fmt::format("{:02}:{:02}", left / 60, left % 60) : "");
  if (left == 0) PKrefreshTime = 0;
}
void CoolTimeCon::onEnabled() {
  write(_Text_Cool, "");
  full = fRemainCool;
}
void CoolTimeCon::onFrame() {
  if (PKrefreshTime > 0) drawPk();
  if (fRemainCool <= 0) return;
  fRemainCool -= Clock::frameTime();
  drawCool();
}

void CoolTimeImage::onAttached() {
  _CoolImage = below(*this, "Image_Cool");
  if (!_CoolImage) _CoolImage = object().need<Control>();
  _Text_Cool = below(*this, "Text_Cool");
}
void CoolTimeImage::SetCoolTime(double CoolTime, float DefineTime) {
  _CoolTime = CoolTime;
  _DefineTime = std::max(DefineTime, 0.01f);
  running = true;
  onFrame();
}
void CoolTimeImage::CoroutineStop() {
  running = false;
  write(_Text_Cool, "");
}
void CoolTimeImage::onFrame() {
  if (!running) return;
  const double left = _CoolTime - Clock::realTime();
  _CoolImage->fill = clamp01(float(left) / _DefineTime);
  if (left <= 0) return CoroutineStop();
  write(_Text_Cool, coolText(left));
}

void SimpleSlider_Cool::ActiveSet(float _fCurrentCool, float _fMaxCool) {
  fOriginCool = _fMaxCool > 0 ? _fMaxCool : 0.01f;
  fEnd = Clock::realTime() + std::max(_fCurrentCool, 0.0f);
  const float left = clamp01(_fCurrentCool / fOriginCool);
  Image_Cool->setValue(left > nothing ? left : 0, true);
  show();
  if (left <= nothing) OnCoolOff();
}
float SimpleSlider_Cool::GetSliderValue() const {
  return activeSelf() && Image_Cool->activeSelf() ? Image_Cool->value : 0;
}
void SimpleSlider_Cool::OnCoolOff() {
  if (_bObjOff_When_CoolOff) hide();
}
void SimpleSlider_Cool::onFrame() {
  if (Image_Cool->value <= 0) return;
  const float left = clamp01(float(fEnd - Clock::realTime()) / fOriginCool);
  Image_Cool->setValue(left, true);
  if (left <= 0) OnCoolOff();
}
