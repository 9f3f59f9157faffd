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
  void Close();           // slides out
  virtual void SetOff();  // when it is out
  void ConfirmRecive(bool) { Close(); }
  Vec2 ownSize() const override { return {560, 130}; }

 private:
  void slide(bool in);
  float aside_ = 0;  // of its place
  std::string strTitle, strContent;
};
using ForegroundPushManager = MessageBanner;

class EventScheduleManager : public MessageBanner {
 public:
  void SetPush(const std::string& title, const std::string& content) { MessageBanner::SetPush(title, content, false); }
};

class ListItem_Schedule : public MessageBanner {
 public:
  void SetSchedule(const std::string& title, const std::string& content) { SetPush(title, content, false); }
  void ClickListItem() { ClickPush(); }
  void ClickClose() { Close(); }
  void SetOff() override;
  std::string layoutName() const override { return "MessageBanner"; }
};

// One row for notices from outside, one for what is due. It goes with the last of them.
class ScheduleAndPushCon : public View {
 public:
  Child<::ListItem_Schedule> ListItem_PushNotice{this, "ListItem_PushNotice", {560, 130}},
      ListItem_Schedule{this, "ListItem_Schedule", {560, 130}};
  void ListItemClose();
  void SetPushNotice(const std::string& title, const std::string& content, bool push);
  void SetSchedule(const std::string& title, const std::string& content);
  void onBuilt() override;
  Vec2 ownSize() const override { return {580, 290}; }
};
