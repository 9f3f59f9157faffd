// One small feature, whole: what the player has of it, a request and its reply, a screen with tabs, a list, a detail
// and a question, and the test. A real one has the same parts in files of its own, in features/<name>/.
#include "support/Client.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

namespace {
// --- net/packets/Camps.h (in the place of two messages that the game has no use for)
struct CP_Camp_Join : Packet<PROTOCOL::CM_QUIZ_MOVE> {
  int32_t camp = 0;
};
struct SP_Camp_Join : Packet<PROTOCOL::SM_QUIZ_RESULT> {
  int32_t camp = 0;
  int32_t result = 0;
};

// --- Camps.h, Camps.cpp: the state, and what the player can do with it
struct Camp {
  std::string name;
  int members = 0;
  bool joined = false;
};
State<OrderedMap<int, Camp>> camps = fresh;

void joinCamp(int camp) { request(UILock::Camp_Info, CP_Camp_Join{.camp = camp}); }

// --- UICon_Camp.h
struct ListItem_Camp : ListItem {
  WIDGETS(Text_Name)
  void ClickListItem() override;
};

struct UICon_Camp : UICon {
  WIDGETS(Text_Camp, Button_Join)
  Widgets Text_MainTab{this, "Text_MainTab", 2};
  Rows<ListItem_Camp> List_Camps{this, "List_Camps"};
  CLICKS(ClickJoin)
  CLICKS_EACH(2, ClickMainTab)

  void onBuilt() override;
  void fill() override { ClickMainTab(0); }
  void ClickMainTab(int tab);  // all camps, those that the player has joined
  void pick(int camp);
  void ClickJoin();

 private:
  Tabs tabs{Text_MainTab};
  std::vector<int> listed;
};

// --- UICon_Camp.cpp
SCREEN(UICon_Camp, UICon_Camp, Small, UIMiddle, 0)

void ListItem_Camp::ClickListItem() { above<UICon_Camp>(*this).pick(int(DataKey)); }

void UICon_Camp::onBuilt() {
  List_Camps.fill([this](ListItem_Camp& row, int i) {
    row.DataKey = listed[size_t(i)];  // the mark follows it
    row.Text_Name = camps.at(listed[size_t(i)]).name;
  });
}
void UICon_Camp::ClickMainTab(int tab) {
  if (!tabs.pick(tab)) return;
  listed.clear();
  for (const auto& [key, camp] : camps)
    if (tab == 0 || camp.joined) listed.push_back(key);
  List_Camps.count(listed.size());
  pick(listed.empty() ? 0 : listed[0]);
}
void UICon_Camp::pick(int key) {
  List_Camps.choose(key);
  const Camp* camp = camps.find(key);
  setOrHide(Text_Camp, camp ? fmt::format("{}|{}명", camp->name, camp->members) : "");
  usable(Button_Join, camp && !camp->joined);
}
void UICon_Camp::ClickJoin() {
  const int camp = int(*List_Camps.chosen());  // the answer is about this one, whatever the player picks meanwhile
  ask(*this, camps.at(camp).name + "에 가입할까요?", [camp] { joinCamp(camp); });
}

// The reply changes the state, then whatever shows it.
const net::Reply onCamp(+[](const SP_Camp_Join& reply) {
  if (failed(reply.result)) return;
  camps[reply.camp].joined = true;
  if (auto* screen = shown<UICon_Camp>()) screen->pick(reply.camp);
});

// --- the test: a player's story
struct Camps : Client {};

TEST_F(Camps, APlayerJoinsTheOneThatHePicked) {
  camps[1] = {"정파", 120};
  camps[2] = {"사파", 80};
  open<UICon_Camp>();
  row(1).object->control->click();
  EXPECT_EQ(text("Text_Camp"), "사파\n80명");
  tap("Button_Join");
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_Camp_Join>().camp, 2);
  EXPECT_TRUE(PlayerControl::IsUILocked());
  receive(SP_Camp_Join{.camp = 2});
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_FALSE(control("Button_Join")->touchable);
  tap("ClickMainTab:1");
  EXPECT_EQ(text("Text_Name", row(0)), "사파");
}
}  // namespace
