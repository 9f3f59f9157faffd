// A guild's first day: one joins, leaves, founds a guild of his own, takes somebody in, and pays for them all.
#include "core/Guild.h"
#include "core/Player.h"
#include "core/Quests.h"
#include "core/Wallet.h"
#include "features/guild/MunpaListCon.h"
#include "features/guild/buffs/MunpaBuffInfoCon.h"
#include "sandbox/walk/Walk.h"
#include "ui/framework/UIManager.h"
#include "world/objects/FieldObjectManage.h"

void Walk::guild() {
  Finger& f = finger_;
  const auto tab = [&](int which) { f.tap("Text_MainTab" + std::to_string(which)); };
  const auto open = [&] { openFromMenu(enum_UICon::UICon_Munpa); };
  step("grown and rich", [&] {
    constexpr int level = 100;
    say(fmt::format("/GM 레벨 {}", level));
    say("/GM 엽전 1000000");
    f.wait("what it takes", [] { return player::level() == level && GameMain::money >= 1'000'000; });
    f.rest(2);
    f.back();
  });
  step("a guild takes everybody", [&] {
    open();
    auto& line = row<ListItem_Munpa>("its row", [](auto& one) { return one.Text_MunpaName.text() == "청룡문"; });
    f.tap(line.Button_Type1_Munpa.object());
    answerYes();
    f.wait("a member's page", [&] { return guild::mine() && f.free("ClickDonate"); });
    f.rest(1);
  });
  step("and lets go", [&] {
    f.tap("Text_Info_BreakUp");
    answerYes();
    f.wait("nobody's guild", [] { return !guild::mine(); });
    f.rest(0.5);
    leave(enum_UICon::UICon_Munpa);
  });
  step("a guild of his own", [&] {
    open();
    f.rest(0.5);
    tab(3);
    f.waitFor("ClickFoundation");
    f.type("InputField_Name", "새벽문");
    f.tap("ClickFoundation");
    answerYes();
    f.wait("its master", [] { return guild::master(); });
    f.rest(1);
  });
  step("somebody wants to join", [&] {
    f.rest(16);
    tab(6);
    f.waitFor("Text_SubTab1");
    f.tap("Text_SubTab1");
    f.waitFor("ClickConfirmOrCancel:0");
    f.tap("ClickConfirmOrCancel:0");
    f.wait("him among the members", [] { return GameMain::dicMunpaRequestData.empty(); });
    tab(2);
    row<ListItem_Munpa>("his row", [](auto& one) { return one.Text_MemberName.text() == "방랑객"; });
  });
  step("money for the guild", [&] {
    tab(0);
    f.waitFor("ClickDonate");
    f.tap("ClickDonate");
    f.waitFor("Donate:1");
    f.tap("Donate:1");
    f.waitFor("ClickMax");
    f.tap("ClickMax");
    f.tap("Buff_Buy_Try");
    answerYes();
    f.wait("its treasury", [] { return GameMain::munpa_Coin > 0; });
    f.rest(0.5);
    f.tap("Close");
  });
  step("a buff for everybody", [&] {
    tab(4);
    f.tap(row<ListItem_Munpa_Buff>("a buff", [](auto& one) { return one.DataKey == 1; }).Button_Type1_Munpa.object());
    answerYes();
    f.wait("its first level", [] { return GameMain::dicMunpaBuff.get(1).i32BuffLevel == 1; });
    f.rest(1);
  });
  step("a mission", [&] {
    tab(3);
    f.waitFor("ClickQuestAccept");
    f.tap("ClickQuestAccept");
    f.waitFor("ClickAccept");
    f.tap("ClickAccept");
    f.wait("it runs", [] { return !GameMain::dicQuest_Munpa_New.empty(); });
    f.rest(0.5);
  });
  f.back();
}
