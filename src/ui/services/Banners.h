#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

// A message that slides in at the edge of the screen: an event begins, a new part of the game opens. A tap shows it in
// a window. It also goes to the chat.
class MessageBanner : public View {
 public:
  WIDGETS(Text_Title, Text_Content, Image_Push)
  CLICKS(ClickPush, Close)
  void SetPush(const std::string& title, const std::string& content, bool push);
  void ClickPush();
  void Close();  // slides out
  Vec2 ownSize() const override { return {560, 130}; }

 private:
  void slide(bool in);
  std::string strTitle, strContent;
};
using ForegroundPushManager = MessageBanner;

class EventScheduleManager : public MessageBanner {
 public:
  void SetPush(const std::string& title, const std::string& content) { MessageBanner::SetPush(title, content, false); }
};

// One row for notices from outside, one for what is due.
class ScheduleAndPushCon : public View {
 public:
  Child<MessageBanner> ListItem_PushNotice{this, "ListItem_PushNotice", {560, 130}},
      ListItem_Schedule{this, "ListItem_Schedule", {560, 130}};
  void SetPushNotice(const std::string& title, const std::string& content, bool push);
  void SetSchedule(const std::string& title, const std::string& content);
  void onBuilt() override;
  Vec2 ownSize() const override { return {580, 290}; }
};
