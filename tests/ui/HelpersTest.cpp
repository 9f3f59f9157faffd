// One screen of each kind, written as a feature would write it.
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "engine/Engine.h"
#include "net/Once.h"
#include "net/packets/Social.h"
#include "support/Client.h"
#include "ui/Helpers.h"
#include "ui/services/NoticeAlarmManager.h"
#include "ui/widgets/Sliders.h"

namespace {
struct Friend {
  std::string name;
  int level = 0;
};
// The position in this list is the index that rows, clicks and the tests share: row(2) is the
// third entry, level 91.
const std::vector<Friend> friends{{"검은매화", 87},     {"달빛나그네", 64}, {"백두산호랑이", 91},
                                  {"청풍", 12},         {"홍길동", 55},     {"소나기", 33},
                                  {"천둥벌거숭이", 70}, {"흰구름", 48},     {"매난국죽", 29}};

struct ListItem_Mate : ListItem {
  WIDGETS(Text_Name, Text_Level)
  CLICKS(ClickWhisper)
  void set(const Friend& one) {
    Text_Name = one.name;
    Text_Level = fmt::format("Lv {}", one.level);
  }
  // Defined below Control_Members, because its body needs that type complete.
  void ClickListItem() override;
  void ClickWhisper() { toastGood(Text_Name.text() + "님에게 귓속말을 보냅니다."); }
};

// A panel of a larger screen.
struct Control_Members : UICon {
  WIDGETS(Text_Selected)
  Rows<ListItem_Mate> List_Members{this, "List_Members"};
  // Says once how a row is filled from its index. fill() then only gives the number of rows, so
  // the index stays within friends.
  void onBuilt() override {
    List_Members.fill([](ListItem_Mate& row, int i) { row.set(friends[size_t(i)]); });
  }
  void fill() override { List_Members.count(friends.size()); }
  void select(int i) { Text_Selected = friends[size_t(i)].name; }
};
// The row does not know its panel; above finds the one that holds it. ListArr is used as the index
// into friends, as in the filling of the rows.
void ListItem_Mate::ClickListItem() { above<Control_Members>(*this).select(ListArr); }

// A full screen with tabs.
struct UICon_Company : UICon {
  // Three labels under one name, reached with a number at the end: Text_MainTab0 to Text_MainTab2.
  Widgets Text_MainTab{this, "Text_MainTab", 3};
  WIDGETS(Text_Event, Panel_Notice)
  Child<::Control_Members> Control_Members{this, "Control_Members"};
  CLICKS_EACH(3, ClickMainTab)
  Tabs tabs{Text_MainTab};

  void fill() override {
    static const char* const names[] = {"문파원", "공지", "상점"};
    for (size_t i = 0; i < 3; ++i) Text_MainTab[i] = names[i];
    ClickMainTab(0);
    // Ends 125 seconds from now, so the label starts at 02:05. The function runs at the end and
    // writes the last text itself.
    countdown(Text_Event, GameMain::GetTImestampNowRealTime() + 125, [this] { Text_Event = "이벤트 종료"; });
  }
  void ClickMainTab(int i) {
    // A pick that is turned down leaves the panel as it is.
    if (!tabs.pick(i)) return;
    // Only the first tab has a panel; the other two both close it.
    i == 0 ? Control_Members->Open() : Control_Members->Close();
  }
};
// The first name is the key under which the screen is known, the second its type. They need not
// match.
SCREEN(UICon_Munpa, UICon_Company, Full, UIMiddle, 0)

// A small window that buys.
struct UICon_BuyPotion : UICon {
  WIDGETS(Text_Content, Text_Price, Button_Buy)
  Child<AmountPicker> Amount{this, "Amount", {760, 130}};
  CLICKS(ClickBuy)

