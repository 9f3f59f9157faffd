#include "ui/services/NoticeAlarmManager.h"

#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"
#include "engine/media/Particles.h"
#include "ui/framework/Hooks.h"
#include "ui/services/OnScreen.h"
#include "world/sound/SoundService.h"

namespace {
Ref<Control> copyBeside(const Control& label) {
  SceneObject& copy = SceneObject::create(label.object().name + "2", label.object().parent());
  copy.placement = label.object().placement;
  Control& twin = copy.add<Control>();
  twin.style = label.style;
  return twin;
}
}  // namespace

NoticeAlarmManager* NoticeAlarmManager::get() { return onScreen<NoticeAlarmManager>(enum_SortingLayer::UIHighst); }

void NoticeAlarmManager::onAttached() {
  hide();
  object().placement = {{0.5f, 1}, {0.5f, 1}, {0.5f, 1}, {0, -190}, {1080, 76}};
  Control& banner = object().need<Control>();
  if (banner.look.empty()) banner.look = "card";
  SceneObject& window = SceneObject::create("Mask", &object());
  window.stretch(20);
  window.add<Control>().clips = true;
  SceneObject& text = SceneObject::create("Text_Notice", &window);
  text.stretch();
  Text_Notice = text.add<Control>();
  Text_Notice->style = {.size = 34, .color = {1, 0.89f, 0.62f}, .align = Align::Center, .wrap = false};
  window.add<AlarmTextRolling>();
  CelebrateEff = SceneObject::create("CelebrateEff", &object());
  CelebrateEff->setFirstSibling();  // the words stay readable
  CelebrateEff->hide();
  CelebrateEff->add<Control>();
  Particles& sparks = CelebrateEff->add<Particles>();
  sparks.burst = 90;
  sparks.velocity = 6;
  sparks.lifetime = 1.4f;
}

void NoticeAlarmManager::SetAlarm(const std::string& strAlarm, float fwait, float fwaitL, bool bCelebrate,
                                  const std::string& sound) {
  strSound = sound;
  fWait = fwait;
  fWaitL = fwaitL;
  show();
  if (CelebrateEff) {
    CelebrateEff->hide();
    CelebrateEff->setActive(bCelebrate);
  }
  if (!activeInScene()) return hide();
  corRoutine.stop();
  corRoutine = start(lines(strAlarm));
}
void NoticeAlarmManager::SceneMove() {
  corRoutine.stop();
  hide();
}

Routine NoticeAlarmManager::lines(std::string text) {
  const std::vector<std::string_view> all = split(text, "|");
  for (size_t i = 0; i < all.size(); ++i) {
    if (!strSound.empty()) GameMain::SoundEffect(strSound, false, true);
    Text_Notice->setText(std::string(all[i]), true);
    const float wait = i + 1 == all.size() ? fWaitL : fWait;
    if (auto ticker = object().getBelow<AlarmTextRolling>()) ticker->checkLength();
    ui::ChatDataAdd(std::string(all[i]));
    co_await seconds(wait);
  }
  hide();
}

void AlarmTextRolling::onAttached() {
  MaskImageRect = object();
  if (!rollingText1) rollingText1 = object().children().empty() ? nullptr : object().children().front()->control;
}
void AlarmTextRolling::onEnabled() {
  callLater("checkLength", 0.1, [this] { checkLength(); });
}
void AlarmTextRolling::onDisabled() {
  rollingCor.stop();
  isRolling = false;
}

void AlarmTextRolling::checkLength() {
  if (!rollingText1 || !activeInScene()) return;
  if (!rollingText2) rollingText2 = copyBeside(*rollingText1);
  const float window = MaskImageRect->width();
  textWidth = measureText(rollingText1->text, rollingText1->style).width;
  rollingText2->text = rollingText1->text;
  rollingCor.stop();
  isRolling = textWidth > window;
  rollingText2->object().setActive(isRolling);
  for (Control* label : {rollingText1.get(), rollingText2.get()}) {
    label->style.align = isRolling ? Align::Left : Align::Center;
    label->object().placement = {{0, 0}, {0, 1}, {0, 0.5f}, {0, 0}, {isRolling ? textWidth + 4 : window, 0}};
  }
  if (!isRolling) return;
  gapBetweenRepeats = std::clamp(textWidth * 0.1f, 10.0f, 50.0f);
  rollingText1->object().placement.position.x = 30;
  rollingText2->object().placement.position.x = 30 + textWidth + gapBetweenRepeats;
  rollingCor = start(roll());
}

Routine AlarmTextRolling::roll() {
  co_await seconds(1);
  for (;;) {
    float& first = rollingText1->object().placement.position.x;
    float& second = rollingText2->object().placement.position.x;
    first -= rollingSpeed * Clock::frameTime();
    second -= rollingSpeed * Clock::frameTime();
    if (first <= -textWidth) first = second + textWidth + gapBetweenRepeats;
    if (second <= -textWidth) second = first + textWidth + gapBetweenRepeats;
    co_await nextFrame;
  }
}
