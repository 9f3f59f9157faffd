#include "support/Client.h"

#include "net/packets/Session.h"

namespace {
struct Letters : UICon {
  WIDGETS(Text_Title, Input_Name)
  CLICKS(ClickSend)
  void ClickSend() {
    Text_Title = "sent to " + Input_Name.text();
    NetworkMain::SendPacket(CP_Ping{});
  }
};

TEST_F(Client, TellsAPlayersStory) {
  ScreenDefinition<Letters>(enum_UICon::UICon_Mail, enum_WindowType::Small, enum_SortingLayer::UIMiddle, 0);
  open<Letters>();
  write("Input_Name", "청룡");
  tap("ClickSend");
  EXPECT_EQ(text("Text_Title"), "sent to 청룡");
  EXPECT_EQ(sentCount<CP_Ping>(), 1);
  back();
  EXPECT_FALSE(shows("Text_Title"));
}
}  // namespace