  void fill() override {
    // The bar becomes a line break on the label.
    setOrHide(Text_Content, "체력 회복제|몇 개를 구입하시겠습니까?");
    // The range is 1 to 50, and the function hears of each new amount. Price and button are set
    // together from it at 100 apiece: 12 cost 1,200, 50 cost 5,000.
    Amount->ask(1, 50, [this](int n) { showPrice(Text_Price, Button_Buy, n * 100, enum_CostType::Coin); });
  }
  // Reads the amount at the moment of the click. The message serves here only to carry that
  // number, in m_iType, and the request leaves the UI locked.
  void ClickBuy() {
    CP_Friend order;
    order.m_iType = Amount->amount();
    request(UILock::Friend, order);
  }
  Vec2 ownSize() const override { return {860, 480}; }
};
SCREEN(UICon_Confirm_ItemQtx, UICon_BuyPotion, Small, UIMiddle, 0)

struct Helpers : Client {};

TEST_F(Helpers, AFullScreenWithTabsAPanelItsListAndACountdown) {
  open<UICon_Company>();
  EXPECT_EQ(text("Text_Name", row(2)), "백두산호랑이");
  row(2).object->control->click();
  EXPECT_EQ(text("Text_Selected"), "백두산호랑이");
  EXPECT_EQ(text("Text_Event"), "02:05");
  advance(5);
  EXPECT_EQ(text("Text_Event"), "02:00");
  tap("ClickMainTab:1");
  EXPECT_FALSE(shows("List_Members"));
  EXPECT_NE(control("Text_MainTab0")->style.color, control("Text_MainTab1")->style.color);
  // With the 5 seconds before it that makes 126, just past the 125. The end text must be there and
  // no further "countdown" call may be pending.
  advance(121);
  EXPECT_EQ(text("Text_Event"), "이벤트 종료");
  EXPECT_FALSE(control("Text_Event")->callPending("countdown"));
}

TEST_F(Helpers, ASmallWindowAsksHowManyAndTheButtonFollowsTheMoney) {
  // Enough for 12 at 100 each, not for 50, so the button is seen in both states.
  GameMain::money = 1'250;
  open<UICon_BuyPotion>();
  EXPECT_EQ(text("Text_Content"), "체력 회복제\n몇 개를 구입하시겠습니까?");
  // The amount starts at 1: ten more is 11, one more is 12.
  tap("ClickPlus10");
  tap("ClickPlus");
  EXPECT_EQ(text("Text_Price"), "1,200");
  EXPECT_TRUE(control("Button_Buy")->touchable);
  tap("ClickMax");
  EXPECT_EQ(text("Text_Price"), "5,000");
  EXPECT_FALSE(control("Button_Buy")->touchable);
  EXPECT_NE(control("Text_Price")->style.color, colors::white);
  // Above the limit of 50, so the field itself is corrected to 50.
  write("Input_Amount", "999");
  EXPECT_EQ(text("Input_Amount"), "50");
  // Back to 1,200, which the money covers, so the button can be used again before the tap.
  write("Input_Amount", "12");
  tap("Button_Buy");
  EXPECT_EQ(sent<CP_Friend>().m_iType, 12);
  EXPECT_TRUE(PlayerControl::IsUILocked());
}

TEST_F(Helpers, AnAmountIsExactHoweverLargeItIs) {
  open<UICon_BuyPotion>();
  AmountPicker& picker = *in<AmountPicker>().object->get<AmountPicker>();
  int told = 0;
  // Asks the open picker anew, with the largest int as its upper end. Adding one there would
  // overflow, so ClickPlus has to stay where it is, and each ClickMinus must take off exactly one.
  picker.ask(1, 2'147'483'647, [&](int amount) { told = amount; });
  const std::pair<const char*, int> taps[] = {{"ClickMax", 2'147'483'647},
                                              {"ClickPlus", 2'147'483'647},
                                              {"ClickMinus", 2'147'483'646},
                                              {"ClickMinus", 2'147'483'645}};
  for (auto& [button, amount] : taps) {
    tap(button);
    EXPECT_EQ(told, amount) << button;
  }
  // 2^24 + 1, the first whole number that a 32-bit float cannot hold. An amount kept as a float on
  // the way would come out as 16,777,216.
  write("Input_Amount", "16777217");
  EXPECT_EQ(told, 16'777'217);
}

TEST_F(Helpers, ACountdownEndsWhenItsLabelSaysSomethingElse) {
  UICon_Company& screen = open<UICon_Company>();
  screen.Text_Event = "진행 중";
  // Past the 125 seconds, so neither the running time nor the end text may have replaced what was
  // written.
  advance(130);
  EXPECT_EQ(text("Text_Event"), "진행 중");
}

TEST_F(Helpers, WhatWasAskedOnALineThatIsGoneMayBeAskedAnew) {
  double next = 0;
  // The first call is let through and notes in next when the following one may be. Only 1 of the
  // 300 has passed at the second call, so it is refused.
  EXPECT_TRUE(due(next, 300));
  advance(1);
  EXPECT_FALSE(due(next, 300));
  // A new connection cancels the waiting, but only for one call: the last check finds the 300
  // running again.
  net::heard(PROTOCOL::SM_CONNECTED);
  EXPECT_TRUE(due(next, 300)) << "nobody will answer the first time";
  EXPECT_FALSE(due(next, 300));
}

// To look at:  SNAPSHOTS=folder test_ui --gtest_filter=Pictures*
struct Pictures : Client {};
TEST_F(Pictures, EachKindOfWindowOnEachKindOfScreen) {
  const char* folder = std::getenv("SNAPSHOTS");
  // Skips before the engine is stopped, so a run without pictures leaves it as it was.
  if (!folder) GTEST_SKIP() << "no folder named in SNAPSHOTS";
  Engine::stop();
  const struct {
    const char* name;
    int width, height;
  } devices[] = {{"phone", 1920, 1080}, {"tablet", 1600, 1200}, {"foldable", 1812, 1606}, {"long", 2400, 1080}};
  for (auto& device : devices) {
    // Each device starts from reset states and a UI built anew at its own size, so nothing open or
    // set for the last one shows in its pictures.
    resetStates(Life::Run);
    Engine::start(Painter::memory(device.width, device.height));
    GameMain::money = 1'250;
    UIManager::build();
    frames(3);
    const std::string path = std::string(folder) + "/" + device.name;
    open<UICon_Company>();
    toast("문파 자금이 부족합니다.");
    // Half a second on, so that the picture is not taken in the very frame in which the toast was
    // asked for.
    advance(0.5);
    Engine::snapshot(path + "_full.png");
    open<UICon_BuyPotion>();
    toastGood("달빛나그네님에게 귓속말을 보냅니다.");
    advance(0.5);
    Engine::snapshot(path + "_small.png");
    advance(4);
    UIManager::AllUIClose(true);
    back();
    NoticeAlarmManager::get()->SetAlarm("잠시 후 점검이 시작됩니다. 안전한 곳에서 접속을 종료해 주세요.", 5, 5, false,
                                        "");
    advance(0.5);
    Engine::snapshot(path + "_exit.png");
    Engine::stop();
  }
  // Leaves an engine running at the end, this time with no painter, since the loop stopped the
  // last one.
  Engine::start(nullptr);
}

TEST_F(Pictures, EveryScreenThatIsKnown) {
  const char* folder = std::getenv("SNAPSHOTS");
  if (!folder) GTEST_SKIP() << "no folder named in SNAPSHOTS";
  Engine::stop();
  resetStates(Life::Run);
  Engine::start(Painter::memory(1920, 1080));
  UIManager::build();
  frames(3);
  for (enum_UICon key : UIManager::definedScreens()) {
    withScreen(key, [](UICon& screen) { screen.Open(); });
    frames(6);
    Engine::snapshot(std::string(folder) + "/all_" + nameOf(key) + ".png");
    // Closed before the next one opens, so that each picture is of one screen. The key's name goes
    // into the file's name and keeps them apart.
    UIManager::UIClose(key);
  }
  Engine::stop();
  Engine::start(nullptr);
}
}  // namespace
