#include "ui/services/Banners.h"

#include "core/AppHooks.h"
#include "engine/scene/Tween.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"
#include "ui/services/NoticeAlarmManager.h"

void MessageBanner::SetPush(const std::string& title, const std::string& content, bool push) {
  strTitle = title;
  strContent = brokenLines(content);
  show();
  Text_Title = title;
  Text_Content = strContent;
  Image_Push.shown(push);
  ui::ChatDataAdd(strContent);
  slide(true);
}
void MessageBanner::slide(bool in) {
  constexpr float way = 160;
  Control& banner = object().need<Control>();
  const auto move = [this, &banner](float shown) {
    const float aside = (shown - 1) * way;
    object().placement.position.x += aside - std::exchange(aside_, aside);
    banner.groupAlpha = shown;
  };
  Tween::stopAll(object());
  Tween moves = tween(object(), in ? 0 : banner.groupAlpha, in ? 1 : 0, 0.35, move);
  if (!in) moves.then([self = Ref<MessageBanner>(this)] { self->SetOff(); });
}
void MessageBanner::ClickPush() {
  tell(*this, {.text = strContent, .title = strTitle}, [this] { ConfirmRecive(true); });
}
void MessageBanner::Close() { slide(false); }
void MessageBanner::SetOff() { hide(); }

void ListItem_Schedule::SetOff() {
  MessageBanner::SetOff();
  if (const auto container = object().getAbove<ScheduleAndPushCon>()) container->ListItemClose();
}

void ScheduleAndPushCon::onBuilt() {
  ListItem_PushNotice->hide();
  ListItem_Schedule->hide();
}
void ScheduleAndPushCon::ListItemClose() {
  if (!ListItem_PushNotice->activeSelf() && !ListItem_Schedule->activeSelf()) hide();
}
void ScheduleAndPushCon::SetPushNotice(const std::string& title, const std::string& content, bool push) {
  show();
  ListItem_PushNotice->SetPush(title, content, push);
}
void ScheduleAndPushCon::SetSchedule(const std::string& title, const std::string& content) {
  show();
  ListItem_Schedule->SetSchedule(title, content);
}
